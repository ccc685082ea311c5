namespace Quenvar.Art;

/// <summary>Hangs up shutters that roll up before a door.</summary>
public static class ShutterBuilder
{
    const int SlatCount = 8;

    /// <summary>The slats of a shutter, one unit wide, and one unit long from the origin towards -z. The last one is the dark handle.</summary>
    static readonly MeshData Slats = Shape.Model(slats =>
    {
        slats.Paint(Dye.Main, 0.75f).At(0, 0, -0.5f).Tile(1, 1, 0.01f);
        for (int i = 0; i < SlatCount; i++)
        {
            slats.Paint(Dye.Main, i % 2 == 0 ? 1 : 0.93f);
            if (i == SlatCount - 1) slats.Paint(Palette.Ink);
            slats.At(0, 0.05f, -(i + 0.5f) / SlatCount).Tile(0.98f, 0.94f / SlatCount, 0.02f);
        }
    }, stands: false);

    /// <summary>Hangs up slats that face -z. They roll up as the third number of their scale goes from one to nearly nothing.</summary>
    public static SceneObject Add(SceneObject parent, Vector3 top, float width, float height, uint colour, float yawDegrees = 0)
    {
        var door = parent.AddEmpty("Slats", top, new(-90, yawDegrees, 0));
        door.Put(Slats).Tint(colour).LocalScale = new(width, 1, height);
        return door;
    }
}
