namespace Quenvar.SceneBuilders;

/// <summary>Builds the sheet on which the shops of all businesses are laid out.</summary>
static class ShopSheetBuilder
{
    public const float Width = 1024, Height = 1520;

    /// <summary>Distance by which the sheet is lowered, so that the counters stay visible above it.</summary>
    const float LoweredDistance = 84;

    /// <summary>Adds a list in one column, or in two where the window is wide.</summary>
    /// <param name="layer">Layer of the shop, which is always there.</param>
    /// <param name="sheet">The sheet that the list lies on.</param>
    /// <returns>The list, and the columns on it: contents go below the first.</returns>
    public static (UiScroll List, TwoColumns Columns) AddColumns(SceneObject layer, SheetParts sheet)
    {
        sheet.Sheet.Rect.AnchoredPosition = new(0, -LoweredDistance);
        // That of the car wash grows while it opens.
        sheet.Enlarger.minHeight = Height;
        var (list, content) = Panels.AddList(sheet.Body.Object);
        content.Padding = new(0, 0, 34, 14);
        return (list, Windows.AddColumns(content.Object, layer, sheet, new(Width, Height), Height, Style.Gap));
    }
}
