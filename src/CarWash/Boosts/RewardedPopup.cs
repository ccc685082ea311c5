/*
 * Lets an offer be paid by ad or ticket, and in CardPopup by card as well. Each button checks its
 * own conditions and then goes through Claim, which takes the price, reports the claim, closes the
 * popup and starts the boost, in that order. Opening goes through Show and closing ends in Hide,
 * whether the popup slides or jumps. ResolveDependencies must come first, as it wires the buttons
 * and, if the resolver is one, the effect.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts;

/// <summary>Slides in from above, offers something, and closes when that is paid. Its zone closes it, too, when the player goes.</summary>
public abstract class RewardedPopup : Popup, IRewardedPopup
{
    const float Seconds = 0.35f, Above = 1000;

    public UiRect popupRect = null!;
    public UiGroup canvasGroup = null!;
    public UiButton rewardedButton = null!, ticketButton = null!, closeButton = null!;
    public UiText ticketCostText = null!;
    public TicketCheck ticketCheck = null!;

    /// <summary>
    /// Set by the first Claim and cleared by Show: if tickets are paid while an ad is pending, the
    /// ad's late callback gives nothing more for that opening.
    /// </summary>
    bool _isClaimed;

    protected IRewardedEffect RewardedEffect { get; private set; } = null!;

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        rewardedButton.onClick.Add(OnRewardedButtonClicked);
        ticketButton.onClick.Add(OnTicketButtonClicked);
        closeButton.onClick.Add(OnCloseButtonClicked);
        // The handler of the boosts, for one, is a resolver but no effect; RewardedEffect then
        // stays null until a subclass calls SetRewardedEffect.
        if (popupResolver is IRewardedEffect effect) SetRewardedEffect(effect);
        popupRect.Object.Active = false;
    }

    public override void Open()
    {
        Show();
        popupRect.AnchoredMoveTo(default, Seconds).From(new Vector2(0, Above));
        canvasGroup.FadeTo(1, Seconds).From(0f).OnComplete(InvokeOnOpeningCompleted);
    }

    public override void Close()
    {
        if (!IsOpen) return;
        // Turns false before the slide, so a second Close during it returns at once and doesn't
        // repeat the events.
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        popupRect.AnchoredMoveTo(new(0, Above), Seconds);
        canvasGroup.FadeTo(0, Seconds).OnComplete(Hide);
    }

    public override void SetOpen()
    {
        Show();
        popupRect.AnchoredPosition = default;
        canvasGroup.Alpha = 1;
        InvokeOnOpeningCompleted();
    }

    /// <summary>
    /// Closes without a slide and without asking IsOpen, so the closing events go out even from a
    /// closed popup.
    /// </summary>
    public override void SetClose()
    {
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        Hide();
    }

    protected void SetRewardedEffect(IRewardedEffect effect)
    {
        RewardedEffect = effect;
        ticketCostText.Text = $"{effect.TicketCost}";
        ticketCheck.Price = effect.TicketCost;
    }

    /// <summary>Gives what is offered, once for each opening: the buttons still work while the popup slides away.</summary>
    /// <param name="type">How it was paid, for analytics.</param>
    /// <param name="pay">Takes the price.</param>
    protected void Claim(string type, Action? pay = null)
    {
        if (_isClaimed) return;
        _isClaimed = true;
        // Comes after the flag is set, so a repeated claim takes no second price; an ad has none
        // to take.
        pay?.Invoke();
        RewardedEffect.ClaimType = type;
        RewardedEffect.SendClaimedEvent();
        // The slide still runs when ActivateEffect is called, and the money bag relies on that: it
        // finds popupRect active and waits for the closing to complete.
        Close();
        RewardedEffect.ActivateEffect();
    }

    protected virtual void OnCloseButtonClicked()
    {
        if (!IsOpen) return;
        RewardedEffect.SendSkipEvent();
        Close();
    }

    void OnRewardedButtonClicked()
    {
        if (!IsOpen) return;
        AdsManager.Instance.DisplayRewardedAd(isWatched =>
        {
            // IsOpen isn't asked again after the ad, so a player who has walked away meanwhile
            // still gets the boost, unless the popup is destroyed.
            if (isWatched && this) Claim("rewarded");
        });
    }

    void OnTicketButtonClicked()
    {
        if (!IsOpen) return;
        // Having just the price is enough: at a cost of 3, 3 tickets pay, while 2 lead to
        // AskForTickets and no claim.
        if (IdleInventory.TotalTicket < RewardedEffect.TicketCost) RewardPopupZone.AskForTickets();
        else Claim("ticket", () =>
        {
            IdleInventory.SpendMoney(RewardedEffect.TicketCost, IdleInventory.Instance.idleReferences.ticketCurrency);
            FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        });
    }

    void Show()
    {
        IsOpen = true;
        _isClaimed = false;
        InvokeOnOpeningStarted();
        StopTweens();
        popupRect.Object.Active = true;
    }

    void Hide()
    {
        popupRect.Object.Active = false;
        InvokeOnClosingCompleted();
    }

    void StopTweens()
    {
        Tweens.Kill(popupRect);
        Tweens.Kill(canvasGroup);
    }
}

/// <summary>Also takes a card of the booster pack, as long as there are any.</summary>
public abstract class CardPopup : RewardedPopup
{
    const float DetailsX = 256.19f, DetailsY = -619.9772f, DetailsYWithCards = -596, PunchSeconds = 0.35f;

    /// <summary>How long it works.</summary>
    public UiText timerText = null!;

    public UiRect detailsRect = null!, defaultLayout = null!, boosterCardLayout = null!;
    public BoosterCardPack boosterCardPack = null!;
    public UiButton freeButton = null!;
    public UiText leftUsageText = null!;

    protected abstract int OwnedCards { get; }
    protected abstract SoundType Sound { get; }

    protected abstract void UseCard();

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        base.ResolveDependencies(popupResolver);
        timerText.Text = ((CarwashRewarded)popupResolver).RewardedContainer.EffectLenght.GetCountdownAsTimeFormat();
        freeButton.onClick.Add(OnFreeButtonClicked);
    }

    public override void Open()
    {
        base.Open();
        SoundManager.Instance.PlaySound(Sound);
        bool hasCards = OwnedCards > 0;
        defaultLayout.Object.Active = !hasCards;
        boosterCardLayout.Object.Active = hasCards;
        detailsRect.AnchoredPosition = new(DetailsX, hasCards ? DetailsYWithCards : DetailsY);
        if (hasCards) UpdateLeftUsageText();
    }

    public void OnFreeButtonClicked()
    {
        if (!IsOpen || OwnedCards <= 0) return;
        Claim("card", UseCard);
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        // Reads the count again after UseCard. The card layout stays while the popup slides away,
        // and shows "0" if none is left.
        UpdateLeftUsageText();
    }

    void UpdateLeftUsageText()
    {
        leftUsageText.Text = OwnedCards > 0 ? $"x{OwnedCards}" : "0";
        // Ends a punch that still runs, so that repeated ones don't add up.
        Tweens.Complete(leftUsageText.Object);
        leftUsageText.Object.PunchScale(Vector3.One, PunchSeconds, 1).Ease(Ease.OutBack);
    }
}
