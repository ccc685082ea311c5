namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>
/// One offer: its popup gives something for watching a rewarded ad or for tickets.
/// The feature that owns it switches its object on and off, opens the popup and grants the reward on <see cref="onRewardComplete"/>.
/// It is no zone and has no trigger. Build it active, then hide it once: the first appearance is not counted.
/// </summary>
public class RewardPopupZone : Component
{
    /// <summary>Key of the one offer that is never paid with tickets.</summary>
    const string MoneyAtStart = "onboard_money";

    /// <summary>Whether <see cref="onRewardShowed"/> hears when the offer appears and goes.</summary>
    public bool changeRewardedCount = true;

    /// <summary>Key of the offer in the table of ticket prices.</summary>
    public string rwPopUp = "";

    /// <summary>Name of the offer for analytics and quests.</summary>
    public string itemId = "";

    /// <summary>What is offered, as signs write it.</summary>
    public string title = "";

    /// <summary>The popup was opened from a button on the screen instead of in the world.</summary>
    public bool openedByUI;

    public Popup popup = null!;
    public UiText detailText = null!;

    /// <summary>The description is filled from a format, when the offer is created and when its owner tells of a change.</summary>
    public bool isFormatted;
    public string detailTextFormat = "";
    public List<string> formatParams = [];

    /// <summary>The small label on the popup, where there is one.</summary>
    public UiText? bubbleText;

    /// <summary>The buttons that accept the offer. Each stands in a holder in a group; the group is what comes and goes.</summary>
    public AnimatedButton rewardButton = null!, ticketButton = null!;

    /// <summary>Says how many tickets are needed, where the button for them lies once there are enough; null for what takes none.</summary>
    public UiText? neededTicketsText;

    /// <summary>Shown in place of the reward button's contents while there is no ad.</summary>
    public SceneObject activityIndicator = null!;

    /// <summary>Button for trying the offer for free, which only the cashier has.</summary>
    public SceneObject? demoButton;

    /// <summary>The popup stays open after a purchase, for more of them.</summary>
    public bool closePopupManually;

    /// <summary>How much the offer will bring, as its owner sets it.</summary>
    public int? itemOutcome;

    /// <summary>Raised when the offer is paid for.</summary>
    public readonly WiredEvent onRewardComplete = new();

    /// <summary>Raised with +1 when an offer appears and with -1 when it goes.</summary>
    public IntEvent? onRewardShowed;

    bool _wasEnabledOnce, _wasHiddenOnce, _hasBought, _wasPopupOpened = true;

    static RewardPopupZone() => Statics.OnReset(() => OnTicketsWanted = null);

    public RewardPopupZone() => Buttons = new(this);

    /// <summary>Raised when a player with too few tickets wants to pay with them. The shop shows where to get some.</summary>
    public static event Action? OnTicketsWanted;

    /// <summary>Whether the configuration says how many tickets the offer takes. Only money at the start is never paid with them.</summary>
    public bool HasTicketPrice => rwPopUp == MoneyAtStart || LaundryRemoteConfig.Current.rewardedTicketCosts.ContainsKey(rwPopUp);

    protected RewardOfferButtons Buttons { get; }

    /// <summary>Whether the popup is on its way out after a purchase: another click must not pay again.</summary>
    bool IsOver => _hasBought && popup.state == Popup.State.Hidden;

    /// <summary>Whether the reward button takes tickets, so that it needs no ad.</summary>
    bool PaysWithTicketsOnly => TicketRoles.Get(IsCostTicket(out _)) == TicketRole.TakeAdButton;

    /// <summary>Leads to where tickets can be had. Called by offers that aren't made by these zones.</summary>
    public static void AskForTickets() => OnTicketsWanted.Raise();

    /// <summary>What the player could pay with now, for analytics.</summary>
    public static CostType GetCostType() => TicketRoles.Get(hasEnoughTickets: IdleInventory.TotalTicket > 0) switch
    {
        TicketRole.TakeAdButton => CostType.Ticket,
        TicketRole.HaveButton => CostType.Both,
        _ => CostType.Rewarded,
    };

    public void RewardButtonClick()
    {
        if (IsOver) return;
        if (PaysWithTicketsOnly)
        {
            TicketButtonClicked();
            return;
        }
        rewardButton.IsEnabled = false;
        AdsManager.Instance.DisplayOfferedAd(isWatched =>
        {
            if (!this) return;
            rewardButton.IsEnabled = true;
            if (isWatched) Complete(CostType.Rewarded);
        });
    }

    public void TicketButtonClicked()
    {
        if (IsOver) return;
        if (IsCostTicket(out int price))
        {
            IdleInventory.SpendMoney(price, IdleInventory.Instance.idleReferences.ticketCurrency);
            Complete(CostType.Ticket);
        }
        else if (TicketRoles.Get(hasEnoughTickets: false) == TicketRole.HaveButton) OnTicketsWanted.Raise();
    }

    public void SetDetailText(string text) => detailText.Text = text;

