/*
 * Drives a camera rig through a world without a screen and checks which shot it shows, from where,
 * and whom it tells. The tests place shots, step the world in frames of 0.1 seconds and then read
 * the rig's live shot, the current view point or the log that callbacks fill. A change to a shot
 * is seen only after a step, so the order of changing, stepping and asserting matters.
 */
namespace Quenvar.Tests;

public sealed class CameraRigTests : IDisposable
{
    /// <summary>
    /// Initializers run from top to bottom, so the world exists before the rig and the main shot
    /// are created in it.
    /// </summary>
    readonly HeadlessWorld _world = new(frameSeconds: 0.1f);
    readonly CameraRig _rig = Scenes.Create("camera").Add<CameraRig>();
    readonly CameraShot _mainShot = AddShot(new(0, 1, -10), priority: 5);
    readonly List<string> _log = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_place_is_found_on_the_screen_and_back_from_there()
    {
        _world.Step();
        var right = CameraRig.WorldToScreen(new(1, 1, 0));
        var (origin, direction) = CameraRig.ScreenToRay(new(right.X, right.Y));
        Assert.True(right.X > Screen.Width / 2f);
        Assert.Equal(Screen.Height / 2f, right.Y, 0.01f);
        // Z is the depth before the camera: the shot stands at -10 and the point at 0, which gives
        // 10. A point behind the camera gets a negative depth.
        Assert.Equal(10, right.Z, 0.001f);
        Assert.True(CameraRig.WorldToScreen(new(0, 0, -20)).Z < 0);
        Assert.True(Vector3.Distance(new(1, 1, 0), origin + direction * Vector3.Distance(origin, new(1, 1, 0))) < 0.001f);
    }

    /// <summary>
    /// Ten frames make one second and cover the blend of 0.8; without a blend two frames are
    /// enough.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 10)]
    [InlineData(0, 2)]
    public void Whoever_waits_for_a_shot_goes_on_once_it_is_seen(float blendSeconds, int maxFrames)
    {
        _world.Step();
        _rig.BlendSeconds = blendSeconds;
        var focus = AddShot(new(8, 1, -10), priority: 0);
        _rig.WhenLive(focus, () =>
        {
            _log.Add("first");
            _rig.WhenLive(focus, () => _log.Add("second")); // as it is already
        });
        focus.Priority = 7;
        Assert.Empty(_log);
        _world.Step(maxFrames);
        // Only the first entry is checked, as the nested wait may be answered in this frame or in
        // the next.
        Assert.Equal("first", _log[0]);
        _world.Step();
        Assert.Equal(["first", "second"], _log);
    }

    [Fact]
    public void Whoever_waits_for_a_shot_that_is_gone_or_off_is_not_held()
    {
        _world.Step();
        var gone = AddShot(default, priority: 0);
        _rig.WhenLive(gone, () => _log.Add("gone"));
        _rig.WhenLive(_mainShot, () => _log.Add("off"));
        Scenes.Destroy(gone.Object);
        _mainShot.Enabled = false;
        // What is destroyed lives until its frame ends, so a second frame is given. The order of
        // the two answers is left open by sorting them.
        _world.Step(2);
        Assert.Equal(["gone", "off"], _log.Order());
    }

    /// <summary>
    /// Five frames bring the view halfway from 0 to 8, which fits a blend of 0.8 seconds whose
    /// first frame does not move yet. The way back starts at 4, not at 8, and takes its full time
    /// again. The interrupted blend reports no end, so "5=7" is missing from the log.
    /// </summary>
    [Fact]
    public void An_interrupted_blend_goes_on_from_the_present_view()
    {
        _rig.OnBlendStarted += (to, from) => _log.Add($"{(from ? from.Priority : null)}>{to.Priority}");
        _rig.OnBlendEnded += (to, from) => _log.Add($"{(from ? from.Priority : null)}={to.Priority}");
        _world.Step();
        var other = AddShot(new(8, 1, -10), priority: 7);
        _world.Step(5);
        Assert.Equal(4, ViewPoint.Current.Position.X, 0.001f);
        other.Enabled = false;
        _world.Step();
        Assert.Equal(4, ViewPoint.Current.Position.X, 0.001f);
        _world.Step(8);
        Assert.Equal(0, ViewPoint.Current.Position.X, 0.001f);
        Assert.Equal([">5", "=5", "5>7", "7>5", "7=5"], _log);
    }

    [Fact]
    public void Of_equal_shots_the_one_raised_last_is_live()
    {
        var other = AddShot(default, priority: 5);
        _world.Step();
        Assert.Same(other, _rig.LiveShot);
        // Both changes fall between two frames, so it is the raising itself that counts and not a
        // priority seen by the rig.
        _mainShot.Priority = 0;
        _mainShot.Priority = 5;
        _world.Step();
        Assert.Same(_mainShot, _rig.LiveShot);
    }

    [Fact]
    public void A_shot_follows_somebody_from_above()
    {
        _mainShot.Object.EulerAngles = new(90, 0, 0);
        _mainShot.Follow = AddPlayer();
        _world.Step();
        Assert.Equal(0, Vector3.Distance(new(3, 35, 4), ViewPoint.Current.Position), 0.001f);
    }

    [Fact]
    public void A_shot_looks_at_somebody_from_where_it_is_kept()
    {
        var player = AddPlayer();
        _mainShot.Follow = player;
        _mainShot.FollowOffset = new(0, 10, -10);
        _mainShot.LookAt = player;
        // Player plus offset is (3, 10, -6), and the correction makes X 0. The player still
        // appears in the middle, so the direction is taken from the corrected place.
        _mainShot.CorrectPosition = place => place with { X = 0 };
        _world.Step();
        Assert.Equal(new(0, 10, -6), ViewPoint.Current.Position);
        Assert.Equal(0.5f, CameraRig.WorldToViewport(player.Position).X, 0.0001f);
    }

    [Fact]
    public void A_copy_of_a_shot_takes_its_place()
    {
        _mainShot.Follow = AddPlayer();
        _mainShot.FollowOffset = new(0, 10, -10);
        _world.Step();
        var view = ViewPoint.Current.Position;
        var copy = _mainShot.Copy();
        Scenes.Destroy(_mainShot.Object);
        _rig.BlendSeconds = 0;
        _world.Step();
        Assert.Equal((copy, view), (_rig.LiveShot, ViewPoint.Current.Position));
    }

    static SceneObject AddPlayer()
    {
        var player = Scenes.Create("player");
        player.Position = new(3, 0, 4);
        return player;
    }

    static CameraShot AddShot(Vector3 position, int priority)
    {
        var shot = Scenes.Create("shot").Add<CameraShot>(made => made.Priority = priority);
        shot.Position = position;
        return shot;
    }
}
