namespace Quenvar.Engine;

/// <summary>
/// Picks the quality from how long pictures take in play. The program tells it of each frame of play: first only that it passed, and the time it
/// took while <see cref="IsMeasuring"/>. It measures again now and then, for businesses grow and windows change their size.
/// </summary>
public sealed class QualityChooser(RenderQuality first)
{
    const int MeasuredFrames = 60;

    /// <summary>Seconds of play before each measurement: after a start or a change all is drawn for the first time, which takes long.</summary>
    const float SettlingSeconds = 10, PauseSeconds = 180;

    /// <summary>
    /// From the cheapest quality to the dearest. Seconds of drawing a frame above which the one before it is right, and below which there is room
    /// for the next one; the gaps between them keep the choice from swinging.
    /// </summary>
    static readonly (RenderQuality Quality, float SlowSeconds, float FastSeconds)[] Steps =
    [
        (RenderQuality.Low, float.PositiveInfinity, 0.011f), (RenderQuality.Normal, 0.022f, 0.008f), (RenderQuality.Fine, 0.016f, 0.003f),
        (RenderQuality.High, 0.022f, 0),
    ];

    readonly float[] _frameSeconds = new float[MeasuredFrames];
    int _seenFrames;
    float _waitSeconds = SettlingSeconds;

    public RenderQuality Quality { get; private set; } = first;

    public bool IsMeasuring => _waitSeconds <= 0;

    /// <summary>Lets time of play pass between measurements.</summary>
    public void PassTime(float seconds) => _waitSeconds -= seconds;

    /// <summary>Notes how long a frame took while it measures; true if that has changed the choice.</summary>
    /// <param name="seconds">How long the frame took to make, without waiting for the screen.</param>
    public bool AddFrameTime(float seconds)
    {
        _frameSeconds[_seenFrames++] = seconds;
        if (_seenFrames < MeasuredFrames) return false;
        _seenFrames = 0;
        Array.Sort(_frameSeconds);
        float medianSeconds = _frameSeconds[MeasuredFrames / 2];
        int step = Array.FindIndex(Steps, step => step.Quality == Quality);
        int change = 0;
        if (medianSeconds > Steps[step].SlowSeconds) change = -1;
        else if (medianSeconds < Steps[step].FastSeconds) change = 1;
        Quality = Steps[step + change].Quality;
        _waitSeconds = change == 0 ? PauseSeconds : SettlingSeconds;
        return change != 0;
    }
}