    public void OnDetailTextFormatChange()
    {
        if (isFormatted) SetDetailText(string.Format(detailTextFormat, [.. formatParams]));
    }

    public void OnFormatParamsChange() => OnDetailTextFormatChange();

    public void SetRewardedButtonText(string text) => rewardButton.SetText(text);

    public void HandleActivityIndicator(bool isShown)
    {
        activityIndicator.Active = isShown;
        rewardButton.IsEnabled = !isShown;
        rewardButton.ShowContent(!isShown);
    }

    /// <summary>Looks whether there is an ad for the reward button, when one became ready or the last one is used up.</summary>
    public void OnRewardAdsReady() =>
        HandleActivityIndicator(!PaysWithTicketsOnly && AdsManager.Instance && !AdsManager.Instance.IsRewardedAdsReady);

    public void OnPopupWillShow()
    {
        _wasPopupOpened = true;
        OnRewardAdsReady();
        UpdateCost();
    }

    public void OpenFromScreen()
    {
        openedByUI = true;
        popup.Show();
    }

    public void OnPopUpDisappear()
    {
        if (!_hasBought) Report(GetCostType(), EventOutcome.Skip);
        openedByUI = false;
    }

    public void CloseRewardedPopup(SceneType left) => Object.Active = false;

    /// <summary>Whether the player has enough tickets for the offer, and how many it takes.</summary>
    public bool IsCostTicket(out int price)
    {
        price = 1;
        if (rwPopUp == MoneyAtStart || !LaundryRemoteConfig.Current.rewardedTicketCosts.TryGetValue(rwPopUp, out var cost)) return false;
        if (cost.amount is { } amount) price = amount;
        else if (cost.amountsByLevels is { Count: > 0 } levels)
            price = levels[Math.Clamp(PersistManager.Instance.GameLevel - 1, 0, levels.Count - 1)];
        return IdleInventory.TotalTicket >= price;
    }

    /// <summary>Prices the offer and shows the buttons that fit the price.</summary>
    public virtual void UpdateCost()
    {
        if (rwPopUp == MoneyAtStart) return;
        bool canPay = IsCostTicket(out int price);
        Buttons.ShowPrice(canPay, price);
    }

    /// <summary>Counts a paid offer for the quests and reports it.</summary>
    public void SendEvent(bool success, CostType costType, EventOutcome outcome)
    {
        if (!success) return;
        PlayerDeeds.Tell(QuestType.GetRewarded, itemId);
        if (itemId.Length > 0) Report(costType, outcome);
    }

    protected override void OnCreate()
    {
        Buttons.RememberRewardButton();
        OnDetailTextFormatChange();
        if (!closePopupManually) onRewardComplete.Add(popup.Hide);
        SceneManager.WhenLeft(CloseRewardedPopup);
    }

    protected override void OnEnable()
    {
        if (_wasEnabledOnce) Report(GetCostType(), EventOutcome.Show);
        _hasBought = false;
        _wasEnabledOnce = true;
        popup.onWillShow += OnPopupWillShow;
        popup.onWillHide += OnPopUpDisappear;
        UpdateCost();
        ChangeCurrentRewardedCount(hasAppeared: true);
        AdsManager.onRewardedAdsChange += OnRewardAdsReady;
    }

    protected override void OnDisable()
    {
        AdsManager.onRewardedAdsChange -= OnRewardAdsReady;
        if (!_wasPopupOpened && SceneController.Instance) Report(GetCostType(), EventOutcome.Pass);
        _wasPopupOpened = openedByUI = false;
        popup.onWillShow -= OnPopupWillShow;
        popup.onWillHide -= OnPopUpDisappear;
        // Without this the popup would still count as open.
        if (popup && popup.state == Popup.State.Showing) popup.Hide(isAnimated: false, isSilent: true);
        ChangeCurrentRewardedCount(hasAppeared: false);
    }

    protected override void OnStart()
    {
        CurrencyUIController.Instance.onTicketChanged.Add(UpdateCost);
    }

    protected override void OnDestroy()
    {
        CurrencyUIController.Instance.onTicketChanged.Remove(UpdateCost);
    }

    void Complete(CostType costType)
    {
        _hasBought = _wasPopupOpened = true;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        SendEvent(success: true, costType, EventOutcome.Buy); // first, as a popup that is closed no longer knows where it was opened
        onRewardComplete.Raise();
    }

    void ChangeCurrentRewardedCount(bool hasAppeared)
    {
        if (!changeRewardedCount) return;
        if (_wasHiddenOnce) onRewardShowed?.Raise(hasAppeared ? 1 : -1);
        _wasHiddenOnce |= !hasAppeared;
    }

    void Report(CostType costType, EventOutcome outcome)
    {
        if (!SceneController.Instance) return;
        string category = openedByUI ? "screen" : SceneController.Instance.SceneEventCategory;
        int? level = Business.Find(PersistManager.Instance.currentScene)?.GetLevel?.Invoke();
        AnalyticsManager.Instance.SendEvent(category, itemId.ToLowerInvariant(), $"{outcome}".ToLowerInvariant(), costType, level);
    }
}
