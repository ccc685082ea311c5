namespace Quenvar.Engine;

/// <summary>Keeps its element turning, in real time, while something is being waited for.</summary>
public sealed class UiSpinner : UiPart
{
    /// <summary>Positive turns clockwise.</summary>
    public float DegreesPerSecond = 270;

    protected override void OnFrame() => Rect.TurnDegrees -= DegreesPerSecond * Clock.RealDelta;
}
