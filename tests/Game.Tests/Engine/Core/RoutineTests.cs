/*
 * Checks how long routines wait, how they end and what becomes of those who wait for them. The
 * tests start routines on a component in a HeadlessWorld, step that world by hand, and compare
 * what the routines wrote to the shared list, or the frame in which they ended. Nothing advances
 * between steps, so the expected frames are exact.
 */
namespace Quenvar.Tests;

/// <summary>Steps that run over many frames, and who waits for them.</summary>
public sealed class RoutineTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    /// <summary>
    /// Field initialisers run in the order they are written, so the world exists before the owner
    /// is created in it.
    /// </summary>
    readonly Component _owner = Scenes.Create("owner").Add<Idler>();
    readonly List<string> _log = [];

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Each row holds a label, what the routine yields one after another, and the frame in which it
    /// should go on. The world runs 60 frames a second, so 0.3 seconds are 18 frames.
    /// </summary>
    public static TheoryData<string, object?[], int> Waits => new()
    {
        { "nothing, twice", [null, null], 2 },
        { "no time", [Wait.Seconds(0)], 1 },
        { "a time", [Wait.Seconds(0.3f)], 18 },
        { "a real time", [Wait.RealSeconds(0.3f)], 18 },
        { "frames", [Wait.Frames(3)], 3 },
        { "five ends of frames", [.. Enumerable.Repeat(Wait.EndOfFrame, 5)], 5 },
        { "a condition", [Wait.Until(() => Clock.Frame >= 4)], 4 },
    };

    /// <summary>Also while its component is switched off, but not its object.</summary>
    [Theory, MemberData(nameof(Waits))]
    public void A_wait_ends_in_the_first_frame_at_or_past_its_time(string awaited, object?[] waits, int frame)
    {
        int? end = null;
        _owner.StartRoutine(Run());
        _owner.Enabled = false;
        _world.Step(20);
        Assert.True(end == frame, $"Waiting for {awaited} ended in frame {end} instead of {frame}");

        IEnumerator Run()
        {
            foreach (var wait in waits) yield return wait;
            end = Clock.Frame;
        }
    }

    [Fact]
    public void In_slow_motion_only_waits_for_real_time_are_as_long_as_ever()
    {
        Clock.TimeScale = 0.1f;
        _owner.StartRoutine(LogAfter(Wait.Seconds(0.6f), "game"));
        _owner.StartRoutine(LogAfter(Wait.RealSeconds(0.6f), "real"));
        // At a tenth of the speed, 0.6 game seconds take 6 real ones. The steps below reach 0.6,
        // 5.9 and 6.1 real seconds, just before and just after that.
        _world.Run(0.6f);
        Assert.Equal(["real"], _log);
        _world.AssertStays(() => _log.Count == 1, 5.3f);
        _world.Run(0.2f);
        Assert.Equal(["real", "game"], _log);
    }

    [Fact]
    public void A_routine_ends_with_its_object_and_puts_in_order_what_it_was_at()
    {
        _owner.StartRoutine(Outer());
        // An iterator's finally blocks run on disposal only if its try has been entered, so both
        // routines must have reached their first yield by now.
        _owner.Object.Active = false;
        _world.Step();
        Assert.Equal(["inner finally", "outer finally"], _log);

        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { _log.Add("outer finally"); }
        }
        IEnumerator Inner()
        {
            try { while (true) yield return null; }
            finally { _log.Add("inner finally"); }
        }
    }

    [Fact]
    public void Whoever_waits_for_a_routine_goes_on_when_it_is_stopped()
    {
        var awaited = _owner.StartRoutine(LogAfter(Wait.Seconds(60), "never"));
        Scenes.Create("watcher").Add<Idler>().StartRoutine(LogAfter(awaited, "went on"));
        awaited.Stop();
        // Two frames are far less than the 60 seconds awaited, so only the stop can have let the
        // watcher go on.
        _world.Step(2);
        Assert.Equal(["went on"], _log);
    }

    public static TheoryData<string, Func<object?>> Failures => new()
    {
        { "broken step", () => throw new InvalidOperationException("broken step") },
        { "broken condition", () => Wait.Until(() => throw new InvalidOperationException("broken condition")) },
        { "broken task", () => Task.FromException(new InvalidOperationException("broken task")) },
        { "can't wait for a String", () => "nonsense" },
    };

    /// <summary>However a routine fails, its finally blocks run, whoever waits for it goes on, and the world with him.</summary>
    [Theory, MemberData(nameof(Failures))]
    public void A_routine_that_fails_ends_there(string error, Func<object?> next)
    {
        _world.ExpectError(error);
        var failing = _owner.StartRoutine(Run());
        _owner.StartRoutine(LogAfter(failing, "went on"));
        _world.Step(4);
        Assert.Equal(["finally", "went on"], _log);

        IEnumerator Run()
        {
            try
            {
                // Puts the failure off to a later step, when the other routine is already waiting
                // for this one.
                yield return null;
                yield return next();
                _log.Add("never");
            }
            finally { _log.Add("finally"); }
        }
    }

    IEnumerator LogAfter(object? wait, string text)
    {
        yield return wait;
        _log.Add(text);
    }

    sealed class Idler : Component;
}
