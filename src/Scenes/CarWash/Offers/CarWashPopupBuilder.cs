/*
 * Lays out two kinds of popup that are paid for by watching an ad or with tickets: Add makes those
 * for boosts and machines, AddHireableWorker those for helpers. Both place picture and texts down
 * from the top of the sheet and get their buttons from AddPayment, which measures up from the
 * bottom. Add also hands its parts to the caller, who can restyle them or add further buttons.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the popups in which the car wash offers something for an ad or a ticket.</summary>
static class CarWashPopupBuilder
{
    /// <summary>
    /// The card button in CarWashOfferBuilder computes its anchors from these, so they have to
    /// follow the real size of the sheet's body. BodyHeight is 1000 - 140 = 860.
    /// </summary>
    public const float InnerWidth = Width - 2 * Style.PanelPadding, BodyHeight = Height - 140, ButtonHeight = 130;

    const float Width = 820, Height = 1000;

    /// <summary>Size of the popups in which people offer themselves.</summary>
    const float HelperWidth = 720, HelperHeight = 930, HelperInnerWidth = HelperWidth - 2 * Style.PanelPadding;

    /// <summary>Adds the popup of something that lies in the yard.</summary>
    /// <param name="setFields">Fills the fields that only this popup has.</param>
    public static T Add<T>(
        SceneObject parent, string title, string headline, string detail, Picture picture, Action<T, CarWashOfferParts>? setFields = null)
        where T : RewardedPopup, new()
    {
        var layer = Elements.AddLayer(title, Windows.WindowSortingOrder, parent).Object;
        var whole = Elements.AddHolder(layer);
        whole.Place(Anchor.Middle, 0, 0, Width, Height);
        var sheet = Panels.AddSheet(whole.Object, title, Style.Purple, Width, Height);
        var body = sheet.Body.Object;
        var showcase = Panels.AddShowcase(body, picture, 340);
        // Positions are those of the middles: the picture reaches from 0 to -400, and the details
        // from -415 to -535, which leaves a gap of 15.
        showcase.Ground.Place(Anchor.Top, 0, -200, InnerWidth, 400);
        var details = Elements.AddHolder(body, "Details").Place(Anchor.Top, 0, -475, InnerWidth, 120);
        var headlineText = Elements.AddText(details.Object, headline, Style.Heading.Sized(44)).Place(Anchor.Top, 0, -30, InnerWidth, 60);
        Elements.AddText(details.Object, detail, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -90, InnerWidth, 60);
        // The buttons get a holder of their own so that they can be hidden together when the card
        // button takes their place.
        var buttons = Elements.AddHolder(body, "Buttons");
        buttons.Fill();
        return layer.Add<T>(popup =>
        {
            popup.popupRect = whole;
            popup.canvasGroup = whole.Object.Add<UiGroup>();
            popup.offerButtons = AddPayment(buttons.Object, InnerWidth);
            popup.closeButton = sheet.Close;
            // Runs last, when the common fields are set, so a caller can build on them or replace
            // them.
            setFields?.Invoke(popup, new(body, showcase.Ground.Object, details, headlineText, buttons));
        });
    }

    /// <summary>Adds the popup of somebody who would like to be hired, with what he would do.</summary>
    public static T AddHireableWorker<T>(SceneObject parent, Picture face, string headline, string detail) where T : HireableWorkerPopup, new()
    {
        var layer = Elements.AddLayer("Hire me", Windows.WindowSortingOrder, parent).Object;
        var sheet = Panels.AddSheet(layer, "HIRE ME!", Style.Purple, HelperWidth, HelperHeight);
        var body = sheet.Body.Object;
        Panels.AddShowcase(body, face, 290).Ground.Place(Anchor.Top, 0, -160, HelperInnerWidth, 320);
        Elements.AddText(body, headline, Style.Heading.Sized(42)).Place(Anchor.Top, 0, -365, HelperInnerWidth, 56);
        Elements.AddText(body, detail, Style.Body.In(Style.SoftInk)).Place(Anchor.Top, 0, -418, HelperInnerWidth, 46);
        return layer.Add<T>(popup =>
        {
            popup.popupTransform = sheet.Sheet.Object;
            // Uses the group that AddSheet has put on the sheet and adds none. If the sheet had
            // none, this field would stay null without an error here.
            popup.group = sheet.Sheet.Object.Find<UiGroup>()!;
            popup.offerButtons = AddPayment(body, HelperInnerWidth);
            popup.closeButton = sheet.Close;
        });
    }

    /// <summary>Adds the button for the ad, and the one for tickets below it.</summary>
    static CarWashOfferButtons AddPayment(SceneObject body, float width)
    {
        // The middle is at 1.7 × 130 = 221, so the button begins at 156. The ticket button below
        // ends at 130, which leaves 26 between them.
        var watch = AddButton(Style.Blue, "WATCH FOR FREE", Icons.Video, ButtonHeight * 1.7f);
        watch.Control.Named("RewardedButton").Object.Add<RewardedAdButton>(it =>
        {
            it.button = watch;
            it.isOffer = true;
        });
        // The "1" is just the first caption; the popup gets the text as ticketCostText to write
        // the real cost.
        var ticket = AddButton(Style.Green, "1", Icons.Ticket, ButtonHeight / 2);
        ticket.Control.Named("TicketButton");
        return new()
        {
            rewardedButton = watch.Control,
            ticketButton = ticket.Control,
            ticketCostText = ticket.Text,
            ticketCheck = ticket.Control.Object.Add<TicketCheck>(check => check.button = new(ticket)),
        };

        ButtonParts AddButton(Tone tone, string caption, Picture icon, float height)
        {
            var button = Buttons.AddLabelled(body, tone, caption, icon, 46);
            button.Ground.Place(Anchor.Bottom, 0, height, width, ButtonHeight);
            return button;
        }
    }
}
