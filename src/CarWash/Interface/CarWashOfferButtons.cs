namespace Quenvar.CarWash;

/// <summary>
/// The two buttons that pay for what a popup offers: one shows an ad, the other takes tickets. The popup resolves it once and hears how it was paid,
/// once for each time that it makes the offer.
/// </summary>
public sealed class CarWashOfferButtons
{
    /// <summary>The ways to pay, as analytics know them: by watching an ad, with tickets, or with a card of the booster pack.</summary>
    public const string Rewarded = "rewarded", Ticket = "ticket", Card = "card";

    public UiButton rewardedButton = null!, ticketButton = null!;
    public UiText ticketCostText = null!;
    public TicketCheck ticketCheck = null!;

    Component _popup = null!;
    Func<bool> _isOnOffer = null!;
    Action<string> _onPaid = null!;
    bool _isPaid;

    /// <summary>Price of the offer, in tickets.</summary>
    public int Price
    {
        get => ticketCheck.Price;
        set
        {
            ticketCheck.Price = value;
            ticketCostText.Text = $"{value}";
        }
    }

    bool HasEnoughTickets => IdleInventory.TotalTicket >= Price;

    /// <param name="popup">The popup of the offer. After it has gone, nothing can be given any more.</param>
    /// <param name="isOnOffer">Whether the offer still stands. Asked at each press.</param>
    /// <param name="onPaid">Called when the offer is paid, with how it was paid.</param>
    public void Resolve(Component popup, Func<bool> isOnOffer, Action<string> onPaid)
    {
        _popup = popup;
        _isOnOffer = isOnOffer;
        _onPaid = onPaid;
        rewardedButton.onClick.Add(OnRewardedButtonClicked);
        ticketButton.onClick.Add(OnTicketButtonClicked);
    }

    /// <summary>Lets the same offer be paid once more.</summary>
    public void Renew() => _isPaid = false;

    /// <summary>Pays the offer. Only the first payment counts: buttons still work while their popup goes.</summary>
    /// <param name="method">How it is paid, for analytics.</param>
    /// <param name="takePrice">Takes the price from the player, if there is one.</param>
    public void Pay(string method, Action? takePrice = null)
    {
        if (_isPaid) return;
        _isPaid = true;
        takePrice?.Invoke();
        _onPaid(method);
    }

    void OnRewardedButtonClicked()
    {
        if (_isPaid || !_isOnOffer()) return;
        rewardedButton.IsInteractable = false; // until the next frame, in which it looks for an ad itself
        AdsManager.Instance.DisplayOfferedAd(isWatched =>
        {
            if (_popup && isWatched) Pay(Rewarded);
        });
    }

    void OnTicketButtonClicked()
    {
        if (_isPaid || !_isOnOffer()) return;
        if (!HasEnoughTickets) RewardPopupZone.AskForTickets();
        else Pay(Ticket, () => IdleInventory.SpendMoney(Price, IdleInventory.Instance.idleReferences.ticketCurrency));
    }
}
