namespace Quenvar.Engine;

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

        // Each family stands as in, out, in-out, and needs only its "in" half.
        int family = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t, Overshoot, ElasticPeriod),
            1 => 1 - In(family, 1 - t, Overshoot, ElasticPeriod),
            _ when t < 0.5f => InHalf(family, 2 * t) / 2,
            _ => 1 - InHalf(family, 2 - 2 * t) / 2,
        };
    }

    static float InHalf(int family, float t) => In(family, t, Overshoot * 1.525f, ElasticPeriod * 1.5f);

    static float In(int family, float t, float overshoot, float period) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * ((overshoot + 1) * t - overshoot),
        8 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * 2 * MathF.PI / period),
        _ => 1 - BounceOut(1 - t),
    };

    static float BounceOut(float t)
    {
        const float strength = 7.5625f;
        float at = t switch
        {
            < 1 / 2.75f => 0,
            < 2 / 2.75f => 1.5f / 2.75f,
            < 2.5f / 2.75f => 2.25f / 2.75f,
            _ => 2.625f / 2.75f,
        };
        float low = t switch { < 1 / 2.75f => 0, < 2 / 2.75f => 0.75f, < 2.5f / 2.75f => 0.9375f, _ => 0.984375f };
        return strength * (t - at) * (t - at) + low;
    }
}
