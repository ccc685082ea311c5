namespace Quenvar.Tests;

public sealed class ClockTests
{
    /// <summary>Or whoever walks would be through a wall after it.</summary>
    [Fact]
    public void A_frame_that_hung_counts_for_a_tenth_of_a_second_at_most()
    {
        using var world = new HeadlessWorld(frameSeconds: 3);
        world.Step(2);
        Assert.Equal((0.1f, 0.2, 6), (Clock.Delta, Math.Round(Clock.GameTime, 3), Math.Round(Clock.RealTime, 3)));
    }
}
