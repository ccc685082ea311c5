using System.Runtime.CompilerServices;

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

    /// <summary>Notes every hook it gets, and then may fail there.</summary>
    sealed class Clumsy : Component
    {
        public List<string> Calls = [];
        public bool Fails;

        protected override void OnCreate() => Note();
        protected override void OnEnable() => Note();
        protected override void OnStart() => Note();
        protected override void OnPhysicsStep() => Note();
        protected override void OnFrame() => Note();
        protected override void OnLateFrame() => Note();
        protected override void OnTriggerEnter(Collider other) => Note();
        protected override void OnTriggerStay(Collider other) => Note();
        protected override void OnTriggerExit(Collider other) => Note();
        protected override void OnDisable() => Note();
        protected override void OnDestroy() => Note();

        void Note([CallerMemberName] string hook = "")
        {
            if (!Calls.Contains(hook)) Calls.Add(hook);
            if (Fails) throw new InvalidOperationException("clumsy");
        }
    }

    /// <summary>Whichever hook it fails in, it gets all others, and so does its neighbour.</summary>
    [Fact]
    public void A_component_that_fails_everywhere_stops_neither_itself_nor_others()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("clumsy");
        List<string> own = [], others = [];
        var visited = Scenes.Create("visited", null, o =>
        {
            o.Add<PhysicsBody>();
            o.Add<BoxCollider>();
            o.Add<Clumsy>(c => (c.Calls, c.Fails) = (own, true));
            o.Add<Clumsy>(c => c.Calls = others);
        });
        var visitor = Scenes.Create("visitor", null, o => o.Add<BoxCollider>(c => c.IsTrigger = true));
        world.Step(5);
        visitor.Position = new(50, 0, 0);
        world.Step(5);
        Scenes.Destroy(visited);
        world.Step(2);

        Assert.Equal(11, own.Count);
        Assert.Equal(own, others);
    }

    /// <summary>However a routine fails, its finally blocks run, whoever waits for it goes on, and the world with him.</summary>
    [Theory]
    [InlineData("step")]
    [InlineData("condition")]
    [InlineData("task")]
    [InlineData("nonsense")]
    public void A_routine_that_fails_ends_there(string reason)
    {
        using var world = new HeadlessWorld();
        var log = new List<string>();
        world.ExpectError(reason == "nonsense" ? "can't wait for a String" : "broken");
        var owner = Scenes.Create("owner").Add<CallbackComponent>();
        IEnumerator Failing()
        {
            try
            {
                yield return null;
                if (reason == "step") throw new InvalidOperationException("broken");
                yield return reason switch
                {
                    "condition" => Wait.Until(() => throw new InvalidOperationException("broken")),
                    "task" => Task.FromException(new InvalidOperationException("broken")),
                    _ => reason,
                };
                log.Add("never");
            }
            finally { log.Add("released"); }
        }
        IEnumerator Waiting()
        {
            yield return owner.StartRoutine(Failing());
            log.Add("went on");
        }
        owner.StartRoutine(Waiting());
        world.Step(4);
        Assert.Equal(["released", "went on"], log);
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
