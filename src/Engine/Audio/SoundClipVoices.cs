namespace Quenvar.Engine;

/// <summary>All voices of one clip. Together they are about as loud as one alone, so ten machines don't drown the music.</summary>
sealed class SoundClipVoices
{
    /// <summary>Seconds within which ears hear one sound instead of two.</summary>
    const double OneSoundSeconds = 0.04;

    /// <summary>Factors on the pitch of one voice after the other: less than a tone up or down, in an order that doesn't sound like a tune.</summary>
    static readonly float[] PitchScales = [1, 1.06f, 0.97f, 1.09f, 0.94f, 1.03f];

    /// <summary>Sounds longer than these seconds have notes, which must stay in the music's key: their pitch varies a fifth as much.</summary>
    const float MinTunefulSeconds = 0.3f, TunefulPitchShare = 0.2f;

    public readonly List<SoundVoice> Voices = [];
    public int SoundingCount;
    public double LastStartTime = double.NegativeInfinity;

    float _lastPitch;
    int _repeats;

    public float VolumeShare => SoundingCount > 1 ? 1 / MathF.Sqrt(SoundingCount) : 1;

    public bool HasJustStarted => SoundingCount > 0 && Clock.RealTime - LastStartTime < OneSoundSeconds;

    /// <summary>A pitch for the next voice that differs from the last one's.</summary>
    public float VaryPitch(float pitch, float seconds)
    {
        _repeats = pitch == _lastPitch ? _repeats + 1 : 0;
        _lastPitch = pitch;
        float pitchScale = PitchScales[_repeats % PitchScales.Length];
        return pitch * (seconds < MinTunefulSeconds ? pitchScale : 1 + (pitchScale - 1) * TunefulPitchShare);
    }
}
