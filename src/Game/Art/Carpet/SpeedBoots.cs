/*
 * Models one winged boot and uses it twice: as a pair lying on the ground, and as two pieces that
 * follow the feet of a figure. Boot does the modelling for both, from the ground up, and its place
 * matrix comes last in every part's transform, so it moves the boot as a whole.
 */
using static Quenvar.Engine.Skins;

namespace Quenvar.Art.Carpet;

/// <summary>Boots with wings.</summary>
public static class SpeedBoots
{
    /// <summary>
    /// Stays above Pair: static fields are initialised in textual order, and Pair's model covers
    /// this skin.
    /// </summary>
    static readonly Skin Leg = Lofted(2.2f, new(0.34f, 0, 0, -0.08f), new(0.33f, 0.115f, 0.115f, -0.08f), new(0.2f, 0.1f, 0.11f, -0.075f),
        new(0.11f, 0.112f, 0.16f, -0.03f), new(0.05f, 0.122f, 0.205f, 0), new(0.02f, 0.11f, 0.19f, 0), new(0.01f, 0, 0));

    /// <summary>
    /// Lowered by the ankle's height, since the boot is modelled from its sole.
    /// </summary>
    static readonly Piece
        Left = new(static clay => Boot(clay, -1, Matrix4x4.CreateTranslation(0, -Skeleton.AnkleHeight, 0.055f))),
        Right = new(static clay => Boot(clay, 1, Matrix4x4.CreateTranslation(0, -Skeleton.AnkleHeight, 0.055f)));

    /// <summary>A pair to be taken, 1 wide, on y = 0 with its toes to +z.</summary>
    public static readonly MeshData Pair = Clay.Model(static clay =>
    {
        foreach (int side in Clay.Sides)
            Boot(clay, side, Matrix4x4.CreateScale(2.6f) * Matrix4x4.CreateRotationY(side * 0.2f) * Matrix4x4.CreateTranslation(side * 0.34f, 0, 0));
    });

    /// <summary>Over whatever somebody wears. Not shown at first.</summary>
    public static SceneObject PutOn(SceneObject parent, Figure figure) => Scenes.CreateInactive("Boots", parent, boots =>
    {
        foreach (var (piece, foot) in new[] { (Left, Bone.LeftFoot), (Right, Bone.RightFoot) })
        {
            var view = boots.Add<MeshView>();
            view.Follow(figure, (int)foot);
            view.Mesh = piece.Mesh;
        }
    });

    /// <summary>The wing is on the side given.</summary>
    static void Boot(Clay clay, int side, Matrix4x4 place)
    {
        clay.At(place).Paint(0x3FB4F2, 0.5f).Cover(Leg, 6, 12);
        At(0, 0.31f, -0.08f).Paint(Palette.Gold, 0.6f).Blob(0.26f, 0.07f, 0.26f);
        At(0, 0.03f, 0.01f).Paint(Palette.Gold, 0.6f).Blob(0.25f, 0.06f, 0.42f, 2.6f);
        clay.Paint(Palette.White);
        for (int i = 0; i < 3; i++)
        {
            float length = 0.26f + i * 0.07f;
            // Moved back by half its length first, so that each feather turns about its root. The
            // later ones are longer, higher and steeper: 0.26 long and tilted by 0.1 at first, 0.4
            // and 0.8 at last.
            clay.At(Matrix4x4.CreateTranslation(0, 0, -length / 2) * Matrix4x4.CreateRotationX(0.1f + i * 0.35f)
                * Matrix4x4.CreateRotationY(side * -0.75f) * Matrix4x4.CreateTranslation(side * 0.09f, 0.16f + i * 0.05f, -0.08f) * place)
                .Blob(0.06f, 0.11f, length);
        }

        Clay At(float x, float y, float z) => clay.At(Matrix4x4.CreateTranslation(x, y, z) * place);
    }
}
