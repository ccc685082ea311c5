namespace Quenvar.Tests;

/// <summary>Measures how loud something is to ears.</summary>
/// <param name="seconds">Over which the loudest moment lasts.</param>
sealed class Loudness(int rate, float seconds)
{
    readonly EarFilter _ear = new(rate);
    readonly int _window = (int)(rate * seconds);
    double _power, _all;
    long _count;

    /// <summary>That of the loudest moment, as a share of full scale.</summary>
    public double Loudest { get; private set; }

    /// <summary>That of everything so far.</summary>
    public double Mean => Math.Sqrt(_all / Math.Max(1, _count));

    public void Hear(double sample)
    {
        double heard = _ear.Next(sample);
        _power += heard * heard;
        _all += heard * heard;
        if (++_count % _window != 0) return;
        Loudest = Math.Max(Loudest, Math.Sqrt(_power / _window));
        _power = 0;
    }
}
