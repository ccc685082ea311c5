namespace Quenvar.Art.Carpet;

/// <summary>
/// Builds the stations where carpets are laid out and the stands where machines wait. Everything is so flat that one walks over it.
/// </summary>
public static class StationModelBuilder
{
    /// <summary>Width and depth of a station, which has room for the carpet and the machine around it.</summary>
    public const float Width = 4.6f, Depth = 3.2f;

    /// <summary>Width and depth of the stand that a machine waits on; its board is at the back.</summary>
    public const float StandWidth = 1.36f, StandDepth = 1.7f;

    /// <summary>A rim with a gully at the front, in the view's tint.</summary>
    static readonly MeshData Rim = Shape.Model(floor =>
    {
        floor.Paint(Palette.White).At(0, 0.035f, 0).Tile(Width, Depth, 0.035f)
            .Paint(Dye.Main, 0.72f, 0.3f).At(0, 0.041f, 0.1f - Depth / 2 + 0.09f).Tile(Width - 0.5f, 0.12f, 0);
        for (int i = 0; i < 17; i++) floor.Paint(Dye.Main, 0.45f).At((i - 8) * 0.24f, 0.044f, 0.1f - Depth / 2 + 0.09f).Tile(0.07f, 0.08f, 0);
    });

    /// <summary>Wet tiles in the view's tint. While they are bare, a carpet drawn on them says what belongs there.</summary>
    static readonly MeshData Tiles = AddCarpetOutline(new Paving().Paint(Dye.Main).Slabs(-2.2f, -1.25f, 0.55f, default, 8, 5, 0.038f)).Build();

    /// <summary>A pad with a board behind it, in the view's tint: tracks for wheels, a ring in which the machine stands, and bubbles.</summary>
    static readonly MeshData Pad = Shape.Model(pad =>
    {
        pad.Paint(Palette.White).At(0, 0.05f, 0).Tile(StandWidth, StandDepth, 0.05f) // rim
            .Paint(Dye.Main).At(0, 0.053f, 0).Tile(StandWidth - 0.16f, StandDepth - 0.16f, 0)
            .Paint(Dye.Main, 0.84f);
        foreach (int side in Sides.Both) pad.At(side * 0.36f, 0.056f, 0).Tile(0.2f, StandDepth - 0.16f, 0);
        pad.Paint(Palette.White).At(0, 0.06f, -0.1f).Lathe((0.4f, 0), (0.47f, 0)) // ring
            .At(0, 0.34f, StandDepth / 2 - 0.07f).Box(StandWidth, 0.68f, 0.16f, 0.07f) // board
            .Paint(Dye.Main, 0.86f).At(0, 0.36f, StandDepth / 2 - 0.13f).Box(StandWidth - 0.2f, 0.46f, 0.1f, 0.04f)
            .Paint(Palette.White);
        foreach (var (x, y, size) in new[] { (-0.22f, 0.33f, 0.13f), (0.06f, 0.44f, 0.09f), (0.26f, 0.3f, 0.1f) })
            pad.At(x, y, StandDepth / 2 - 0.185f, 0, -MathF.PI / 2).Lathe((0, 0), (size, 0));
    });

    static readonly MeshData Post = Shape.Model(post => post
        .Paint(Palette.Ink).At(0, 0.04f, 0).Cylinder(0.24f, 0.08f)
        .Paint(Palette.White).At(0, 0.4f, 0).Capsule(0.06f, 0.66f));

    /// <summary>Builds a station and returns the carpet on it, rolled up.</summary>
    public static LaidCarpetView Build(SceneObject host, CarpetCustomerType kind, CarpetDesign design)
    {
        host.Put(Rim, name: "Station").Tint(CarpetRoll.KindColourOf(kind));
        host.Put(Tiles, name: "Tiles").Tint(CarpetRoll.KindColourOf(kind));
        return LaidCarpetView.Build(host.AddEmpty("Carpet", new(0, 0.04f, 0)), design, isClean: false);
    }

    /// <summary>Builds a stand and returns the machine that waits there; it is switched off while somebody has it.</summary>
    public static CarpetMachineView BuildStand(SceneObject host, CarpetCleaningMachineType machine)
    {
        host.Put(Pad, name: "Stand").Tint(CarpetMachineModels.Of(machine).StandColour);
        return CarpetMachineView.Build(host.AddEmpty("Machine", new(0, 0.05f, 0.72f), new(0, 180, 0)), machine);
    }

    /// <summary>Builds what a machine for couches waits on. Returns where the machine lies, as whoever takes it would hold it.</summary>
    public static SceneObject BuildCouchMachineStand(SceneObject host, bool isWater)
    {
        host.Put(Pad, name: "Stand").Tint(isWater ? 0x3FA0F7u : 0xFF9CC8u);
        host.Put(Post, 0, 0.05f, 0.1f, name: "Post");
        return host.AddEmpty("Machine", new(0, -0.45f, 0.4f), new(0, 180, 0)); // machines rest half a unit above their zone
    }

    /// <summary>Draws a carpet in lines: a border with fringes, and a diamond in it.</summary>
    static Paving AddCarpetOutline(Paving floor)
    {
        const float height = 0.041f, lineWidth = 0.07f, right = 1.78f, back = 1.05f;
        floor.Paint(Palette.White);
        foreach (int side in Sides.Both)
        {
            floor.Lay(-right, side * back - lineWidth / 2, right, side * back + lineWidth / 2, height)
                .Lay(side * right - lineWidth / 2, -back, side * right + lineWidth / 2, back, height);
            for (int i = 0; i < 9; i++) floor.Lay(side * 1.9f - 0.07f, (i - 4) * 0.25f - 0.04f, side * 1.9f + 0.07f, (i - 4) * 0.25f + 0.04f, height);
        }
        var diamond = new Vector3[] { new(1.3f, 0, 0), new(0, 0, 0.78f), new(-1.3f, 0, 0), new(0, 0, -0.78f) };
        var up = Vector3.UnitY * height;
        for (int i = 0; i < 4; i++)
        {
            var (from, to) = (diamond[i], diamond[(i + 1) % 4]);
            floor.Lay(from + up, to + up, to * 0.88f + up, from * 0.88f + up);
        }
        return floor.Lay([.. diamond.Select(corner => corner * 0.4f + up)]);
    }
}
