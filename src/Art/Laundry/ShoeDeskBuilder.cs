namespace Quenvar.Art.Laundry;

/// <summary>
/// Builds the desk at which customers get their clean shoes: a tray of compartments, a bell, and a slanted mirror to look at one's feet.
/// Customers stand at its +z side, staff behind it.
/// </summary>
public static class ShoeDeskBuilder
{
    public const int ColumnCount = 5, RowCount = 2;
    public const float Width = ColumnCount * ColumnWidth + 0.9f, Depth = RowCount * RowDepth + 0.2f, TopHeight = 0.84f;

    const float ColumnWidth = 0.56f, RowDepth = 0.48f, TrayDistance = 0.35f;

    static readonly MeshData Model = Shape.Model(desk =>
    {
        desk.Paint(Palette.Ink).At(0, 0.06f, 0).Box(Width - 0.24f, 0.12f, Depth - 0.2f, 0.04f) // plinth
            .Paint(Palette.Clean).At(0, 0.42f, 0).Box(Width - 0.14f, 0.66f, Depth - 0.12f, 0.1f) // desk
            .Paint(Palette.Cream).At(0, TopHeight - 0.07f, 0).Box(Width, 0.12f, Depth, 0.05f) // top
            .Paint(Palette.CleanSoft).At(TrayDistance, TopHeight - 0.01f, 0).Box(ColumnCount * ColumnWidth, 0.02f, RowCount * RowDepth, 0.01f, 1);
        desk.Paint(Palette.White);
        foreach (int side in Sides.Both)
            desk.At(TrayDistance, TopHeight + 0.02f, side * RowCount * RowDepth / 2).Box(ColumnCount * ColumnWidth + 0.08f, 0.12f, 0.07f, 0.03f)
                .At(TrayDistance + side * ColumnCount * ColumnWidth / 2, TopHeight + 0.02f, 0).Box(0.07f, 0.12f, RowCount * RowDepth, 0.03f);
        desk.At(TrayDistance, TopHeight + 0.01f, 0).Box(ColumnCount * ColumnWidth, 0.06f, 0.035f, 0.015f, 1);
        for (int i = 1; i < ColumnCount; i++)
            desk.At(TrayDistance + (i - ColumnCount / 2f) * ColumnWidth, TopHeight + 0.01f, 0).Box(0.035f, 0.06f, RowCount * RowDepth, 0.015f, 1);
        // The mirror leans back, so that it shines upwards.
        foreach (int side in Sides.Both)
            desk.Paint(Palette.White).At(side * 0.95f, 0.3f, Depth / 2 + 0.04f, 0, -0.3f).Box(0.92f, 0.54f, 0.07f, 0.03f)
                .Paint(0xBDEBFA, 0.8f, 0.25f).At(side * 0.95f, 0.3f, Depth / 2 + 0.07f, 0, -0.3f).Box(0.78f, 0.4f, 0.04f, 0.015f, 1)
                .Paint(Palette.White, glow: 0.5f).At(side * 0.95f + 0.16f, 0.31f, Depth / 2 + 0.085f, 0, -0.3f, -0.5f)
                    .Box(0.06f, 0.3f, 0.03f, 0.01f, 1);
        const float bellX = -Width / 2 + 0.3f;
        desk.At(0, 0.42f, Depth / 2 - 0.07f).Put(ShoeSignModels.Emblem)
            .Paint(Palette.Ink).At(bellX, TopHeight + 0.01f, 0.28f).Cylinder(0.15f, 0.04f, 0.01f) // bell
            .Paint(Palette.Yellow, 0.6f).At(bellX, TopHeight + 0.04f, 0.28f)
                .Lathe((0, 0.12f), (0.08f, 0.1f), (0.12f, 0.03f), (0.125f, -0.02f))
            .At(bellX, TopHeight + 0.18f, 0.28f).Ball(0.03f)
            .Paint(Palette.Violet, 0.5f).At(bellX, TopHeight + 0.04f, -0.2f).Cylinder(0.16f, 0.1f) // tin of shoe polish
            .Paint(Palette.Yellow).At(bellX, TopHeight + 0.1f, -0.2f).Cylinder(0.12f, 0.03f, 0.01f);
    });

    /// <summary>Builds the desk and returns its ten slots, those near the customers first.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        host.Put(Model, name: "Desk");
        var slots = new List<SceneObject>();
        for (int i = 0; i < ColumnCount * RowCount; i++)
            slots.Add(host.AddEmpty($"Slot {i}",
                new(TrayDistance + (i % ColumnCount - (ColumnCount - 1) / 2f) * ColumnWidth, TopHeight, (0.5f - i / ColumnCount) * RowDepth)));
        return slots;
    }
}
