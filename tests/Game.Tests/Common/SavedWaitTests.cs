namespace Quenvar.Tests;

public sealed class SavedWaitTests
{
    /// <summary>Minutes of a wait that lasts ten at most.</summary>
    [Theory, InlineData(-5, 0), InlineData(3, 3), InlineData(10, 10), InlineData(60 * 24 * 365, 0)]
    public void A_saved_wait_that_is_longer_than_possible_is_over(int savedMinutes, int expectedMinutes)
    {
        using var world = new HeadlessWorld();
        Assert.Equal(expectedMinutes, SavedWait.GetTimeLeft(Clock.Now.AddMinutes(savedMinutes), TimeSpan.FromMinutes(10)).TotalMinutes);
    }
}
