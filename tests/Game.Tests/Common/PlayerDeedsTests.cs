namespace Quenvar.Tests;

public sealed class PlayerDeedsTests
{
    [Fact]
    public void A_listener_that_fails_keeps_no_other_from_hearing_of_a_deed()
    {
        using var world = new HeadlessWorld();
        int heard = 0;
        PlayerDeeds.onDone += (_, _, _, _) => throw new InvalidOperationException("A quest fails");
        PlayerDeeds.onDone += (_, count, _, _) => heard += count;
        world.ExpectError("A quest fails");
        PlayerDeeds.Tell(QuestType.DropItem, "sock", 2);
        Assert.Equal(2, heard);
    }
}
