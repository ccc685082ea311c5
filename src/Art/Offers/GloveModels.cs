namespace Quenvar.Art;

/// <summary>Hands of rubber: the gloves that let the player carry more, and the large one that wakes sleepy customers.</summary>
public static class GloveModels
{
    /// <summary>A pair of gloves to be taken, 1.1 wide, upright on y = 0.</summary>
    public static readonly MeshData Pair = SoftShape.Model(shape =>
    {
        foreach (int side in Sides.Both)
            AddHand(shape, -side, Matrix4x4.CreateScale(1.9f) * Matrix4x4.CreateRotationZ(-side * 0.22f)
                * Matrix4x4.CreateTranslation(side * 0.27f, 0.2f, side * 0.03f));
    });

    /// <summary>One large hand in Main, 0.8 high, with the palm to +z.</summary>
    public static readonly MeshData Single = SoftShape.Model(shape =>
        AddHand(shape, 1, Matrix4x4.CreateScale(2.3f) * Matrix4x4.CreateTranslation(0, 0.16f, 0)));

    /// <summary>A large hand on a stick, held upright, palm forwards.</summary>
    public static readonly WornGarment HandOnStick = WornGarment.Of(BodySlot.Tool, Bone.RightHand, shape =>
    {
        shape.Paint(Palette.WoodLight).At(0, -0.05f, 0.12f, 0, MathF.PI / 2).Limb(0.032f, 0.34f, 0.032f);
        AddHand(shape, 1, Matrix4x4.CreateScale(2.3f) * Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateRotationX(-MathF.PI / 2)
            * Matrix4x4.CreateTranslation(0, -0.05f, -0.36f));
    }).In(0xFFC93A);

    /// <summary>A hand in Main with a white cuff about the origin: fingers up, palm to +z, the thumb on the side given.</summary>
    static void AddHand(SoftShape shape, int thumb, Matrix4x4 transform)
    {
        At(0, 0.13f, 0).Paint(Dye.Main, 1, 0.5f).Blob(0.2f, 0.21f, 0.11f, 2.5f); // palm
        float[] fingers = [0.255f, 0.277f, 0.277f, 0.243f];
        for (int i = 0; i < fingers.Length; i++)
            At(thumb * (i * 0.054f - 0.081f), fingers[i], 0, thumb * (1.5f - i) * 0.1f).Blob(0.07f, 0.17f, 0.085f);
        At(thumb * 0.118f, 0.14f, 0.02f, thumb * -0.75f).Blob(0.075f, 0.17f, 0.085f); // thumb
        At(0, 0, 0).Paint(Palette.White).Loft(2, new(0.05f, 0, 0), new(0.05f, 0.085f, 0.07f), new(-0.03f, 0.098f, 0.082f),
            new(-0.07f, 0.11f, 0.094f), new(-0.07f, 0, 0));

        SoftShape At(float x, float y, float z, float rollRadians = 0) =>
            shape.At(Matrix4x4.CreateRotationZ(rollRadians) * Matrix4x4.CreateTranslation(x, y, z) * transform);
    }
}
