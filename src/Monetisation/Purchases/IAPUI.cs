using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>A button that all businesses share.</summary>
public sealed record ScreenButton(ButtonType buttonType, SceneObject go);

/// <summary>A corner of the screen that lines up buttons.</summary>
public sealed record ButtonContainer(ButtonPositionState buttonPositionState, SceneObject go);

/// <summary>
/// Puts the shared buttons into the corners that the configuration names, in its order, those that it doesn't know into the lower left one, and shows
/// each where it is of use. One of them sells the end of all breaks and is gone for good then. Sits on the heads-up panel, whose builder lists
/// buttons and corners.
/// </summary>
public sealed class IAPUI : Component
{
    public List<ScreenButton> buttons = [];
    public List<ButtonContainer> buttonPositionStateContainersList = [];

    /// <summary>Thanks for the end of all breaks.</summary>
    public Popup popup = null!;

    /// <summary>Opens instead, if the configuration says so.</summary>
    public NoAdsBundleController noAdsBundle = null!;

    /// <summary>None where nothing is sold.</summary>
    public SceneObject? noAdsButton;

    /// <summary>Shown while the store is asked.</summary>
    public List<SceneObject> noAdsButtonIndicators = [];

    readonly Dictionary<ButtonPositionState, SceneObject> _buttonPositionStateContainersDict = [];
    readonly Dictionary<ButtonType, SceneObject> _buttons = [];
    bool _didStartNoAdsButtonShowDelay;
    Routine? _delay;

    static bool IsAdsOff => AdsManager.Instance.IsAdsOff;

    public void Display() => Object.Active = true;

    public void Hide() => Object.Active = false;

    /// <summary>Lifts the buttons above whatever lies at the screen's lower edge.</summary>
    public void StandAbove(float height) => Object.Find<UiRect>()!.OffsetMin = new(0, height);

    /// <summary>Shows the button that ends all breaks, at once or after its delay, or takes it away for good.</summary>
    public void HandleNoAdsProduct(bool isPurchased)
    {
        float delay = LaundryRemoteConfig.Current.noAdsButtonShowDelay;
        if (isPurchased || delay <= 0)
        {
            StopRoutine(_delay);
            SetNoAdsButton(!isPurchased);
        }
        else if (!_didStartNoAdsButtonShowDelay)
        {
            _didStartNoAdsButtonShowDelay = true;
            SetNoAdsButton(false);
            _delay = StartRoutine(ShowNoAdsButton(delay));
        }
    }

    public void SetNoAdsButton(bool isShown)
    {
        noAdsButton!.Active = isShown;
        if (MenuManager.Instance) MenuManager.Instance.RefreshButtons();
    }

    /// <summary>Bound to the button that ends all breaks. What it does, the configuration says.</summary>
    public void NoAdsButtonClick()
    {
        if (IAPManager.HasOngoingPurchaseProcess || !IAPManager.IsInitialized) return;
        AnalyticsManager.Instance.SendEvent("iap_no_ads_clicked");
        FeedbackManager.Instance.GenerateHaptic(HapticType.Selection);
        switch (LaundryRemoteConfig.Current.noAdsShowingState)
        {
            case NoAdsShowingStates.Shop:
                IapController.Instance.noAdsOffers.Open();
                break;
            case NoAdsShowingStates.Bundle:
                noAdsBundle.StartSendingRequestsWithoutDelay();
                break;
            case NoAdsShowingStates.Default:
                BuyNoAds();
                break;
        }
    }

    /// <summary>The player has learnt the laundry.</summary>
    public void OnOnboardingDone()
    {
        if (LaundryRemoteConfig.Current.noAdsButtonShowAfterTutorial) HandleNoAdsProduct(IsAdsOff);
    }

    public void SetScreenButton(ButtonType buttonType, bool isShown)
    {
        _buttons[buttonType].Active = isShown;
        if (MenuManager.Instance) MenuManager.Instance.RefreshButtons();
    }

    protected override void OnCreate()
    {
        foreach (var container in buttonPositionStateContainersList)
            _buttonPositionStateContainersDict.Add(container.buttonPositionState, container.go);
        foreach (var button in buttons) _buttons.Add(button.buttonType, button.go);
        var positions = LaundryRemoteConfig.Current.buttonPositions;
        foreach (var (type, position) in positions) Put(type, position);
        // A fetched configuration may be older than a button.
        foreach (var (type, _) in buttons)
            if (!positions.ContainsKey(type)) Put(type, ButtonPositionState.BottomLeft);

        void Put(ButtonType type, ButtonPositionState position)
        {
            if (_buttons.TryGetValue(type, out var button)) button.SetParent(_buttonPositionStateContainersDict[position], keepWorldPose: false);
        }
    }

    protected override void OnEnable()
    {
        SceneManager.onSceneLoaded += OnSceneLoaded;
        if (noAdsButton) IAPManager.Instance.OnPurchaseCompleted += OnPurchaseCompleted;
    }

    protected override void OnDisable()
    {
        SceneManager.onSceneLoaded -= OnSceneLoaded;
        if (IAPManager.Instance) IAPManager.Instance.OnPurchaseCompleted -= OnPurchaseCompleted;
    }

    protected override void OnStart()
    {
        if (!noAdsButton) return;
        HandleNoAdsProduct(IsAdsOff);
        if (!IAPManager.IsInitialized) IAPManager.Instance.OnInitialized += OnStoreOpened;
    }

    void OnStoreOpened(bool success, string message)
    {
        if (success && !LaundryRemoteConfig.Current.noAdsButtonShowAfterTutorial) HandleNoAdsProduct(IsAdsOff);
    }

    /// <summary>Packs that end the breaks, too, say thanks when their own show is over.</summary>
    void OnPurchaseCompleted(IAPProduct product)
    {
        if (!product.ContainsNoAds) return;
        HandleNoAdsProduct(true);
        if (product.Id == IAPProducts.NoAds) popup.Show();
    }

    void BuyNoAds()
    {
        var shop = IapController.Instance.IAPShop;
        shop.RaisePurchaseStarted();
        SetWaiting(true);
        IAPManager.Instance.Purchase(IAPProducts.NoAds, "global", IAPTriggerEventKeys.Offer, () =>
        {
            shop.RaisePurchaseFinished();
            SetWaiting(false);
        });
    }

    void SetWaiting(bool isWaiting)
    {
        foreach (var indicator in noAdsButtonIndicators) indicator.Active = isWaiting;
    }

    IEnumerator ShowNoAdsButton(float delay)
    {
        yield return Wait.Seconds(delay);
        if (!IsAdsOff) SetNoAdsButton(true);
    }

    /// <summary>What some businesses name is of no use elsewhere.</summary>
    void OnSceneLoaded(SceneType scene)
    {
        if (Business.Find(scene) is not { } place) return;
        foreach (var (type, _) in buttons)
            if (Array.Exists(Business.All, business => business.Buttons.Contains(type))) SetScreenButton(type, place.Buttons.Contains(type));
    }
}
