namespace Quenvar.Art.CarWash;

/// <summary>What makes the yard a cheerful place and does nothing else. All is seen from -z.</summary>
public static class CarWashDecorModels
{
    const float PoleHeight = 3.1f;

    /// <summary>Stands a lying square on its corner, facing -z.</summary>
    static readonly Matrix4x4 DiamondTurn = Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateRotationX(-MathF.PI / 2);

    static readonly uint[] PennantColours = [0xFF5F7A, 0xFFC93A, Palette.Water, Palette.LeafLight, 0xFF9A3D, 0x9B7BEA];

    /// <summary>A pole that holds a string of pennants.</summary>
    public static readonly MeshData Pole = Shape.Model(pole => pole
        .Paint(Palette.White).At(0, PoleHeight / 2, 0).Box(0.12f, PoleHeight, 0.12f, 0.04f, 1)
        .Paint(Palette.Yellow).At(0, PoleHeight + 0.08f, 0).Ball(0.16f, 1, 4, 6));

    /// <summary>A rubber duck as high as a car, on a puddle.</summary>
    public static readonly MeshData Duck = Shape.Model(duck =>
    {
        duck.Paint(Palette.White).At(0, 0.02f, 0).Lathe((0, 0.03f), (1.45f, 0.03f), (1.5f, 0)) // rim of the puddle
            .Paint(0x8FE0FF, 0.8f).At(0, 0.055f, 0).Lathe((0, 0), (1.3f, 0))
            .Paint(0xFFD23F, 0.5f).At(0, 0.72f, 0.1f).Ball(1, 0.74f, 8, 14) // body
            .At(0, 1.2f, 0.95f, 0, 0.7f).Ball(0.36f, 1.2f, 4, 8) // tail
            .At(0, 1.85f, -0.42f).Ball(0.62f, 1, 8, 14) // head
            .Paint(0xFF8038, 0.4f).At(0, 1.72f, -1.02f).Ball(0.27f, 0.45f, 4, 8); // beak
        foreach (int side in Sides.Both)
            duck.Paint(Palette.Yellow, 0.4f).At(side * 0.9f, 0.85f, 0.25f, 0, 0.25f).Ball(0.4f, 0.9f, 4, 8) // wings
                .Paint(Palette.Ink, 0.9f).At(side * 0.27f, 2, -0.92f, side * -0.3f, 0.1f).Box(0.44f, 0.28f, 0.12f, 0.05f); // sunglasses
        duck.At(0, 2.05f, -0.98f).Box(0.2f, 0.08f, 0.08f, 0.02f, 1);
        foreach (var (x, z, size) in new[] { (-1.1f, -0.8f, 0.26f), (-0.8f, -1.05f, 0.18f), (1.15f, -0.65f, 0.22f), (1.05f, 0.9f, 0.25f) })
            duck.Paint(Palette.White, 0.4f, 0.1f).At(x, size * 0.6f, z).Ball(size, 1, 4, 7);
    });

    /// <summary>Water on a road, with the sky in it.</summary>
    public static readonly MeshData Puddle = new Paving()
        .Paint(0x86AFE6).Lay(OutlinePuddle(0, 0, 0.85f)).Lay(OutlinePuddle(0.7f, 0.25f, 0.45f))
        .Paint(0xB9DDF7).Lay(OutlinePuddle(-0.15f, 0.1f, 0.5f, height: 0.022f)).Build();

    /// <summary>Pennants on a string between two poles; it begins at the object and runs along x.</summary>
    public static MeshData MakeBunting(float length) => Shape.Model(bunting =>
    {
        const float pennantGap = 0.62f, sagHeight = 0.5f, pennantSize = 0.34f;
        int count = (int)(length / pennantGap);
        for (int i = 0; i < count; i++)
        {
            float share = (i + 0.5f) / count * 2 - 1, y = PoleHeight - (1 - share * share) * sagHeight;
            bunting.Paint(Palette.White, 0).At((share + 1) * length / 2, y, 0, 0, 0, share * sagHeight * 4 / length)
                .Box(length / count + 0.02f, 0.04f, 0.04f, 0, 1)
                .Paint(PennantColours[i % PennantColours.Length], 0.05f)
                    .At(DiamondTurn * Matrix4x4.CreateTranslation((share + 1) * length / 2, y - pennantSize * 0.62f, -0.03f))
                    .Tile(pennantSize, pennantSize, 0);
        }
    }, stands: false);

    static Vector3[] OutlinePuddle(float x, float z, float radius, float height = 0.018f) => [.. Enumerable.Range(0, 14).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
        return new Vector3(x + cos * radius, height, z + sin * radius * 0.6f);
    })];
}
