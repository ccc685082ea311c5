/*
 * Names the parts of a figure to which models are attached.
 */
namespace Quenvar.Art;

public enum Bone
{
    Hips, Chest, Head, Eyes, Mouth, LeftBrow, RightBrow,
    LeftArm, LeftForearm, LeftHand, RightArm, RightForearm, RightHand,
    LeftThigh, LeftShin, LeftFoot, RightThigh, RightShin, RightFoot,
    Skirt, Cape, LeftWing, RightWing, Ground,
}
