namespace Quenvar.Places;

/// <summary>Builds the windows of the car wash.</summary>
static class CarWashWindows
{
    public const float Inner = Width - 2 * Style.PanelPadding, BodyHeight = Height - 140, ButtonHeight = 130;

    const float Width = 820, Height = 1000;

    public static RewardedHandler Add(SceneObject yard) => Scenes.Create("Offers", yard, made => made.Add<RewardedHandler>(it =>
    {
        CarWashOffers.Add(yard, made, it);
        it.premiumMachineOfferPopup = AddOffer<PremiumMachineOfferPopup>(
            made, "BETTER MACHINE", "Washes without foam", "Twice as fast, and yours for good", Icons.Car);
    }));

    /// <summary>What to do on a washing machine. It isn't said during films.</summary>
    public static readonly Template<UiGroup> WashHint = new("Hint", made =>
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = Windows.HudOrder);
        var pill = Elements.Box(made, Gauges.Dark, "Pill").Place(Anchor.Bottom, 0, 240, 620, 96);
        Elements.Text(pill.Object, "Hold the mouse button or space", Style.Plain.At(38)).Fill(24, 0, 24);
        var group = pill.Object.Add<UiGroup>();
        pill.Object.Add<FadingLayer>(it =>
        {
            it.group = group;
            it.fader = Premises.Shared.canvasFader;
        });
        return made.Add<UiGroup>();
    });

    /// <summary>A popup that asks for the card or a ticket.</summary>
    /// <param name="more">Fills what only this popup has.</param>
    public static T AddOffer<T>(
        SceneObject parent, string title, string headline, string detail, Picture picture, Action<T, CarWashOfferParts>? more = null)
        where T : RewardedPopup, new()
    {
        // Above the hiring window, which stays open when one walks away from it.
        var layer = Elements.Layer(title, Windows.PopupOrder + 1, parent).Object;
        var whole = Elements.Holder(layer);
        whole.Place(Anchor.Middle, 0, 0, Width, Height);
        var sheet = Panels.Sheet(whole.Object, title, Style.Purple, Width, Height);
        var body = sheet.Body.Object;
        var show = Panels.Showcase(body, picture, 340);
        show.Ground.Place(Anchor.Top, 0, -200, Inner, 400);
        var details = Elements.Holder(body, "Details").Place(Anchor.Top, 0, -475, Inner, 120);
        var head = Elements.Text(details.Object, headline, Style.Heading.At(44)).Place(Anchor.Top, 0, -30, Inner, 60);
        Elements.Text(details.Object, detail, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -90, Inner, 60);
        var buttons = Elements.Holder(body, "Buttons");
        buttons.Fill();
        var watch = Buttons.Labelled(buttons.Object, Style.Blue, "WATCH FOR FREE", Icons.Video, 46);
        watch.Ground.Place(Anchor.Bottom, 0, ButtonHeight * 1.7f, Inner, ButtonHeight);
        watch.Control.Named("RewardedButton");
        CardWaits.Over(watch.Control, "FREE AGAIN IN {0}");
        var ticket = Buttons.Labelled(buttons.Object, Style.Green, "1", Icons.Ticket, 46);
        ticket.Ground.Place(Anchor.Bottom, 0, ButtonHeight / 2, Inner, ButtonHeight);
        ticket.Control.Named("TicketButton");
        return layer.Add<T>(popup =>
        {
            popup.popupRect = whole;
            popup.canvasGroup = whole.Object.Add<UiGroup>();
            popup.rewardedButton = watch.Control;
            popup.ticketButton = ticket.Control;
            popup.closeButton = sheet.Close;
            popup.ticketCostText = ticket.Text;
            popup.ticketCheck = ticket.Control.Object.Add<TicketCheck>(check => check.button = new(ticket));
            more?.Invoke(popup, new(body, show.Ground.Object, details, head, buttons));
        });
    }
}

/// <summary>What can be changed on an offer.</summary>
/// <param name="Body">All of it.</param>
/// <param name="Show">The picture's ground.</param>
/// <param name="Details">What the offer says.</param>
/// <param name="Headline">The upper line of that.</param>
/// <param name="Buttons">The buttons.</param>
sealed record CarWashOfferParts(SceneObject Body, SceneObject Show, UiRect Details, UiText Headline, UiRect Buttons);
