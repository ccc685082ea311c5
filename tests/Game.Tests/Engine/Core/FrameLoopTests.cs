namespace Quenvar.Tests;

public class FrameLoopTests
{
    sealed class CallbackComponent : Component
    {
        public Action? Start, Frame;
        protected override void OnStart() => Start?.Invoke();
        protected override void OnFrame() => Frame?.Invoke();
    }

    /// <summary>Writes down every step of a frame that reaches it.</summary>
    sealed class StepRecorder : Component, IInputDevice
    {
        public List<string> Calls = null!;

        public InputState Read()
        {
            Calls.Add("input");
            return default;
        }

        public void AddNewcomer(string name) =>
            Scenes.Create(name).Add<CallbackComponent>(made =>
            {
                made.Start = () => Calls.Add($"{name}-starts");
                made.Frame = () => Calls.Add($"{name}-frame");
            });

        protected override void OnStart()
        {
            Calls.Add("start");
            StartRoutine(Repeat(Wait.PhysicsStep, "step-wait"));
            StartRoutine(Repeat(null, "frame-wait"));
            StartRoutine(Repeat(Wait.EndOfFrame, "end-wait"));
            Tween.To(this, () => 0f, _ => Calls.Add("tween"), 1f, 1);
        }

        protected override void OnPhysicsStep() => Calls.Add("physics");

        protected override void OnTriggerEnter(Collider other)
        {
            Calls.Add("contact");
            AddNewcomer("touched");
        }

        protected override void OnFrame()
        {
            Calls.Add("frame");
            if (Clock.Frame > 1) return;
            AddNewcomer("young");
            MainThread.Post(() => Calls.Add("posted"));
        }

        protected override void OnLateFrame() => Calls.Add("late");

        IEnumerator Repeat(Wait? wait, string name)
        {
            while (true)
            {
                yield return wait;
                Calls.Add(name);
            }
        }
    }

    sealed class EndlessOverlay : IOverlay
    {
        public bool Advance(float seconds) => true;
    }

    sealed class DestroyRecorder : Component
    {
        public Action OnEnd = null!;
        protected override void OnDestroy() => OnEnd();
    }

    [Fact]
    public void A_frame_runs_its_steps_in_order_and_newcomers_start_at_the_next_chance()
    {
        using var world = new HeadlessWorld(frameSeconds: Clock.PhysicsStepSeconds);
        var calls = new List<string>();
        Scenes.Create("zone").Add<BoxCollider>(zone => zone.IsTrigger = true);
        Scenes.Create("recorder", null, host =>
        {
            host.Add<PhysicsBody>();
            host.Add<BoxCollider>();
            host.Add<MotionClipPlayer>(player => player.Clips = [new("clip", 1, loops: true, (_, _) => calls.Add("clip"))]);
            Input.Device = host.Add<StepRecorder>(recorder => recorder.Calls = calls);
        });
        Scenes.Create("camera").Add<CameraRig>();
        Scenes.Create("shot").Add<CameraShot>(shot => shot.CorrectPosition = place =>
        {
            calls.Add("camera");
            return place;
        });
        Scenes.LoadBeside("scene", _ =>
        {
            Scenes.Create("scene").Add<CallbackComponent>(made => made.Start = () => calls.Add("scene-starts"));
            return [];
        }, (_, isDone) => calls.Add(isDone ? "loaded" : "loading"));
        Scenes.Destroy(Scenes.Create("old").Add<DestroyRecorder>(old => old.OnEnd = () => calls.Add("destroy")));

        world.Step();
        Assert.Equal("input start loading physics step-wait contact touched-starts frame touched-frame clip late camera end-wait destroy",
            string.Join(' ', calls));
        calls.Clear();
        world.Step();
        Assert.Equal("input posted young-starts scene-starts loaded physics step-wait "
            + "frame touched-frame young-frame frame-wait tween clip late camera end-wait",
            string.Join(' ', calls));
    }

    [Fact]
    public void Timed_waits_end_in_the_first_frame_at_or_past_their_time()
    {
        using var world = new HeadlessWorld();
        var ended = new List<(string, int)>();
        var owner = Scenes.Create("owner").Add<CallbackComponent>();
        IEnumerator Waits(string name, params object?[] waits)
        {
            foreach (var wait in waits) yield return wait;
            ended.Add((name, Clock.Frame));
        }
        owner.StartRoutine(Waits("0.3 s", Wait.Seconds(0.3f)));
        owner.StartRoutine(Waits("0 s", Wait.Seconds(0)));
        owner.StartRoutine(Waits("five ends", [.. Enumerable.Repeat(Wait.EndOfFrame, 5)]));
        owner.Enabled = false;
        world.Step(20);
        Assert.Equal([("0 s", 1), ("five ends", 5), ("0.3 s", 18)], ended);

        ended.Clear();
        Clock.TimeScale = 0.01f;
        owner.StartRoutine(Waits("real", Wait.RealSeconds(6)));
        owner.StartRoutine(Waits("game", Wait.Seconds(6)));
        world.Run(599);
        Assert.Equal([("real", 20 + 360)], ended);
        world.Run(2);
        Assert.Equal(2, ended.Count);
    }

    [Fact]
    public void A_routine_ends_with_its_object_and_runs_its_finally_blocks()
    {
        using var world = new HeadlessWorld();
        var owner = Scenes.Create("owner").Add<CallbackComponent>();
        var log = new List<string>();
        IEnumerator Inner()
        {
            try { while (true) yield return null; }
            finally { log.Add("released"); }
        }
        IEnumerator Outer()
        {
            yield return Inner();
            log.Add("never");
        }
        IEnumerator Watcher(Routine watched)
        {
            yield return watched;
            log.Add("went on");
        }
        var held = owner.StartRoutine(Outer());
        Scenes.Create("watcher").Add<CallbackComponent>().StartRoutine(Watcher(held));
        owner.Object.Active = false;
        world.Step(2);
        Assert.Equal(["released", "went on"], log);
    }

    [Fact]
    public void One_failing_component_stops_nobody_else()
    {
        using var world = new HeadlessWorld();
        int frames = 0;
        Scenes.Create("bad").Add<CallbackComponent>(s => s.Frame = () => throw new InvalidOperationException("broken"));
        Scenes.Create("good").Add<CallbackComponent>(s => s.Frame = () => frames++);
        world.ExpectError("broken");
        world.Step(3);
        Assert.Equal(3, frames);
    }

    /// <summary>A second look would take a quick press for one of two frames.</summary>
    [Fact]
    public void A_suspended_frame_reads_the_input_once()
    {
        using var world = new HeadlessWorld();
        var looks = new List<string>();
        Input.Device = new StepRecorder { Calls = looks };
        App.Suspend(new EndlessOverlay());
        world.Step(3);
        Assert.Equal(3, looks.Count);
    }
}
