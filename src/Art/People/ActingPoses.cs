/*
 * Computes poses for figures that act on the spot. Each method is a pure function of a pose and
 * the seconds since the start and keeps no state, so any moment can be asked for in any order.
 * Those that use "with" keep the parts they don't name, such as the feet of somebody who waves;
 * Dance, Cheer and Sleep begin with an empty pose and ignore the one given.
 */
using static System.MathF;

namespace Quenvar.Art;

/// <summary>What figures do on their spot, from what they would do otherwise and the seconds since they began.</summary>
public static class ActingPoses
{
    /// <summary>
    /// Chest and head are added to the given pose, but the waving hand replaces its own, so it
    /// stays up whatever that arm was doing.
    /// </summary>
    public static BodyPose Wave(in BodyPose pose, float seconds)
    {
        // About 0.57 seconds for a wave to and fro. The hand sinks a little at both ends, which
        // makes its path an arc.
        float sway = Sin(seconds * 11);
        return pose with
        {
            Chest = pose.Chest + new Vector4(-0.03f, 0, -0.1f, 0.7f), Head = pose.Head + new Vector4(-0.03f, 0, 0.14f, 0),
            RightHand = new(0.26f + sway * 0.09f, 0.28f - Abs(sway) * 0.03f, 0.04f, 0),
        };
    }

    /// <summary>Swings something over both shoulders.</summary>
    public static BodyPose Dress(in BodyPose pose, float seconds)
    {
        // Rises from 0 to 1 at half of DressSeconds and returns to 0. Min holds it there
        // afterwards, or the swing would go on.
        float swing = Sin(Min(1, seconds / FigureClips.DressSeconds) * PI);
        return pose with
        {
            Hips = pose.Hips + new Vector4(0, swing * 0.12f, 0, 0), Chest = pose.Chest + new Vector4(-0.12f * swing, 0, 0, 0),
            LeftHand = new(0.2f, 0.3f * swing - 0.1f, 0.1f - 0.2f * swing, 0), RightHand = new(0.2f, 0.3f * swing - 0.1f, 0.1f - 0.2f * swing, 0),
        };
    }

    /// <summary>Rubs something on a table.</summary>
    public static BodyPose Work(in BodyPose pose, float seconds)
    {
        float circleRadians = seconds * 6;
        // The right hand goes round about once a second while the left one rests. The head turns
        // against the chest by half as much.
        return pose with
        {
            Hips = new(Cos(circleRadians) * 0.015f, -0.02f, -0.02f, 0), HipsTurn = new(0.08f, 0, 0, 0),
            Chest = new(0.16f, Cos(circleRadians) * 0.12f, 0, 0), Head = new(0.1f, -Cos(circleRadians) * 0.06f, 0, 1),
            LeftHand = new(-0.05f, -0.14f, 0.27f, 0),
            RightHand = new(-0.03f + Cos(circleRadians) * 0.08f, -0.13f, 0.27f + Sin(circleRadians) * 0.07f, 0),
        };
    }

    public static BodyPose Dance(in BodyPose pose, float seconds)
    {
        // Four hops fit into one sway to both sides, about 1.8 seconds. Up and down are the two
        // halves of the sway, so one of them is 0 at any time.
        float beatRadians = seconds * 7, side = Sin(beatRadians / 2), hop = Abs(Sin(beatRadians)), up = Max(0, side), down = Max(0, -side);
        // The foot opposite the raised hand leaves the ground. The hips stay between 0.06 and 0.01
        // below standing, so the knees remain bent.
        return new BodyPose
        {
            Hips = new(side * 0.07f, hop * 0.05f - 0.06f, 0, 0), HipsTurn = new(0, side * 0.3f, side * 0.12f, 0),
            Chest = new(-0.05f, -side * 0.4f, -side * 0.26f, 1), Head = new(-0.12f, side * 0.2f, side * 0.22f, 1),
            RightHand = new(0.27f, 0.24f * up - 0.16f * down, 0.1f, 0), LeftHand = new(0.27f, 0.24f * down - 0.16f * up, 0.1f, 0),
            RightFoot = new(0.06f, down * 0.12f, 0.02f, down * 0.6f), LeftFoot = new(0.06f, up * 0.12f, 0.02f, up * 0.6f),
        };
    }

    /// <summary>Jumps for joy, with both arms up.</summary>
    public static BodyPose Cheer(in BodyPose pose, float seconds)
    {
        // One sine gives both phases: its upper half lifts by up to 0.16, its lower half crouches
        // by up to 0.07, never both at once.
        float jump = Sin(seconds * 9), air = Max(0, jump) * 0.16f, crouch = Max(0, -jump) * 0.07f;
        return new BodyPose
        {
            Hips = new(0, air - crouch - 0.01f, 0, 0), Chest = new(-0.06f + crouch * 2, 0, 0, 1), Head = new(-0.2f, 0, 0, 1),
            LeftHand = new(0.22f, 0.3f - crouch * 3, 0.05f, 0), RightHand = new(0.22f, 0.3f - crouch * 3, 0.05f, 0),
            LeftFoot = new(0.04f, air * 0.9f, -air * 0.3f, air * 4), RightFoot = new(0.04f, air * 0.9f, -air * 0.3f, air * 4),
        };
    }

