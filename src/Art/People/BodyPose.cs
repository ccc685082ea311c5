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

    /// <summary>A pose between two others: the first one at a share of 0, the second one at 1.</summary>
    public static BodyPose Mix(in BodyPose from, in BodyPose to, float share)
    {
        float rest = 1 - share;
        return new(
            from.Hips * rest + to.Hips * share, from.HipsTurn * rest + to.HipsTurn * share,
            from.Chest * rest + to.Chest * share, from.Head * rest + to.Head * share,
            from.LeftHand * rest + to.LeftHand * share, from.RightHand * rest + to.RightHand * share,
            from.LeftFoot * rest + to.LeftFoot * share, from.RightFoot * rest + to.RightFoot * share);
    }
}
