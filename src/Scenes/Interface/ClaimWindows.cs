namespace Quenvar.Places;

/// <summary>Builds the popups that give a diamond. They have no way out but the claim.</summary>
static class ClaimWindows
{
    const int Order = 1;
    const float Width = 760, Inner = Width - 2 * Style.PanelPadding;

    public static ClaimPopup Create()
    {
        var (layer, overlay, sheet) = Sheet("ClaimPopup", "FOR YOU!", 900);
        var show = Panels.Showcase(sheet.Body.Object, Icons.Diamond, 280);
        show.Ground.Place(Spot.Top, 0, -190, Inner, 380);
        var detail = Looks.Text(sheet.Body.Object, "THANK YOU\nFOR PLAYING!", Style.Heading.At(50), wraps: true).Place(Spot.Top, 0, -475, Inner, 140);
        var (key, button) = AddButton(sheet.Body.Object);
        var popup = layer.Object.Add<ClaimPopup>(it =>
        {
            it.overlay = overlay;
            it.popupContent = sheet.Sheet.Rect;
            it.canvas = layer;
            it.button = button;
            it.detailText = detail;
            it.diamondPos = show.Icon.Object;
        });
        key.Press.onClick.Add(popup.Claim);
        return popup;
    }

    public static DetergentClaimPopup CreateDetergent()
    {
        var (layer, overlay, sheet) = Sheet("DetergentClaimPopup", "FRESH SOAP", 980);
        var show = Panels.Showcase(sheet.Body.Object, null, 10);
        // The sky reaches to the sheet's end, so that nothing is missing there before the button comes.
        show.Ground.Fill();
        var bottle = Looks.Icon(show.Ground.Object, Icons.EmptyBottle, 460).Place(Spot.Middle, 0, 90, 460, 460);
        var fill = Looks.Icon(bottle.Object, Icons.Soap, 460).Fill();
        fill.FillKind = FillKind.Vertical;
        fill.FillAmount = 0;
        var diamond = Looks.Icon(bottle.Object, Icons.Diamond, 150, isSticker: true).Place(Spot.Middle, 0, -70, 150, 150);
        var text = Looks.Text(show.Ground.Object, "A diamond was in the bottle!", Style.OnButton).Place(Spot.Bottom, 0, 226, Inner, 60);
        var (key, _) = AddButton(sheet.Body.Object);
        var popup = layer.Object.Add<DetergentClaimPopup>(it =>
        {
            it.overlay = overlay;
            it.popupContent = sheet.Sheet.Rect;
            it.canvas = layer;
            it.fillUi = fill;
            it.text = text.Object;
            it.button = key.Press.Object;
            it.diamondPos = diamond.Object;
        });
        key.Press.onClick.Add(popup.Claim);
        return popup;
    }

    static (UiCanvas Layer, UiImage Overlay, PanelParts Sheet) Sheet(string name, string title, float height)
    {
        var layer = Looks.Layer(name, Order);
        var overlay = Windows.Overlay(layer.Object);
        var sheet = Panels.Sheet(layer.Object, title, Style.Purple, Width, height);
        sheet.Close.Object.Active = false;
        return (layer, overlay, sheet);
    }

    static (ButtonParts Parts, AnimatedButton Button) AddButton(SceneObject body)
    {
        var key = Keys.Button(body, Style.Green, "CLAIM", Icons.Diamond, 48);
        key.Ground.Place(Spot.Bottom, 0, 74, 460, 140);
        key.Press.Named("Claim");
        return (key, key.Press.Object.Add<AnimatedButton>(it => it.iconImage = key.Icon));
    }
}
