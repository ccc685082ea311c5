namespace Quenvar.Art.Laundry;

/// <summary>
/// Builds the shelf on which customers leave their dirty shoes: boards in steps, so that each is seen from above,
/// parted into compartments between two cheeks and a back. It faces +z.
/// </summary>
public static class ShoeShelfBuilder
{
    public const int ColumnCount = 5, BoardCount = 3;
    public const float Width = ColumnCount * ColumnWidth + 0.2f, Depth = BoardCount * BoardDepth + 0.1f;

    const float ColumnWidth = 0.58f, BoardDepth = 0.5f, LowestBoardHeight = 0.12f, BoardGap = 0.27f,
        TopHeight = LowestBoardHeight + BoardCount * BoardGap;

    /// <summary>x of the sign on top: in the middle it would hide the price of what stands behind.</summary>
    const float SignX = -1.25f;

    static readonly MeshData Cheek = new PlateShape().Paint(Palette.Dirty).At(0, 0, 0, -MathF.PI / 2)
        .Plate(0.1f, 0.03f, 0, (Depth / 2, 0), (Depth / 2, LowestBoardHeight + 0.2f), (-Depth / 2 + 0.3f, TopHeight + 0.1f),
            (-Depth / 2, TopHeight + 0.1f), (-Depth / 2, 0)).Build();

    static readonly MeshData Model = Shape.Model(rack =>
    {
        rack.Paint(Palette.Dirty).At(0, TopHeight / 2, -Depth / 2).Box(Width, TopHeight, 0.1f, 0.04f);
        for (int board = 0; board < BoardCount; board++)
        {
            float y = LowestBoardHeight + board * BoardGap, z = MiddleOf(board);
            rack.Paint(Palette.Mix(Palette.Dirty, Palette.Ink, 0.3f)).At(0, y / 2, z + BoardDepth / 2 - 0.12f)
                .Box(Width - 0.1f, y, 0.06f, 0.01f, 1)
                .Paint(Palette.WoodLight).At(0, y - 0.04f, z).Box(Width - 0.06f, 0.08f, BoardDepth + 0.03f, 0.03f);
            for (int i = 1; i < ColumnCount; i++)
                rack.Paint(Palette.DirtySoft).At((i - ColumnCount / 2f) * ColumnWidth, y + 0.13f, z - 0.05f)
                    .Box(0.05f, 0.28f, BoardDepth - 0.1f, 0.025f, 1);
        }
        foreach (int side in Sides.Both) rack.At(side * (Width / 2 - 0.02f), 0, 0).Put(Cheek);
        rack.At(SignX, TopHeight + 0.26f, -Depth / 2 + 0.06f, 0, -0.3f).Put(ShoeSignModels.Plate);
    });

    /// <summary>Builds the shelf and returns its 15 slots, the lowest board first.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        host.Put(Model, name: "Rack");
        var slots = new List<SceneObject>();
        for (int i = 0; i < ColumnCount * BoardCount; i++)
            slots.Add(host.AddEmpty($"Slot {i}",
                new((i % ColumnCount - (ColumnCount - 1) / 2f) * ColumnWidth, LowestBoardHeight + i / ColumnCount * BoardGap,
                    MiddleOf(i / ColumnCount))));
        return slots;
    }

    static float MiddleOf(int board) => (1 - board) * BoardDepth + 0.03f;
}
