namespace Quenvar.SceneBuilders;

/// <summary>Builds windows that open and close: a sheet in the usual look with the behaviour that goes with it. They start closed.</summary>
public static class Windows
{
    /// <summary>
    /// Layers of the interface, back to front. Notes from the world fly to their counter below all windows, what a window gives above them. Of the
    /// windows the one that came last lies on top, and Escape closes it.
    /// </summary>
    public const int HudSortingOrder = 0, NoteSortingOrder = 300, WindowSortingOrder = 400, FloaterSortingOrder = 600;

    static readonly BoxLook Dimmed = new(0x3A3F7E);

    /// <summary>Adds a popup on a layer of its own. Contents go below the sheet's body.</summary>
    /// <param name="name">Name of the layer.</param>
    /// <param name="title">Text on the ribbon.</param>
    /// <param name="tone">Colours of the ribbon.</param>
    /// <param name="width">Width of the sheet.</param>
    /// <param name="height">Height of the sheet.</param>
    /// <param name="parent">Parent of the layer; null for the top of the scene.</param>
    /// <param name="stopsTime">Whether the window stops the game's time.</param>
    public static PopupParts AddPopup(
        string name, string title, Tone tone, float width, float height, SceneObject? parent = null, bool stopsTime = false)
    {
        var layer = Elements.AddLayer(name, WindowSortingOrder, parent).Object;
        var overlay = AddOverlay(layer);
        if (stopsTime) overlay.Object.Add<StillBackdrop>();
        var sheet = Panels.AddSheet(layer, title, tone, width, height);
        return new(layer.Add<Popup>(popup =>
        {
            popup.Wire(overlay, sheet);
            // The still world is tinted already.
            if (stopsTime) popup.showAlpha = 0.15f;
        }), sheet);
    }

    /// <summary>Gives a popup its parts. For popups of a kind of their own, before they come to life.</summary>
    public static void Wire(this Popup popup, UiImage overlay, SheetParts sheet)
    {
        popup.overlay = overlay;
        popup.popupContent = sheet.Sheet.Rect;
        popup.closeButton = sheet.Close;
    }

    /// <summary>
    /// Adds two columns, of which the second is used where the window is wide. All contents go below the first; see <see cref="TwoColumns.SplitAt"/>.
    /// </summary>
    /// <param name="parent">Holds the columns, as wide as the sheet's body.</param>
    /// <param name="layer">Layer of the window, which is always there.</param>
    /// <param name="sheet">The sheet of the window, which grows with the second column.</param>
    /// <param name="narrow">Size of the sheet with one column.</param>
    /// <param name="wideHeight">Height of the sheet with two columns.</param>
    /// <param name="gap">Distance between contents.</param>
    public static TwoColumns AddColumns(SceneObject parent, SceneObject layer, SheetParts sheet, Vector2 narrow, float wideHeight, float gap)
    {
        const float columnGap = 36;
        var row = Elements.AddPart<UiRow>(parent, "Columns", it =>
        {
            it.Spacing = columnGap;
            it.Widths = ChildSize.Fill;
        });
        row.Rect.Pivot = Anchor.Top;
        row.AtHead(0, 0);
        row.Rect.FitsHeight = true;
        var (first, second) = (AddColumn("First"), AddColumn("Second"));
        second.Object.Active = false;
        return layer.Add<TwoColumns>(it =>
        {
            it.sheet = sheet.Sheet.Rect;
            it.narrowSize = narrow;
            it.wideSize = new(2 * (narrow.X - Style.PanelPadding) + columnGap, wideHeight);
            it.first = first;
            it.second = second;
        });

        UiColumn AddColumn(string name)
        {
            var column = Elements.AddPart<UiColumn>(row.Object, name, it =>
            {
                it.Spacing = gap;
                it.Widths = ChildSize.Fill;
            });
            column.Rect.FitsHeight = true;
            return column;
        }
    }

    /// <summary>Adds the colour with which a popup dims the screen.</summary>
    public static UiImage AddOverlay(SceneObject layer)
    {
        var overlay = Elements.AddBox(layer, Dimmed, "Overlay").Fill(-10, -10, -10, -10);
        overlay.TakesPointer = true;
        return overlay;
    }

    /// <summary>Adds a screen that fades in as a whole and holds the stick off. Its way out is wired.</summary>
    /// <inheritdoc cref="AddPopup"/>
    public static ScreenParts AddScreen(string name, string title, Tone tone, float width, float height, SceneObject? parent = null) =>
        AddScreen<PanelFader>(name, title, tone, width, height, parent);

    /// <summary>Adds a fading screen with a fader of a kind of its own.</summary>
    /// <inheritdoc cref="AddPopup"/>
    public static ScreenParts AddScreen<T>(string name, string title, Tone tone, float width, float height, SceneObject? parent = null)
        where T : PanelFader, new()
    {
        var layer = Elements.AddLayer(name, WindowSortingOrder, parent).Object;
        var panel = Elements.AddHolder(layer, "Panel");
        panel.Fill();
        Panels.AddShade(panel.Object);
        var sheet = Panels.AddSheet(panel.Object, title, tone, width, height);
        var group = panel.Object.Add<UiGroup>();
        panel.Object.Active = false;
        var fader = layer.Add<T>(it =>
        {
            it.useCanvasGroup = true;
            it.canvasGroup = group;
            it.panel = panel.Object;
            it.closeButton = sheet.Close;
        });
        sheet.Close.onClick.Add(fader.Close);
        return new(fader, sheet);
    }
}
