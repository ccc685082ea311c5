/*
 * Places two leaves hinged at their outer edges and hands them to a player as its target; the
 * clips turn both through Turn. "Closed" has no pose and relies on the yaws set in Build, 0 and
 * 180 degrees, which Turn also gives for a share of 0.
 */
namespace Quenvar.Art;

/// <summary>Builds two half-high doors that swing away from whoever comes from -z. Their player knows the states "Open" and "Close".</summary>
public static class SwingDoorBuilder
{
    const float SwingSeconds = 0.3f, OpenDegrees = 100, LowerEdgeHeight = 0.24f, UpperEdgeHeight = 1.1f;

    static readonly MotionClip[] Clips =
    [
        new("Closed", 1, loops: true),
        new("Open", SwingSeconds, pose: static (doors, at) => Turn(doors, at / SwingSeconds)),
        new("Close", SwingSeconds, pose: static (doors, at) => Turn(doors, 1 - at / SwingSeconds)),
    ];

    /// <summary>Puts two posts and the doors at the object, along its x.</summary>
    public static MotionClipPlayer Build(SceneObject host, float width, uint colour)
    {
        float leafWidth = width / 2 - 0.16f;
        var post = Shape.Model(it => it.Paint(Palette.White).At(0, 0.72f, 0).Box(0.26f, 1.44f, 0.4f, 0.08f));
        var leaf = Shape.Model(it =>
        {
            it.Paint(colour).At(leafWidth / 2, (LowerEdgeHeight + UpperEdgeHeight) / 2, 0)
                .Box(leafWidth, UpperEdgeHeight - LowerEdgeHeight, 0.1f, 0.04f).Paint(Palette.Mix(colour, Palette.White, 0.4f));
            for (int i = 0; i < 3; i++) it.At(leafWidth / 2, LowerEdgeHeight + 0.2f + i * 0.23f, 0).Box(leafWidth - 0.22f, 0.1f, 0.14f, 0.03f);
        }, stands: false);
        var leaves = new SceneObject[2];
        foreach (int side in Sides.Both)
        {
            host.Put(post, side * width / 2, name: "Post");
            // The leaf's mesh starts at its hinge and runs to +x, so the right one is turned round
            // to reach the middle. Each ends 0.16 - 0.13 = 0.03 short of it. Turn relies on the
            // left leaf being first.
            leaves[side < 0 ? 0 : 1] = host.Put(leaf, side * (width / 2 - 0.13f), yawDegrees: side < 0 ? 0 : 180, name: "Leaf");
        }
        return host.Add<MotionClipPlayer>(player =>
        {
            player.Target = leaves;
            player.Clips = Clips;
        });
    }

    static void Turn(MotionClipPlayer doors, float share)
    {
        var leaves = (SceneObject[])doors.Target!;
        // Only the share is clamped, so the ease may still carry the doors a little past 100
        // degrees before they settle.
        float turnDegrees = Eases.At(Ease.OutBack, Math.Clamp(share, 0, 1)) * OpenDegrees;
        leaves[0].LocalEulerAngles = new(0, -turnDegrees, 0);
        leaves[1].LocalEulerAngles = new(0, 180 + turnDegrees, 0);
    }
}
