namespace Quenvar.Art.Laundry;

/// <summary>The parts of a dressing room that is open to the front, 2.4 wide: a wall with a mirror and a curtain for each side.</summary>
public static class DressingRoomModels
{
    const float HalfWidth = 1.2f, Height = 1.9f;

    public static readonly MeshData Mirror = Shape.Model(wall => wall
        .Paint(Palette.Teal).At(0, Height / 2, 0).Box(2 * HalfWidth, Height, 0.14f, 0.06f) // wall
        .Paint(0xFFC54A).At(0, 1.02f, 0.06f).Box(1.12f, 1.6f, 0.1f, 0.05f) // frame
        .Paint(0xCDEFFB, 1, 0.25f).At(0, 1.02f, 0.1f).Box(0.94f, 1.42f, 0.06f, 0.03f) // glass
        .Paint(Palette.White, 1, 0.35f).At(-0.16f, 1.12f, 0.125f, 0, 0, 0.5f).Box(0.1f, 0.8f, 0.02f, 0.01f) // gleam
        .At(0.04f, 1.06f, 0.125f, 0, 0, 0.5f).Box(0.05f, 0.8f, 0.02f, 0.01f));

    /// <summary>A curtain that hangs in folds from a rail that runs forward, in the view's tint.</summary>
    public static readonly MeshData Curtain = Shape.Model(curtain =>
    {
        const int folds = 6;
        curtain.Paint(0xFFC54A).At(0, Height + 0.02f, 0.75f, 0, MathF.PI / 2).Capsule(0.035f, 1.6f) // rail
            .At(0, Height / 2, 1.5f).Capsule(0.045f, Height);
        for (int i = 0; i < folds; i++)
            curtain.Paint(Dye.Main, i % 2 == 0 ? 1 : 0.9f)
                .At(i % 2 * 0.05f - 0.025f, Height / 2 + 0.03f, 0.16f + i * 0.2f).Box(0.12f, Height - 0.14f, 0.22f, 0.055f);
    });

    public static readonly MeshData Podium = Shape.Model(podium => podium
        .Paint(0xFFC54A).At(0, 0.05f, 0).Cylinder(0.42f, 0.1f)
        .Paint(Palette.White).At(0, 0.12f, 0).Cylinder(0.36f, 0.08f));
}
