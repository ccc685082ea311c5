namespace Quenvar.Engine;

/// <summary>One key of a curve: its time, 0 to 1, its value there, and how steeply the curve passes.</summary>
public readonly record struct CurveKey(float Time, float Value, float Slope = 0);

/// <summary>An animation curve over 0..1, smooth between its keys and level outside of them.</summary>
public sealed class Curve
{
    readonly CurveKey[] _keys;

    /// <summary>Keys in the order of their times.</summary>
    public Curve(params CurveKey[] keys) => _keys = keys.Length > 0 ? keys : throw new ArgumentException("A curve needs a key.", nameof(keys));

    public static Curve Linear { get; } = new(new(0, 0, 1), new CurveKey(1, 1, 1));

    /// <param name="timeShare">How much of the curve's time is over, 0 to 1.</param>
    public float At(float timeShare)
    {
        if (timeShare <= _keys[0].Time) return _keys[0].Value;
        for (int i = 1; i < _keys.Length; i++)
        {
            if (timeShare < _keys[i].Time) return Between(_keys[i - 1], _keys[i], timeShare);
        }
        return _keys[^1].Value;
    }

    static float Between(CurveKey a, CurveKey b, float timeShare)
    {
        float span = b.Time - a.Time;
        float t = (timeShare - a.Time) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Slope
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.Slope;
    }
}
