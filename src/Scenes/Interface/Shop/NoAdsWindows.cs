/*
 * Builds the ways to buy an end to ad breaks and connects each with the component that handles its
 * presses. AddButton is the widest entry: besides the button at the rim it creates the thanks
 * popup and the bundle window, and stores both in the IAPUI that it returns. CreateBannerButton
 * and CreateOffer stand alone and return their components to the caller. In each method the
 * visible parts come first, then the component that refers to them, and the press is hooked up
 * last, because its handler is a method of that component.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds all that sells the end of ad breaks: a button at the rim and one above the banner, two windows, and the thanks for it.</summary>
static class NoAdsWindows
{
    const float Width = 860, ButtonHeight = 140;

    public static IAPUI AddButton(ButtonCorners corners)
    {
        var tile = HudButtonBuilder.Add(corners, ButtonType.NoAds, Icons.Clock, "NO BREAKS");
        var wait = Gauges.AddSpinner(tile.Control.Object, 70);
        wait.Rect.Place(Anchor.Middle, 0, 0, 70, 70);
        wait.Object.Active = false;
        var seller = corners.Object.Add<IAPUI>(it =>
        {
            it.corners = corners;
            // Looks the button up by its type, which is why the tile has to be added to these
            // corners first.
            it.noAdsButton = corners[ButtonType.NoAds];
            it.noAdsButtonIndicators.Add(wait.Object);
            it.popup = CreateThanks();
            it.noAdsBundle = CreateBundle();
        });
        tile.Control.onClick.Add(seller.NoAdsButtonClick);
        return seller;
    }

    public static BannerButton CreateBannerButton()
    {
        var layer = Elements.AddLayer("BannerButton", Windows.HudSortingOrder + 2).Object;
        // Above the buttons at the lower rim, which make room for the banner, too.
        var holder = Elements.AddHolder(layer, "Holder").Place(Anchor.BottomRight, -182, 260, 300, 84);
        var parts = Buttons.AddLabelled(holder.Object, Style.Purple, "NO BREAKS", size: 34);
        parts.Ground.Fill();
        var wait = Gauges.AddSpinner(holder.Object);
        // Lies outside the button: with its centre 50 left of the holder's edge and a width of 60,
        // it spans 80 to 20 before that edge and leaves the caption free.
        wait.Rect.Place(Anchor.Left, -50, 0, 60, 60);
        var button = layer.Add<BannerButton>(it =>
        {
            it.parentRect = holder;
            it.activityIndicator = wait.Object;
            it.button = parts.Control;
        });
        parts.Control.onClick.Add(button.OnBannerButtonClicked);
        return button;
    }

    public static NoAdsOffers CreateOffer()
    {
        var (fader, sheet) = Windows.AddScreen("NoBreaks", Products.Of("no_ads").Title.ToUpperInvariant(), Style.Purple, Width, 1010);
        var body = sheet.Body.Object;
        AddPicture(body);
        Elements.AddText(body, "No more breaks, for good.\nFree offers stay.", Style.Heading, wraps: true).AtHead(520, 120, 30);
        var button = Buttons.AddLabelled(body, Style.Green, "", size: 56);
        button.Ground.AtFoot(14, ButtonHeight);
        var wait = Gauges.AddSpinner(button.Ground.Object, 70);
        // Raised by half the lip's height, which centres it on the button's face instead of on
        // face and lip together.
        wait.Rect.Place(Anchor.Middle, 0, Style.LipHeight / 2, 70, 70);
        wait.Object.Active = false;
        // Sits on the fader and has to exist before the card, which keeps a reference to it.
        var offers = fader.Object.Add<NoAdsOffers>(it => it.panelFader = fader);
        var card = sheet.Sheet.Object.Add<NoAdsOffer>(it =>
        {
            it.noAdsOffers = offers;
            it.priceText = button.Text;
            it.activity = wait.Object;
        });
        button.Control.Named("BuyNoBreaks").onClick.Add(card.OnButtonClick);
        return offers;
    }

    /// <summary>Builds the window that sells a large pack together with the end of all ad breaks.</summary>
    static NoAdsBundleController CreateBundle()
    {
        const float width = 1024;
        var (fader, sheet) = Windows.AddScreen("NoBreaksBundle", "NO BREAKS", Style.Purple, width, 760);
        var holder = Elements.AddHolder(sheet.Body.Object, "Pack").AtHead(50, 410);
        var card = ShopCardBuilder.AddBigBoxCard(holder.Object).Card.Fill();
        Elements.AddText(sheet.Body.Object, "Bought together it costs less.", Style.Heading.Sized(44)).AtFoot(20, 80);
        var controller = fader.Object.Add<NoAdsBundleController>(it =>
        {
            it.panelFader = fader;
            // AddBigBoxCard puts its IAPBundleOffer on the card's own object, so the search finds
            // it there. Were it missing, the subscription to onBuySucceed below would fail.
            it.offer = card.Find<IAPBundleOffer>()!;
        });
        // Lets the cross close the window through the controller alone. Without the removal, a
        // press would call the fader's Close as well.
        sheet.Close.onClick.Remove(fader.Close);
        sheet.Close.onClick.Add(controller.Close);
        controller.offer.onBuySucceed.Add(controller.CloseWithDelay);
        return controller;
    }

    static Popup CreateThanks()
    {
        var (popup, sheet) = Windows.AddPopup("ThanksForNoBreaks", "THANK YOU!", Style.Green, Width, 900);
        AddPicture(sheet.Body.Object);
        Elements.AddText(sheet.Body.Object, "From now on nothing interrupts you.", Style.Heading, wraps: true).AtHead(510, 70, 30);
        var button = Buttons.AddLabelled(sheet.Body.Object, Style.Green, "PLAY ON", size: 52);
        button.Ground.AtFoot(14, ButtonHeight);
        button.Control.Named("ThankYou").onClick.Add(popup.Hide);
        return popup;
    }

    static void AddPicture(SceneObject body)
    {
        var showcase = Panels.AddShowcase(body, Icons.Clock, 300);
        showcase.Ground.AtHead(40, 440);
        // Overlaps the clock's lower right corner: 100 wide with its centre 50 from the right, the
        // tick ends flush with the icon's edge.
        Labels.AddTick(showcase.Icon.Object).Ground.Place(Anchor.BottomRight, -50, 60, 100, 100);
    }
}
