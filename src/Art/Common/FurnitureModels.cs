namespace Quenvar.Art;

/// <summary>What stands around in any business. All face +z; parts that show the dyed colour take the view's tint.</summary>
public static class FurnitureModels
{
    /// <summary>Height of the seat of <see cref="Bench"/>.</summary>
    public const float BenchSeatHeight = 0.56f;

    /// <summary>A bench, two units wide, in the view's tint.</summary>
    public static readonly MeshData Bench = Shape.Model(bench => bench
        .Paint(Palette.WoodDark).At(-0.8f, 0.2f, 0).Box(0.14f, 0.4f, 0.5f, 0.05f) // legs
        .At(0.8f, 0.2f, 0).Box(0.14f, 0.4f, 0.5f, 0.05f)
        .Paint(Dye.Main).At(0, 0.46f, 0).Box(2, 0.2f, 0.66f, 0.1f) // seat
        .At(0, 0.84f, -0.3f, 0, -0.2f).Box(2, 0.42f, 0.16f, 0.08f)); // back

    /// <summary>A sofa for people who wait or rest, in the view's tint.</summary>
    public static readonly MeshData Sofa = Shape.Model(sofa =>
    {
        sofa.Paint(Dye.Main, 0.82f).At(0, 0.26f, 0).Box(2.1f, 0.4f, 0.86f, 0.12f) // base
            .Paint(Dye.Main).At(0, 0.66f, -0.34f, 0, -0.12f).Box(2.1f, 0.76f, 0.26f, 0.12f) // back
            .At(-0.98f, 0.42f, 0).Box(0.26f, 0.6f, 0.9f, 0.12f) // arms
            .At(0.98f, 0.42f, 0).Box(0.26f, 0.6f, 0.9f, 0.12f);
        foreach (float x in new[] { -0.42f, 0.42f }) sofa.Paint(Dye.Main, 0.93f).At(x, 0.5f, 0.08f).Box(0.82f, 0.2f, 0.66f, 0.09f);
        sofa.Paint(Palette.Yellow).At(-0.6f, 0.78f, -0.06f, 0.3f, -0.4f).Box(0.42f, 0.4f, 0.16f, 0.08f); // cushion
    });

    public static readonly MeshData Stool = Shape.Model(stool => stool
        .Paint(Palette.Metal).At(0, 0.03f, 0).Cylinder(0.24f, 0.06f) // foot
        .At(0, 0.28f, 0).Capsule(0.05f, 0.4f)
        .Paint(Dye.Main).At(0, 0.54f, 0).Cylinder(0.28f, 0.14f, 0.05f)); // seat

    /// <summary>Three lockers side by side, 2.15 wide.</summary>
    public static readonly MeshData Lockers = Shape.Model(lockers =>
    {
        for (int i = 0; i < 3; i++)
        {
            uint door = Palette.Doors[i], slit = Palette.Mix(door, Palette.Ink, 0.35f);
            lockers.Paint(door).At(i * 0.72f - 0.72f, 0.85f, 0).Box(0.68f, 1.7f, 0.55f, 0.08f)
                .Paint(Palette.White).At(i * 0.72f - 0.5f, 0.9f, 0.28f).Box(0.07f, 0.26f, 0.07f, 0.03f)
                .Paint(slit).At(i * 0.72f - 0.76f, 1.4f, 0.27f).Box(0.34f, 0.06f, 0.03f, 0.01f)
                .At(i * 0.72f - 0.76f, 1.28f, 0.27f).Box(0.34f, 0.06f, 0.03f, 0.01f);
        }
    });

    /// <summary>The desk where staff is hired: a screen, a file and a cup, 2 wide. Whoever sits there faces +z.</summary>
    public static readonly MeshData OfficeDesk = Shape.Model(desk => AddTable(desk, 2, 0.9f)
        .Paint(Palette.Ink).At(-0.35f, 1.0f, 0.05f).Cylinder(0.16f, 0.06f) // screen
        .At(-0.35f, 1.1f, 0.05f).Capsule(0.04f, 0.16f)
        .At(-0.35f, 1.36f, 0.05f).Box(0.78f, 0.48f, 0.07f, 0.03f)
        .Paint(0x8DF0C0, glow: 0.3f).At(-0.35f, 1.36f, 0.012f).Box(0.68f, 0.38f, 0.02f, 0.01f)
        .Paint(Palette.White).At(0.35f, 0.97f, -0.1f, 0.2f).Box(0.36f, 0.05f, 0.46f, 0.02f) // file
        .Paint(Palette.Blue).At(0.35f, 1.01f, -0.1f, 0.2f).Box(0.3f, 0.03f, 0.08f, 0.01f)
        .Paint(Palette.Rose).At(0.78f, 1.04f, 0.15f).Cylinder(0.1f, 0.2f, 0.03f)); // cup

    /// <summary>A water dispenser.</summary>
    public static readonly MeshData WaterCooler = Shape.Model(cooler => cooler
        .Paint(Palette.White).At(0, 0.5f, 0).Box(0.5f, 1, 0.5f, 0.08f) // housing
        .Paint(Palette.Ink).At(0, 0.66f, 0.23f).Box(0.3f, 0.26f, 0.06f, 0.02f) // niche for the cup
        .Paint(Palette.Blue).At(-0.07f, 0.72f, 0.27f).Box(0.06f, 0.06f, 0.08f, 0.02f) // cold tap
        .Paint(Palette.Red).At(0.07f, 0.72f, 0.27f).Box(0.06f, 0.06f, 0.08f, 0.02f) // hot tap
        .Paint(0x8FDBFF).At(0, 1.26f, 0).Lathe((0, 0.26f), (0.14f, 0.25f), (0.21f, 0.18f), (0.21f, -0.14f), (0.1f, -0.26f))); // bottle

    /// <summary>A striped rug with fringes, 2.4 wide, in the view's tint.</summary>
    public static readonly MeshData Rug = Shape.Model(rug =>
    {
        rug.Paint(Dye.Main).At(0, 0.01f, 0).Box(2.2f, 0.03f, 1.5f, 0.01f, 1);
        foreach (float x in new[] { -0.8f, -0.4f, 0, 0.4f, 0.8f }) rug.Paint(Dye.Main, 0.86f).At(x, 0.013f, 0).Box(0.16f, 0.03f, 1.5f, 0.01f, 1);
        foreach (int side in Sides.Both)
            for (float z = -0.66f; z < 0.7f; z += 0.22f) rug.Paint(Palette.Cream).At(side * 1.16f, 0.01f, z).Box(0.12f, 0.02f, 0.07f, 0.01f, 1);
    });

    static Shape AddTable(Shape table, float width, float depth)
    {
        foreach (int side in Sides.Both)
            table.Paint(Palette.WoodDark).At(side * (width / 2 - 0.25f), 0.4f, 0).Box(0.2f, 0.8f, depth * 0.8f, 0.05f);
        return table.Paint(Palette.Wood).At(0, 0.86f, 0).Box(width, 0.16f, depth, 0.07f);
    }
}
