namespace Quenvar.Art.Laundry;

/// <summary>Builds tables on which garments wait in columns: before and behind machines, at the rail, at the desk.</summary>
public static class WorkTableBuilder
{
    public const float TopHeight = 0.72f, ColumnWidth = 0.56f, RowDepth = 0.46f;

    static readonly Dictionary<(int Columns, int Rows), MeshData> Models = [];

    /// <summary>Width and depth of a table with so many columns and rows of garments.</summary>
    public static (float Width, float Depth) GetSize(int columns, int rows) => (columns * ColumnWidth + 0.16f, rows * RowDepth + 0.2f);

    /// <summary>Builds the table at the object, facing +z, and returns a slot for each column of garments, nearest first.</summary>
    public static List<SceneObject> Build(SceneObject host, int columns, int rows, uint colour)
    {
        host.Put(Models.FindOrMake((columns, rows), _ => MakeModel(columns, rows)), name: "Table").Tint(colour);
        return AddSlots(host, columns, rows, TopHeight, 0);
    }

    public static List<SceneObject> AddSlots(SceneObject host, int columns, int rows, float y, float z)
    {
        var slots = new List<SceneObject>();
        for (int i = 0; i < columns * rows; i++)
            slots.Add(host.AddEmpty($"Slot {i}",
                new((i % columns - (columns - 1) / 2f) * ColumnWidth, y, z - (i / columns - (rows - 1) / 2f) * RowDepth)));
        return slots;
    }

    /// <summary>The model of a table: a tray on two feet. Its rim says that things are put there, and nobody sits down on it.</summary>
    static MeshData MakeModel(int columns, int rows) => Shape.Model(table =>
    {
        const float rim = 0.07f;
        var (width, depth) = GetSize(columns, rows);
        table.Paint(Dye.Main, 0.74f).At(0, TopHeight - 0.05f, 0).Box(width - rim, 0.1f, depth - rim, 0.02f); // tray
        foreach (int side in Sides.Both)
            table.Paint(Dye.Main, 0.7f).At(side * (width / 2 - 0.22f), TopHeight / 2 - 0.04f, 0)
                .Box(0.16f, TopHeight - 0.08f, depth - 0.36f, 0.04f) // feet
                .Paint(Dye.Main).At(side * (width - rim) / 2, TopHeight, 0).Box(rim, 0.2f, depth, 0.03f) // rim
                .At(0, TopHeight, side * (depth - rim) / 2).Box(width, 0.2f, rim, 0.03f)
                .Paint(Palette.White).At(side * (width / 2 + 0.02f), TopHeight + 0.03f, 0).Box(0.06f, 0.07f, 0.36f, 0.02f); // handles
    });
}
