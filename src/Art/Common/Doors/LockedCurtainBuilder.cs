namespace Quenvar.Art;

/// <summary>
/// Hangs up the promise of a room that can be bought: dusk over its furniture, and a curtain with a padlock in its doorway.
/// Goes as a whole when it is bought.
/// </summary>
public static class LockedCurtainBuilder
{
    /// <summary>Width of the doorway for which the curtain is made.</summary>
    public const float DoorwayWidth = 2.6f;

    static readonly Rgba DuskColour = new(70, 66, 140, 125);

    static readonly MeshData Frame = Shape.Model(frame => frame
        .Paint(Palette.White).At(-DoorwayWidth / 2, 1.05f, 0).Box(0.3f, 2.1f, 0.5f, 0.1f) // posts
        .At(DoorwayWidth / 2, 1.05f, 0).Box(0.3f, 2.1f, 0.5f, 0.1f)
        .Paint(Palette.Yellow).At(0, 1.95f, 0, 0, 0, MathF.PI / 2).Capsule(0.07f, DoorwayWidth)); // rail

    /// <summary>Half a curtain, from x = 0 on, in the view's tint.</summary>
    public static readonly MeshData CurtainHalf = Shape.Model(curtain =>
    {
        for (int i = 0; i < 5; i++)
            curtain.Paint(Dye.Main, i % 2 == 0 ? 0.86f : 1).At(i * 0.26f + 0.1f, 1, i % 2 * 0.06f).Capsule(0.15f, 1.6f, 4, 10);
    });

    public static readonly MeshData Padlock = Shape.Model(padlock =>
    {
        padlock.Paint(0xDDE4F5);
        for (int i = 0; i <= 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            padlock.At(cos * 0.22f, 0.3f + sin * 0.22f, 0, 0, 0, i * MathF.PI / 6).Capsule(0.06f, 0.1f, 2, 8);
        }
        padlock.Paint(Palette.Yellow, 0.4f).At(0, 0, 0).Box(0.72f, 0.58f, 0.24f, 0.1f) // body
            .Paint(0x7A4B12).At(0, 0.04f, 0.11f, 0, MathF.PI / 2).Cylinder(0.09f, 0.06f) // keyhole
            .At(0, -0.08f, 0.11f).Box(0.08f, 0.2f, 0.06f, 0.03f);
    }, stands: false);

    /// <summary>Hangs the curtain at the object, facing +z.</summary>
    /// <param name="dusk">Middle of the room behind, seen from the doorway, and its width and depth; none without a room.</param>
    public static void Build(SceneObject host, uint colour, (Vector2 Middle, Vector2 Size)? dusk = null)
    {
        host.Put(Frame, name: "Frame");
        AddHalf(-DoorwayWidth / 2 + 0.1f, 0);
        AddHalf(DoorwayWidth / 2 - 0.1f, 180);
        host.Put(Padlock, 0, 1.1f, 0.35f, name: "Padlock");
        if (dusk is var (middle, size))
            host.AddEmpty("Dusk", new(middle.X, WallModels.LowHeight, middle.Y)).Add<FloorMark>(mark =>
            {
                mark.Size = size;
                mark.CornerRadius = 0.02f;
                mark.PlateColour = DuskColour;
                mark.FrameColour = Rgba.Clear;
            });

        void AddHalf(float x, float yawDegrees) => host.Put(CurtainHalf, x, 0, 0, yawDegrees, name: "Curtain").Tint(colour);
    }
}
