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
}
