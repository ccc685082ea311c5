namespace Quenvar.Tests;

public sealed class SavedWaitTests
{
    /// <summary>Minutes of a wait that lasts ten at most.</summary>
    [Theory, InlineData(-5, 0), InlineData(3, 3), InlineData(10, 10), InlineData(60 * 24 * 365, 0)]
    public void No_wait_is_longer_than_it_can_be(int saved, int left)
    {
        using var world = new HeadlessWorld();
        Assert.Equal(left, SavedWait.GetTimeLeft(Clock.Now.AddMinutes(saved), TimeSpan.FromMinutes(10)).TotalMinutes);
    }
}
