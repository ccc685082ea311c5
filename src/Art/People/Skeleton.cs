/*
 * Poses a figure with row-vector matrices, where the left factor acts first. Bend places the hips
 * from the pose, the chest on the hips and the head on the chest, then solves arms and legs
 * backwards from where hands and feet should be. HangCloth reads the hips and chest bones, so it
 * must run after them, and the last loop alone takes the bones out of the figure's own space
 * through root. BetweenHands repeats the hips and chest steps without touching bones, so it stays
 * in step with Bend through PlaceHips and PlaceChest.
 */
namespace Quenvar.Art;

/// <summary>Turns a pose into one matrix for each bone.</summary>
public static class Skeleton
{
    /// <summary>
    /// Ground has to stay the last member of Bone, or the count, and with it the loop over root,
    /// would miss the bones behind it.
    /// </summary>
    public const int BoneCount = (int)Bone.Ground + 1;
    public const float HipHeight = 0.56f, AnkleHeight = 0.1f, EyeHeight = 0.32f;
    /// <summary>Heights of the waist above the hips, and of shoulders and neck above the waist.</summary>
    const float WaistHeight = 0.08f, ShoulderHeight = 0.345f, NeckHeight = 0.46f;

    /// <summary>
    /// A standing leg spans 0.43, from the hip joint at 0.56 - 0.03 to the ankle at 0.1, and thigh
    /// and shin add up to 0.435, so the knee stays slightly bent.
    /// </summary>
    const float ThighLength = 0.22f, ShinLength = 0.215f, UpperArmLength = 0.2f, ForearmLength = 0.18f;

    /// <summary>
    /// Needs room for BoneCount matrices in bones. It doesn't apply build.Scale, so root has to
    /// carry the size of the figure.
    /// </summary>
    public static void Bend(in BodyPose pose, in BodyBuild build, in Matrix4x4 root, Span<Matrix4x4> bones)
    {
        var hips = PlaceHips(pose);
        var chest = PlaceChest(pose, hips);
        var head = ToRotation(pose.Head) * Matrix4x4.CreateTranslation(0, NeckHeight, 0) * chest;
        var wide = new Vector3(build.Girth, 1, build.Girth);
        // The root makes limbs thicken less than the trunk: a girth of 1.44 widens arms and legs
        // by 1.2.
        var limb = new Vector3(MathF.Sqrt(build.Girth), 1, MathF.Sqrt(build.Girth));
        SetBone(bones, Bone.Hips, hips, wide);
        SetBone(bones, Bone.Chest, chest, wide);
        BendFace(pose, Matrix4x4.CreateScale(build.Head) * head, bones);

        for (int side = 1; side >= -1; side -= 2)
        {
            bool isLeft = side < 0;
            var hand = isLeft ? pose.LeftHand : pose.RightHand;
            var foot = isLeft ? pose.LeftFoot : pose.RightFoot;
            var shoulder = new Vector3(side * 0.215f * build.Girth, ShoulderHeight, 0);
            var hip = new Vector3(side * 0.105f * build.Girth, -0.03f, 0);
            // A hand's goal is measured from its shoulder in the space of the chest, so it follows
            // every lean. X counts outwards, and side mirrors it.
            BendLimb(bones, isLeft ? Bone.LeftArm : Bone.RightArm, Vector3.Transform(shoulder, chest),
                Vector3.Transform(shoulder + new Vector3(side * hand.X, hand.Y, hand.Z), chest),
                Vector3.TransformNormal(new Vector3(side * 0.7f, -0.5f, -0.6f), chest), UpperArmLength, ForearmLength, limb);
            // A foot's goal is measured from the ground and ignores the turn and height of the
            // hips, so feet stay planted while the body sinks.
            BendLimb(bones, isLeft ? Bone.LeftThigh : Bone.RightThigh, Vector3.Transform(hip, hips),
                new Vector3(side * foot.X + hip.X, foot.Y + AnkleHeight + AnkleRiseAt(foot.W), foot.Z),
                Vector3.TransformNormal(new Vector3(side * 0.12f, 0, 1), hips), ThighLength, ShinLength, limb);
            ref var wrist = ref bones[(int)(isLeft ? Bone.LeftHand : Bone.RightHand)];
            wrist = Matrix4x4.CreateRotationY(side * hand.W) * wrist;
            ref var ankle = ref bones[(int)(isLeft ? Bone.LeftFoot : Bone.RightFoot)];
            // Keeps just the place of the ankle and drops the direction of the shin, so that the
            // pose alone decides how the sole tilts.
            ankle = Matrix4x4.CreateRotationY(side * 0.15f) * Matrix4x4.CreateRotationX(foot.W) * Matrix4x4.CreateTranslation(ankle.Translation);
        }
        HangCloth(pose, bones, wide);
        bones[(int)Bone.Ground] = Matrix4x4.Identity;
        for (int i = 0; i < BoneCount; i++) bones[i] *= root;
    }

