namespace Quenvar.Art.CarWash;

/// <summary>What stands about in the yard. All is seen from -z; parts that show the dyed colour take the view's tint.</summary>
public static class CarWashModels
{
    const float QuarterTurnRadians = MathF.PI / 2;

    public static readonly MeshData Tire = Shape.Model(tire => AddTire(tire, 0, 0.13f, 0));

    /// <summary>New tires on a board.</summary>
    public static readonly MeshData TirePile = Shape.Model(pile =>
    {
        pile.Paint(Palette.Blue).At(0, 0.07f, 0).Box(1.1f, 0.14f, 1.1f, 0.05f);
        for (int i = 0; i < 4; i++) AddTire(pile, i % 2 * 0.03f, 0.28f + i * 0.25f, 0);
    });

    /// <summary>Red drawers on wheels with a wrench on top.</summary>
    public static readonly MeshData ToolCart = Shape.Model(cart =>
    {
        cart.Paint(0xF0505C).At(0, 0.5f, 0).Box(1.1f, 0.8f, 0.64f, 0.1f) // drawers
            .Paint(Palette.Ink).At(0, 0.93f, 0).Box(1.2f, 0.1f, 0.74f, 0.05f) // top
            .At(0, 0.08f, 0).Box(0.9f, 0.16f, 0.5f, 0.07f); // base
        for (int i = 0; i < 3; i++) cart.Paint(0xFFB4B4).At(0, 0.3f + i * 0.24f, -0.33f).Box(0.8f, 0.06f, 0.06f, 0.02f, 1); // handles
        AddWrench(cart, -0.2f, 1, 0, 0.5f).Paint(Palette.Yellow).At(0.32f, 1.03f, 0.05f, 0.4f).Box(0.3f, 0.12f, 0.18f, 0.04f);
    });

    /// <summary>Three open cans and what went beside them.</summary>
    public static readonly MeshData PaintCans = Shape.Model(paints =>
    {
        uint[] colours = [Palette.Rose, 0xFFC93A, 0x36B8E8];
        for (int i = 0; i < 3; i++)
            paints.Paint(Palette.Metal, 0.5f).At(i * 0.5f - 0.5f, 0.2f, i % 2 * 0.3f).Lathe((0.17f, 0.2f), (0.2f, 0.2f), (0.2f, -0.2f))
                .Paint(colours[i], 0.6f).At(i * 0.5f - 0.5f, 0.34f, i % 2 * 0.3f).Lathe((0, 0.02f), (0.18f, 0.02f))
                .At(i * 0.5f - 0.35f, 0.018f, i % 2 * 0.3f - 0.36f).Lathe((0, 0.004f), (0.26f - i * 0.04f, 0));
    });

    /// <summary>A wrench that is held up over what is being mended.</summary>
    public static readonly MeshData LargeWrench = Shape.Model(wrench => wrench
        .Paint(Palette.Metal, 0.6f).At(0, -0.1f, 0).Box(0.2f, 0.9f, 0.12f, 0.05f) // shank
        .At(0, -0.55f, 0).Ball(0.17f, 0.6f)
        .At(-0.17f, 0.42f, 0, 0, 0, 0.3f).Box(0.17f, 0.4f, 0.14f, 0.05f) // jaws
        .At(0.17f, 0.42f, 0, 0, 0, -0.3f).Box(0.17f, 0.4f, 0.14f, 0.05f), stands: false);

    public static readonly MeshData Cone = Shape.Model(cone => cone
        .Paint(0xFF8038).At(0, 0.05f, 0).Box(0.52f, 0.1f, 0.52f, 0.04f, 1)
        .At(0, 0.22f, 0).Lathe((0.17f, 0.13f), (0.22f, -0.13f))
        .Paint(Palette.White).At(0, 0.43f, 0).Lathe((0.12f, 0.09f), (0.17f, -0.08f))
        .Paint(0xFF8038).At(0, 0.62f, 0).Lathe((0, 0.12f), (0.05f, 0.12f), (0.12f, -0.1f)));

