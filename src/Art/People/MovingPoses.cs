using static System.MathF;

namespace Quenvar.Art;

/// <summary>
/// What a figure does with itself while it stands and travels. Every pose is a function of time and motion: nothing is stored or loaded.
/// </summary>
public static class MovingPoses
{
    /// <summary>A figure gets restless after so many seconds on one spot, and then again and again.</summary>
    const float PatienceSeconds = 5, PatienceCycleSeconds = 16;

    /// <summary>How far head and chest turn towards the camera.</summary>
    const float MaxHeadTurnRadians = 45 * Angles.RadiansPerDegree, MaxChestTurnRadians = 20 * Angles.RadiansPerDegree;

    public static BodyPose Travel(FigureMotion motion)
    {
        var pose = Step(motion);
        float chest = Math.Clamp(motion.GazeRadians, -MaxChestTurnRadians, MaxChestTurnRadians);
        return pose with
        {
            Chest = pose.Chest with { Y = pose.Chest.Y + chest },
            Head = pose.Head with { Y = Math.Clamp(pose.Head.Y + motion.GazeRadians - chest, -MaxHeadTurnRadians, MaxHeadTurnRadians) },
        };
    }

    static BodyPose Step(FigureMotion motion)
    {
        var gait = motion.Gait;
        if (gait.Vigour < 0.01f) return Stand(motion);
        var pose = gait.RunShare <= 0 ? Walk(motion.CycleShare) : gait.RunShare >= 1 ? Run(motion.CycleShare)
            : BodyPose.Mix(Walk(motion.CycleShare), Run(motion.CycleShare), gait.RunShare);
        if (gait.Vigour < 1) pose = BodyPose.Mix(Stand(motion), pose, gait.Vigour);
        pose.RightFoot = TurnTowards(gait.FootAt(motion.CycleShare), motion.Direction, 1);
        pose.LeftFoot = TurnTowards(gait.FootAt(motion.CycleShare + 0.5f), motion.Direction, -1);
        return pose;
    }

    /// <summary>Stands and breathes; after a while looks around, and in the end taps a foot with the hands on the hips.</summary>
    public static BodyPose Stand(FigureMotion motion)
    {
        float livedSeconds = motion.LivedSeconds, breath = Sin(livedSeconds * 2.2f), shift = Sin(livedSeconds * 0.7f);
        var pose = BodyPose.Standing with
        {
            Hips = new(shift * 0.02f, breath * 0.006f - 0.012f, 0, 0), HipsTurn = new(0, 0, shift * 0.03f, 0),
            Chest = new(breath * 0.02f, shift * 0.05f, -shift * 0.05f, 0),
            Head = new(-0.1f - breath * 0.02f, Sin(livedSeconds * 0.45f) * 0.16f, shift * 0.04f, 1),
            LeftHand = new(0.09f, -0.335f + breath * 0.008f, 0.05f, 0), RightHand = new(0.09f, -0.335f + breath * 0.008f, 0.05f, 0),
            LeftFoot = new(0.015f, 0, -0.01f, 0), RightFoot = new(0.015f, 0, 0.01f, 0),
        };
        float waited = motion.StillSeconds - PatienceSeconds;
        return waited < 0 ? pose : Wait(pose, waited % PatienceCycleSeconds, livedSeconds);
    }

    static BodyPose Wait(BodyPose pose, float waitedSeconds, float livedSeconds)
    {
        float look = RiseAndFall(waitedSeconds, 0, 1.5f) - RiseAndFall(waitedSeconds, 1.6f, 3.3f), tap = RiseAndFall(waitedSeconds, 6, 10.5f);
        pose.Head += new Vector4(0, look * 0.6f, look * 0.08f, 0);
        pose.Chest += new Vector4(0, look * 0.22f, 0, 0);
        if (tap <= 0) return pose;
        float beat = Max(0, Sin(livedSeconds * 11));
        var impatient = pose with
        {
            Hips = new(-0.035f, -0.016f, 0, 0), HipsTurn = new(0, 0, 0.07f, 0), Chest = new(-0.04f, 0.1f, -0.1f, 0.25f),
            Head = new(-0.04f + beat * 0.03f, 0.18f, 0.12f, 1),
            LeftHand = new(0.05f, -0.23f, 0.06f, 0.6f), RightHand = new(0.05f, -0.23f, 0.06f, 0.6f),
            LeftFoot = new(0.02f, 0, -0.02f, 0), RightFoot = new(0.05f, 0, 0.07f, -0.05f - beat * 0.4f),
        };
        return BodyPose.Mix(pose, impatient, tap);
    }

    static BodyPose Walk(float cycleShare)
    {
        float swing = Cos(cycleShare * Tau), sway = Sin(cycleShare * Tau), bob = -Cos(cycleShare * 2 * Tau);
        return new BodyPose
        {
            Hips = new(sway * 0.025f, bob * 0.022f - 0.026f, 0, 0), HipsTurn = new(0.04f, -swing * 0.16f, -sway * 0.06f, 0),
            Chest = new(0.03f, swing * 0.32f, sway * 0.1f, 0), Head = new(-0.09f - bob * 0.03f, -swing * 0.14f, -sway * 0.04f, 1),
            RightHand = new(0.09f, -0.29f, 0.05f - swing * 0.21f, 0), LeftHand = new(0.09f, -0.29f, 0.05f + swing * 0.21f, 0),
        };
    }

    static BodyPose Run(float cycleShare)
    {
        float swing = Cos(cycleShare * Tau), bob = Cos((cycleShare * 2 - 0.36f) * Tau);
        return new BodyPose
        {
            Hips = new(0, -bob * 0.045f - 0.01f, 0, 0), HipsTurn = new(0.1f, -swing * 0.2f, 0, 0),
            Chest = new(0.16f, swing * 0.42f, 0, 0), Head = new(-0.16f, -swing * 0.2f, 0, 1),
            RightHand = new(0.07f, -0.16f + swing * 0.03f, 0.1f - swing * 0.2f, 0),
            LeftHand = new(0.07f, -0.16f - swing * 0.03f, 0.1f + swing * 0.2f, 0),
        };
    }

    /// <summary>Turns a step into the direction of travel, which need not be where the figure looks.</summary>
    static Vector4 TurnTowards(Vector4 foot, Vector2 direction, int side) => foot with { X = side * foot.Z * direction.X, Z = foot.Z * direction.Y };

    /// <summary>Rises from 0 to 1 and falls again between two moments.</summary>
    static float RiseAndFall(float seconds, float from, float to) =>
        Numbers.Smooth((seconds - from) * 3.5f) * Numbers.Smooth((to - seconds) * 3.5f);
}