    /// <summary>Stamps a foot, shakes both fists and then the head.</summary>
    public static BodyPose Rage(in BodyPose pose, float seconds)
    {
        float stamp = Max(0, Sin(seconds * 8)), shake = Sin(seconds * 24) * 0.02f;
        // The shake is added to one fist and taken from the other, so they move in turn, three
        // times as fast as the foot stamps.
        return pose with
        {
            Hips = new(-0.03f * stamp, -0.03f + stamp * 0.015f, 0, 0), HipsTurn = new(0.05f, 0, stamp * 0.08f, 0),
            Chest = new(0.14f, shake * 2, 0, -1), Head = new(-0.02f, Sin(seconds * 13) * 0.2f, 0, 0.8f),
            LeftHand = new(0.12f, -0.14f + shake - stamp * 0.08f, 0.16f, 0), RightHand = new(0.12f, -0.14f - shake - stamp * 0.08f, 0.16f, 0),
            LeftFoot = new(0.04f, 0, 0, 0), RightFoot = new(0.04f, stamp * 0.14f, 0.06f, 0),
        };
    }

    /// <summary>Nods off where it stands, catches itself, and starts again.</summary>
    public static BodyPose Doze(in BodyPose pose, float seconds)
    {
        // Sinks for three seconds and wakes between 3.2 and 3.4. It is back at 0 before the four
        // seconds start again, so nothing jumps.
        float at = seconds % 4, sink = Numbers.Smooth(at / 3) * (1 - Numbers.Smooth((at - 3.2f) * 5));
        // The eyes are shut by a sink of 0.4, well before the head is down.
        return pose with
        {
            Hips = pose.Hips with { Y = -0.012f - sink * 0.03f }, Chest = new(0.05f + sink * 0.2f, 0, sink * 0.08f, -0.45f * sink),
            Head = new(0.05f + sink * 0.35f, 0, sink * 0.15f, 1 - Numbers.Smooth(sink * 2.5f)),
            LeftHand = new(0.05f, -0.35f, 0.06f + sink * 0.06f, 0), RightHand = new(0.05f, -0.35f, 0.06f + sink * 0.06f, 0),
        };
    }

    /// <summary>Asleep on its feet with the head back, until it nearly falls over.</summary>
    public static BodyPose Sway(in BodyPose pose, float seconds)
    {
        // Breath runs on the full seconds, not on those of the round, or it would jump every four
        // seconds.
        float at = seconds % 4, breath = Sin(seconds * 3);
        // The fall starts after two seconds, when the sink is complete, and is multiplied by it,
        // so catching oneself at 3.4 ends both.
        float sink = Numbers.Smooth(at / 2) * (1 - Numbers.Smooth((at - 3.4f) * 5)), fall = Numbers.Smooth(at - 2) * sink;
        return pose with
        {
            Hips = new(0, -0.012f - sink * 0.02f, fall * 0.05f, 0), HipsTurn = new(-0.12f * fall, 0, 0.06f * fall, 0),
            Chest = new(-0.12f * sink + breath * 0.03f, 0, fall * 0.12f, -0.2f * sink),
            Head = new(-0.4f * sink + breath * 0.04f, 0, -0.12f * sink, 1 - Numbers.Smooth(sink * 2.5f)),
            LeftHand = new(0.05f + fall * 0.1f, -0.35f, 0.02f, 0), RightHand = new(0.05f + fall * 0.1f, -0.35f, 0.02f, 0),
        };
    }

    /// <summary>Sleeps on the back with the head behind, on a bed whose top is at the height of a seat.</summary>
    public static BodyPose Sleep(in BodyPose pose, float seconds)
    {
        const float bedHeight = HoldingPoses.SeatHeight;
        float breath = Sin(seconds * 1.4f);
        // Hips count from their height when standing, so that is subtracted to bring them 0.15
        // above the bed. Feet count from the ground and take the bed's height as it is.
        return new BodyPose
        {
            Hips = new(0, bedHeight + 0.15f - Skeleton.HipHeight, 0, 0), HipsTurn = new(-PI / 2, 0, 0, 0),
            Chest = new(0.05f, 0, 0, 0), Head = new(0.12f, 0.1f, 0.12f, 0),
            RightHand = new(-0.06f, -0.2f, 0.17f + breath * 0.012f, 0), LeftHand = new(0.12f, -0.3f, 0.02f, 0),
            LeftFoot = new(0.03f, bedHeight - 0.1f, 0.43f, -1.35f), RightFoot = new(0.03f, bedHeight - 0.1f, 0.43f, -1.35f),
        };
    }
}
