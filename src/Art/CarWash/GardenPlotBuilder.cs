namespace Quenvar.Art.CarWash;

/// <summary>Plants what grows where a bay can be built: a mown lawn with flowers along its rim. Goes as a whole when the bay is bought.</summary>
public static class GardenPlotBuilder
{
    const float KerbWidth = 0.14f, StripeWidth = 0.8f, GroundHeight = 0.02f;
    const uint LightGrass = 0x9BE08C, DarkGrass = 0x86D37F;

    /// <summary>The models for each size of plot.</summary>
    static readonly Dictionary<Vector2, MeshData> Lawns = [], Beds = [];

    public static void Build(SceneObject host, Vector2 size)
    {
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
