namespace Quenvar.Playthrough;

/// <summary>Measures how loud something is heard, in the units of broadcasting: LUFS. Pauses don't count. Takes two channels.</summary>
sealed class BroadcastLoudness(int rate)
{
    /// <summary>Silence, and how much softer than the whole a part may be to count.</summary>
    const float Silence = -70, Soft = -10;

    const int StepsPerBlock = 4;

    readonly EarFilter _left = new(rate), _right = new(rate);
    readonly List<double> _steps = [];
    readonly int _stepFrames = rate / 10;
    double _power;
    int _frames;

    /// <summary>The largest sample so far, as a share of full scale.</summary>
    public float Peak { get; private set; }

    public double Lufs
    {
        get
        {
            double[] blocks = [.. Enumerable.Range(0, Math.Max(0, _steps.Count - StepsPerBlock + 1))
                .Select(first => _steps.Skip(first).Take(StepsPerBlock).Average()).Where(power => ToLufs(power) > Silence)];
            if (blocks.Length == 0) return Silence;
            double gate = ToLufs(blocks.Average()) + Soft;
            return ToLufs(blocks.Where(power => ToLufs(power) > gate).Average());
        }
    }

    public void Add(float left, float right)
    {
        Peak = MathF.Max(Peak, MathF.Max(MathF.Abs(left), MathF.Abs(right)));
        double heardLeft = _left.Next(left), heardRight = _right.Next(right);
        _power += heardLeft * heardLeft + heardRight * heardRight;
        if (++_frames < _stepFrames) return;
        _steps.Add(_power / _frames);
        (_power, _frames) = (0, 0);
    }

    static double ToLufs(double power) => 10 * Math.Log10(power + 1e-12) - 0.691;

    /// <summary>What ears make of a sound: hardly any bass, and a little more of all that is high.</summary>
    sealed class EarFilter
    {
        readonly Biquad _head, _bass;

        public EarFilter(int rate)
        {
            const double lift = 1.5848647011308556, middle = 1.2587209302325581;
            double k = Math.Tan(Math.PI * 1681.974450955533 / rate), q = 0.7071752369554196, scale = 1 + k / q + k * k;
            _head = new((lift + middle * k / q + k * k) / scale, 2 * (k * k - lift) / scale, (lift - middle * k / q + k * k) / scale,
                2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale);
            k = Math.Tan(Math.PI * 38.13547087602444 / rate);
            q = 0.5003270373238773;
            scale = 1 + k / q + k * k;
            _bass = new(1, -2, 1, 2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale);
        }

        public double Next(double sample) => _bass.Next(_head.Next(sample));
    }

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
