using _Game.Scripts;
using Quenvar.Art;

namespace Quenvar.Places;

/// <summary>What the shops of all businesses are laid out on.</summary>
static class ShopSheet
{
    public const float Narrow = 1024;

    const float Between = 36, Wide = 2 * Narrow - 2 * Style.PanelPadding + Between;

    /// <summary>A list in one column, or in two where the window is wide.</summary>
    /// <param name="layer">The shop's, which is always there.</param>
    /// <param name="sheet">What the list lies on.</param>
    /// <returns>What scrolls, and the columns: contents go below the first.</returns>
    public static (UiRect Content, TwoColumns Columns) AddColumns(SceneObject layer, PanelParts sheet)
    {
        var content = Panels.List(sheet.Body.Object).Column;
        content.Padding = new(0, 0, 34, 14);
        var sides = Looks.Part<UiRow>(content.Object, "Sides", it =>
        {
            it.Spacing = Between;
            it.Widths = ChildSize.Fill;
        });
        sides.Rect.FitHeight = true;
        return (content.Rect, layer.Add<TwoColumns>(it =>
        {
            it.sheet = sheet.Sheet.Rect;
            it.narrow = Narrow;
            it.wide = Wide;
            it.first = AddColumn("First");
            it.second = AddColumn("Second");
            it.second.Object.Active = false;
        }));

        UiColumn AddColumn(string name)
        {
            var column = Looks.Part<UiColumn>(sides.Object, name, it =>
            {
                it.Spacing = Style.Gap;
                it.Widths = ChildSize.Fill;
            });
            column.Rect.FitHeight = true;
            return column;
        }
    }
}