    /// <summary>The middle between both hands, from the ground below the figure.</summary>
    public static Vector3 BetweenHands(in BodyPose pose, in BodyBuild build)
    {
        // The shoulders' own offsets to the sides cancel out. X points outwards for both hands,
        // hence right minus left. These are the goals, even where an arm is too short to reach
        // them.
        var (left, right) = (pose.LeftHand.AsVector3(), pose.RightHand.AsVector3());
        var middle = new Vector3((right.X - left.X) / 2, ShoulderHeight + (left.Y + right.Y) / 2, (left.Z + right.Z) / 2);
        return Vector3.Transform(middle, PlaceChest(pose, PlaceHips(pose))) * build.Scale;
    }

    static Matrix4x4 PlaceHips(in BodyPose pose) =>
        ToRotation(pose.HipsTurn) * Matrix4x4.CreateTranslation(pose.Hips.X, pose.Hips.Y + HipHeight, pose.Hips.Z);

    static Matrix4x4 PlaceChest(in BodyPose pose, in Matrix4x4 hips) =>
        ToRotation(pose.Chest) * Matrix4x4.CreateTranslation(0, WaistHeight, 0) * hips;

    /// <summary>Shows the mood. The worse it is, the flatter the mouth, until it opens again upside down; the brows sink towards the nose.</summary>
    static void BendFace(in BodyPose pose, in Matrix4x4 head, Span<Matrix4x4> bones)
    {
        // Mood -1 gives smile -1 and frown 0.5, -0.5 gives a flat mouth with smile 0, 0 gives 1,
        // and 1 gives 1.25.
        float mood = pose.Chest.W, smile = mood < 0 ? 1 + 2 * mood : 1 + mood * 0.25f, frown = MathF.Min(mood, 0) * -0.5f;
        bones[(int)Bone.Head] = head;
        bones[(int)Bone.Eyes] = Matrix4x4.CreateScale(1, MathF.Max(pose.Head.W, 0.12f), 1) * Matrix4x4.CreateTranslation(0, EyeHeight, 0) * head;
        var mouth = Matrix4x4.CreateScale(1, MathF.Max(MathF.Abs(smile), 0.15f), 1)
            * Matrix4x4.CreateTranslation(0, frown * -0.05f, 0) * Faces.MouthPlace * head;
        bones[(int)Bone.Mouth] = smile < 0 ? Matrix4x4.CreateRotationZ(MathF.PI) * mouth : mouth;
        var lift = Matrix4x4.CreateTranslation(0, MathF.Max(mood, 0) * 0.02f - frown * 0.05f, 0);
        bones[(int)Bone.LeftBrow] = Matrix4x4.CreateRotationZ(0.1f - frown) * lift * Faces.LeftBrowPlace * head;
        bones[(int)Bone.RightBrow] = Matrix4x4.CreateRotationZ(frown - 0.1f) * lift * Faces.RightBrowPlace * head;
    }

