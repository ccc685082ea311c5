using _Game.Scripts.CarWashSystems.CarWashUtilities;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts;

/// <summary>Hires somebody who waits beside it, for a card or for tickets. His zone opens it, and closes it when the player goes.</summary>
public abstract class HireableWorkerPopup : Popup
{
    const string Rewarded = "rewarded", Ticket = "ticket";
    const float Seconds = 0.3f;

    /// <summary>Grows and shrinks.</summary>
    public SceneObject popupTransform = null!;

    /// <summary>Lies on it, and makes its buttons useless on the way out.</summary>
    public UiGroup group = null!;

    public UiButton ticketButton = null!, rewardedButton = null!, closeButton = null!;
    public UiText ticketCostText = null!;
    public TicketCheck ticketCheck = null!;

    HireableWorkerZone _hireableWorkerZone = null!;

    bool _isClaimed;

    /// <summary>Names its price in tickets in the configuration.</summary>
    public abstract string ConfigKey { get; }

    int TicketCost => GameManager.configs.rewardedTicketCosts.TryGetValue(ConfigKey, out var cost) ? cost.amount ?? 1 : 1;

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        _hireableWorkerZone = (HireableWorkerZone)popupResolver;
        ticketButton.onClick.Add(OnTicketButtonClicked);
        rewardedButton.onClick.Add(OnRewardedButtonClicked);
        closeButton.onClick.Add(Close);
        ticketCostText.Text = $"{TicketCost}";
        ticketCheck.Price = TicketCost;
        popupTransform.Active = false;
    }

    public override void Open()
    {
        SoundManager.Instance.PlaySound(SoundType.WorkerPopup);
        popupTransform.Active = group.IsInteractable = true;
        InvokeOnOpeningStarted();
        Tweens.Kill(popupTransform);
        popupTransform.ScaleTo(1, Seconds).From(Vector3.Zero).Ease(Ease.OutBack).OnComplete(() =>
        {
            IsOpen = true;
            InvokeOnOpeningCompleted();
        });
    }

    public override void Close()
    {
        if (!popupTransform.Active) return;
        group.IsInteractable = false;
        InvokeOnClosingStarted();
        Tweens.Kill(popupTransform);
        popupTransform.ScaleTo(0, Seconds).Ease(Ease.InBack).OnComplete(() =>
        {
            IsOpen = false;
            popupTransform.Active = false;
            InvokeOnClosingCompleted();
        });
    }

    public override void SetOpen()
    {
        popupTransform.Active = group.IsInteractable = true;
        InvokeOnOpeningStarted();
        Tweens.Kill(popupTransform);
        popupTransform.LocalScale = Vector3.One;
        InvokeOnOpeningCompleted();
    }

    public override void SetClose()
    {
        InvokeOnClosingStarted();
        Tweens.Kill(popupTransform);
        popupTransform.Active = false;
        InvokeOnClosingCompleted();
    }

    void OnRewardedButtonClicked()
    {
        if (LeaveIfTaken()) return;
        rewardedButton.IsInteractable = false;
        AdsManager.Instance.DisplayRewardedAd(isWatched =>
        {
            if (!this) return;
            rewardedButton.IsInteractable = true;
            if (isWatched) Claim(Rewarded);
        });
    }

    void OnTicketButtonClicked()
    {
        if (_isClaimed || LeaveIfTaken()) return;
        if (IdleInventory.TotalTicket < TicketCost)
        {
            RewardPopupZone.AskForTickets();
            return;
        }
        IdleInventory.SpendMoney(TicketCost, IdleInventory.Instance.idleReferences.ticketCurrency);
        Claim(Ticket);
    }

    /// <summary>The shop, which opens over this, sells workers, too.</summary>
    bool LeaveIfTaken()
    {
        if (!_hireableWorkerZone.IsTaken) return false;
        Close();
        return true;
    }

    void Claim(string costKey)
    {
        if (_isClaimed) return;
        _isClaimed = true;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        AnalyticsManager.Instance.SendSplitEvent(
            SceneController.Instance.SceneEventCategory, _hireableWorkerZone.EventKey, "offer", costKey, "no_level");
        // Before the popup has gone: the game may be left meanwhile.
        _hireableWorkerZone.OnWorkerClaimed();
        Close();
    }
}
