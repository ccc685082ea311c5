namespace Quenvar.Engine;

/// <summary>Keeps its element turning, in real time, while something is being waited for.</summary>
public sealed class UiSpinner : UiPart
{
    /// <summary>Degrees a second; positive is clockwise.</summary>
    public float DegreesPerSecond = 270;

    protected override void OnFrame() => Rect.TurnDegrees -= DegreesPerSecond * Clock.RealDelta;
}
