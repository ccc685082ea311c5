/*
 * Builds two separate windows, one that sells the end of breaks and one that gives thanks for it,
 * and returns each to a caller who decides when it is shown. They share only their sizes and the
 * picture from AddPicture, and neither opens the other here.
 */
namespace Quenvar.Places;

/// <summary>Builds the window that sells the end of all breaks, and the thanks for it.</summary>
static class NoBreaksWindows
{
    const float Width = 860, ButtonHeight = 140;

    public static NoAdsOffers CreateOffer()
    {
        // The ribbon takes its words from the product table, so a new title there changes this
        // window, too. Upper case is made without regard to the player's language settings.
        var (fader, sheet) = Windows.Screen("NoBreaks", Products.Of("no_ads").Title.ToUpperInvariant(), Style.Purple, Width, 1010);
        var body = sheet.Body.Object;
        AddPicture(body);
        Elements.Text(body, "No more breaks, for good.\nFree offers stay.", Style.Heading, wraps: true).AtHead(520, 120, 30);
        var button = Buttons.Labelled(body, Style.Green, "", size: 56);
        button.Ground.AtFoot(14, ButtonHeight);
        var wait = Gauges.Spinner(button.Ground.Object, 70);
        wait.Rect.Place(Anchor.Middle, 0, Style.Lip / 2, 70, 70);
        wait.Object.Active = false;
        var offers = fader.Object.Add<NoAdsOffers>(it => it.panelFader = fader);
        var card = sheet.Sheet.Object.Add<NoAdsOffer>(it =>
        {
            it.noAdsOffers = offers;
            // The button is built with an empty caption, because the card receives that text as
            // the place for its price.
            it.priceText = button.Text;
            it.activity = wait.Object;
        });
        button.Control.Named("BuyNoBreaks").onClick.Add(card.OnButtonClick);
        return offers;
    }

    public static Popup CreateThanks()
    {
        var (popup, sheet) = Windows.Popup("ThanksForNoBreaks", "THANK YOU!", Style.Green, Width, 900);
        AddPicture(sheet.Body.Object);
        Elements.Text(sheet.Body.Object, "From now on nothing interrupts you.", Style.Heading, wraps: true).AtHead(510, 70, 30);
        var button = Buttons.Labelled(sheet.Body.Object, Style.Green, "PLAY ON", size: 52);
        button.Ground.AtFoot(14, ButtonHeight);
        button.Control.Named("ThankYou").onClick.Add(popup.Hide);
        return popup;
    }

    static void AddPicture(SceneObject body)
    {
        var show = Panels.Showcase(body, Icons.Clock, 300);
        show.Ground.AtHead(40, 440);
        Labels.Tick(show.Icon.Object).Ground.Place(Anchor.BottomRight, -50, 60, 100, 100);
    }
}
