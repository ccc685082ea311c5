namespace Quenvar.Art.Carpet;

/// <summary>A carpet of gold in pieces that fly away one by one.</summary>
public static class GoldenCarpet
{
    /// <param name="SideBorder">-1 at the left border, 1 at the right one, 0 between them.</param>
    /// <param name="EndBorder">The same for the borders at the front and at the back.</param>
    /// <param name="IsStar">Neighbours differ in this.</param>
    readonly record struct PieceKind(int SideBorder, int EndBorder, bool IsStar);

    public const int ColumnCount = 5, RowCount = 7;

    /// <summary>Width and depth of one piece of the golden carpet.</summary>
    public const float PieceSize = 1.1f;

    static readonly Dictionary<PieceKind, MeshData> Models = [];

    /// <summary>A pillar that stands at the golden carpet and shines.</summary>
    public static readonly MeshData Pillar = Shape.Model(pillar => pillar
        .Paint(Palette.White).At(0, 0.16f, 0).Cylinder(0.42f, 0.32f, 0.08f) // foot
        .Paint(Palette.Gold, 0.8f).At(0, 0.85f, 0).Cylinder(0.26f, 1.2f, 0.04f)
        .Paint(Palette.White).At(0, 1.5f, 0).Cylinder(0.38f, 0.2f, 0.07f) // capital
        .Paint(0xFFE27A, 0.8f, 0.4f).At(0, 1.88f, 0).Ball(0.32f)); // light

    /// <summary>A crown for the wall, 2 wide; its back lies on z = 0.</summary>
    public static readonly MeshData Crown = ReliefShape.Model(crown =>
    {
        Vector2[] outline =
            [new(-0.9f, -0.5f), new(0.9f, -0.5f), new(1.05f, 0.5f), new(0.5f, 0.06f), new(0, 0.7f), new(-0.5f, 0.06f), new(-1.05f, 0.5f)];
        crown.Paint(Palette.Gold, 0.8f, 0.1f).AddCushion(0.16f, outline, -0.2f, 0.08f)
            .Paint(0xFFE27A, 0.8f, 0.3f);
        foreach (var (x, y) in new[] { (-1.05f, 0.56f), (0f, 0.78f), (1.05f, 0.56f) })
            crown.At(x, y).AddCushion(0.16f, ReliefShape.Disc(0.15f, 0, 1, 12), bevel: 0.07f);
        crown.Paint(Palette.Rose, 0.8f).At(0, -0.26f, 0.12f).AddCushion(0.1f, ReliefShape.Disc(0.13f, 0, 1, 12), bevel: 0.06f).Paint(0x4FD0E8, 0.8f);
        foreach (int side in Sides.Both) crown.At(side * 0.5f, -0.28f, 0.12f).AddCushion(0.08f, ReliefShape.Disc(0.1f, 0, 1, 12), bevel: 0.05f);
    }, stands: false);

    /// <summary>Lays all pieces of the carpet around the middle; each is an object of its own, shown at scale 100.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        var pieces = new List<SceneObject>();
        for (int row = 0; row < RowCount; row++)
            for (int column = 0; column < ColumnCount; column++)
                pieces.Add(AddPiece(column, row));
        return pieces;

        SceneObject AddPiece(int column, int row)
        {
            var kind = new PieceKind(FindBorder(column, ColumnCount), FindBorder(row, RowCount), IsStar: (column + row) % 2 == 0);
            float x = (column - (ColumnCount - 1) / 2f) * PieceSize, z = (row - (RowCount - 1) / 2f) * PieceSize;
            return host.Put(Models.FindOrMake(kind, MakeModel), x, 0.02f, z, scale: HundredfoldModels.RestScale, name: "Piece");
        }
    }

    /// <summary>-1 for the first of a row, 1 for the last, 0 for all between them.</summary>
    static int FindBorder(int index, int count) => index == 0 ? -1 : index == count - 1 ? 1 : 0;

    static MeshData MakeModel(PieceKind kind) => HundredfoldModels.MakeModel(piece =>
    {
        const float border = 0.2f;
        var gold = CarpetRoll.Golden;
        var (sideBorder, endBorder, isStar) = kind;
        piece.Paint(isStar ? gold.Ground : 0xFFD65Cu, 0.8f, 0.12f).At(0, 0.04f, 0).Box(PieceSize - 0.02f, 0.08f, PieceSize - 0.02f, 0.03f, 1);
        piece.Paint(isStar ? gold.Line : gold.Band, 0.8f, 0.1f).At(0, 0.085f, 0, MathF.PI / 4).Tile(0.52f, 0.52f, 0.01f)
            .Paint(isStar ? gold.Band : gold.Line, 0.8f, 0.1f).At(0, 0.09f, 0, MathF.PI / 4).Tile(0.27f, 0.27f, 0.01f);
        piece.Paint(gold.Band, 0.8f, 0.1f);
        if (sideBorder != 0) piece.At(sideBorder * (PieceSize - border) / 2, 0.088f, 0).Tile(border, PieceSize, 0.01f);
        if (endBorder != 0) piece.At(0, 0.088f, endBorder * (PieceSize - border) / 2).Tile(PieceSize, border, 0.01f);
        if (sideBorder == 0) return;
        piece.Paint(Palette.Cream);
        for (int tassel = 0; tassel < 4; tassel++)
            piece.At(sideBorder * (PieceSize / 2 + 0.1f), 0.04f, (tassel - 1.5f) * PieceSize / 4).Tile(0.2f, 0.1f, 0.02f);
    });
}
