namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds a toilet in a cabin of its own, with its door towards -z. Its owner turns the door, and shows tape and sign while there is no paper.
/// </summary>
public static class ToiletStallBuilder
{
    public static readonly Vector3 ClosedDoorAngles = default, OpenDoorAngles = new(0, 105, 0);

    const float Width = 1.36f, Depth = 1.3f, Height = 2, DoorWidth = 1.04f;

    /// <summary>Depth of the ground behind a cabin on which one couldn't be seen.</summary>
    const float HiddenDepth = 1.4f;

    static readonly MeshData Cabin = Shape.Model(cabin =>
    {
        cabin.Paint(Palette.Ink).At(0, 0.05f, 0).Box(Width, 0.1f, Depth, 0.03f, 1) // floor
            .Paint(Dye.Main).At(0, Height / 2, Depth / 2 - 0.05f).Box(Width, Height, 0.12f, 0.05f, 1); // back
        foreach (int side in Sides.Both) cabin.Paint(Dye.Main).At(side * (Width / 2 - 0.07f), Height / 2, 0).Box(0.16f, Height, Depth, 0.07f);
        cabin.Paint(Dye.Main, 0.92f).At(0, Height + 0.06f, -0.04f).Box(Width + 0.1f, 0.3f, Depth + 0.2f, 0.14f) // roof
            // A big roll on the roof says what this is.
            .Paint(Palette.White).At(0, Height + 0.42f, 0, 0, MathF.PI / 2)
                .Lathe((0.12f, 0.3f), (0.34f, 0.3f), (0.38f, 0.24f), (0.38f, -0.24f), (0.34f, -0.3f), (0.12f, -0.3f))
            .Paint(0xC79B6E).At(0, Height + 0.42f, 0, 0, MathF.PI / 2).Cylinder(0.13f, 0.56f)
            .Paint(Palette.White).At(0, 0.32f, 0.3f).Lathe((0, 0.14f), (0.26f, 0.14f), (0.28f, 0.06f), (0.16f, -0.25f)); // toilet
    });

    /// <summary>The cabin's door, which hangs at its left edge.</summary>
    static readonly MeshData DoorModel = Shape.Model(door => door
        .Paint(Palette.White).At(DoorWidth / 2, Height / 2 - 0.04f, 0).Box(DoorWidth, Height - 0.16f, 0.09f, 0.04f)
        .Paint(Dye.Main).At(DoorWidth / 2, 1.4f, -0.05f, 0, MathF.PI / 2).Cylinder(0.2f, 0.05f, 0.01f) // a moon
        .Paint(Palette.White).At(0.6f, 1.45f, -0.08f, 0, MathF.PI / 2).Cylinder(0.15f, 0.03f, 0.01f)
        .Paint(Palette.Gold, 0.5f).At(0.9f, 0.95f, -0.08f).Ball(0.07f)); // knob

    static readonly MeshData TapeModel = Shape.Model(tape =>
    {
        foreach (int side in Sides.Both)
            for (int i = -2; i <= 2; i++)
                tape.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Ink)
                    .At(i * 0.28f, 1 + i * side * 0.26f, side * 0.01f, 0, 0, side * 0.75f).Box(0.4f, 0.16f, 0.04f, 0.01f, 1);
    }, stands: false);

    /// <summary>The sign for missing paper: an empty roll, crossed out.</summary>
    static readonly MeshData Sign = Shape.Model(sign => sign
        .Paint(0xFF5468).At(0, 0, 0, 0, MathF.PI / 2).Cylinder(0.5f, 0.1f, 0.03f)
        .Paint(Palette.White).At(0, 0, -0.05f, 0, MathF.PI / 2).Cylinder(0.39f, 0.06f, 0.02f)
        .Paint(0xC79B6E).At(0, 0, -0.12f).Cylinder(0.12f, 0.44f, 0.02f)
        .Paint(0xFF5468).At(0, 0, -0.2f, 0, 0, 0.8f).Box(0.8f, 0.1f, 0.05f, 0.02f, 1), stands: false);

    /// <summary>Adds walls that let people in only through the door.</summary>
    public static void AddWalls(SceneObject host)
    {
        foreach (int side in Sides.Both) AddWall(new(side * (Width / 2 + 0.05f), 0, 0), 0.12f, Depth);
        AddWall(new(0, 0, (Depth + HiddenDepth) / 2), Width + 0.24f, HiddenDepth);

        void AddWall(Vector3 middle, float width, float depth) =>
            host.AddEmpty("Wall", middle).Add<GroundBlocker>(wall => wall.Size = new(width, depth));
    }

    public static ToiletStallParts Build(SceneObject host, uint colour)
    {
        host.Put(Cabin, name: "Cabin").Tint(colour);
        var door = host.Put(DoorModel, -DoorWidth / 2, 0, -Depth / 2, name: "Door");
        door.Tint(colour);
        var (tape, sign) = (host.Put(TapeModel, 0, 0, -Depth / 2 - 0.12f, name: "Tape"), host.Put(Sign, 0, 3.1f, name: "No paper"));
        tape.Active = sign.Active = false;
        return new(door, tape, sign);
    }
}
