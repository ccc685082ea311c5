namespace Quenvar.Engine;

/// <summary>Fades all that sounds before a pause and after it, sample by sample: cut off anywhere it would click.</summary>
public sealed class PauseFade
{
    public const float Seconds = 0.05f;

    volatile bool _isPaused;
    volatile float _share = 1;

    /// <summary>Whether the mix is to be silent. The device's own thread may be mixing meanwhile.</summary>
    public bool IsPaused { get => _isPaused; set => _isPaused = value; }

    /// <summary>Whether the mix has got where it is to be: to silence, or back to its full volume.</summary>
    public bool IsOver => _share == (_isPaused ? 0 : 1);

    /// <summary>The factor for the next sample of each channel.</summary>
    public float Advance(int sampleRate) => _share = Numbers.MoveTowards(_share, _isPaused ? 0 : 1, 1 / (Seconds * sampleRate));
}
