/*
 * Builds two popups with a diamond to claim: a plain thank-you, and one in which a soap bottle is
 * filled and a diamond turns up. Both take their layer, overlay and sheet from AddSheet and their
 * button from AddButton, then hand these parts to a component on the layer. The button is hooked
 * up last, because its handler is a method of that component. What moves or changes while a popup
 * is open is up to the component.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the popups that give a diamond. They have no way out but the claim.</summary>
static class ClaimWindows
{
    /// <summary>
    /// One above the HUD's order, so that these popups lie over its buttons.
    /// </summary>
    const int SortingOrder = Windows.HudSortingOrder + 1;
    const float Width = 760, InnerWidth = Width - 2 * Style.PanelPadding;

    public static ClaimPopup Create()
    {
        var (layer, overlay, sheet) = AddSheet("ClaimPopup", "FOR YOU!", 900);
        var showcase = Panels.AddShowcase(sheet.Body.Object, Icons.Diamond, 280);
        // Heights are measured to a part's middle: 380 high at -190, the ground reaches from the
        // body's top to -380. The text below, 140 high at -475, begins at -405 and so leaves a gap
        // of 25.
        showcase.Ground.Place(Anchor.Top, 0, -190, InnerWidth, 380);
        var detail = Elements.AddText(sheet.Body.Object, "THANK YOU\nFOR PLAYING!", Style.Heading.Sized(50), wraps: true)
            .Place(Anchor.Top, 0, -475, InnerWidth, 140);
        var (parts, button) = AddButton(sheet.Body.Object);
        var popup = layer.Object.Add<ClaimPopup>(it =>
        {
            it.overlay = overlay;
            it.popupContent = sheet.Sheet.Rect;
            it.canvas = layer;
            it.button = button;
            it.detailText = detail;
            it.diamondPos = showcase.Icon.Object;
        });
        parts.Control.onClick.Add(popup.Claim);
        return popup;
    }

    public static DetergentClaimPopup CreateDetergentPopup()
    {
        var (layer, overlay, sheet) = AddSheet("DetergentClaimPopup", "FRESH SOAP", 980);
        // No picture is asked for here, as the bottle is stacked by hand below: the empty bottle,
        // the soap over it and the diamond.
        var showcase = Panels.AddShowcase(sheet.Body.Object, picture: null, size: 10);
        // The sky reaches to the sheet's end, so that nothing is missing there before the button comes.
        showcase.Ground.Fill();
        var bottle = Elements.AddIcon(showcase.Ground.Object, Icons.EmptyBottle, 460).Place(Anchor.Middle, 0, 90, 460, 460);
        // The soap fills the same rectangle as the empty bottle, so a growing share looks like a
        // rising level. It begins at 0, which leaves the bottle empty until the popup raises it
        // through fillUi.
        var fill = Elements.AddIcon(bottle.Object, Icons.Soap, 460).Fill();
        fill.FillKind = FillKind.Vertical;
        fill.FillShare = 0;
        var diamond = Elements.AddIcon(bottle.Object, Icons.Diamond, 150, isSticker: true).Place(Anchor.Middle, 0, -70, 150, 150);
        var text = Elements.AddText(showcase.Ground.Object, "A diamond was in the bottle!", Style.OnButton)
            .Place(Anchor.Bottom, 0, 226, InnerWidth, 60);
        var (parts, _) = AddButton(sheet.Body.Object);
        var popup = layer.Object.Add<DetergentClaimPopup>(it =>
        {
            it.overlay = overlay;
            it.popupContent = sheet.Sheet.Rect;
            it.canvas = layer;
            it.fillUi = fill;
            it.text = text.Object;
            // This popup takes the button's scene object, not its AnimatedButton as ClaimPopup
            // does, which is why the second part of AddButton's result is dropped.
            it.button = parts.Control.Object;
            it.diamondPos = diamond.Object;
        });
        parts.Control.onClick.Add(popup.Claim);
        return popup;
    }

    static (UiCanvas Layer, UiImage Overlay, SheetParts Sheet) AddSheet(string name, string title, float height)
    {
        var layer = Elements.AddLayer(name, SortingOrder);
        var overlay = Windows.AddOverlay(layer.Object);
        var sheet = Panels.AddSheet(layer.Object, title, Style.Purple, Width, height);
        // The sheet brings a close button of its own. It is switched off, so each popup made here
        // has to hook up its claim button, or the player would be stuck in it.
        sheet.Close.Object.Active = false;
        return (layer, overlay, sheet);
    }

    static (ButtonParts Parts, AnimatedButton Button) AddButton(SceneObject body)
    {
        var button = Buttons.AddLabelled(body, Style.Green, "CLAIM", Icons.Diamond, 48);
        button.Ground.Place(Anchor.Bottom, 0, 74, 460, 140);
        button.Control.Named("Claim");
        return (button, button.Control.Object.Add<AnimatedButton>(it => it.iconImage = button.Icon));
    }
}
