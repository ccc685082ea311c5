/*
 * Steps a headless world and checks the order of calls within a frame, the end of timed waits, the
 * end of routines and what a failing component does to others. The tests write what happens into a
 * list or a counter and compare the whole record at the end, so a missing, extra or misplaced call
 * shows up. Steps runs whatever delegates a test gives it, while Everything logs its own callbacks
 * and, in its first frame, makes a newcomer and posts a call.
 */
using System.Collections;
using Quenvar.Engine;

namespace Quenvar.Game.Tests.Core;

public class FrameTests
{
    sealed class Steps : Component
    {
        public Action? Start, Frame;
        protected override void OnStart() => Start?.Invoke();
        protected override void OnFrame() => Frame?.Invoke();
    }

    sealed class Everything : Component
    {
        /// <summary>
        /// Must be set in the callback of Add, since OnStart already writes to it.
        /// </summary>
        public List<string> Calls = null!;
        bool _made;

        protected override void OnStart()
        {
            Calls.Add("start");
            StartRoutine(Routine());
        }

        protected override void OnPhysicsStep() => Calls.Add("physics");
        protected override void OnLateFrame() => Calls.Add("late");

        protected override void OnFrame()
        {
            Calls.Add("frame");
            // Without this each frame would make another newcomer and the record would grow.
            if (_made) return;
            _made = true;
            Scenes.Create("young").Add<Steps>(young => (young.Start, young.Frame) = (() => Calls.Add("young start"), () => Calls.Add("young frame")));
            Main.Post(() => Calls.Add("posted"));
        }

        IEnumerator Routine()
        {
            while (true)
            {
                // Waits for the next frame and then for the end of that same frame, so one round
                // logs once before the late step and once after it.
                yield return null;
                Calls.Add("routine");
                yield return Wait.EndOfFrame;
                Calls.Add("end");
            }
        }
    }

    [Fact]
    public void A_frame_runs_its_steps_in_order_and_newcomers_start_in_the_next_one()
    {
        // A frame as long as a physics step gives one physics step in each frame; with another
        // length some frames could have none or several.
        using var world = new HeadlessWorld(frame: Clock.PhysicsStep);
        var calls = new List<string>();
        Scenes.Create("old").Add<Everything>(o => o.Calls = calls);
        world.Step();
        calls.Add("|");
        world.Step();
        // The routine starts in the first frame but stops at its first wait, so it logs only after
        // the bar. The posted call and the newcomer's start, both asked for in the first frame,
        // come at the head of the second.
        Assert.Equal("start physics frame late | posted young start physics frame young frame routine late end", string.Join(' ', calls));
    }

    [Fact]
    public void Timed_waits_end_in_the_first_frame_at_or_past_their_time()
    {
        using var world = new HeadlessWorld();
        var ended = new List<(string, int)>();
        var owner = Scenes.Create("owner").Add<Steps>();
        IEnumerator Waits(string name, params object?[] waits)
        {
            foreach (var wait in waits) yield return wait;
            ended.Add((name, Clock.Frame));
        }
        // The frames here last 1/60 s, so 0.3 s are over in frame 18. A wait of zero still takes
        // until the next frame, and five ends of a frame take five frames.
        owner.StartRoutine(Waits("0.3 s", Wait.Seconds(0.3f)));
        owner.StartRoutine(Waits("0 s", Wait.Seconds(0)));
        owner.StartRoutine(Waits("five ends", [.. Enumerable.Repeat(Wait.EndOfFrame, 5)]));
        // Switching off the component doesn't stop its routines, only switching off its object
        // does, as the next test shows.
        owner.Enabled = false;
        world.Step(20);
        Assert.Equal([("0 s", 1), ("five ends", 5), ("0.3 s", 18)], ended);

        ended.Clear();
        // At a hundredth of the speed 6 game seconds take 600 real ones, so that wait is still
        // running after 599 s and over after 601. The real wait ignores the scale: 6 x 60 = 360
        // frames, counted from frame 20.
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
        var owner = Scenes.Create("owner").Add<Steps>();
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
        Scenes.Create("watcher").Add<Steps>().StartRoutine(Watcher(held));
        // Ends the outer routine together with the inner one it waits for. The inner finally block
        // runs, the outer line after its wait doesn't, and whoever waits for the ended routine is
        // let go instead of waiting for ever.
        owner.Object.Active = false;
        world.Step(2);
        Assert.Equal(["released", "went on"], log);
    }

    [Fact]
    public void One_failing_component_stops_nobody_else()
    {
        using var world = new HeadlessWorld();
        int frames = 0;
        Scenes.Create("bad").Add<Steps>(s => s.Frame = () => throw new InvalidOperationException("broken"));
        Scenes.Create("good").Add<Steps>(s => s.Frame = () => frames++);
        world.Expect("broken");
        world.Step(3);
        // The failing component was made first, so an exception that left the loop would have kept
        // this count at zero.
        Assert.Equal(3, frames);
    }
}
