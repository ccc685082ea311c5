using Quenvar.Engine;

namespace Quenvar.Art.Laundry;

/// <summary>Tables on which garments wait in columns: before and behind machines, at the rail, at the desk.</summary>
public static class WorkTable
{
    public const float Top = 0.72f, Across = 0.56f, Along = 0.46f;

    static readonly Dictionary<(int, int), MeshData> Models = [];

    /// <summary>Width and depth of a table with so many columns and rows of garments.</summary>
    public static (float Width, float Depth) Size(int columns, int rows) => (columns * Across + 0.16f, rows * Along + 0.2f);

    /// <summary>Builds the table at the object, facing +z, and returns a slot for each column of garments, nearest first.</summary>
    public static List<SceneObject> Build(SceneObject place, int columns, int rows, uint colour)
    {
        if (!Models.TryGetValue((columns, rows), out var model)) Models[(columns, rows)] = model = Model(columns, rows);
        place.Put(model, name: "Table").Dyed(colour);
        return Slots(place, columns, rows, Top, 0);
    }

    internal static List<SceneObject> Slots(SceneObject place, int columns, int rows, float y, float z)
    {
        var slots = new List<SceneObject>();
        for (int i = 0; i < columns * rows; i++)
            slots.Add(place.Marker($"Slot {i}", new((i % columns - (columns - 1) / 2f) * Across, y, z - (i / columns - (rows - 1) / 2f) * Along)));
        return slots;
    }

    static MeshData Model(int columns, int rows) => Shape.Model(table =>
    {
        var (width, depth) = Size(columns, rows);
        table.Paint(Dye.Main, 0.78f).At(0, 0.3f, 0).Box(width - 0.24f, 0.6f, depth - 0.24f, 0.1f)
            .Paint(Dye.Main).At(0, Top - 0.08f, 0).Box(width, 0.16f, depth, 0.07f);
        foreach (int side in Clay.Sides) table.At(side * (width / 2 - 0.03f), Top + 0.03f, 0).Box(0.09f, 0.18f, depth, 0.045f);
    });
}
