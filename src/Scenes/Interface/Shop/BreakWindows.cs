/*
 * Assembles the popup that offers a present at a break and the screens that announce the break.
 * CreatePresent returns the controller that owns the popup's changing texts and pictures, while
 * Equip gives the ads manager one component for each of three conditions. Announce does the shared
 * work for two of them: it builds a hidden screen and passes it, with its group, to a component on
 * the layer above it.
 */
namespace Quenvar.Places;

/// <summary>Builds what belongs to breaks: the present before one, and the screens that announce one.</summary>
static class BreakWindows
{
    const int AnnouncementOrder = Windows.FloaterOrder - 1;
    const float Width = 880, Inner = Width - 2 * Style.PanelPadding, ButtonHeight = 140, RefuseHeight = 110;

    static readonly BoxLook Sky = new(0x9BE4FF, 0x4AA0F2, 0x4AA0F2), Evening = new(0xFFC98A, 0xF0796B, 0xF0796B);

    public static InterPopupController CreatePresent()
    {
        var (popup, sheet) = Windows.Popup("Break", "", Style.Purple, Width, 1040);
        var body = sheet.Body.Object;
        // Starts without a picture, as the title and the caption of the green button start without
        // text: the controller receives all of these below and has the pairs of picture and title
        // to choose from.
        var show = Panels.Showcase(body, null, 380);
        show.Ground.Place(Anchor.Top, 0, -230, Inner, 460);
        popup.foreGround = show.Icon;
        Elements.Text(body, "A short break, and a present for it.", Style.Heading.At(42)).Place(Anchor.Top, 0, -535, Inner - 40, 70);
        var get = Buttons.Labelled(body, Style.Green, "", Icons.Diamond, 52);
        get.Ground.Place(Anchor.Bottom, 0, RefuseHeight + 24 + ButtonHeight / 2, Inner, ButtonHeight);
        var refuse = Buttons.Plain(body, Style.White, name: "Refuse");
        refuse.Control.Place(Anchor.Bottom, 0, RefuseHeight / 2, Inner, RefuseHeight);
        Elements.Text(refuse.Face.Object, "Not now", Style.Heading).Fill();
        refuse.Control.onClick.Add(popup.CloseButtonClick);
        var controller = popup.Object.Add<InterPopupController>(it =>
        {
            it.canvas = popup.Find<UiCanvas>()!;
            it.popup = popup;
            it.headerText = sheet.Title;
            it.currencyText = get.Text;
            it.currencyIcon = get.Icon;
            it.interSprites = [new(Icons.Tea, "TIME FOR TEA"), new(Icons.Shoe, "STRETCH YOUR LEGS"), new(Icons.Gift, "A SMALL PRESENT")];
        });
        get.Control.Named("TakeBreak").onClick.Add(controller.OnGetButtonTapped);
        return controller;
    }

    /// <summary>Adds the screens that announce a break, one for each condition that the configuration can name.</summary>
    public static void Equip(AdsManager ads)
    {
        // Assigns a new table, so entries that were there before are gone. The entry for None has
        // no screen; its component sits on the manager's own object.
        ads.adBreakContainers = new()
        {
            [AdBreakPopupCondition.Default] = Announce<AdBreakUI>("TIME FOR TEA", Icons.Tea, Evening),
            [AdBreakPopupCondition.NewPicture] = Announce<DetergentBreak>("FRESH SOAP IS COMING", Icons.Soap, Sky),
            [AdBreakPopupCondition.None] = ads.Object.Add<NoneBreak>(),
        };
    }

    static T Announce<T>(string text, Picture picture, BoxLook ground) where T : FadingBreak, new()
    {
        var layer = Elements.Layer(typeof(T).Name, AnnouncementOrder).Object;
        // The negative margins let the ground reach 10 beyond the layer on each side, so that no
        // gap shows at the rim.
        var all = Elements.Box(layer, ground, "Screen").Fill(-10, -10, -10, -10);
        all.TakesPointer = true;
        Panels.Rays(all.Object, 0.36f).Place(Anchor.Middle, 0, 60, 2800, 2800);
        Elements.Icon(all.Object, picture, 520).Place(Anchor.Middle, 0, 100, 520, 520);
        Elements.Text(all.Object, text, Style.Outlined(84, Style.Ink, 0.09f, 0.06f)).Place(Anchor.Middle, 0, -330, 980, 120);
        // The group sits on the screen itself, so what it does applies to the ground, rays, icon
        // and text together.
        var group = all.Object.Add<UiGroup>();
        all.Object.Active = false;
        return layer.Add<T>(it =>
        {
            it.canvasGroup = group;
            it.container = all.Object;
        });
    }
}
