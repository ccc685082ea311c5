using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>
/// Sells the end of all ad breaks with one of the buttons at the screen's rim, which comes after its delay and the first break, and is gone for
/// good once they are ended.
/// Sits beside the corners of these buttons; the shop's builder brings it.
/// </summary>
public sealed class IAPUI : Component
{
    public ButtonCorners corners = null!;

    /// <summary>Window that thanks the player for ending all ad breaks.</summary>
    public Popup popup = null!;

    /// <summary>Window with a pack that opens instead of the purchase, if the configuration says so.</summary>
    public NoAdsBundleController noAdsBundle = null!;

    public SceneObject noAdsButton = null!;

    /// <summary>Signs on the button that are shown while the store is asked.</summary>
    public List<SceneObject> noAdsButtonIndicators = [];

    bool _didStartNoAdsButtonShowDelay;
    Routine? _delayRoutine;

    static bool IsAdsOff => AdsManager.Instance.IsAdsOff;

    /// <summary>Shows all buttons at the screen's rim.</summary>
    public void Display() => Object.Active = true;

    /// <summary>Hides all buttons at the screen's rim.</summary>
    public void Hide() => Object.Active = false;

    /// <inheritdoc cref="ButtonCorners.Show"/>
    public void SetScreenButton(ButtonType buttonType, bool isShown) => corners.Show(buttonType, isShown);

    public void SetNoAdsButton(bool isShown) => corners.Show(ButtonType.NoAds, isShown);

    /// <summary>Shows the button that ends all ad breaks, at once or after its delay, or takes it away for good.</summary>
    public void HandleNoAdsProduct(bool isPurchased)
    {
        float delay = LaundryRemoteConfig.Current.noAdsButtonShowDelay;
        if (isPurchased || delay <= 0)
        {
            StopRoutine(_delayRoutine);
            SetNoAdsButton(!isPurchased);
        }
        else if (!_didStartNoAdsButtonShowDelay)
        {
            _didStartNoAdsButtonShowDelay = true;
            SetNoAdsButton(false);
            _delayRoutine = StartRoutine(ShowNoAdsButton(delay));
        }
    }

    /// <summary>Leads to the end of all ad breaks, in the way that the configuration names. Bound to the button for it.</summary>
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
                IAPManager.Instance.PurchaseNoAds("global", SetWaiting);
                break;
        }
    }

    /// <summary>Shows the button that ends all ad breaks, if the configuration keeps it back until the player has learnt the laundry.</summary>
    public void OnOnboardingDone()
    {
        if (LaundryRemoteConfig.Current.noAdsButtonShowAfterTutorial) HandleNoAdsProduct(IsAdsOff);
    }

    protected override void OnEnable() => IAPManager.Instance.OnPurchaseCompleted += OnPurchaseCompleted;

    protected override void OnDisable()
    {
        IAPManager.Instance.OnPurchaseCompleted -= OnPurchaseCompleted;
    }

    protected override void OnStart()
    {
        BeginNoAdsButton();
        if (!IAPManager.IsInitialized) IAPManager.Instance.OnInitialized += OnStoreOpened;
    }

    void OnStoreOpened(bool success, string message)
    {
        if (success) BeginNoAdsButton();
    }

    void BeginNoAdsButton()
    {
        bool waitsForTutorial = LaundryRemoteConfig.Current.noAdsButtonShowAfterTutorial && !PersistManager.Instance.IsOnboardingDone;
        if (waitsForTutorial) SetNoAdsButton(false);
        else HandleNoAdsProduct(IsAdsOff);
    }

    /// <summary>Takes the button away when a purchase has ended the ad breaks. Packs that do so say thanks when their own show is over.</summary>
    void OnPurchaseCompleted(IAPProduct product)
    {
        if (!product.ContainsNoAds) return;
        HandleNoAdsProduct(isPurchased: true);
        if (product.Id == IAPProducts.NoAds) popup.Show();
    }

    /// <summary>Shows whether the store is asked. The shop's cards lock meanwhile.</summary>
    void SetWaiting(bool isWaiting)
    {
        var shop = IapController.Instance.IAPShop;
        if (isWaiting) shop.RaisePurchaseStarted();
        else shop.RaisePurchaseFinished();
        foreach (var indicator in noAdsButtonIndicators) indicator.Active = isWaiting;
    }

    /// <summary>Shows the button after its delay, but not before the first break, also if the player refuses that.</summary>
    IEnumerator ShowNoAdsButton(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(static () => double.IsFinite(AdsManager.Instance.LastBreakTime));
        if (!IsAdsOff) SetNoAdsButton(true);
    }
}
