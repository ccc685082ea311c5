namespace Quenvar.Art.CarWash;

/// <summary>Plants what grows where a bay can be built: a mown lawn with flowers along its rim. Goes as a whole when the bay is bought.</summary>
public static class GardenPlotBuilder
{
    const float KerbWidth = 0.14f, StripeWidth = 0.8f, GroundHeight = 0.02f;
    const uint LightGrass = 0x9BE08C, DarkGrass = 0x86D37F;

    /// <summary>What promises a bay: the gantry that will stand there, without anything on it; dyed.</summary>
    static readonly MeshData Gantry = Shape.Model(gantry =>
    {
        foreach (int side in Sides.Both)
            gantry.Paint(Dye.Main).At(side * 1.62f, 1.25f, 0).Box(0.26f, 2.5f, 0.44f, 0.11f, 1) // legs
                .At(side * 1.18f, 1.25f, 0).Cylinder(0.3f, 1.9f, 0.1f); // brushes
        gantry.At(0, 2.5f, 0).Box(3.6f, 0.36f, 0.54f, 0.16f, 1); // beam
    });

    /// <summary>The models for each size of plot.</summary>
    static readonly Dictionary<Vector2, MeshData> Lawns = [], Beds = [];

    /// <param name="host">Parent of all that goes with the purchase.</param>
    /// <param name="size">Width and depth of the plot.</param>
    /// <param name="colour">Colour of the gantry that will stand here, if any; until then it is pale.</param>
    public static void Build(SceneObject host, Vector2 size, uint? colour)
    {
        if (colour is { } bayColour) host.Put(Gantry, name: "Promise").Tint(Palette.Mix(bayColour, Palette.White, 0.55f));
        host.Put(Lawns.FindOrMake(size, MakeLawn), name: "Lawn");
        host.Put(Beds.FindOrMake(size, MakeBeds), name: "Beds");
    }

    static MeshData MakeLawn(Vector2 size)
    {
        var (right, back) = (size.X / 2, size.Y / 2);
        var lawn = new Paving().Paint(Palette.White).Lay(-right, -back, right, back, GroundHeight);
        (right, back) = (right - KerbWidth, back - KerbWidth);
        int stripes = (int)(size.Y / StripeWidth);
        float step = back * 2 / stripes;
        for (int i = 0; i < stripes; i++)
            lawn.Paint(i % 2 == 0 ? LightGrass : DarkGrass).Lay(-right, i * step - back, right, (i + 1) * step - back, GroundHeight + 0.004f);
        return lawn.Build();
    }

    /// <summary>Beds along the rim, low, for one may walk there.</summary>
    static MeshData MakeBeds(Vector2 size) => Shape.Model(beds =>
    {
        int rows = (int)(size.Y / 1.5f);
        for (int i = 0; i < rows * 2; i++)
        {
            float side = i % 2 * 2 - 1, x = side * (size.X / 2 - 0.5f), z = (i / 2 + 0.5f - rows / 2f) * 1.5f + side * 0.2f;
            if (i % 4 is 0 or 3)
                beds.Paint(Palette.Leaf, 0.1f).At(x, 0.12f, z).Ball(0.34f, 0.8f, 4, 7)
                    .Paint(Palette.LeafLight, 0.1f).At(x - side * 0.3f, 0.08f, z + 0.24f).Ball(0.22f, 0.8f, 3, 6);
            else
                for (int flower = 0; flower < 3; flower++)
                    AddFlower(beds, Palette.Blossoms[(i / 2 + flower) % 3], x + (flower - 1) * 0.26f, z + flower % 2 * 0.26f);
        }
    }, stands: false);

    /// <summary>Adds a flower: two squares make eight petals.</summary>
    static void AddFlower(Shape bed, uint colour, float x, float z)
    {
        const float height = 0.1f;
        for (int i = 0; i < 2; i++) bed.Paint(colour, 0).At(x, height + i * 0.004f, z, i * MathF.PI / 4).Tile(0.2f, 0.2f, 0);
        bed.Paint(Palette.Yellow, 0).At(x, height + 0.01f, z).Tile(0.08f, 0.08f, 0);
    }
}
