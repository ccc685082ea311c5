/*
 * Checks in which order components come to life and how objects keep or change their place when
 * their parent changes. Recorders write their hooks to a shared static list, which the constructor
 * empties before each test. The tests about places start from the same distant pair of objects and
 * compare with a small tolerance. Hooks such as create and enable are called at once when an
 * object is switched on, but a start needs a frame.
 */
namespace Quenvar.Tests;

/// <summary>When objects come to life and where they hang.</summary>
public sealed class LifecycleTests : IDisposable
{
    static readonly List<string> Calls = [];

    readonly HeadlessWorld _world = new();

    public LifecycleTests() => Calls.Clear();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_panel_opened_and_closed_in_one_call_creates_its_children_but_never_starts_them()
    {
        // Creation hooks wait until the panel is switched on. The start is due in a later frame,
        // by which time the panel is off again, so it is missing from the list.
        var panel = Scenes.CreateInactive("panel", null, made =>
        {
            Scenes.Create("a", made, a => a.Add<Recorder>());
            Scenes.Create("b", made, b => b.Add<EarlyRecorder>());
        });
        panel.Active = true;
        panel.Active = false;
        _world.Step(2);
        // "b" is made second but comes first in each pair, because of its hook order of -1.
        Assert.Equal(["b create", "a create", "b enable", "a enable", "b disable", "a disable"], Calls);
    }

    [Fact]
    public void An_object_that_gets_another_parent_keeps_its_place_in_the_world_and_then_moves_along()
    {
        var (parent, child) = CreateFarFromEachOther();
        child.SetParent(parent);
        AssertNear(new(5, 0, 4), child.Position);
        // The parent moves by 1 along X in the world, and the child follows by just that, although
        // the parent is turned by 90 degrees.
        parent.Position += Vector3.UnitX;
        AssertNear(new(6, 0, 4), child.Position);
    }

    /// <summary>As what grows out of nothing while somebody puts things on it.</summary>
    [Fact]
    public void An_object_keeps_its_place_also_below_a_scale_of_zero()
    {
        var (parent, child) = CreateFarFromEachOther();
        // With a height scale of 0 the parent's transform cannot be inverted. The child is at the
        // parent's height, so its place can still be expressed below it.
        parent.LocalScale = new(2, 0, 2);
        child.SetParent(parent);
        AssertNear(new(5, 0, 4), child.Position);
    }

    [Fact]
    public void An_object_that_is_not_to_keep_its_place_goes_to_its_new_parent()
    {
        var (parent, child) = CreateFarFromEachOther();
        child.SetParent(parent, keepWorldPose: false);
        // The child was at (5, 0, 4) and ends exactly on its parent, so its local position is
        // reset and not carried over.
        AssertNear(parent.Position, child.Position);
    }

    [Fact]
    public void Nothing_can_hang_below_itself()
    {
        var home = Scenes.Create("home");
        var below = Scenes.Create("below", home);
        // Otherwise the two would be each other's parent and neither would have a root.
        Assert.Throws<ArgumentException>(() => home.SetParent(below));
    }

    /// <summary>As when a machine that is put away gives back what it holds.</summary>
    [Fact]
    public void What_is_taken_off_a_parent_that_is_being_switched_off_still_gets_each_frame_once()
    {
        var holder = Scenes.Create("holder").Add<FrameCounter>();
        var held = Scenes.Create("held", holder.Object).Add<FrameCounter>();
        Scenes.Create("other").Add<FrameCounter>();
        Scenes.Create("another").Add<FrameCounter>();
        // The child leaves while its parent is still telling its components that they are switched
        // off, and is then switched off and on by itself. A count of 0 would mean that it was lost
        // from the frame calls, and 2 that it was entered twice.
        holder.OnDisabled = () => held.Object.SetParent(null);
        holder.Object.Active = false;
        held.Object.Active = false;
        held.Object.Active = true;
        _world.Step();
        Assert.Equal(1, held.Frames);
    }

    static (SceneObject Parent, SceneObject Child) CreateFarFromEachOther()
    {
        var parent = Scenes.Create("parent");
        parent.Position = new(3, 0, 1);
        // The turn makes local and world axes differ, so mixing them up would show in the
        // positions.
        parent.EulerAngles = new(0, 90, 0);
        var child = Scenes.Create("child");
        child.Position = new(5, 0, 4);
        return (parent, child);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{expected} expected, {actual} found");

    class Recorder : Component
    {
        protected override void OnCreate() => Calls.Add($"{Name} create");
        protected override void OnEnable() => Calls.Add($"{Name} enable");
        protected override void OnDisable() => Calls.Add($"{Name} disable");
        protected override void OnStart() => Calls.Add($"{Name} start");
        protected override void OnDestroy() => Calls.Add($"{Name} destroy");
    }

    /// <summary>
    /// A lower order gets its hooks earlier, whatever the order of creation.
    /// </summary>
    [HookOrder(-1)]
    sealed class EarlyRecorder : Recorder;

    sealed class FrameCounter : Component
    {
        public int Frames;
        public Action? OnDisabled;
        protected override void OnDisable() => OnDisabled?.Invoke();
        protected override void OnFrame() => Frames++;
    }
}