    /// <summary>The desk where staff is hired: a board with faces and a bell, low enough to look over.</summary>
    public static readonly MeshData HiringDesk = Shape.Model(desk =>
    {
        desk.Paint(0x45C07A).At(0, 0.4f, 0).Box(2.2f, 0.8f, 0.66f, 0.16f) // desk
            .Paint(Palette.White).At(0, 0.84f, 0).Box(2.4f, 0.14f, 0.84f, 0.07f) // its top
            .Paint(Palette.Gold, 0.6f).At(0.85f, 0.96f, -0.1f).Lathe((0, 0.14f), (0.1f, 0.1f), (0.17f, -0.05f)); // bell
        uint[] hair = [0x7A4528, 0x33211C, 0xF0BE4E], shirts = [0x35A7F2, 0xFF9A3D, 0x9B7BEA];
        for (int i = 0; i < 3; i++)
        {
            float x = i * 0.5f - 0.75f;
            desk.Paint(Palette.White).At(x, 1.06f, 0.14f, 0, 0.35f).Box(0.44f, 0.4f, 0.06f, 0.03f, 1) // card
                .Paint(shirts[i]).At(x, 0.97f, 0.07f).Ball(0.12f, 0.7f) // shoulders
                .Paint(0xFFD0AC).At(x, 1.1f, 0.08f).Ball(0.09f) // face
                .Paint(hair[i]).At(x, 1.14f, 0.11f).Ball(0.1f, 0.8f); // hair
        }
    });

    /// <summary>The bench where the player's own tools get better.</summary>
    public static readonly MeshData ToolBench = Shape.Model(bench =>
    {
        foreach (int side in Sides.Both) bench.Paint(Palette.WoodDark).At(side * 0.95f, 0.36f, 0).Box(0.24f, 0.72f, 0.6f, 0.06f);
        bench.Paint(Palette.Wood).At(0, 0.78f, 0).Box(2.4f, 0.16f, 0.84f, 0.07f) // top
            .Paint(0xF0505C).At(0, 0.34f, 0.08f).Box(1.1f, 0.5f, 0.5f, 0.08f); // drawer
        AddWrench(bench, -0.75f, 0.92f, 0, 0.6f).Paint(Palette.Yellow).At(0.1f, 1, 0.06f, 0.5f).Box(0.5f, 0.24f, 0.2f, 0.08f)
            .Paint(Palette.Ink).At(0.22f, 0.92f, -0.14f, 0.5f).Box(0.14f, 0.12f, 0.3f, 0.05f) // grip of the drill
            .Paint(0x35A7F2).At(0.8f, 0.99f, 0).Cylinder(0.16f, 0.26f, 0.05f) // can
            .Paint(Palette.White).At(0.8f, 1.14f, 0).Cylinder(0.1f, 0.08f, 0.03f);
    });

    /// <summary>A sign for wet floors that lies on its face, with its hinge before it, and shows a drop when it is turned up.</summary>
    public static readonly MeshData WetSign = Shape.Model(sign => sign
        .Paint(0xA9D8EE).At(0, 0.05f, 0.4f).Box(0.6f, 0.05f, 0.8f, 0.02f) // back, which faces up
        .Paint(Palette.Yellow).At(0, 0.02f, 0.4f).Box(0.58f, 0.05f, 0.78f, 0.02f)
        .Paint(0x2F9BFF).At(0, -0.01f, 0.36f).Cylinder(0.15f, 0.03f, 0.01f) // drop
        .At(0, -0.01f, 0.5f, MathF.PI / 4).Box(0.2f, 0.03f, 0.2f, 0.01f, 1), stands: false);

    /// <summary>One roll of paper, as it is carried and thrown.</summary>
    public static readonly MeshData PaperRoll = Shape.Model(roll => AddPaperRoll(roll, 0, 0.15f, 0));

    public static readonly MeshData PaperBin = Shape.Model(bin =>
    {
        bin.Paint(0x55C99A).At(0, 0.42f, 0).Lathe((0.3f, 0.34f), (0.4f, 0.42f), (0.46f, 0.38f), (0.42f, 0.28f), (0.33f, -0.42f)) // bin
            .Paint(Palette.Ink).At(0, 0.7f, 0).Lathe((0, 0), (0.36f, 0)); // its dark inside
        AddPaperRoll(bin, 0.08f, 0.82f, 0.02f, 0.5f).Paint(Palette.White).At(0, 0.42f, -0.4f, 0, -0.1f).Box(0.3f, 0.3f, 0.04f, 0.02f, 1);
    });

