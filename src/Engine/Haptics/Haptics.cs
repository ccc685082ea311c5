namespace Quenvar.Engine;

/// <summary>Vibrations. No desktop that we know can do that, so all calls end here.</summary>
public static class Haptics
{
    /// <summary>Whether there is something that vibrates. Without it players aren't asked whether it may.</summary>
    public static bool IsAvailable => false;

    /// <summary>A ready pattern: selection, success, warning, failure, then light, medium, heavy, rigid and soft impact.</summary>
    public static void Preset(int kind)
    {
    }

    /// <summary>One short pulse, both values 0..1.</summary>
    public static void Emphasis(float amplitude, float frequency)
    {
    }

    public static void Constant(float amplitude, float frequency, float seconds)
    {
    }
}
