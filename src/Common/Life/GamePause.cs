namespace Quenvar.Common;

/// <summary>Lets the game stand still and go on.</summary>
public static class GamePause
{
    static float s_usualTimeScale = 1;

    static GamePause() => Statics.OnReset(() => s_usualTimeScale = 1);

    /// <summary>Remembers the usual pace. Called by start-up.</summary>
    public static void RememberTimeScale() => s_usualTimeScale = Clock.TimeScale;

    public static void Stop() => Clock.TimeScale = 0;

    /// <summary>Lets the game go on slower, without stopping it.</summary>
    public static void SlowDown(float timeScale) => Clock.TimeScale = timeScale;

    /// <summary>Lets the game go on at the pace of start-up, not at that before the pause.</summary>
    public static void GoOn() => Clock.TimeScale = s_usualTimeScale;
}
