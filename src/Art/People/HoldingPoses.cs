using static System.MathF;

namespace Quenvar.Art;

/// <summary>Poses that go over others: arms are busy while the legs do something else, or a vehicle carries the whole figure.</summary>
public static class HoldingPoses
{
    /// <summary>Height of the top of a chair that figures sit on.</summary>
    public const float SeatHeight = 0.37f;

    /// <summary>Height at which a flying carpet lies under its rider.</summary>
    public const float CarpetHeight = Skeleton.HipHeight - 0.17f;

    /// <summary>Holds both arms under a load, low and away from the body; the head looks past it.</summary>
    public static BodyPose HoldLoad(in BodyPose pose) => pose with
    {
        Chest = pose.Chest with { X = -0.13f, Y = pose.Chest.Y * 0.3f },
        Head = pose.Head with { X = -0.06f, Y = pose.Head.Y * 0.9f + 0.1f, Z = 0.12f },
        LeftHand = new(-0.045f, -0.265f, 0.26f, 0), RightHand = new(-0.045f, -0.265f, 0.26f, 0),
    };

    /// <summary>Carries a tool upright in the right hand.</summary>
    public static BodyPose HoldTool(in BodyPose pose) => pose with { RightHand = new(0.11f, -0.22f, 0.18f + pose.RightHand.Z * 0.2f, 0.9f) };

    /// <summary>Pushes a machine by its handle.</summary>
    public static BodyPose PushMachine(in BodyPose pose) => pose with
    {
        Chest = new(0.14f, pose.Chest.Y * 0.3f, 0, 0), Head = pose.Head with { X = -0.02f },
        LeftHand = new(-0.07f, -0.14f, 0.32f, 0), RightHand = new(-0.07f, -0.14f, 0.32f, 0),
    };

    /// <summary>Aims a lance with both hands and sways it over the car.</summary>
    public static BodyPose AimLance(in BodyPose pose, float seconds)
    {
        float sweep = Sin(seconds * 2.6f);
        return pose with
        {
            Chest = new(0.06f, 0.2f + sweep * 0.16f, 0, 0), Head = pose.Head with { X = -0.05f, Y = -0.12f },
            RightHand = new(-0.03f, -0.2f, 0.16f, 0.5f), LeftHand = new(-0.13f, -0.13f + sweep * 0.02f, 0.32f, 0.4f),
        };
    }

    public static BodyPose Sit(in BodyPose pose, float seconds) => pose with
    {
        Hips = new(0, SeatHeight + 0.09f - Skeleton.HipHeight, 0, 0), HipsTurn = default, Chest = new(-0.04f + Sin(seconds * 2.2f) * 0.015f, 0, 0, 0),
        LeftHand = new(0.02f, -0.25f, 0.19f, 0), RightHand = new(0.02f, -0.25f, 0.19f, 0),
        LeftFoot = new(0.02f, 0.09f, 0.24f + Sin(seconds * 3) * 0.03f, -0.1f), RightFoot = new(0.02f, 0.09f, 0.24f - Sin(seconds * 3) * 0.03f, -0.1f),
    };

    /// <summary>Stands sideways on a board and balances with the arms.</summary>
    public static BodyPose RideHoverboard(in BodyPose pose, float seconds)
    {
        float balance = Sin(seconds * 3.1f);
        return pose with
        {
            Hips = new(0, -0.075f + Sin(seconds * 2.3f) * 0.012f, 0, 0), HipsTurn = new(0, 0.95f, 0, 0), Chest = new(0.1f, 0.1f, balance * 0.06f, 0),
            Head = new(-0.1f, -0.95f, 0, 1),
            LeftHand = new(0.24f, -0.12f + balance * 0.05f, 0.03f, 0), RightHand = new(0.24f, -0.12f - balance * 0.05f, 0.03f, 0),
            RightFoot = new(-0.105f, 0, -0.17f, 0), LeftFoot = new(-0.105f, 0, 0.17f, 0),
        };
    }

    /// <summary>Astride a stick, with both hands on it.</summary>
    public static BodyPose RideBroom(in BodyPose pose, float seconds) => pose with
    {
        Hips = new(0, -0.06f + Sin(seconds * 2.3f) * 0.015f, 0, 0), HipsTurn = new(0.3f, 0, 0, 0),
        Chest = new(0.15f, 0, 0, 0), Head = new(-0.42f, 0, 0, 1),
        LeftHand = new(-0.17f, -0.25f, 0.2f, 0), RightHand = new(-0.17f, -0.22f, 0.27f, 0),
        LeftFoot = new(0, 0.16f, -0.2f, 0.9f), RightFoot = new(0, 0.12f, -0.14f, 0.9f),
    };

    /// <summary>Cross-legged on a flying carpet, so high that the hands are where they are on foot: whatever can be pushed or held fits.</summary>
    public static BodyPose RideCarpet(in BodyPose pose, float seconds) => pose with
    {
        Hips = new(0, 0, -0.05f, 0), HipsTurn = default, Chest = new(0.02f, 0, Sin(seconds * 1.9f) * 0.04f, 0),
        LeftHand = new(0.04f, -0.22f, 0.2f, 0), RightHand = new(0.04f, -0.22f, 0.2f, 0),
        LeftFoot = new(-0.08f, CarpetHeight - 0.02f, 0.16f, 0.1f), RightFoot = new(-0.08f, CarpetHeight - 0.02f, 0.24f, 0.1f),
    };
}
