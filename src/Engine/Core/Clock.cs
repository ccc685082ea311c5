using System.Diagnostics;

namespace Quenvar.Engine;

/// <summary>Game time, real time and the wall clock. Moves once a frame and stands still while the game is suspended.</summary>
public static class Clock
{
    /// <summary>Game seconds from one physics step to the next.</summary>
    public const float PhysicsStepSeconds = 0.03f;

    /// <summary>Seconds that a frame counts for at most, so that a hitch can't jump a tween or a time-out.</summary>
    public const float MaxFrameSeconds = 0.1f;

    /// <summary>Seconds by which whatever waits for a time may be early, as rounding in sums of frame times must not cost a frame.</summary>
    internal const float ToleranceSeconds = 0.00001f;

    internal static bool IsInPhysicsStep;

    static ITimeSource s_source = new SystemTime();
    static double s_lastSeconds;
    static float s_delta, s_timeScale = 1;

    static Clock()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    public static ITimeSource Source
    {
        get => s_source;
        set
        {
            s_source = value;
            s_lastSeconds = value.Seconds;
        }
    }

    /// <summary>Game seconds of this frame; inside a physics step those of the step.</summary>
    public static float Delta => IsInPhysicsStep ? PhysicsStepSeconds : s_delta;

    public static float RealDelta { get; private set; }
    public static double GameTime { get; private set; }

    /// <summary>Seconds since start without suspended spans.</summary>
    public static double RealTime { get; private set; }

    public static int Frame { get; private set; }
    public static DateTime Now => s_source.Now;

    /// <summary>How fast game time runs. It is one plain number: whoever changes it must set it back.</summary>
    public static float TimeScale
    {
        get => s_timeScale;
        set
        {
            if (s_timeScale == value) return;
            if (Log.LowestLevel == LogLevel.Debug) Log.Debug($"Time scale {s_timeScale} becomes {value}\n{Environment.StackTrace}");
            s_timeScale = MathF.Max(0, value);
        }
    }

    /// <summary>A task that ends after so much real time, not counting spans in which the game was suspended.</summary>
    public static Task DelayReal(int milliseconds)
    {
        var done = new TaskCompletionSource();
        Later.InRealTime(milliseconds / 1000f, done.SetResult);
        return done.Task;
    }

    internal static void Advance()
    {
        double passed = Math.Max(0, s_source.Seconds - s_lastSeconds);
        s_lastSeconds += passed;
        RealTime += passed;
        RealDelta = MathF.Min((float)passed, MaxFrameSeconds);
        s_delta = RealDelta * s_timeScale;
        GameTime += s_delta;
        Frame++;
    }

    /// <summary>Real seconds since the last call, which then never count for the game.</summary>
    public static float Skip()
    {
        double passed = Math.Max(0, s_source.Seconds - s_lastSeconds);
        s_lastSeconds += passed;
        return (float)passed;
    }

    static void Reset()
    {
        s_lastSeconds = s_source.Seconds;
        RealTime = 0;
        GameTime = 0;
        Frame = 0;
        s_delta = 0;
        RealDelta = 0;
        s_timeScale = 1;
    }

    sealed class SystemTime : ITimeSource
    {
        public double Seconds => Stopwatch.GetElapsedTime(0).TotalSeconds;
        public DateTime Now => DateTime.Now;
    }
}
