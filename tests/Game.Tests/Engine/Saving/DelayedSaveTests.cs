namespace Quenvar.Tests;

public sealed class DelayedSaveTests : WorldWithSaves
{
    int _coins;

    [Fact]
    public void Many_requests_cost_one_write_after_the_delay()
    {
        int writes = 0;
        var save = new DelayedSave(() => writes++, 5, isRealTime: true);
        save.Request();
        World.Run(3);
        save.Request();
        World.Run(1.9f);
        Assert.Equal(0, writes);
        World.Run(0.2f);
        Assert.Equal(1, writes);

        save.Request();
        World.Run(3);
        App.SetFocus(false);
        save.Request();
        World.Run(3); // the end of the first delay must not cut the second short
        Assert.Equal(2, writes);
        World.Run(2.1f);
        Assert.Equal(3, writes);
    }

    [Fact]
    public void Quitting_within_a_delayed_save_keeps_the_data()
    {
        var save = new DelayedSave(() => SaveStore.Save("coins", _coins), 5, isRealTime: false);
        save.Request();
        World.Run(1);
        App.OnQuit += () =>
        {
            _coins = 12;
            save.Request();
        };
        Restart();
        Assert.Equal(12, SaveStore.Load("coins", 0));
    }

    [Fact]
    public void While_minimised_only_the_wall_clock_moves_and_nothing_is_unsaved()
    {
        var save = new DelayedSave(() => SaveStore.Save("coins", 9), 5, isRealTime: true);
        save.Request();
        World.Step();
        var (game, real, wall) = (Clock.GameTime, Clock.RealTime, Clock.Now);
        World.Minimise(600);
        Assert.Equal(9, SaveStore.Load("coins", 0));
        World.Step();
        Assert.InRange(Clock.GameTime - game, 0, 0.02);
        Assert.InRange(Clock.RealTime - real, 0, 0.02);
        Assert.True(Clock.Now - wall >= TimeSpan.FromMinutes(10));
    }
}
