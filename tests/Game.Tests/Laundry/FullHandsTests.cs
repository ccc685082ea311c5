/*
 * Checks the hints for players who come to a place with the wrong load. EnterWith fills the hands
 * directly, without any work in the laundry, and PlaceAt then sets the player down where the hint
 * is due.
 */
namespace Quenvar.Tests;

/// <summary>What players are told whose hands hold the wrong thing.</summary>
public sealed class FullHandsTests() : BusinessRun(SceneType.Laundry)
{
    [Theory]
    [InlineData(3, 1, true)]
    [InlineData(1, 3, false)]
    public void Clean_clothes_are_in_the_way_of_dirty_ones_only_if_they_take_most_of_the_room(int cleanCount, int dirtyCount, bool isLedAway)
    {
        // Both rows carry four pieces. With three clean ones the arrow has to lead away; with one
        // it must not, though the marker for full hands shows in either case.
        var hands = EnterWith((Currencies.CleanCloth, cleanCount), (Currencies.DirtyCloth, dirtyCount));
        PlaceAt(CurrentScene.Find(Buildings.Basket).Position - Vector3.UnitZ * 1.6f);
        World.WaitUntil(() => hands.maxMarker!.Active, 3);
        Assert.Equal(isLedAway, GameManager.Instance.arrowLooker.Object.Active);
    }

    [Fact]
    public void Whoever_brings_dirty_clothes_to_the_rail_is_shown_where_they_go()
    {
        EnterWith((Currencies.DirtyCloth, 1));
        PlaceAt(((MetalBar)CurrentScene.Find(Buildings.Rail)).inputStorage.trigger!.Object.Position);
        var washer = (Machine)CurrentScene.Find(Buildings.FirstWashingMachine);
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target == washer.inputStorage.Object, 3);
    }

    LaundryIdleStack EnterWith(params (Currency Kind, int Count)[] load)
    {
        Start();
        WaitForConfiguration();
        // The lesson has to count as learnt before the arrival, or its own arrow could be in the
        // way.
        LaundryLesson.Remember();
        Arrive();
        CurrentScene.Unlock(Buildings.StaffRoom); // the way to the first purchase goes before all others
        var hands = (LaundryIdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        foreach (var (kind, count) in load)
            for (int i = 0; i < count; i++) hands.AddOneItem(Pool.Take(kind.template!), isAnimated: false, beyondCapacity: true);
        // Pieces go in at once and beyond the limit, so the load is exactly what the test asked
        // for.
        return hands;
    }

    static void PlaceAt(Vector3 place) => GameManager.Instance.playerMovement.agent.PlaceAt(place);
}
