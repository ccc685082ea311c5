namespace _Game.Scripts;

/// <summary>What the window before an ad break shows.</summary>
public sealed record InterSpriteContainer(Picture sprite, string header);

/// <summary>
/// Offers a present for an ad break, which the player may refuse. Start-up wires it to the ads manager, which says when a break is due.
/// </summary>
public sealed class InterPopupController : Component
{
    const int OpenSortingOrder = 500, RestingSortingOrder = 1;
    const float HideDelay = 1;

    public UiCanvas canvas = null!;
    public Popup popup = null!;

    /// <summary>Pictures and headers of the window, shown in turn.</summary>
    public List<InterSpriteContainer> interSprites = [];

    public UiText headerText = null!;
    public UiText currencyText = null!;
    public UiImage currencyIcon = null!;

    /// <summary>May propose something from the store before the break.</summary>
    public LaundryPurchaseProposer proposer = null!;

    bool _isOpened, _isClickLocked, _hasStoppedTime;
    int _openedCount;
    Routine? _afkRoutine;

    public Popup Popup => popup;

    static string TriggerBuilding => LaundryRemoteConfig.Current.interstitialTriggerBuilding;

    /// <summary>
    /// The present for the next break: money and diamonds in turn, more of it at higher levels, and 0 if there is none. Money is that of the laundry.
    /// </summary>
    (CurrencyType Type, int Amount) NextPresent
    {
        get
        {
            var groups = LaundryRemoteConfig.Current.InterContainer.currencyGroupsPerLevel;
            bool isFirstInTurn = _openedCount % 2 == 0;
            var (type, amounts) = groups.GetAt(isFirstInTurn ? 0 : groups.Count - 1);
            int level = PersistManager.Instance.GameLevel;
            // Who has no level yet gets as much as at the second.
            int step = level >= 1 ? level - 1 : 1;
            return (type, amounts.Count > 0 ? amounts[Math.Min(step, amounts.Count - 1)] : 0);
        }
    }

    public void ResolveDependencies()
    {
        AdsManager.Instance.onInterstitialTimeSatisfied += TryShowInterPopup;
        popup.onWillHide += OnWillHide;
        // A building that nobody can buy holds no breaks back.
        bool isKnown = IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingUniqueKey(TriggerBuilding, out _);
        if (!isKnown || BuildingUniqueKeyConnection.IsBuildingUnlocked(TriggerBuilding)) PersistManager.Instance.CanShowInter = true;
    }

    public void TryShowInterPopup()
    {
        if (_isOpened || !PersistManager.Instance.CanShowInter) return;
        _isOpened = true;
        proposer.InterstitialProposalHandler.ShowProposalsPrior(AfterProposalsShown);
    }

    /// <summary>
    /// Offers the present once the proposals before it are closed.
    /// A player who has just bought something, or is on his way to another business, is spared the break.
    /// </summary>
    public void AfterProposalsShown(bool hasMadePurchase)
    {
        if (hasMadePurchase || SceneManager.Instance.isSceneChanging) EndOffer();
        else if (NextPresent.Amount > 0) Show();
        else
        {
            _openedCount++;
            AdsManager.Instance.DisplayInterstitialAd(_ => EndOffer());
        }
    }

    public void OnGetButtonTapped()
    {
        if (_isClickLocked) return;
        _isClickLocked = popup.closeLock = true;
        GiveBackControls();
        AdsManager.Instance.DisplayInterstitialAd(_ => PayOut());
    }

    void Show()
    {
        _isClickLocked = false;
        canvas.SortingOrder = OpenSortingOrder;
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        var next = interSprites[_openedCount % interSprites.Count];
        headerText.Text = next.header;
        popup.foreGround!.Picture = next.sprite;
        ShowPresent();
        popup.Show();
        _afkRoutine = StartRoutine(CoroutineExecuter.CorInGame(LaundryRemoteConfig.Current.InterContainer.maxAfkDuration, () =>
        {
            _hasStoppedTime = true;
            GamePause.Stop();
        }));
    }

    void ShowPresent()
    {
        var (type, amount) = NextPresent;
        bool isDiamonds = type == CurrencyType.Diamond;
        currencyIcon.Object.Active = isDiamonds;
        string worth = isDiamonds ? $"{amount}" : Currency.Write(Business.Of(PersistManager.Instance.currentScene).Exchange(amount));
        currencyText.Text = $"GET  {worth}";
    }

    /// <summary>Pays the present, whatever became of the break.</summary>
    void PayOut()
    {
        canvas.SortingOrder = RestingSortingOrder;
        var (type, amount) = NextPresent;
        var from = popup.foreGround!;
        if (type == CurrencyType.Money) MenuManager.Instance.EarnCurrency(from.Object, amount);
        else MenuManager.Instance.DiamondFloater.EarnCurrency(from.Position, amount);
        _openedCount++;
        popup.closeLock = false;
        EndOffer();
        CoroutineExecuter.InvokeDelayedInGame(this, HideDelay, popup.Hide);
    }

    /// <summary>Ends the offer when the window closes. Without a press on the present that refuses it.</summary>
    void OnWillHide()
    {
        if (_isClickLocked) return;
        _openedCount++;
        GiveBackControls();
        EndOffer();
    }

    /// <summary>Gives the stick back to the player, and lets time run if it stands still because nobody answered.</summary>
    void GiveBackControls()
    {
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        _afkRoutine?.Stop();
        if (_hasStoppedTime && !AfkController.IsAfk) GamePause.GoOn();
        _hasStoppedTime = false;
    }

    void EndOffer()
    {
        _isOpened = false;
        AdsManager.Instance.ResetInterFrequency();
    }
}
