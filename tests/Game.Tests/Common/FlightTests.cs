/*
 * Sends a piece to a hand and counts arrivals, with neither, the piece or the hand destroyed on
 * the way.
 */
using PlovikStudio.RunAfter;

namespace Quenvar.Tests;

public sealed class FlightTests
{
    [Theory]
    [InlineData("")]
    [InlineData("Piece")]
    [InlineData("Hand")]
    public void A_piece_arrives_unless_it_or_who_awaits_it_is_gone(string lost)
    {
        using var world = new HeadlessWorld();
        Scenes.Create("Helper").Add<CoroutineHelper>();
        var (piece, hand) = (Scenes.Create("Piece"), Scenes.Create("Hand"));
        int arrived = 0;
        PTween.DoGlobalJump(piece, hand, seconds: 0.5f, jumpHeight: 1, heightAboveTarget: 1, () => arrived++);
        // At 0.2 of 0.5 seconds the piece is still in the air when something is destroyed.
        world.Run(0.2f);
        if (lost != "") Scenes.Destroy(Scenes.FindByName(lost)!);
        world.Run(1);
        Assert.Equal(lost == "" ? 1 : 0, arrived);
    }
}
