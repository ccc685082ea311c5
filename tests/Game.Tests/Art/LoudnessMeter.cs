namespace Quenvar.Tests;

/// <summary>Measures how loud something is to ears.</summary>
/// <param name="windowSeconds">Over which the loudest moment lasts.</param>
sealed class LoudnessMeter(int sampleRate, float windowSeconds)
{
    readonly EarFilter _ear = new(sampleRate);
    readonly int _windowSamples = (int)(sampleRate * windowSeconds);
    double _windowPower, _totalPower;
    long _sampleCount;

    /// <summary>That of the loudest moment, as a share of full scale.</summary>
    public double Loudest { get; private set; }

    /// <summary>That of everything so far.</summary>
    public double Mean => Math.Sqrt(_totalPower / Math.Max(1, _sampleCount));

    public void Hear(double sample)
    {
        double heard = _ear.Next(sample);
        _windowPower += heard * heard;
        _totalPower += heard * heard;
        if (++_sampleCount % _windowSamples != 0) return;
        Loudest = Math.Max(Loudest, Math.Sqrt(_windowPower / _windowSamples));
        _windowPower = 0;
    }
}