    /// <summary>
    /// Moves what hangs on a body. A skirt follows the thighs and widens with the stride;
    /// a cape swings back as the feet spread; wings are hinged on the back.
    /// </summary>
    static void HangCloth(in BodyPose pose, Span<Matrix4x4> bones, Vector3 wide)
    {
        // Half the sum of both feet less the hips tells how far the legs are ahead of the body;
        // the skirt leans by that angle.
        float stride = MathF.Abs(pose.LeftFoot.Z - pose.RightFoot.Z), ahead = (pose.LeftFoot.Z + pose.RightFoot.Z) / 2 - pose.Hips.Z;
        var hang = Matrix4x4.CreateRotationX(-MathF.Atan2(ahead, HipHeight - 0.1f + pose.Hips.Y));
        SetBone(bones, Bone.Skirt, hang * Matrix4x4.CreateTranslation(bones[(int)Bone.Hips].Translation),
            wide * new Vector3(1, 1, 1 + stride * 0.9f));
        // Subtracting the lean of the chest cancels what the chest bone adds, so the cape doesn't
        // swing out when somebody bends forward.
        SetBone(bones, Bone.Cape, Matrix4x4.CreateRotationX(0.13f + stride * 0.5f - pose.Chest.X) * Matrix4x4.CreateTranslation(0, 0.43f, -0.16f)
            * bones[(int)Bone.Chest], Vector3.One);
        float spread = 0.12f + pose.HipsTurn.W;
        for (int side = -1; side <= 1; side += 2)
            bones[(int)(side < 0 ? Bone.LeftWing : Bone.RightWing)] = Matrix4x4.CreateRotationY(side < 0 ? MathF.PI - spread : spread)
                * Matrix4x4.CreateTranslation(side * 0.1f, 0.3f, -0.24f) * bones[(int)Bone.Chest];
    }

    /// <summary>How far the ankle rises, as a tilted foot stands on its toes or its heel.</summary>
    static float AnkleRiseAt(float pitchRadians) => MathF.Sin(MathF.Abs(pitchRadians)) * (pitchRadians > 0 ? 0.19f : 0.09f);

    /// <summary>
    /// Rolls first, then pitches, then turns. W is no angle here: the poses keep mood, eye opening
    /// and wing spread in it.
    /// </summary>
    static Matrix4x4 ToRotation(Vector4 turnRadians) =>
        Matrix4x4.CreateRotationZ(turnRadians.Z) * Matrix4x4.CreateRotationX(turnRadians.X) * Matrix4x4.CreateRotationY(turnRadians.Y);

    static void SetBone(Span<Matrix4x4> bones, Bone bone, in Matrix4x4 transform, Vector3 scale) =>
        bones[(int)bone] = Matrix4x4.CreateScale(scale) * transform;

    /// <summary>Bends a limb of two parts so that its end reaches the goal, with the middle joint towards the fold.</summary>
    static void BendLimb(Span<Matrix4x4> bones, Bone first, Vector3 joint, Vector3 goal, Vector3 fold, float upper, float lower, Vector3 scale)
    {
        var reach = goal - joint;
        // The lower limit exceeds the difference of both lengths and the upper one stays below
        // their sum, so the two parts can always form a triangle. A goal out of reach is
        // approached in its direction.
        float distance = Math.Clamp(reach.Length(), 0.08f, upper + lower - 0.002f);
        var ahead = Vector3.Normalize(reach);
        var hinge = Vector3.Normalize(Vector3.Cross(fold, ahead));
        // The law of cosines: with 0.22, 0.215 and a distance of 0.43, the knee lies 0.218 along
        // the line and 0.033 beside it.
        float along = (distance * distance + upper * upper - lower * lower) / (2 * distance);
        float aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        // Crossing ahead with the hinge gives the part of fold that is square to the reach, so
        // fold may be rough but mustn't run along the reach.
        var middle = joint + ahead * along + Vector3.Cross(ahead, hinge) * aside;
        var end = joint + ahead * distance;
        bones[(int)first] = Matrix4x4.CreateScale(scale) * HangBetween(joint, middle, hinge);
        bones[(int)first + 1] = Matrix4x4.CreateScale(scale) * HangBetween(middle, end, hinge);
        // The tip takes the direction of the lower part but not its scale, so hands don't grow
        // with girth. The three bones of a limb must follow each other in Bone.
        var tip = HangBetween(middle, end, hinge);
        tip.Translation = end;
        bones[(int)first + 2] = tip;
    }

    /// <summary>A place at the top whose own down points to the bottom, and whose x axis is the hinge.</summary>
    static Matrix4x4 HangBetween(Vector3 top, Vector3 bottom, Vector3 hinge)
    {
        // The hinge is square to both parts of the limb, so these three axes form a pure rotation.
        var up = Vector3.Normalize(top - bottom);
        var front = Vector3.Cross(hinge, up);
        return new Matrix4x4(hinge.X, hinge.Y, hinge.Z, 0, up.X, up.Y, up.Z, 0, front.X, front.Y, front.Z, 0, top.X, top.Y, top.Z, 1);
    }
}
