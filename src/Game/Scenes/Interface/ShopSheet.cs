using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;

namespace Quenvar.Places;

/// <summary>What the shops of all businesses are laid out on.</summary>
static class ShopSheet
{
    public const float Width = 1024, Height = 1650;

    /// <summary>A list in one column, or in two where the window is wide.</summary>
    /// <param name="layer">The shop's, which is always there.</param>
    /// <param name="sheet">What the list lies on.</param>
    /// <returns>What scrolls, and the columns: contents go below the first.</returns>
    public static (UiRect Content, TwoColumns Columns) AddColumns(SceneObject layer, PanelParts sheet)
    {
        // That of the car wash grows while it opens.
        sheet.Scale.leastHeight = Height;
        var content = Panels.List(sheet.Body.Object).Column;
        content.Padding = new(0, 0, 34, 14);
        return (content.Rect, Windows.AddColumns(content.Object, layer, sheet, new(Width, Height), Height, Style.Gap));
    }
}
