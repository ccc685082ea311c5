namespace Quenvar.Engine;

/// <summary>All voices of one clip. Together they are about as loud as one alone, so ten machines don't drown the music.</summary>
sealed class ClipVoices
{
    /// <summary>Seconds within which ears hear one sound instead of two.</summary>
    const double Moment = 0.04;

    /// <summary>Factors on the pitch of one voice after the other: less than a tone up or down, in an order that doesn't sound like a tune.</summary>
    static readonly float[] Shades = [1, 1.06f, 0.97f, 1.09f, 0.94f, 1.03f];

    /// <summary>Sounds longer than these seconds have notes, which must stay in the music's key: their pitch varies a fifth as much.</summary>
    const float Tuneful = 0.3f, TunefulShare = 0.2f;

    public readonly List<SoundVoice> Voices = [];
    public int Sounding;
    public double Started = double.NegativeInfinity;

    float _pitch;
    int _repeats;

    public float Share => Sounding > 1 ? 1 / MathF.Sqrt(Sounding) : 1;

    public bool HasJustStarted => Sounding > 0 && Clock.RealTime - Started < Moment;

    /// <summary>A pitch for the next voice that differs from the last one's.</summary>
    public float Vary(float pitch, float seconds)
    {
        _repeats = pitch == _pitch ? _repeats + 1 : 0;
        _pitch = pitch;
        float shade = Shades[_repeats % Shades.Length];
        return pitch * (seconds < Tuneful ? shade : 1 + (shade - 1) * TunefulShare);
    }
}
