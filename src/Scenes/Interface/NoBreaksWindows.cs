/*
 * Builds two windows around the same picture of a clock with a tick. CreateOffer puts a
 * NoAdsOffers on the screen and a NoAdsOffer on its sheet, which takes the press of the buying
 * button; CreateThanks makes a popup whose button only hides it.
 */
namespace Quenvar.Places;

/// <summary>Builds the window that sells the end of all breaks, and the thanks for it.</summary>
static class NoBreaksWindows
{
    const float Width = 860, Key = 140;

    public static NoAdsOffers CreateOffer()
    {
        var (fader, sheet) = Windows.Screen("NoBreaks", Products.Of("no_ads").Title.ToUpperInvariant(), Style.Purple, Width, 1010);
        var body = sheet.Body.Object;
        AddPicture(body);
        Looks.Text(body, "No more breaks, for good.\nFree offers stay.", Style.Heading, wraps: true).AtHead(520, 120, 30);
        // The caption is empty here because the card gets this text as its priceText.
        var key = Keys.Button(body, Style.Green, "", size: 56);
        key.Ground.AtFoot(14, Key);
        var wait = Gauges.Spinner(key.Ground.Object, 70);
        wait.Rect.Place(Spot.Middle, 0, Style.Lip / 2, 70, 70);
        // The spinner lies on the button and starts switched off. The card gets it as its
        // activity.
        wait.Object.Active = false;
        // Made before the card, which keeps a reference to it.
        var offers = fader.Object.Add<NoAdsOffers>(it => it.panelFader = fader);
        var card = sheet.Sheet.Object.Add<NoAdsOffer>(it =>
        {
            it.noAdsOffers = offers;
            it.priceText = key.Text;
            it.activity = wait.Object;
        });
        key.Press.Named("BuyNoBreaks").onClick.Add(card.OnButtonClick);
        return offers;
    }

    public static Popup CreateThanks()
    {
        var (popup, sheet) = Windows.Popup("ThanksForNoBreaks", "THANK YOU!", Style.Green, Width, 900);
        AddPicture(sheet.Body.Object);
        Looks.Text(sheet.Body.Object, "From now on nothing interrupts you.", Style.Heading, wraps: true).AtHead(510, 70, 30);
        var key = Keys.Button(sheet.Body.Object, Style.Green, "PLAY ON", size: 52);
        key.Ground.AtFoot(14, Key);
        key.Press.Named("ThankYou").onClick.Add(popup.Hide);
        return popup;
    }

    static void AddPicture(SceneObject body)
    {
        var show = Panels.Showcase(body, Icons.Clock, 300);
        show.Ground.AtHead(40, 440);
        Labels.Tick(show.Icon.Object).Ground.Place(Spot.BottomRight, -50, 60, 100, 100);
    }
}
