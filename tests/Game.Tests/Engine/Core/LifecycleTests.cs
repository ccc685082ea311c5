namespace Quenvar.Tests;

public class LifecycleTests
{
    static readonly List<string> Calls = [];

    class Recorder : Component
    {
        protected override void OnCreate() => Calls.Add($"{Name} create");
        protected override void OnEnable() => Calls.Add($"{Name} enable");
        protected override void OnDisable() => Calls.Add($"{Name} disable");
        protected override void OnStart() => Calls.Add($"{Name} start");
        protected override void OnDestroy() => Calls.Add($"{Name} destroy");
    }

    [HookOrder(-1)]
    sealed class EarlyRecorder : Recorder;

    sealed class FrameCounter : Component
    {
        public int Frames, HeardCount;
        public Action? OnDisabled;
        public void Hear() => HeardCount++;
        public void Hear(int one) => HeardCount++;
        public void Hear(int one, int two) => HeardCount++;
        public void Hear(int one, int two, int three) => HeardCount++;
        protected override void OnDisable() => OnDisabled?.Invoke();
        protected override void OnFrame() => Frames++;
    }

    interface IGuest;

    sealed class Guest : Component, IGuest;

    public LifecycleTests() => Calls.Clear();

    [Fact]
    public void A_panel_opened_and_closed_in_one_call_creates_its_children_but_never_starts_them()
    {
        using var world = new HeadlessWorld();
        var panel = Scenes.CreateInactive("panel", null, made =>
        {
            Scenes.Create("a", made, a => a.Add<Recorder>());
            Scenes.Create("b", made, b => b.Add<EarlyRecorder>());
        });
        panel.Active = true;
        panel.Active = false;
        world.Step(2);
        Assert.Equal(["b create", "a create", "b enable", "a enable", "b disable", "a disable"], Calls);
    }

    [Fact]
    public void Destroying_takes_effect_at_the_end_of_the_frame_and_leaves_references_that_equal_null()
    {
        using var world = new HeadlessWorld();
        var home = Scenes.Create("home");
        var guest = Scenes.Create("guest", home).Add<Guest>();
        IGuest face = guest;
        List<Guest> list = [guest];
        Scenes.Destroy(home);
        Assert.True(guest);
        world.Step();
        Assert.True(guest == null && !guest && !face.IsAlive());
        Assert.True(list.Remove(guest!));
    }

    [Fact]
    public void Moving_an_object_below_another_keeps_its_place_in_the_world_even_below_a_scale_of_zero()
    {
        using var world = new HeadlessWorld();
        var parent = Scenes.Create("parent");
        parent.Position = new(3, 0, 1);
        parent.EulerAngles = new(0, 90, 0);
        parent.LocalScale = new(2, 0, 2);
        var child = Scenes.Create("child");
        child.Position = new(5, 0, 4);
        child.SetParent(parent);
        Assert.True((child.Position - new Vector3(5, 0, 4)).Length() < 0.001f);
        parent.Position += Vector3.UnitX;
        Assert.Equal(6, child.Position.X, 3);
        child.SetParent(null, keepWorldPose: false);
        Assert.Equal(Vector3.Zero, child.Position);
    }

    /// <summary>As when a machine that is put away gives back what it holds.</summary>
    /// <summary>Whoever goes on with what he destroyed is warned; nothing else happens, and nobody hears from it.</summary>
    [Fact]
    public void Destroyed_objects_change_nothing_and_hear_nothing()
    {
        using var world = new HeadlessWorld();
        var home = Scenes.Create("home");
        var gone = Scenes.Create("gone");
        var counter = gone.Add<FrameCounter>();
        int heard = 0;
        Action none = counter.Hear;
        none += () => heard++;
        Action<int> one = counter.Hear;
        Action<int, int> two = counter.Hear;
        Action<int, int, int> three = counter.Hear;
        Scenes.Destroy(gone);
        world.Step();

        none.Raise();
        one.Raise(1);
        two.Raise(1, 2);
        three.Raise(1, 2, 3);
        Assert.Equal((1, 0), (heard, counter.HeardCount));
        gone.SetParent(home);
        gone.Position = Vector3.One;
        Assert.False(gone.Add<Guest>());
        Assert.True(counter.StartRoutine(EndlessSteps()).IsOver);
        var child = Scenes.Create("child", home);
        child.SetParent(gone);
        Assert.Equal((0, null, Vector3.Zero), (home.ChildCount, child.Parent, gone.LocalPosition));
        Assert.Throws<ArgumentException>(() => home.SetParent(Scenes.Create("below", home)));

        IEnumerator EndlessSteps()
        {
            while (true)
            {
                heard++;
                yield return null;
            }
        }
    }

    [Fact]
    public void What_is_taken_off_a_parent_that_is_being_switched_off_still_gets_each_frame_once()
    {
        using var world = new HeadlessWorld();
        var holder = Scenes.Create("holder").Add<FrameCounter>();
        var held = Scenes.Create("held", holder.Object).Add<FrameCounter>();
        Scenes.Create("other").Add<FrameCounter>();
        Scenes.Create("another").Add<FrameCounter>();
        holder.OnDisabled = () => held.Object.SetParent(null);
        holder.Object.Active = false;
        held.Object.Active = false;
        held.Object.Active = true;
        world.Step();
        Assert.Equal(1, held.Frames);
    }
}
