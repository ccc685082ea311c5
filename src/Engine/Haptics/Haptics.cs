namespace Quenvar.Engine;

/// <summary>One vibration asked for. Preset is -1 for pulses and constant vibrations; Seconds is 0 except for constant ones.</summary>
public readonly record struct HapticCall(int Frame, int Preset, float Amplitude, float Frequency, float Seconds);

/// <summary>Vibrations. No desktop that we know can do that, so the latest calls are only kept.</summary>
public static class Haptics
{
    const int MostCalls = 1024, Presets = 9;

    static readonly List<HapticCall> Kept = new(64);

    static Haptics() => Statics.OnReset(() =>
    {
        Kept.Clear();
        IsAvailable = false;
    });

    /// <summary>Whether there is something that vibrates. Without it players aren't asked whether it may.</summary>
    public static bool IsAvailable { get; set; }

    public static IReadOnlyList<HapticCall> Calls => Kept;

    /// <summary>A ready pattern: selection, success, warning, failure, then light, medium, heavy, rigid and soft impact. Others do nothing.</summary>
    public static void Preset(int kind)
    {
        if (kind is >= 0 and < Presets) Keep(new(Clock.Frame, kind, 0, 0, 0));
    }

    /// <summary>One short pulse, both values 0..1.</summary>
    public static void Emphasis(float amplitude, float frequency) =>
        Keep(new(Clock.Frame, -1, Math.Clamp(amplitude, 0, 1), Math.Clamp(frequency, 0, 1), 0));

    public static void Constant(float amplitude, float frequency, float seconds) =>
        Keep(new(Clock.Frame, -1, Math.Clamp(amplitude, 0, 1), Math.Clamp(frequency, 0, 1), seconds));

    static void Keep(HapticCall call)
    {
        if (Kept.Count == MostCalls) Kept.RemoveRange(0, MostCalls / 2);
        Kept.Add(call);
    }
}
