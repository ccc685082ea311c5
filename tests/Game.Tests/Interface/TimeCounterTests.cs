/*
 * Checks that a countdown follows the clock and not its own running time, so that a hidden one
 * comes back with the right text, and that its end is reported once.
 */
namespace Quenvar.Tests;

public class TimeCounterTests
{
    [Fact]
    public void A_countdown_goes_on_after_it_was_hidden_and_ends_once()
    {
        using var world = new HeadlessWorld();
        string shown = "";
        int ends = 0;
        var counter = Scenes.Create("Counter").Add<TimeCounter>(it =>
        {
            it.targetTime = Clock.Now.AddSeconds(100);
            it.hasMinutes = it.hasSeconds = true;
            it.onTextChange.Add(text => shown = text);
            it.onTimerComplete.Add(() => ends++);
        });
        world.Run(1);
        Assert.Equal("1:39", shown);
        counter.Object.Active = false;
        world.Run(30);
        counter.Object.Active = true;
        world.Run(1);
        // By now 1 + 30 + 1 seconds have gone, the hidden ones included, so 68 of 100 are left.
        Assert.Equal("1:08", shown);
        world.Run(80);
        Assert.Equal(1, ends);
    }
}
