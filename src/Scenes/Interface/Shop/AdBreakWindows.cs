/*
 * Builds the interface around ad breaks and hands its parts to the components that run it.
 * CreatePresent lays out a popup, gives its texts and icons to an InterPopupController and returns
 * that controller. AddAnnouncements replaces the ads manager's table from condition to component;
 * AddAnnouncement builds a full screen for two of the entries and leaves it hidden. Nothing built
 * is remembered here, so a second call builds a second set.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds what belongs to ad breaks: the present before one, and the screens that announce one.</summary>
static class AdBreakWindows
{
    /// <summary>
    /// One below the floaters, so that they are drawn over an announcement.
    /// </summary>
    const int AnnouncementSortingOrder = Windows.FloaterSortingOrder - 1;
    const float Width = 880, InnerWidth = Width - 2 * Style.PanelPadding, ButtonHeight = 140, RefuseButtonHeight = 110;

    static readonly BoxLook Sky = new(0x9BE4FF, 0x4AA0F2, 0x4AA0F2), Evening = new(0xFFC98A, 0xF0796B, 0xF0796B);

    public static InterPopupController CreatePresent()
    {
        var (popup, sheet) = Windows.AddPopup("Break", "", Style.Purple, Width, 1040);
        var body = sheet.Body.Object;
        var showcase = Panels.AddShowcase(body, picture: null, size: 380);
        showcase.Ground.Place(Anchor.Top, 0, -230, InnerWidth, 460);
        popup.foreGround = showcase.Icon;
        Elements.AddText(body, "A short break, and a present for it.", Style.Heading.Sized(42)).Place(Anchor.Top, 0, -535, InnerWidth - 40, 70);
        var getButton = Buttons.AddLabelled(body, Style.Green, "", Icons.Diamond, 52);
        // Counted from the bottom, the refuse button takes 0 to 110 and 24 stay free, so this
        // centre lies at 110 + 24 + 70 = 204 and the button spans 134 to 274.
        getButton.Ground.Place(Anchor.Bottom, 0, RefuseButtonHeight + 24 + ButtonHeight / 2, InnerWidth, ButtonHeight);
        var refuse = Buttons.AddPlain(body, Style.White, name: "Refuse");
        refuse.Control.Place(Anchor.Bottom, 0, RefuseButtonHeight / 2, InnerWidth, RefuseButtonHeight);
        Elements.AddText(refuse.Face.Object, "Not now", Style.Heading).Fill();
        refuse.Control.onClick.Add(popup.CloseButtonClick);
        var controller = popup.Object.Add<InterPopupController>(it =>
        {
            it.canvas = popup.Find<UiCanvas>()!;
            it.popup = popup;
            it.headerText = sheet.Title;
            it.currencyText = getButton.Text;
            it.currencyIcon = getButton.Icon;
            it.interSprites = [new(Icons.Tea, "TIME FOR TEA"), new(Icons.Shoe, "STRETCH YOUR LEGS"), new(Icons.Gift, "A SMALL PRESENT")];
        });
        // The controller needs the button's text and icon, and the press needs the controller's
        // method, so the button is built first and hooked up last.
        getButton.Control.Named("TakeBreak").onClick.Add(controller.OnGetButtonTapped);
        return controller;
    }

    /// <summary>Adds the screens that announce an ad break, one for each condition that the configuration can name.</summary>
    public static void AddAnnouncements(AdsManager ads)
    {
        ads.adBreakContainers = new()
        {
            [AdBreakPopupCondition.Default] = AddAnnouncement<AdBreakUI>("TIME FOR TEA", Icons.Tea, Evening),
            [AdBreakPopupCondition.NewPicture] = AddAnnouncement<DetergentBreak>("FRESH SOAP IS COMING", Icons.Soap, Sky),
            [AdBreakPopupCondition.None] = ads.Object.Add<NoneBreak>(),
        };
    }

    static T AddAnnouncement<T>(string text, Picture picture, BoxLook ground) where T : FadingAdAnnouncement, new()
    {
        var layer = Elements.AddLayer(typeof(T).Name, AnnouncementSortingOrder).Object;
        var screen = Elements.AddBox(layer, ground, "Screen").Fill(-10, -10, -10, -10);
        screen.TakesPointer = true;
        Panels.AddRays(screen.Object, 0.36f).Place(Anchor.Middle, 0, 60, 2800, 2800);
        Elements.AddIcon(screen.Object, picture, 520).Place(Anchor.Middle, 0, 100, 520, 520);
        Elements.AddText(screen.Object, text, Style.Outlined(84, Style.Ink, 0.09f, 0.06f)).Place(Anchor.Middle, 0, -330, 980, 120);
        var group = screen.Object.Add<UiGroup>();
        // Switches off the screen alone. The layer, which carries the component, stays active, so
        // the component does not go down with the screen it has to show.
        screen.Object.Active = false;
        return layer.Add<T>(it =>
        {
            it.canvasGroup = group;
            it.container = screen.Object;
        });
    }
}
