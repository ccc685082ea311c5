namespace Quenvar.Engine;

/// <summary>How a change gathers speed. Each family stands as in, out and in-out, which <see cref="Eases"/> counts on.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

/// <summary>Progress over time: 0 gives 0 and 1 gives 1; back and elastic eases leave that range in between.</summary>
public static class Eases
{
    public const float Overshoot = 1.70158f;

    const float ElasticPeriod = 0.3f;

    /// <summary>The eased value at a fraction of the time, which is clamped to 0..1.</summary>
    public static float At(Ease ease, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;

        // The members come in threes, in, out and in-out, and the first of each knows the others' shape.
        int direction = ((int)ease - 1) % 3;
        var inward = ease - direction;
        return direction switch
        {
            0 => In(inward, t, Overshoot, ElasticPeriod),
            1 => 1 - In(inward, 1 - t, Overshoot, ElasticPeriod),
            _ when t < 0.5f => InHalf(inward, 2 * t) / 2,
            _ => 1 - InHalf(inward, 2 - 2 * t) / 2,
        };
    }

    /// <summary>One half of an in-out ease. It has half the way for its swing, which therefore reaches farther.</summary>
    static float InHalf(Ease inward, float t) => In(inward, t, Overshoot * 1.525f, ElasticPeriod * 1.5f);

    static float In(Ease inward, float t, float overshoot, float period) => inward switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * 2 * MathF.PI / period),
        _ => 1 - BounceOut(1 - t),
    };

    /// <summary>Four parabolas, each half as wide as the one before; only the first begins at 0.</summary>
    static float BounceOut(float t)
    {
        const float strength = 7.5625f;
        var (middle, low) = t switch
        {
            < 1 / 2.75f => (0, 0),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return strength * (t - middle) * (t - middle) + low;
    }
}
