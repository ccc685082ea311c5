/*
 * Builds the yard's windows: the offer of a better machine, and the hint on how to wash. AddOffer
 * lays out a popup of any RewardedPopup type and then hands its parts to the popup's logic.
 */
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the windows of the car wash.</summary>
static class YardWindows
{
    /// <summary>
    /// Inner is what is left of the width after the padding on both sides.
    /// </summary>
    const float Width = 820, Inner = Width - 2 * Style.PanelPadding, Height = 1000, ButtonHeight = 130;

    public static RewardedHandler Add(SceneObject yard) => Scenes.Create("Offers", yard, made => made.Add<RewardedHandler>(it =>
    {
        it.premiumMachineOfferPopup = AddOffer<PremiumMachineOfferPopup>(
            made, "BETTER MACHINE", "Washes without foam", "Twice as fast, and yours for good", Icons.Car);
    }));

    /// <summary>What to do on a washing machine.</summary>
    public static void AddHint(SceneObject yard)
    {
        var layer = Looks.Layer("Hint", Windows.HudOrder, yard).Object;
        var pill = Looks.Box(layer, Gauges.Dark, "Hint").Place(Spot.Bottom, 0, 190, 620, 96);
        // Starts unseen; the group is handed to WashHint below, which can then change its alpha.
        pill.Object.Add<UiGroup>(group => group.Alpha = 0);
        Looks.Text(pill.Object, "Hold the mouse button or space", Style.Plain.At(38)).Fill(24, 0, 24);
        // Finds the group that was added to the pill just above, so that one must come first.
        layer.Add<WashHint>(it => it.hint = pill.Find<UiGroup>()!);
    }

    /// <summary>
    /// The title serves twice, as the heading of the sheet and as the name of the layer.
    /// </summary>
    static T AddOffer<T>(SceneObject parent, string title, string headline, string detail, Picture picture) where T : RewardedPopup, new()
    {
        var layer = Looks.Layer(title, Windows.PopupOrder, parent).Object;
        var whole = Looks.Holder(layer);
        whole.Place(Spot.Middle, 0, 0, Width, Height);
        var sheet = Panels.Sheet(whole.Object, title, Style.Purple, Width, Height);
        var body = sheet.Body.Object;
        Panels.Showcase(body, picture, 340).Ground.Place(Spot.Top, 0, -200, Inner, 400);
        Looks.Text(body, headline, Style.Heading.At(44)).Place(Spot.Top, 0, -445, Inner, 60);
        Looks.Text(body, detail, Style.Body.In(Style.SoftInk), wraps: true).Place(Spot.Top, 0, -505, Inner, 60);
        var watch = Keys.Button(body, Style.Blue, "WATCH FOR FREE", Icons.Video, 46);
        // This button sits at 221 and the one below at 65. They are 156 apart and 130 high, which
        // leaves a gap of 26.
        watch.Ground.Place(Spot.Bottom, 0, ButtonHeight * 1.7f, Inner, ButtonHeight);
        watch.Press.Named("RewardedButton");
        var ticket = Keys.Button(body, Style.Green, "1", Icons.Ticket, 46);
        ticket.Ground.Place(Spot.Bottom, 0, ButtonHeight / 2, Inner, ButtonHeight);
        ticket.Press.Named("TicketButton");
        // Added once all widgets exist, since its fields point to them.
        return layer.Add<T>(popup =>
        {
            popup.popupRect = whole;
            popup.canvasGroup = whole.Object.Add<UiGroup>();
            popup.rewardedButton = watch.Press;
            popup.ticketButton = ticket.Press;
            popup.closeButton = sheet.Close;
            popup.ticketCostText = ticket.Text;
        });
    }
}
