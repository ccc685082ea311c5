/*
 * Checks that Recurrence.Matches holds at the threshold and then at each full cycle: 3 and 3 + 5 =
 * 8, or with cycle 0 at the threshold alone.
 */
namespace Quenvar.Tests;

public class RecurrenceTests
{
    [Theory]
    [InlineData(2, 2, "2 4 6 8")]
    [InlineData(3, 5, "3 8")]
    [InlineData(4, 0, "4")]
    public void A_rule_applies_at_its_threshold_and_then_once_in_each_cycle(int threshold, int cycle, string expected) =>
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(1, 8).Where(count => Recurrence.Matches(count, threshold, cycle))));
}
