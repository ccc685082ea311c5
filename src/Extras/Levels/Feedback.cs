namespace Quenvar.Extras;

/// <summary>Something to be seen or heard, a vibration, or both together.</summary>
public sealed record Feedback(Action? Play, Action? Haptic = null)
{
    public bool IsHapticActive { get; set; } = true;
}
