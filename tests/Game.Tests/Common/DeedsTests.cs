/*
 * Checks that an exception in one listener of a deed reaches neither the teller nor the next
 * listener.
 */
namespace Quenvar.Tests;

public sealed class DeedsTests
{
    [Fact]
    public void Who_tells_of_a_deed_bears_a_listener_that_fails()
    {
        using var world = new HeadlessWorld();
        int heard = 0;
        // The failing one is added first, as it could not keep the other from hearing if it came
        // second.
        PlayerDeeds.onDone += (_, _, _, _) => throw new InvalidOperationException("A quest fails");
        PlayerDeeds.onDone += (_, count, _, _) => heard += count;
        world.Expect("A quest fails");
        PlayerDeeds.Tell(QuestType.DropItem, "sock", 2);
        Assert.Equal(2, heard);
    }
}
