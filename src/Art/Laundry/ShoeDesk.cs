namespace Quenvar.Art.Laundry;

/// <summary>
/// The desk at which customers get their clean shoes: a tray of compartments, a bell, and a slanted mirror to look at one's feet. Customers
/// stand at its +z side, staff behind it.
/// </summary>
public static class ShoeDesk
{
    public const int Columns = 5, Rows = 2;
    public const float Width = Columns * Across + 0.9f, Depth = Rows * Along + 0.2f, Top = 0.84f;

    const float Across = 0.56f, Along = 0.48f, Shift = 0.35f;

    static readonly MeshData Model = Shape.Model(desk =>
    {
        desk.Paint(Palette.Ink).At(0, 0.06f, 0).Box(Width - 0.24f, 0.12f, Depth - 0.2f, 0.04f)
            .Paint(Palette.Clean).At(0, 0.42f, 0).Box(Width - 0.14f, 0.66f, Depth - 0.12f, 0.1f)
            .Paint(Palette.Cream).At(0, Top - 0.07f, 0).Box(Width, 0.12f, Depth, 0.05f)
            .Paint(Palette.CleanSoft).At(Shift, Top - 0.01f, 0).Box(Columns * Across, 0.02f, Rows * Along, 0.01f, 1);
        desk.Paint(Palette.White);
        foreach (int side in Sides.Both)
            desk.At(Shift, Top + 0.02f, side * Rows * Along / 2).Box(Columns * Across + 0.08f, 0.12f, 0.07f, 0.03f)
                .At(Shift + side * Columns * Across / 2, Top + 0.02f, 0).Box(0.07f, 0.12f, Rows * Along, 0.03f);
        desk.At(Shift, Top + 0.01f, 0).Box(Columns * Across, 0.06f, 0.035f, 0.015f, 1);
        for (int i = 1; i < Columns; i++) desk.At(Shift + (i - Columns / 2f) * Across, Top + 0.01f, 0).Box(0.035f, 0.06f, Rows * Along, 0.015f, 1);
        // The mirror leans back, so that it shines upwards.
        foreach (int side in Sides.Both)
            desk.Paint(Palette.White).At(side * 0.95f, 0.3f, Depth / 2 + 0.04f, 0, -0.3f).Box(0.92f, 0.54f, 0.07f, 0.03f)
                .Paint(0xBDEBFA, 0.8f, 0.25f).At(side * 0.95f, 0.3f, Depth / 2 + 0.07f, 0, -0.3f).Box(0.78f, 0.4f, 0.04f, 0.015f, 1)
                .Paint(Palette.White, glow: 0.5f).At(side * 0.95f + 0.16f, 0.31f, Depth / 2 + 0.085f, 0, -0.3f, -0.5f)
                .Box(0.06f, 0.3f, 0.03f, 0.01f, 1);
        desk.At(0, 0.42f, Depth / 2 - 0.07f).Put(ShoeSign.Emblem)
            .Paint(Palette.Ink).At(-Width / 2 + 0.3f, Top + 0.01f, 0.28f).Cylinder(0.15f, 0.04f, 0.01f)
            .Paint(Palette.Sale, 0.6f).At(-Width / 2 + 0.3f, Top + 0.04f, 0.28f).Lathe((0, 0.12f), (0.08f, 0.1f), (0.12f, 0.03f), (0.125f, -0.02f))
            .At(-Width / 2 + 0.3f, Top + 0.18f, 0.28f).Ball(0.03f)
            .Paint(Palette.Violet, 0.5f).At(-Width / 2 + 0.3f, Top + 0.04f, -0.2f).Cylinder(0.16f, 0.1f)
            .Paint(Palette.Sale).At(-Width / 2 + 0.3f, Top + 0.1f, -0.2f).Cylinder(0.12f, 0.03f, 0.01f);
    });

    /// <summary>Builds the desk and returns its ten slots, those near the customers first.</summary>
    public static List<SceneObject> Build(SceneObject place)
    {
        place.Put(Model, name: "Desk");
        var slots = new List<SceneObject>();
        for (int i = 0; i < Columns * Rows; i++)
            slots.Add(place.Marker($"Slot {i}", new(Shift + (i % Columns - (Columns - 1) / 2f) * Across, Top, (0.5f - i / Columns) * Along)));
        return slots;
    }
}
