namespace Quenvar.Engine;

/// <summary>Blending and approaching for plain numbers. Fractions are clamped to 0..1.</summary>
public static class Numbers
{
    public static float Lerp(float from, float to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    /// <summary>Where a value lies between two others, 0..1; 0 if these are equal.</summary>
    public static float InverseLerp(float from, float to, float value) =>
        from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>From 0 to 1 with a soft start and end.</summary>
    public static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <summary>Follows a target like a damped spring that never overshoots. The caller keeps the velocity between calls.</summary>
    public static float SmoothDamp(float from, float to, ref float velocity, float smoothSeconds, float delta)
    {
        if (delta <= 0) return from;
        float rate = 2 / MathF.Max(0.0001f, smoothSeconds);
        float decay = Decay(rate * delta);
        float offset = from - to;
        float push = (velocity + rate * offset) * delta;
        float next = to + (offset + push) * decay;
        velocity = (velocity - rate * push) * decay;
        if (to - from > 0 != next > to) return next;
        velocity = 0;
        return to;
    }

    /// <summary>A close and cheap stand-in for e^-x.</summary>
    internal static float Decay(float x) => 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
}
