using static System.MathF;

namespace Quenvar.Art;

/// <summary>How feet cover the ground at a speed. One cycle is two steps; all lengths are in measures of the skeleton.</summary>
/// <param name="Stride">How far a foot reaches before and behind the hips.</param>
/// <param name="Contact">Share of the cycle that a foot stays on the ground.</param>
/// <param name="Run">0 walks, 1 runs.</param>
/// <param name="Vigour">0 for standing still, 1 from an easy walk on.</param>
public readonly record struct Gait(float Stride, float Contact, float Lift, float Run, float Vigour)
{
    const float TopWalk = 1.7f, FullRun = 4;

    /// <summary>Cycles a second that legs manage; faster figures stay longer in the air.</summary>
    const float TopPace = 3.1f;

    public static Gait At(float speed)
    {
        float run = Numbers.Smooth((speed - TopWalk) / (FullRun - TopWalk)), vigour = Math.Clamp(speed / 0.6f, 0, 1);
        float stride = float.Lerp(0.185f, 0.25f, run) * float.Lerp(0.4f, 1, vigour), contact = float.Lerp(0.56f, 0.36f, run);
        contact = Min(contact, 2 * stride * TopPace / Max(speed, 0.01f));
        return new(stride, contact, float.Lerp(0.09f, 0.19f, run) * float.Lerp(0.5f, 1, vigour), run, vigour);
    }

    /// <summary>How far the body gets in one cycle: as far as a foot on the ground moves back, so that it never slides.</summary>
    public float CycleLength => 2 * Stride / Contact;

    /// <summary>Where a foot is at a share of its cycle, which begins as the heel comes down.</summary>
    public Vector4 Foot(float phase)
    {
        const float push = 0.6f, strike = -0.3f;
        phase -= Floor(phase);
        if (phase < Contact)
        {
            float t = phase / Contact, roll = Numbers.Smooth((t - 0.6f) / 0.4f);
            return new(0, 0, Stride * (1 - 2 * t), (roll * push + strike * (1 - Numbers.Smooth(t / 0.2f))) * Vigour);
        }
        float air = (phase - Contact) / (1 - Contact);
        return new(0, Sin(air * PI) * Lift, -Stride * Cos(air * PI), (push + (strike - push) * Numbers.Smooth(air)) * Vigour);
    }
}
