/*
 * Plays clips on a player in frames of 0.1 seconds and checks the order of their events, their
 * ends and their poses. AddPlayer sends both events and ends to one log, so their order among each
 * other is tested too. The first clip given plays without being asked for; pose callbacks write
 * the time or height that a test then reads.
 */
namespace Quenvar.Tests;

public sealed class ClipPlayerTests : IDisposable
{
    readonly HeadlessWorld _world = new(frameSeconds: 0.1f);
    readonly List<string> _log = [];

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// At speed 1 eleven frames make 1.1 seconds: a loop of 0.5 passes "early" at 0.1, 0.6 and 1.1,
    /// and "end" at 0.5 and 1.0, but reports no "over". At speed 0.25 six frames move the clip by
    /// only 0.15.
    /// </summary>
    [Theory]
    [InlineData(false, 1, "early end over")]
    [InlineData(true, 1, "early end early end early")]
    [InlineData(false, 0.25f, "early")]
    public void Events_of_a_clip_fire_once_a_pass(bool loop, float speed, string expected)
    {
        var player = AddPlayer(new MotionClip("close", 0.5f, loop, null, new(0.5f, "end"), new(0.1f, "early")));
        player.Speed = speed;
        _world.Step();
        if (speed == 1) Assert.Equal(["early"], _log);
        _world.Step(5);
        _world.Step(speed == 1 ? 5 : 0);
        Assert.Equal(expected, string.Join(' ', _log));
        Assert.Equal(0.5f / speed, player.ClipSeconds);
    }

    /// <summary>
    /// One frame of 0.1 covers two and a half passes of 0.04: events fall at 0.01, 0.03, 0.05, 0.07
    /// and 0.09, and the next would be at 0.11.
    /// </summary>
    [Fact]
    public void A_long_frame_passes_several_loops_in_order()
    {
        AddPlayer(new MotionClip("drum", 0.04f, loops: true, null, new(0.01f, "a"), new(0.03f, "b")));
        _world.Step();
        Assert.Equal("a b a b a", string.Join(' ', _log));
    }

    [Fact]
    public void Whoever_starts_another_clip_hears_no_more_of_the_last_one()
    {
        var player = AddPlayer(new("close", 0.05f, loops: false, null, new(0.01f, "a"), new(0.02f, "b")), new MotionClip("open", 5, loops: true));
        // AddPlayer has subscribed the log first, so the count is already 1 when "a" gets here.
        // The same frame would also have passed "b" and the end of the clip.
        player.OnEvent += _ =>
        {
            if (_log.Count == 1) player.Play("open");
        };
        _world.Step(2);
        Assert.Equal(["a"], _log);
    }

    [Fact]
    public void A_state_without_a_clip_reports_its_end_after_a_second()
    {
        var player = AddPlayer();
        player.Trigger("Close");
        _world.Run(0.9f);
        Assert.Empty(_log);
        _world.Run(0.1f);
        Assert.Equal(["over"], _log);
        Assert.True(player.IsIn(NameHash.Of("Close")));
    }

    [Fact]
    public void Enabling_starts_the_clip_anew_and_keeps_parameters()
    {
        float shown = -1;
        var player = AddPlayer(new MotionClip("idle", 5, loops: true), new MotionClip("walk", 5, loops: true, (_, time) => shown = time));
        player.Play("walk");
        player.Set("Magnitude", 3);
        _world.Step(3);
        Assert.Equal(0.3f, shown, 0.001f);
        player.Object.Active = false;
        _world.Step(3);
        player.Object.Active = true;
        _world.Step();
        // Only "walk" writes this value, so the player has stayed with that clip instead of going
        // back to the first, and its time has restarted from 0.
        Assert.Equal(0.1f, shown, 0.001f);
        Assert.Equal(3, player.GetFloat("Magnitude"));
    }

    [Fact]
    public void A_cross_fade_is_even_also_when_interrupted()
    {
        float height = 0;
        // Moves the height from where it is now towards the goal by the player's weight, so the
        // result depends on what earlier calls left there.
        void Blend(MotionClipPlayer player, float goal) => height += (goal - height) * player.Weight;
        var player = AddPlayer(new("low", 1, loops: true, (p, _) => Blend(p, 0)), new("high", 1, loops: true, (p, _) => Blend(p, 8)));
        player.Play("high", fadeSeconds: 0.4f);
        _world.Step(2);
        Assert.Equal(4, height, 0.001f);
        player.Play("low", fadeSeconds: 0.4f);
        _world.Step();
        // A quarter of the new fade leads from 4 to 3. Starting from the full pose of "high" would
        // give 6 instead.
        Assert.Equal(3, height, 0.001f);
        _world.Step(3);
        Assert.Equal(0, height, 0.001f);
    }

    MotionClipPlayer AddPlayer(params MotionClip[] clips)
    {
        var player = Scenes.Create("model").Add<MotionClipPlayer>(p => p.Clips = clips);
        player.OnEvent += _log.Add;
        player.OnClipEnd += () => _log.Add("over");
        return player;
    }
}
