namespace Quenvar.Art.Laundry;

/// <summary>What makes the lounge the dearest room of the house: gold, marble and foam. All face +z.</summary>
public static class LoungeModels
{
    public const uint Marble = 0xFFF6E8, Velvet = 0xC92F55;

    /// <summary>Height of the top of <see cref="Podium"/>.</summary>
    public const float PodiumHeight = 0.42f;

    /// <summary>Height of the top of <see cref="Pedestal"/>.</summary>
    public const float PedestalHeight = 0.8f;

    /// <summary>Three round steps with bulbs along the lowest, 4 wide.</summary>
    public static readonly MeshData Podium = Shape.Model(podium =>
    {
        const int bulbs = 14;
        podium.Paint(Palette.Gold, 0.7f).At(0, 0.07f, 0).Cylinder(2, 0.14f, 0.05f)
            .Paint(Marble).At(0, 0.21f, 0).Cylinder(1.74f, 0.16f, 0.05f)
            .Paint(Velvet).At(0, 0.35f, 0).Cylinder(1.42f, 0.14f, 0.05f);
        for (int i = 0; i < bulbs; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / bulbs);
            podium.Paint(0xFFF3B0, glow: 0.9f).At(sin * 1.87f, 0.17f, cos * 1.87f).Ball(0.08f, 1, 3, 6);
        }
    });

    /// <summary>Half a column with a lamp for a high wall; its back lies on z = 0.</summary>
    public static readonly MeshData Column = Shape.Model(column => column
        .Paint(Palette.Gold, 0.7f).At(0, 0.16f, 0.14f).Box(0.62f, 0.32f, 0.34f, 0.06f, 1) // base
        .At(0, 2.26f, 0.14f).Box(0.62f, 0.26f, 0.34f, 0.06f, 1) // capital
        .Paint(Marble).At(0, 1.2f, 0.08f).Box(0.42f, 1.9f, 0.28f, 0.1f, 1) // shaft
        .Paint(0xFFEFA0, glow: 0.8f).At(0, 1.66f, 0.36f).Ball(0.17f, 1.1f, 5, 8) // lamp
        .Paint(Palette.Gold, 0.7f).At(0, 1.46f, 0.34f).Lathe((0.2f, 0.06f), (0.05f, -0.1f)), stands: false);

    /// <summary>A round bath of foam with a step before it, 3.8 wide. Water stands at 0.5.</summary>
    public static readonly MeshData Bath = Shape.Model(bath =>
    {
        bath.Paint(Palette.Gold, 0.7f).At(0, 0.08f, 0).Lathe((1.9f, 0.08f), (1.94f, -0.08f)) // foot
            .Paint(Palette.White).At(0, 0.34f, 0).Lathe((1.5f, 0.1f), (1.54f, 0.26f), (1.78f, 0.26f), (1.88f, 0.14f), (1.84f, -0.26f)) // tub
            .Paint(0x55D3F5, 0.7f, 0.3f).At(0, 0.5f, 0).Lathe((0, 0), (1.52f, 0)) // water
            .Paint(Marble).At(0, 0.1f, 2.05f).Box(1.3f, 0.2f, 0.5f, 0.06f, 1) // step
            .Paint(0xF0FBFF, 0.4f, 0.1f);
        foreach (var (yawRadians, away, size) in new[]
                 {
                     (2.2f, 1.1f, 0.42f), (2.7f, 1.2f, 0.3f), (3.2f, 1.05f, 0.46f), (3.7f, 1.2f, 0.34f), (4.2f, 1.1f, 0.4f), (1.7f, 1.24f, 0.24f),
                     (3.4f, 0.5f, 0.26f), (4.7f, 1.26f, 0.22f),
                 })
            bath.At(MathF.Sin(yawRadians) * away, 0.54f, MathF.Cos(yawRadians) * away).Ball(size, 0.8f, 4, 9);
    });

    /// <summary>A bar with drinks on it, 3.4 wide; guests sit at its +z side.</summary>
    public static readonly MeshData Bar = Shape.Model(bar =>
    {
        bar.Paint(Velvet).At(0, 0.46f, 0).Box(3.2f, 0.92f, 0.66f, 0.14f) // bar
            .Paint(Marble, 0.6f).At(0, 0.98f, 0.04f).Box(3.4f, 0.14f, 0.86f, 0.07f) // its top
            .Paint(Palette.Gold, 0.7f).At(0, 0.12f, 0.04f).Box(3.24f, 0.14f, 0.68f, 0.05f, 1); // rail for the feet
        for (int i = -1; i <= 1; i++)
            bar.Paint(Palette.Gold, 0.7f).At(i * 1.02f, 0.54f, 0.335f, 0, MathF.PI / 2).Tile(0.78f, 0.5f, 0.02f)
                .Paint(Velvet).At(i * 1.02f, 0.54f, 0.345f, 0, MathF.PI / 2).Tile(0.66f, 0.38f, 0);
        uint[] drinks = [Palette.Rose, Palette.Yellow, 0x55D3F5, 0xFF8A4C];
        for (int i = 0; i < drinks.Length; i++)
            bar.Paint(drinks[i], 0.8f, 0.2f).At(i * 0.72f - 1.1f, 1.2f, i % 2 * 0.2f - 0.04f).Lathe((0, 0.13f), (0.12f, 0.13f), (0.07f, -0.15f))
                .Paint(Palette.White).At(i * 0.72f - 1.05f, 1.36f, i % 2 * 0.2f - 0.04f, 0, 0, -0.3f).Box(0.03f, 0.26f, 0.03f, 0.01f, 1);
    });

    /// <summary>Bottles behind a bar, 3 wide, its back on z = 0.</summary>
    public static readonly MeshData Bottles = Shape.Model(shelf =>
    {
        uint[] colours = [Palette.Teal, Palette.Rose, Palette.Yellow, Palette.Violet, 0xFF8A4C, Palette.Water];
        for (int board = 0; board < 2; board++)
        {
            float y = 1.05f + board * 0.66f;
            shelf.Paint(Palette.Gold, 0.7f).At(0, y, 0.18f).Box(3, 0.08f, 0.36f, 0.03f, 1);
            for (int i = 0; i < 7; i++)
                shelf.Paint(colours[(i + board * 2) % colours.Length], 0.8f, 0.15f).At(i * 0.4f - 1.2f, y + 0.26f, 0.18f)
                    .Lathe((0, 0.24f), (0.05f, 0.24f), (0.05f, 0.1f), (0.12f, 0), (0.12f, -0.22f));
        }
    }, stands: false);

    /// <summary>What a trophy stands on.</summary>
    public static readonly MeshData Pedestal = Shape.Model(pedestal => pedestal
        .Paint(Palette.Gold, 0.7f).At(0, 0.07f, 0).Box(0.86f, 0.14f, 0.86f, 0.04f, 1)
        .At(0, PedestalHeight - 0.06f, 0).Box(0.82f, 0.12f, 0.82f, 0.04f, 1)
        .Paint(Marble).At(0, 0.42f, 0).Box(0.62f, 0.64f, 0.62f, 0.06f, 1)
        .Paint(Velvet).At(0, PedestalHeight + 0.005f, 0).Tile(0.66f, 0.66f, 0));

    /// <summary>A low table with a cake, a metre wide.</summary>
    public static readonly MeshData Table = Shape.Model(table => table
        .Paint(Palette.Gold, 0.7f).At(0, 0.2f, 0).Lathe((0.08f, 0.2f), (0.1f, -0.1f), (0.34f, -0.16f), (0.34f, -0.2f)) // leg
        .Paint(Marble, 0.6f).At(0, 0.42f, 0).Cylinder(0.56f, 0.08f, 0.03f) // top
        .Paint(Palette.Rose).At(0, 0.56f, 0).Cylinder(0.26f, 0.2f, 0.05f) // cake
        .Paint(Palette.White).At(0, 0.7f, 0).Cylinder(0.18f, 0.14f, 0.05f)
        .Paint(Palette.Red).At(0, 0.81f, 0).Ball(0.06f, 1, 4, 6)); // cherry

    /// <summary>A model as if it were cast in one piece, in the view's tint.</summary>
    public static MeshData MakeTrophy(MeshData model) => (model.Coarse ?? model).WithCorners(static corner => corner with
    {
        Colour = Rgba.Blend(new Rgba(190, 190, 190), Rgba.White, (corner.Colour.R + corner.Colour.G + corner.Colour.B) / 765f),
        Finish = new(200, 30, Dye.Main),
    });
}
