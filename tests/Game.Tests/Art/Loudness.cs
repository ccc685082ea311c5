namespace Quenvar.Tests;

/// <summary>Measures how loud something is to ears, which are keen on high sounds and miss the lowest (K-weighting, ITU-R BS.1770).</summary>
/// <param name="seconds">Over which the loudest moment lasts.</param>
sealed class Loudness(int rate, float seconds)
{
    readonly Filter _head = Filter.Shelf(rate), _low = Filter.HighPass(rate);
    readonly int _window = (int)(rate * seconds);
    double _power, _all;
    long _count;

    /// <summary>That of the loudest moment, as a share of full scale.</summary>
    public double Loudest { get; private set; }

    /// <summary>That of everything so far.</summary>
    public double Mean => Math.Sqrt(_all / Math.Max(1, _count));

    public void Hear(double sample)
    {
        double heard = _low.Next(_head.Next(sample));
        _power += heard * heard;
        _all += heard * heard;
        if (++_count % _window != 0) return;
        Loudest = Math.Max(Loudest, Math.Sqrt(_power / _window));
        _power = 0;
    }

    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double _first, _second;

        public static Filter Shelf(int rate)
        {
            const double gain = 1.5848647, middle = 1.2587209, q = 0.7071752;
            double k = Math.Tan(Math.PI * 1681.97445 / rate), a0 = 1 + k / q + k * k;
            return new((gain + middle * k / q + k * k) / a0, 2 * (k * k - gain) / a0, (gain - middle * k / q + k * k) / a0,
                2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public static Filter HighPass(int rate)
        {
            const double q = 0.5003270;
            double k = Math.Tan(Math.PI * 38.1354709 / rate), a0 = 1 + k / q + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public double Next(double sample)
        {
            double result = b0 * sample + _first;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
