/*
 * Models one winged boot in AddBoot and uses it twice over: Pair bakes both into one enlarged
 * mesh, while Left and Right are shaped for the foot bones. AddTo hangs those two on a figure,
 * each in a view that follows its bone, and returns them switched off until the caller shows them.
 */
using static Quenvar.Engine.HullShapes;

namespace Quenvar.Art.Carpet;

/// <summary>Boots with wings.</summary>
public static class SpeedBootModels
{
    static readonly Hull Leg = Lofted(2.2f, new(0.34f, 0, 0, -0.08f), new(0.33f, 0.115f, 0.115f, -0.08f), new(0.2f, 0.1f, 0.11f, -0.075f),
        new(0.11f, 0.112f, 0.16f, -0.03f), new(0.05f, 0.122f, 0.205f, 0), new(0.02f, 0.11f, 0.19f, 0), new(0.01f, 0, 0));

    /// <summary>
    /// The sole is modelled at y = 0, so the boot is lowered by the ankle's height to fit a bone
    /// that sits there.
    /// </summary>
    static readonly BoneModel
        Left = new(static shape => AddBoot(shape, -1, Matrix4x4.CreateTranslation(0, -Skeleton.AnkleHeight, 0.055f))),
        Right = new(static shape => AddBoot(shape, 1, Matrix4x4.CreateTranslation(0, -Skeleton.AnkleHeight, 0.055f)));

    /// <summary>A pair of boots to be taken, 1 wide, on y = 0 with its toes to +z.</summary>
    public static readonly MeshData Pair = SoftShape.Model(static shape =>
    {
        // Scaled first, so the 0.34 to the side stays in final units; the turn points the toes
        // outwards.
        foreach (int side in Sides.Both)
            AddBoot(shape, side, Matrix4x4.CreateScale(2.6f) * Matrix4x4.CreateRotationY(side * 0.2f)
                * Matrix4x4.CreateTranslation(side * 0.34f, 0, 0));
    });

    /// <summary>Puts the boots over whatever somebody wears. Not shown at first.</summary>
    public static SceneObject AddTo(SceneObject parent, Figure figure) => Scenes.CreateInactive("Boots", parent, boots =>
    {
        foreach (var (model, foot) in new[] { (Left, Bone.LeftFoot), (Right, Bone.RightFoot) })
        {
            var view = boots.Add<MeshView>();
            view.Follow(figure, (int)foot);
            view.Mesh = model.Mesh;
        }
    });

    /// <summary>Adds a boot whose wing is on the side given.</summary>
    static void AddBoot(SoftShape shape, int side, Matrix4x4 transform)
    {
        shape.At(transform).Paint(0x3FB4F2, 0.5f).Cover(Leg, 6, 12);
        At(0, 0.31f, -0.08f).Paint(Palette.Gold, 0.6f).Blob(0.26f, 0.07f, 0.26f);
        At(0, 0.03f, 0.01f).Paint(Palette.Gold, 0.6f).Blob(0.25f, 0.06f, 0.42f, 2.6f);
        shape.Paint(Palette.White);
        for (int i = 0; i < 3; i++)
        {
            float length = 0.26f + i * 0.07f;
            // Shifting by half its length puts the feather's root at the origin, so the tilt (0.1,
            // 0.45, 0.8) and the outward turn pivot there.
            shape.At(Matrix4x4.CreateTranslation(0, 0, -length / 2) * Matrix4x4.CreateRotationX(0.1f + i * 0.35f)
                * Matrix4x4.CreateRotationY(side * -0.75f) * Matrix4x4.CreateTranslation(side * 0.09f, 0.16f + i * 0.05f, -0.08f) * transform)
                .Blob(0.06f, 0.11f, length);
        }

        SoftShape At(float x, float y, float z) => shape.At(Matrix4x4.CreateTranslation(x, y, z) * transform);
    }
}
