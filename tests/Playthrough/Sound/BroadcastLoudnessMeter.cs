namespace Quenvar.Playthrough;

/// <summary>Measures how loud something is heard, in the units of broadcasting: LUFS. Pauses don't count. Takes two channels.</summary>
sealed class BroadcastLoudnessMeter(int sampleRate)
{
    /// <summary>Silence, and how much softer than the whole a part may be to count.</summary>
    const float SilenceLufs = -70, SoftestPartLufs = -10;

    const int StepsPerBlock = 4;

    readonly EarFilter _left = new(sampleRate), _right = new(sampleRate);
    readonly List<double> _steps = [];
    readonly int _stepFrames = sampleRate / 10;
    double _power;
    int _frames;

    /// <summary>The largest sample so far, as a share of full scale.</summary>
    public float Peak { get; private set; }

    public double Lufs
    {
        get
        {
            double[] blocks = [.. Enumerable.Range(0, Math.Max(0, _steps.Count - StepsPerBlock + 1))
                .Select(first => _steps.Skip(first).Take(StepsPerBlock).Average()).Where(power => ToLufs(power) > SilenceLufs)];
            if (blocks.Length == 0) return SilenceLufs;
            double gate = ToLufs(blocks.Average()) + SoftestPartLufs;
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
