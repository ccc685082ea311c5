namespace _Game.Scripts;

/// <summary>
/// The two buttons that pay for what a popup offers: one takes the card, the other tickets. The popup resolves it once and hears how it was paid,
/// once for each time that it makes the offer.
/// </summary>
public sealed class OfferPayment
{
    /// <summary>How it was paid, for analytics.</summary>
    public const string Rewarded = "rewarded", Ticket = "ticket";

    public UiButton rewardedButton = null!, ticketButton = null!;
    public UiText ticketCostText = null!;
    public TicketCheck ticketCheck = null!;

    Component _popup = null!;
    Func<bool> _isOnOffer = null!;
    Action<string> _onPaid = null!;
    bool _isPaid;

    /// <summary>In tickets.</summary>
    public int Price
    {
        get => ticketCheck.Price;
        set
        {
            ticketCheck.Price = value;
            ticketCostText.Text = $"{value}";
        }
    }

    /// <param name="popup">After it has gone, nothing can be given any more.</param>
    /// <param name="isOnOffer">Asked at each press.</param>
    /// <param name="onPaid">With how it was paid.</param>
    public void Resolve(Component popup, Func<bool> isOnOffer, Action<string> onPaid)
    {
        _popup = popup;
        _isOnOffer = isOnOffer;
        _onPaid = onPaid;
        rewardedButton.onClick.Add(OnRewardedButtonClicked);
        ticketButton.onClick.Add(OnTicketButtonClicked);
    }

    /// <summary>The same can be had once more.</summary>
    public void Renew() => _isPaid = false;

    /// <summary>Only the first payment counts: buttons still work while their popup goes.</summary>
    /// <param name="method">For analytics.</param>
    /// <param name="takePrice">What there is to take, if anything.</param>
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
        rewardedButton.IsInteractable = false;
        AdsManager.Instance.DisplayRewardedAd(isWatched =>
        {
            if (!_popup) return;
            rewardedButton.IsInteractable = true;
            if (isWatched) Pay(Rewarded);
        });
    }

    void OnTicketButtonClicked()
    {
        if (_isPaid || !_isOnOffer()) return;
        if (IdleInventory.TotalTicket < Price) RewardPopupZone.AskForTickets();
        else Pay(Ticket, () => IdleInventory.SpendMoney(Price, IdleInventory.Instance.idleReferences.ticketCurrency));
    }
}
