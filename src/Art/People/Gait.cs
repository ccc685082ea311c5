using static System.MathF;

namespace Quenvar.Art;

/// <summary>How feet cover the ground at a speed. One cycle is two steps; all lengths are in measures of the skeleton.</summary>
/// <param name="Stride">How far a foot reaches before and behind the hips.</param>
/// <param name="ContactShare">Share of the cycle that a foot stays on the ground.</param>
/// <param name="RunShare">0 walks, 1 runs.</param>
/// <param name="Vigour">0 for standing still, 1 from an easy walk on.</param>
public readonly record struct Gait(float Stride, float ContactShare, float LiftHeight, float RunShare, float Vigour)
{
    const float TopWalkSpeed = 1.7f, FullRunSpeed = 4;

    /// <summary>Cycles a second that legs manage; faster figures stay longer in the air.</summary>
    const float MaxCyclesPerSecond = 3.1f;

    public static Gait At(float speed)
    {
        float run = Numbers.Smooth((speed - TopWalkSpeed) / (FullRunSpeed - TopWalkSpeed)), vigour = Math.Clamp(speed / 0.6f, 0, 1);
        float stride = float.Lerp(0.185f, 0.25f, run) * float.Lerp(0.4f, 1, vigour), contact = float.Lerp(0.56f, 0.36f, run);
        contact = Min(contact, 2 * stride * MaxCyclesPerSecond / Max(speed, 0.01f));
        return new(stride, contact, float.Lerp(0.09f, 0.19f, run) * float.Lerp(0.5f, 1, vigour), run, vigour);
    }

    /// <summary>How far the body gets in one cycle: as far as a foot on the ground moves back, so that it never slides.</summary>
    public float CycleLength => 2 * Stride / ContactShare;

    /// <summary>Where a foot is at a share of its cycle, which begins as the heel comes down.</summary>
    public Vector4 FootAt(float cycleShare)
    {
        const float pushRadians = 0.6f, strikeRadians = -0.3f;
        cycleShare -= Floor(cycleShare);
        if (cycleShare < ContactShare)
        {
            float groundShare = cycleShare / ContactShare, roll = Numbers.Smooth((groundShare - 0.6f) / 0.4f);
            float pitchRadians = roll * pushRadians + strikeRadians * (1 - Numbers.Smooth(groundShare / 0.2f));
            return new(0, 0, Stride * (1 - 2 * groundShare), pitchRadians * Vigour);
        }
        float air = (cycleShare - ContactShare) / (1 - ContactShare);
        return new(0, Sin(air * PI) * LiftHeight, -Stride * Cos(air * PI),
            (pushRadians + (strikeRadians - pushRadians) * Numbers.Smooth(air)) * Vigour);
    }
}
