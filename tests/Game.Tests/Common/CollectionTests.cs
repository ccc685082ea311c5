/*
 * Pins down the helpers for random picks, lists, stacks and queues, including ties, missing
 * elements and empty input. Tests that draw at random seed GameRandom first, so that a failure can
 * be repeated.
 */
namespace Quenvar.Tests;

public class CollectionTests
{
    static readonly int[] Numbers = [1, 2, 3];

    [Fact]
    public void Random_picks_respect_exclusions()
    {
        GameRandom.Seed(1);
        // With 1 and 3 excluded only 2 is left; thirty picks keep a lucky one from passing.
        Assert.All(Enumerable.Range(0, 30), _ => Assert.Equal(2, Numbers.RandomElement(1, 3)));
    }

    [Fact]
    public void Nothing_can_be_picked_where_nothing_is_left()
    {
        foreach (Action pick in new Action[] { () => Array.Empty<int>().RandomElement(4), () => Numbers.RandomElement(1, 2, 3) })
            Assert.Equal("Cannot get a random element from an empty list", Assert.Throws<IndexOutOfRangeException>(pick).Message);
    }

    [Fact]
    public void Shuffling_loses_nothing_and_taking_out_takes_one()
    {
        GameRandom.Seed(1);
        var list = Numbers.ToList();
        list.Shuffle();
        Assert.Equal(Numbers, list.Order());
        // The left side runs first, so the sum is that of the rest: taking out 2 gives 2 + 4 = 6.
        Assert.Equal(6, list.RemoveRandomElement() + list.Sum());
    }

    [Fact]
    public void Helpers_for_lists_stacks_and_queues_keep_the_order()
    {
        (int Key, char Name)[] named = [(3, 'a'), (1, 'b'), (1, 'c'), (3, 'd')];
        // Among equals the first one wins: b before c at 1, a before d at 3.
        Assert.Equal(('b', 'a'), (named.MinElement(one => one.Key).Name, named.MaxElement(one => one.Key).Name));
        Assert.Equal([3, 3, 3, 1], Enumerable.Range(0, 10).ToList().Split(3).Select(chunk => chunk.Count()));

        var stack = new Stack<int>([1, 2, 3, 2, 4]);
        // From the top the stack reads 4, 2, 3, 2, 1; only the upper 2 goes, and the missing 9
        // changes nothing.
        stack.RemoveSpecificElement(2);
        stack.RemoveSpecificElement(9);
        Assert.Equal([4, 3, 2, 1], stack);

        var queue = new Queue<char>("ab");
        Assert.Equal("aba", string.Concat(queue.DequeueEnqueue(), queue.DequeueEnqueue(), queue.DequeueEnqueue()));
    }
}
