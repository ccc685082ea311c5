using System.Numerics;

namespace Quenvar.Art;

/// <summary>The low tray on which money waits to be taken: wood, with a bed of felt for each note. Nobody takes it for a sign to stand on.</summary>
public static class MoneyTray
{
    const float Edge = 0.14f, Thickness = 0.05f, Sunk = 0.02f;

    static readonly Dictionary<(int, Vector2), MeshData> Models = [];

    /// <summary>Lays a tray at the object.</summary>
    /// <param name="place">In its middle.</param>
    /// <param name="step">From one note to the next, to the side and to the back.</param>
    /// <param name="places">Of all notes, seen from the object.</param>
    public static void Put(SceneObject place, Vector2 step, IReadOnlyList<(float X, float Z)> places)
    {
        if (!Models.TryGetValue((places.Count, step), out var model)) Models[(places.Count, step)] = model = Model(step, places);
        place.Put(model, name: "Tray");
    }

    static MeshData Model(Vector2 step, IReadOnlyList<(float X, float Z)> places) => Shape.Model(tray =>
    {
        var size = 2 * new Vector2(places.Max(at => MathF.Abs(at.X)), places.Max(at => MathF.Abs(at.Z))) + step;
        float width = size.X + Edge, depth = size.Y + Edge;
        tray.Paint(Palette.WoodLight).At(0, Thickness / 2 - Sunk, 0).Box(width, Thickness, depth, 0.02f, 1).Paint(Palette.Wood);
        foreach (int side in Clay.Sides)
            tray.At(side * width / 2, Thickness / 2, 0).Box(0.09f, Thickness * 2, depth + 0.09f, 0.03f, 1)
                .At(0, Thickness / 2, side * depth / 2).Box(width, Thickness * 2, 0.09f, 0.03f, 1);
        foreach (var (x, z) in places) tray.Paint(0xBFE6C0).At(x, Thickness - Sunk + 0.003f, z).Tile(step.X - 0.06f, step.Y - 0.05f, 0.02f);
    });
}
