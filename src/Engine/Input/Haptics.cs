namespace Quenvar.Engine;

/// <summary>
/// Vibrations. Desktops have nothing that vibrates but gamepads,
/// and the window library can't reach their motors, so testers read in the log what would be felt.
/// </summary>
public static class Haptics
{
    static (string Kind, float Strength, float Frequency) s_lastVibration;

    static Haptics() => Statics.OnReset(() => s_lastVibration = default);

    /// <summary>Whether there is something that vibrates. Without it players aren't asked whether it may.</summary>
    public static bool IsAvailable => false;

    /// <summary>A ready pattern: selection, success, warning, failure, then light, medium, heavy, rigid and soft impact.</summary>
    public static void PlayPattern(int kind) => LogVibration("pattern", kind, 0);

    /// <summary>One short pulse, both values 0..1.</summary>
    public static void PlayPulse(float amplitude, float frequency) => LogVibration("pulse", amplitude, frequency);

    public static void PlayConstant(float amplitude, float frequency) => LogVibration("constant", amplitude, frequency);

    /// <summary>Logs what would be felt. What goes on and on is told once.</summary>
    static void LogVibration(string kind, float strength, float frequency)
    {
        if (Log.LowestLevel > LogLevel.Debug || s_lastVibration == (kind, strength, frequency)) return;
        s_lastVibration = (kind, strength, frequency);
        Log.Debug($"Vibration: {kind} {strength:0.##} {frequency:0.##}");
    }
}
