namespace Quenvar.Art;

/// <summary>Lays the low tray on which money waits to be taken: wood and felt, with a note woven in that says what belongs there.</summary>
public static class MoneyTrayBuilder
{
    const uint Felt = 0x5FB98A, Woven = 0x78C99B;

    const float EdgeWidth = 0.14f, Thickness = 0.05f, SunkDepth = 0.02f, LayerHeight = 0.004f;

    static readonly Dictionary<(int NoteCount, Vector2 NoteSpacing), MeshData> Models = [];

    /// <summary>Lays a tray at the object.</summary>
    /// <param name="host">The middle of the tray.</param>
    /// <param name="noteSpacing">From one note to the next, to the side and to the back.</param>
    /// <param name="places">Places of all notes, seen from the object.</param>
    public static void Build(SceneObject host, Vector2 noteSpacing, IReadOnlyList<(float X, float Z)> places) =>
        host.Put(Models.FindOrMake((places.Count, noteSpacing), _ => MakeModel(noteSpacing, places)), name: "Tray");

    static MeshData MakeModel(Vector2 noteSpacing, IReadOnlyList<(float X, float Z)> places) => Shape.Model(tray =>
    {
        var size = 2 * new Vector2(places.Max(at => MathF.Abs(at.X)), places.Max(at => MathF.Abs(at.Z))) + noteSpacing;
        float width = size.X + EdgeWidth, depth = size.Y + EdgeWidth;
        tray.Paint(Palette.WoodLight).At(0, Thickness / 2 - SunkDepth, 0).Box(width, Thickness, depth, 0.02f, 1).Paint(Palette.Wood);
        foreach (int side in Sides.Both)
            tray.At(side * width / 2, Thickness / 2, 0).Box(0.09f, Thickness * 2, depth + 0.09f, 0.03f, 1)
                .At(0, Thickness / 2, side * depth / 2).Box(width, Thickness * 2, 0.09f, 0.03f, 1);
        float top = Thickness - SunkDepth + LayerHeight, wovenDepth = MathF.Min(size.Y * 0.66f, size.X * 0.4f);
        tray.Paint(Felt, 0).At(0, top, 0).Tile(size.X, size.Y, 0)
            .Paint(Woven, 0).At(0, top + LayerHeight, 0).Tile(wovenDepth * 1.8f, wovenDepth, 0)
            .Paint(Felt, 0).At(0, top + LayerHeight * 2, 0).Tile(wovenDepth * 1.66f, wovenDepth * 0.86f, 0)
            .Paint(Woven, 0).At(0, top + LayerHeight * 3, 0).Lathe((0, 0), (wovenDepth * 0.28f, 0));
        foreach (int side in Sides.Both) tray.At(side * wovenDepth * 0.6f, top + LayerHeight * 3, 0).Lathe((0, 0), (wovenDepth * 0.09f, 0));
    });
}
