/*
 * Records the steps of a frame as words in one list and compares them as a single text.
 * Components, routines, a tween, a clip, a camera shot and the input device serve as probes that
 * append to that list. FrameLoopTests steps the world by hand, so a test can tell what happens
 * within a frame from what waits for the next. Other tests use the same list for deferred calls
 * and for overlays that suspend the game.
 */
namespace Quenvar.Tests;

/// <summary>What happens within a frame, and when.</summary>
public sealed class FrameLoopTests : IDisposable
{
    /// <summary>
    /// A frame is as long as a physics step, so that one physics step falls to a frame and the
    /// expected texts stay fixed.
    /// </summary>
    readonly HeadlessWorld _world = new(frameSeconds: Clock.PhysicsStepSeconds);
    readonly List<string> _calls = [];

    string Heard => string.Join(' ', _calls);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_frame_runs_its_steps_in_order()
    {
        AddStepRecorder();
        _world.Step();
        // The first frame has started the components with their routines and the tween. Its words
        // are dropped, so that only a frame in full swing is compared.
        _calls.Clear();
        MainThread.Post(() => _calls.Add("posted"));
        Scenes.Destroy(Scenes.Create("old").Add<DestroyRecorder>(old => old.OnEnd = () => _calls.Add("destroy")));
        _world.Step();
        Assert.Equal("input posted physics step-wait contact frame frame-wait tween clip late camera end-wait destroy", Heard);
    }

    [Fact]
    public void What_a_frame_creates_starts_with_the_next_one()
    {
        bool isCreated = false;
        Scenes.Create("maker").Add<CallbackComponent>(maker => maker.Frame = () =>
        {
            _calls.Add("frame");
            // Creates the newcomer in the first frame only, or each later frame would add another
            // one.
            if (!isCreated) AddNewcomer();
            isCreated = true;
        });
        _world.Step();
        Assert.Equal("frame", Heard);
        _world.Step();
        // The start comes before the frame hook of the maker too: what is new starts before any
        // component gets its frame.
        Assert.Equal("frame start frame newcomer's-frame", Heard);
    }

    [Fact]
    public void What_a_contact_creates_takes_part_in_the_same_frame()
    {
        // The first step brings the contact, and the newcomer starts between physics and the frame
        // hooks. The text has no "frame-wait" or "tween", as those begun in this frame go on in
        // the next one. What comes before the contact is not checked.
        AddStepRecorder().OnContact = AddNewcomer;
        _world.Step();
        Assert.EndsWith("contact start frame newcomer's-frame clip late camera end-wait", Heard);
    }

    [Fact]
    public void A_scene_has_started_when_it_is_reported_as_loaded()
    {
        // The newcomer is made while the scene is built, and its start has to stand between the
        // two reports.
        Scenes.LoadBeside("scene", _ =>
        {
            AddNewcomer();
            return [];
        }, (_, isDone) => _calls.Add(isDone ? "loaded" : "loading"));
        _world.Step(2);
        Assert.Equal("loading start loaded newcomer's-frame", Heard);
    }

    /// <summary>
    /// Ways to put a call off, each without a delay, so that two frames are enough for them.
    /// </summary>
    public static TheoryData<string, Action<Action>> Calls => new()
    {
        { "posted", MainThread.Post },
        { "later in game time", action => Later.InGameTime(0, action) },
        { "later in real time", action => Later.InRealTime(0, action) },
    };

    [Theory, MemberData(nameof(Calls))]
    public void A_call_that_fails_stops_no_other(string when, Action<Action> call)
    {
        _world.ExpectError("broken");
        // The failing call is queued first, so the other one is reached only if the failure is
        // caught between them.
        call(() => throw new ArgumentException("broken"));
        call(() => _calls.Add(when));
        _world.Step(2);
        Assert.Equal(when, Heard);
    }

    /// <summary>A second look would take a quick press for one of two frames.</summary>
    [Fact]
    public void A_suspended_frame_reads_the_input_once()
    {
        // This recorder hangs on no object and gets no hooks; it serves as an input device only.
        Input.Device = new StepRecorder { Calls = _calls };
        App.Suspend(new EndlessOverlay());
        _world.Step(3);
        Assert.Equal("input input input", Heard);
    }

    [Fact]
    public void What_would_stop_the_game_waits_for_what_has_stopped_it_already()
    {
        EndlessOverlay first = new(), second = new();
        App.Suspend(first);
        App.Suspend(second);
        _world.Step(2);
        Assert.Same(first, App.Overlay);
        // An overlay that is over returns false from Advance, which makes room for the one that
        // waits.
        first.IsOver = true;
        _world.Step();
        Assert.Same(second, App.Overlay);
    }

    void AddNewcomer() => Scenes.Create("newcomer").Add<CallbackComponent>(made =>
    {
        made.Start = () => _calls.Add("start");
        made.Frame = () => _calls.Add("newcomer's-frame");
    });

    /// <summary>Somebody who stands in a zone, is seen by a camera and moves in every way.</summary>
    StepRecorder AddStepRecorder()
    {
        // Zone and recorder are both left where they are created, so they touch from the first
        // physics step on.
        Scenes.Create("zone").Add<BoxCollider>(zone => zone.IsTrigger = true);
        Scenes.Create("camera").Add<CameraRig>();
        // The correction is called when the camera is placed, which makes it a probe; it returns
        // the place unchanged.
        Scenes.Create("shot").Add<CameraShot>(shot => shot.CorrectPosition = place =>
        {
            _calls.Add("camera");
            return place;
        });
        var recorder = Scenes.Create("recorder", null, host =>
        {
            host.Add<PhysicsBody>();
            host.Add<BoxCollider>();
            host.Add<MotionClipPlayer>(player => player.Clips = [new("clip", 1, loops: true, (_, _) => _calls.Add("clip"))]);
            return host.Add<StepRecorder>(it => it.Calls = _calls);
        });
        Input.Device = recorder;
        return recorder;
    }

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
        public Action? OnContact;

        public InputState Read()
        {
            Calls.Add("input");
            return default;
        }

        protected override void OnStart()
        {
            // Each routine waits before it writes, so a word stands for the moment at which that
            // wait ends and not for the start.
            StartRoutine(Repeat(Wait.PhysicsStep, "step-wait"));
            StartRoutine(Repeat(null, "frame-wait"));
            StartRoutine(Repeat(Wait.EndOfFrame, "end-wait"));
            Tween.To(this, () => 0f, _ => Calls.Add("tween"), 1f, 1);
        }

        protected override void OnPhysicsStep() => Calls.Add("physics");

        protected override void OnTriggerEnter(Collider other)
        {
            Calls.Add("contact");
            OnContact?.Invoke();
        }

        /// <summary>
        /// Enter comes only once, so staying writes the same word to show the contact step in later
        /// frames.
        /// </summary>
        protected override void OnTriggerStay(Collider other) => Calls.Add("contact");

        protected override void OnFrame() => Calls.Add("frame");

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
        public bool IsOver;
        public bool Advance(float seconds) => !IsOver;
    }

    sealed class DestroyRecorder : Component
    {
        public Action OnEnd = null!;
        protected override void OnDestroy() => OnEnd();
    }
}
