namespace Quenvar.Playthrough;

/// <summary>
/// What ears make of a sound: hardly any bass, and a little more of all that is high (K-weighting, ITU-R BS.1770). Whoever measures loudness passes
/// each sample through one, in their order.
/// </summary>
sealed class EarFilter
{
    readonly Biquad _trebleLift, _bassCut;

    public EarFilter(int sampleRate)
    {
        const double lift = 1.5848647011308556, middle = 1.2587209302325581;
        double k = Math.Tan(Math.PI * 1681.974450955533 / sampleRate), q = 0.7071752369554196, scale = 1 + k / q + k * k;
        _trebleLift = new((lift + middle * k / q + k * k) / scale, 2 * (k * k - lift) / scale, (lift - middle * k / q + k * k) / scale,
            2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale);
        k = Math.Tan(Math.PI * 38.13547087602444 / sampleRate);
        q = 0.5003270373238773;
        scale = 1 + k / q + k * k;
        _bassCut = new(1, -2, 1, 2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale);
    }

    public double Next(double sample) => _bassCut.Next(_trebleLift.Next(sample));

    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double _first, _second;

        public double Next(double sample)
        {
            double result = b0 * sample + _first;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