    /// <summary>The house of the paper machine; its great roll turns on its own.</summary>
    static readonly MeshData Mill = Shape.Model(mill =>
    {
        mill.Paint(0x9B7BEA).At(0, 0.5f, 0.1f).Box(1.9f, 1, 1.1f, 0.18f) // house
            .Paint(Palette.White).At(0, 1.02f, 0.1f).Box(2, 0.14f, 1.2f, 0.07f) // roof
            .Paint(Palette.Ink).At(-0.3f, 0.48f, -0.46f).Box(0.9f, 0.5f, 0.06f, 0.02f, 1) // way out for the rolls
            .Paint(0xD9CCF9).At(-0.3f, 0.16f, -0.72f).Box(1, 0.14f, 0.56f, 0.06f); // tray
        // Bearings of the great roll.
        foreach (int side in Sides.Both) mill.Paint(Palette.Ink).At(side * 0.82f, 1.4f, 0.1f).Box(0.14f, 0.76f, 0.36f, 0.06f);
        for (int i = 0; i < 3; i++) AddPaperRoll(mill, i * 0.3f - 0.6f, 0.36f, -0.72f);
        mill.Paint(Palette.Yellow).At(0.58f, 0.68f, -0.46f, 0, QuarterTurnRadians).Cylinder(0.13f, 0.1f) // buttons
            .Paint(0x45D68C).At(0.58f, 0.36f, -0.46f, 0, QuarterTurnRadians).Cylinder(0.1f, 0.1f);
    });

    static readonly MeshData GreatRoll = Shape.Model(roll => roll
        .Paint(Palette.White).At(0, 0, 0, 0, 0, QuarterTurnRadians)
            .Lathe((0, 0.68f), (0.5f, 0.68f), (0.56f, 0.62f), (0.56f, -0.62f), (0.5f, -0.68f), (0, -0.68f)) // paper
        .Paint(0xDDE3F2).At(0, 0.5f, 0.24f).Box(1.22f, 0.03f, 0.05f, 0.01f, 1) // seams
        .At(0, -0.5f, -0.24f).Box(1.22f, 0.03f, 0.05f, 0.01f, 1)
        .Paint(0xC79B6E).At(0, 0, 0, 0, 0, QuarterTurnRadians).Cylinder(0.16f, 1.42f), stands: false); // core

    /// <summary>Adds the paper machine and returns its great roll, which is to turn while somebody takes paper.</summary>
    public static Turning AddPaperMill(SceneObject host)
    {
        host.Put(Mill, name: "Mill");
        return host.Put(GreatRoll, 0, 1.62f, 0.1f, name: "Roll").Add<Turning>(turning =>
        {
            turning.Axis = Vector3.UnitX;
            turning.DegreesPerSecond = 90;
        });
    }

    static Shape AddTire(Shape shape, float x, float y, float z) => shape.Paint(0x3C4160)
        .At(x, y, z).Lathe((0.2f, 0.1f), (0.36f, 0.125f), (0.43f, 0.06f), (0.43f, -0.06f), (0.36f, -0.125f), (0.2f, -0.1f), (0.2f, 0.1f));

    static Shape AddWrench(Shape shape, float x, float y, float z, float yawRadians) => shape
        .Paint(Palette.Metal, 0.6f).At(x, y, z, yawRadians).Box(0.46f, 0.05f, 0.1f, 0.02f, 1)
        .At(x + MathF.Cos(yawRadians) * 0.25f, y, z - MathF.Sin(yawRadians) * 0.25f, yawRadians).Cylinder(0.12f, 0.06f, 0.02f)
        .At(x - MathF.Cos(yawRadians) * 0.25f, y, z + MathF.Sin(yawRadians) * 0.25f, yawRadians).Cylinder(0.1f, 0.06f, 0.02f);

    static Shape AddPaperRoll(Shape shape, float x, float y, float z, float pitchRadians = 0) => shape
        .Paint(Palette.White, 0.1f).At(x, y, z, 0, pitchRadians)
            .Lathe((0.06f, 0.14f), (0.17f, 0.14f), (0.2f, 0.11f), (0.2f, -0.11f), (0.17f, -0.14f))
        .Paint(0xC79B6E).Lathe((0, 0.13f), (0.07f, 0.145f));
}
