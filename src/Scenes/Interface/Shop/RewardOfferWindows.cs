namespace Quenvar.SceneBuilders;

/// <summary>Builds offers that are paid by watching an ad or with tickets.</summary>
public static class RewardOfferWindows
{
    const float Width = 880, InnerWidth = Width - 2 * Style.PanelPadding, ButtonHeight = 140, ButtonGap = 24, AmountTypeSize = 80;

    /// <summary>
    /// Widths of the buttons for the ad and for tickets. Each keeps its place, so that nobody spends a ticket where it was free the last time.
    /// </summary>
    const float FreeWidth = 560, TicketWidth = InnerWidth - FreeWidth - ButtonGap;

    /// <summary>Adds the offer, with its popup, to an object that its owner then hides.</summary>
    public static RewardPopupZone Add(SceneObject owner, RewardOfferWords offer) => Add<RewardPopupZone>(owner, offer);

    /// <summary>Adds the offer, with its popup and one more button at the popup's foot, which is free. It takes no tickets.</summary>
    public static (RewardPopupZone Zone, UiButton Other) Add(SceneObject owner, RewardOfferWords offer, string otherCaption)
    {
        var zone = Add<RewardPopupZone>(owner, offer, takesTickets: false);
        const float addedHeight = ButtonHeight + ButtonGap;
        zone.popup.popupContent.Height += addedHeight;
        var rewardGroup = RewardOfferButtons.GroupOf(zone.rewardButton);
        var ticketGroup = RewardOfferButtons.GroupOf(zone.ticketButton);
        foreach (var group in new[] { rewardGroup, ticketGroup })
            group.Find<UiRect>()!.AnchoredPosition += new Vector2(0, addedHeight);
        ticketGroup.Active = false;
        var button = Buttons.AddLabelled(rewardGroup.Parent!, Style.Green, otherCaption, size: 48);
        button.Ground.Place(Anchor.Bottom, 0, ButtonHeight / 2, InnerWidth, ButtonHeight);
        return (zone, button.Control.Named(otherCaption));
    }

    /// <summary>Adds a button that costs nothing, for the offer to show in place of the others. Its press closes the popup, too.</summary>
    public static SceneObject AddFreeButton(RewardPopupZone zone, string caption, Action onPress)
    {
        var button = Buttons.AddLabelled(RewardOfferButtons.GroupOf(zone.rewardButton).Parent!, Style.Green, caption, size: 48);
        button.Ground.Place(Anchor.Bottom, 0, ButtonHeight / 2, InnerWidth, ButtonHeight);
        button.Control.Named("FreeButton").onClick.Add(zone.popup.Hide);
        button.Control.onClick.Add(onPress);
        return button.Ground.Object;
    }

    /// <inheritdoc cref="Add(SceneObject, RewardOfferWords)"/>
    public static T Add<T>(SceneObject owner, RewardOfferWords offer, bool takesTickets = true) where T : RewardPopupZone, new()
    {
        var (popup, sheet) = Windows.AddPopup($"Offer {offer.Key}", offer.Title, Style.Purple, Width, 1010, owner);
        var body = sheet.Body.Object;
        var showcase = Panels.AddShowcase(body, offer.Picture, 370);
        showcase.Ground.Place(Anchor.Top, 0, -230, InnerWidth, 460);
        UiText? bubble = null;
        if (offer.Bubble != "")
        {
            var flag = Labels.AddFlag(showcase.Ground.Object, offer.Bubble, Style.Red, 44);
            flag.Ground.Place(Anchor.TopRight, -140, -80, flag.Ground.Rect.Width, flag.Ground.Rect.Height);
            bubble = flag.Text;
        }
        Elements.AddText(body, offer.Headline, Style.Heading.Sized(46)).Place(Anchor.Top, 0, -515, InnerWidth, 64);
        var detail = Elements.AddText(body, offer.Detail, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -605, InnerWidth - 80, 100);
        var neededTickets = takesTickets ? AddTextBehindTicketButton(body) : null;
        var (rewardGroup, reward) = AddButton(
            body, "Reward", Style.Blue, "WATCH FOR FREE", Icons.Video, Anchor.BottomLeft, takesTickets ? FreeWidth : InnerWidth);
        var (_, ticket) = AddButton(body, "Ticket", Style.Green, "1", Icons.Ticket, Anchor.BottomRight, TicketWidth);
        var waiting = Elements.AddText(rewardGroup, "...", Style.OnButton.Sized(46).Edged(Style.Stone.Lip)).Fill();
        popup.foreGround = showcase.Icon;
        var zone = owner.Add<T>(it =>
        {
            it.rwPopUp = offer.Key;
            it.itemId = offer.Id;
            it.title = offer.Title is [var first, .. var rest] ? first + rest.ToLowerInvariant() : "";
            it.popup = popup;
            it.detailText = detail;
            it.bubbleText = bubble;
            it.rewardButton = reward;
            it.ticketButton = ticket;
            it.neededTicketsText = neededTickets;
            it.activityIndicator = waiting.Object;
        });
        reward.Find<UiButton>()!.onClick.Add(zone.RewardButtonClick);
        ticket.Find<UiButton>()!.onClick.Add(zone.TicketButtonClicked);
        return zone;
    }

    /// <summary>Lets the detail, which is an amount of money, be read from afar.</summary>
    public static RewardPopupZone EnlargeAmount(this RewardPopupZone zone)
    {
        zone.detailText.TypeSize = AmountTypeSize;
        zone.detailText.Colour = Style.Ink;
        return zone;
    }

    /// <summary>Adds a text where the button for tickets lies, which can be read as long as there are too few of them.</summary>
    static UiText AddTextBehindTicketButton(SceneObject body)
    {
        var well = PlaceAtFoot(Elements.AddWell(body).Rect, Anchor.BottomRight, TicketWidth);
        return Elements.AddText(well.Object, "", Style.Small, wraps: true).Fill(20, 8, 20, 8);
    }

    static UiRect PlaceAtFoot(UiRect part, Vector2 corner, float width) =>
        part.Place(Anchor.Bottom, (corner.X - 0.5f) * (InnerWidth - width), ButtonHeight / 2, width, ButtonHeight);

    /// <summary>Adds a button in a holder and a group, because the offer hides the group.</summary>
    static (SceneObject Group, AnimatedButton Button) AddButton(
        SceneObject body, string name, Tone tone, string caption, Picture icon, Vector2 corner, float width)
    {
        var group = PlaceAtFoot(Elements.AddHolder(body, $"{name} group"), corner, width);
        var holder = Elements.AddHolder(group.Object);
        holder.Fill();
        var parts = Buttons.AddLabelled(holder.Object, tone, caption, icon, 46);
        parts.Ground.Fill();
        parts.Control.Named($"{name}Button");
        var button = parts.Control.Object.Add<AnimatedButton>(it =>
        {
            // The label keeps itself in the middle, and the button sinks by itself.
            it.freezePosition = true;
            it.iconImage = parts.Icon;
            it.tmpText = parts.Text;
            it.buttonImage = parts.Ground;
            it.backgroundImage = parts.Ground;
            it.enabledMaterial = Buttons.LookOf(tone);
            it.disabledMaterial = Buttons.LookOf(Style.Stone);
            it.secondMaterial = Buttons.LookOf(Style.Green);
        });
        return (group.Object, button);
    }
}
