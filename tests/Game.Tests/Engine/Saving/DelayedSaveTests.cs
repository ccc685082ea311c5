/*
 * Checks when a DelayedSave calls Write. The first Request starts the five seconds and later ones
 * join it; losing focus, minimising or quitting writes without waiting for their end. The test
 * world moves the clocks, and Write counts its calls and saves _coins as it is at that moment.
 */
namespace Quenvar.Tests;

/// <summary>A write that waits five seconds for more to write.</summary>
public sealed class DelayedSaveTests : WorldWithSaves
{
    readonly DelayedSave _save;
    int _coins, _writes;

    public DelayedSaveTests() => _save = new(Write, 5, isRealTime: true);

    [Fact]
    public void Many_requests_cost_one_write_after_the_delay()
    {
        _save.Request();
        World.Run(3);
        _save.Request();
        // 3 + 1.9 = 4.9 seconds after the first request nothing is written yet. 0.2 more pass the
        // fifth second, though the second request is then only 2.1 seconds old.
        World.Run(1.9f);
        Assert.Equal(0, _writes);
        World.Run(0.2f);
        World.AssertStays(() => _writes == 1, 6);
    }

    [Fact]
    public void Whoever_looks_at_another_window_has_everything_saved_and_the_next_delay_is_whole()
    {
        _save.Request();
        World.Run(3);
        App.SetFocus(false);
        Assert.Equal(1, _writes);
        _save.Request();
        World.Run(4.9f); // the end of the first delay must not cut the second short
        Assert.Equal(1, _writes);
        World.Run(0.2f);
        Assert.Equal(2, _writes);
    }

    [Fact]
    public void Quitting_within_a_delayed_save_keeps_the_data()
    {
        _save.Request();
        World.Run(1);
        App.OnQuit += () =>
        {
            // Set while quitting is under way, so a write must still follow this handler, or 12
            // would never reach the disk.
            _coins = 12;
            _save.Request();
        };
        Restart();
        Assert.Equal(12, SaveStore.Load("coins", 0));
    }

    [Fact]
    public void Whoever_minimises_the_game_has_everything_saved()
    {
        _coins = 9;
        _save.Request();
        World.Minimise(600);
        Assert.Equal(9, SaveStore.Load("coins", 0));
    }

    [Fact]
    public void While_minimised_only_the_wall_clock_moves()
    {
        World.Step();
        var (game, real, wall) = (Clock.GameTime, Clock.RealTime, Clock.Now);
        World.Minimise(600);
        World.Step();
        Assert.InRange(Clock.GameTime - game, 0, 0.02);
        Assert.InRange(Clock.RealTime - real, 0, 0.02);
        Assert.InRange(Clock.Now - wall, TimeSpan.FromMinutes(10), TimeSpan.FromMinutes(11));
    }

    void Write()
    {
        _writes++;
        SaveStore.Save("coins", _coins);
    }
}
