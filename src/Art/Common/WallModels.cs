namespace Quenvar.Art;

/// <summary>Walls with a white cap, and what hangs on them. Low ones let the camera see over.</summary>
public static class WallModels
{
    public const float LowHeight = 1.3f, FullHeight = 2.5f, Thickness = 0.3f;

    /// <summary>A window on a wall, 1.5 wide; its back lies on z = 0 and its middle on y = 0.</summary>
    public static readonly MeshData Window = Shape.Model(window => window
        .Paint(Palette.White).At(0, 0, 0.05f).Box(1.6f, 1.2f, 0.12f, 0.05f) // frame
        .Paint(0x9FDDF7, glow: 0.35f).At(0, 0, 0.1f).Box(1.36f, 0.96f, 0.06f, 0.02f) // glass
        .Paint(0xD9F4FF, glow: 0.4f).At(0.36f, 0.06f, 0.125f, 0, 0, -0.5f).Box(0.12f, 0.8f, 0.02f, 0.01f) // gleam
        .At(0.16f, 0.02f, 0.125f, 0, 0, -0.5f).Box(0.05f, 0.7f, 0.02f, 0.01f)
        .Paint(Palette.White).At(0, 0, 0.12f).Box(0.08f, 1, 0.08f, 0.02f) // bar
        .At(0, -0.62f, 0.14f).Box(1.76f, 0.1f, 0.34f, 0.04f), stands: false); // sill

    /// <summary>Pictures for walls, one unit wide; they lean back a little so that they are read from above.</summary>
    public static readonly MeshData
        BubblePoster = MakePoster(0xFFD15C, poster => poster
            .At(0, 0, 0.07f).AddCushion(0.03f, ReliefShape.Disc(0.28f, 0.1f, 8))
            .Paint(Palette.Water).At(0, 0, 0.1f).AddCushion(0.04f, ReliefShape.Disc(0.15f))),
        ShirtPoster = MakePoster(0xFF9DB8, poster => poster
            .At(0, -0.04f, 0.07f).AddCushion(0.04f, ReliefShape.Block(0.4f, 0.44f))
            .At(-0.2f, 0.08f, 0.07f, 0.6f).AddCushion(0.04f, ReliefShape.Block(0.3f, 0.2f))
            .At(0.2f, 0.08f, 0.07f, -0.6f).AddCushion(0.04f, ReliefShape.Block(0.3f, 0.2f))),
        StarPoster = MakePoster(0x9DB8F7, poster => poster.At(0, 0, 0.07f).AddCushion(0.05f, ReliefShape.Disc(0.26f, 0.22f)));

    /// <summary>A straight wall between two points of the floor, in the colour given, open at the gaps.</summary>
    public static SceneObject PutWall(SceneObject parent, Vector2 from, Vector2 to, PaintCoat coat, float height = LowHeight, params WallGap[] gaps)
    {
        var offset = to - from;
        var wall = parent.Put(MakeModel(offset.Length(), coat, height, gaps), from.X, 0, from.Y, YawDegreesOf(offset), name: "Wall");
        return coat.Shared is { } shared ? wall.SetMaterials(shared) : wall;
    }

    /// <summary>A straight wall as a model that begins at the origin and runs along x, open at the gaps.</summary>
    public static MeshData MakeModel(float length, PaintCoat coat, float height = LowHeight, params WallGap[] gaps) => Shape.Model(wall =>
    {
        float start = 0;
        foreach (var gap in gaps.OrderBy(gap => gap.Middle))
        {
            AddPiece(wall, start, gap.Middle - gap.Width / 2, coat, height);
            start = gap.Middle + gap.Width / 2;
        }
        AddPiece(wall, start, length, coat, height);
    });

    /// <summary>Degrees by which to turn what runs along x into a direction on the floor.</summary>
    internal static float YawDegreesOf(Vector2 direction) => MathF.Atan2(-direction.Y, direction.X) * Angles.DegreesPerRadian;

    static MeshData MakePoster(uint colour, Action<ReliefShape> motif) => ReliefShape.Model(poster =>
    {
        poster.Paint(Palette.White).AddCushion(0.05f, ReliefShape.Block(1.06f, 0.94f), bevel: 0.04f)
            .Paint(colour).At(0, 0, 0.05f).AddCushion(0.01f, ReliefShape.Block(0.92f, 0.8f), bevel: 0.02f);
        motif(poster.Paint(Palette.White));
        poster.Bend(Matrix4x4.CreateRotationX(-0.1f));
    }, stands: false);

    static void AddPiece(Shape wall, float from, float to, PaintCoat coat, float height)
    {
        if (to - from < 0.05f) return;
        float x = (from + to) / 2, length = to - from;
        Paint(coat.Colour, sharedShade: 1).At(x, height / 2, 0).Box(length, height, Thickness, 0.04f, 1);
        Paint(Palette.Mix(coat.Colour, Palette.Ink, 0.25f), sharedShade: 0.8f)
            .At(x, 0.09f, 0).Box(length + 0.02f, 0.18f, Thickness + 0.06f, 0.03f, 1) // skirting
            .Paint(Palette.White).At(x, height, 0).Box(length + 0.14f, 0.16f, Thickness + 0.14f, 0.07f, 2); // cap

        // A shared colour comes from whoever shows the wall; the model only knows its shade.
        Shape Paint(uint ownColour, float sharedShade) => coat.Shared is null ? wall.Paint(ownColour) : wall.Paint(Dye.Main, sharedShade);
    }
}
