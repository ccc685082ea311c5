namespace Quenvar.Engine;

/// <summary>
/// Picks the quality once, from how long the first frames take. The program tells it the time of each frame until <see cref="IsDone"/>;
/// then it keeps the choice in the settings and never asks again, so the picture never changes during play.
/// </summary>
public sealed class QualityChooser
{
    /// <summary>The first frames upload models and translate shaders.</summary>
    const int Warmup = 30, Measured = 60;

    /// <summary>Seconds of drawing a frame above which less quality is right, and below which there is room for four times the pixels.</summary>
    const float Slow = 0.022f, Fast = 0.003f;

    readonly float[] _times = new float[Measured];
    int _seen;

    public bool IsDone => _seen >= Warmup + Measured;

    /// <summary>The choice once done; normal until then.</summary>
    public RenderQuality Choice { get; private set; } = RenderQuality.Normal;

    /// <param name="seconds">How long the frame took to make, without waiting for the screen.</param>
    public void Add(float seconds)
    {
        if (IsDone) return;
        if (_seen >= Warmup) _times[_seen - Warmup] = seconds;
        _seen++;
        if (!IsDone) return;
        Array.Sort(_times);
        float median = _times[Measured / 2];
        Choice = median > Slow ? RenderQuality.Low : median < Fast ? RenderQuality.High : RenderQuality.Normal;
    }
}
