namespace Quenvar.Art;

/// <summary>
/// A body as a puppet on strings: where hips, hands and feet are and how the trunk turns. Elbows and knees follow by themselves.
/// Turns are (nod, turn, tilt) in radians. Hands are relative to their shoulder and feet to the ground below their hip: (outward, up, forward).
/// </summary>
public record struct BodyPose(Vector4 Hips, Vector4 HipsTurn, Vector4 Chest, Vector4 Head,
    Vector4 LeftHand, Vector4 RightHand, Vector4 LeftFoot, Vector4 RightFoot)
{
    /// <summary>
    /// Somebody who stands. The fourth numbers: Head.W opens the eyes, Chest.W is the mood from -1 to 1, HipsTurn.W turns the wings back, a hand's
    /// rolls the wrist, a foot's points the toes down.
    /// </summary>
    public static readonly BodyPose Standing = new()
    {
        Head = new(0, 0, 0, 1), LeftHand = new(0.07f, -0.34f, 0.04f, 0), RightHand = new(0.07f, -0.34f, 0.04f, 0),
    };

    /// <summary>a * s + b * t: blends, differences and layers are all sums.</summary>
    public static BodyPose AddWeighted(in BodyPose a, float s, in BodyPose b, float t) => new(
        a.Hips * s + b.Hips * t, a.HipsTurn * s + b.HipsTurn * t, a.Chest * s + b.Chest * t, a.Head * s + b.Head * t,
        a.LeftHand * s + b.LeftHand * t, a.RightHand * s + b.RightHand * t, a.LeftFoot * s + b.LeftFoot * t, a.RightFoot * s + b.RightFoot * t);

    public static BodyPose Mix(in BodyPose a, in BodyPose b, float t) => AddWeighted(a, 1 - t, b, t);
}
