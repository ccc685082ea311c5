using PlovikStudio.Ads.InterstitialSystem;
using ZandrelSDK;

namespace PlovikStudio.Ads;

/// <summary>
/// Where the game asks for ads, and who knows whether any come by themselves. Lives in the managers scene for the whole run; start-up initialises it.
/// </summary>
public sealed class AdsManager : PlovikStudio.Utilities.Singleton<AdsManager>
{
    public const string RewardAdCompletedEventName = "rw_ad_completed";

    /// <summary>Seconds by which an ad break is put off if there is none to show.</summary>
    const float RetryDelay = 10;

    /// <summary>Set by testers: rewards come without an ad, and no breaks come at all.</summary>
    public static bool isSkippingRewardedAd, IsSkippingInters;

    /// <summary>Screens that announce a break, one for each condition that the configuration can name.</summary>
    public Dictionary<AdBreakPopupCondition, AdBreaker> adBreakContainers = [];

    /// <summary>The button above the banner that sells the end of all ads.</summary>
    public BannerButton bannerButton = null!;

    /// <summary>May propose something from the store before a break.</summary>
    public LaundryPurchaseProposer proposer = null!;

    public ActivityTracker activityTracker = null!;

    readonly Banner _banner;
    readonly RunningAdBreak _runningBreak;

    /// <summary>A break is under way: from the first question whether there is something to propose until it is over.</summary>
    bool _isBreakUnderWay;

    bool _wasRewardedAdReady;

    static AdsManager() => Statics.OnReset(() =>
    {
        isSkippingRewardedAd = IsSkippingInters = false;
        onRewardedAdsChange = null;
    });

    public AdsManager()
    {
        _banner = new(this);
        _runningBreak = new(this, FinishBreak);
    }

    /// <summary>Raised when a rewarded ad has become ready, or the one that was ready is used up.</summary>
    public static event Action? onRewardedAdsChange;

    /// <summary>Holds back what is always on sale for an ad, after the last ad that was asked for any of it.</summary>
    public RewardedAdPause RewardedPause { get; } = new();

    /// <summary>Raised when a break is due, in place of showing the break's screen, if a present comes with it.</summary>
    public event Action? onInterstitialTimeSatisfied;

    /// <summary>Whether a present comes with each break.</summary>
    public static bool HasInterPopUp =>
        LaundryRemoteConfig.Current.InterContainer.interCondition is InterCondition.GooglePlay or InterCondition.EveryPlatform;

    public bool IsInitialized => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInitialized;

    public bool IsInterstitialAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInterstitialAdReady;

    public bool IsRewardedAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsRewardedAdReady;

    /// <summary>Whether there is a rewarded ad now for what is always on sale.</summary>
    public bool CanReward => isSkippingRewardedAd || (IsRewardedAdsReady && RewardedPause.SecondsLeft == 0);

    /// <summary>Whether there is a rewarded ad now for an offer that came by itself.</summary>
    public bool CanRewardOffer => isSkippingRewardedAd || IsRewardedAdsReady;

    /// <summary>Whether the player has ended all ad breaks for good.</summary>
    public bool IsAdsOff { get; private set; }

    /// <summary>Whether a break is announced or shown now.</summary>
    public bool IsBreakRunning => _runningBreak.IsRunning;

    /// <summary>When the last break was over, in game time.</summary>
    public double LastBreakTime { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether a screen is open that the banner's button would lie on.</summary>
    public bool bannerButtonLock { get => _banner.IsButtonLocked; set => _banner.IsButtonLocked = value; }

    public void Initialize()
    {
        SetActiveBannerClicker(false);
        SetGdprConsent(ConsentManager.IsPersonalizedAdsConsentGiven);
        ConsentManager.OnGdprConsentChanged += SetGdprConsent;
        if (OutsideServices.Current.Ads is not { } ads || !Zandrel.ApplovinMaxAdapter.IsAlive()) return;
        if (!LaundryRemoteConfig.Current.removeBanner) _banner.Load(ads.Banner);
        // Whoever wants none loaded while the game starts wants them from now on. Breaks ask for theirs when they are due.
        if (!LaundryRemoteConfig.Current.IsLoadAdsOnStart) LoadRewardedAdOnceStarted(Zandrel.ApplovinMaxAdapter);
        ads.Interstitial.RevenuePaid += _ => AnalyticsManager.Instance.SendAdEvent("reward_received", "interstitial");
        ads.Interstitial.Clicked += () => AnalyticsManager.Instance.SendAdEvent("clicked", "interstitial");
        ads.Interstitial.DisplayFailed += _ => AnalyticsManager.Instance.SendAdEvent("failed_show", "interstitial");
        // No break comes soon after a rewarded ad.
        ads.Rewarded.Displayed += InterstitialHandler.ResetTimer;
        ads.Rewarded.Hidden += InterstitialHandler.ResetTimer;
        ads.Rewarded.Clicked += () => AnalyticsManager.Instance.SendAdEvent("clicked", "rewarded_video");
        ads.Rewarded.DisplayFailed += _ => AnalyticsManager.Instance.SendAdEvent("failed_show", "rewarded_video");
        ads.Rewarded.RevenuePaid += _ =>
        {
            AnalyticsManager.Instance.SendEvent(RewardAdCompletedEventName);
            AnalyticsManager.Instance.SendAdEvent("reward_received", "rewarded_video");
        };
    }

    /// <summary>Tells the ad service whether the player has agreed to personal ads.</summary>
    public static void SetGdprConsent(bool isGiven)
    {
        if (OutsideServices.Current.Ads is { } ads) ads.ArePersonal = isGiven;
    }

    public void SetNoAds(bool isOff)
    {
        IsAdsOff = isOff;
        // The service may show ads by itself, too.
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.IsPauseInterstitial = isOff;
    }

    /// <summary>Ends all ad breaks for good, and the banner with them.</summary>
    public void TurnAdsOff()
    {
        SetNoAds(true);
        HideBanner();
    }

    /// <summary>Starts the way to a break, which may lead over proposals and a present. False if there is none.</summary>
    public bool TryShowingInterstitialAds()
    {
        if (IsAdsOff || _isBreakUnderWay) return false;
        if (HasInterPopUp)
        {
            onInterstitialTimeSatisfied.Raise();
            return true;
        }
        _isBreakUnderWay = true;
        proposer.InterstitialProposalHandler.ShowProposalsPrior(AfterProposalsShown);
        return true;
    }

    /// <summary>
    /// Begins the break once the proposals before it are closed.
    /// A player who has just bought something, or is on his way to another business, is spared it.
    /// </summary>
    public void AfterProposalsShown(bool hasMadePurchase)
    {
        if (hasMadePurchase || SceneManager.Instance.isSceneChanging)
        {
            ResetInterFrequency();
            _isBreakUnderWay = false;
        }
        else if (IsInterstitialAdsReady)
        {
            ResetInterFrequency();
            _runningBreak.Begin();
        }
        else
        {
            if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.LoadInterstitial();
            InterstitialHandler.DelayInterstitialTimer(RetryDelay);
            _isBreakUnderWay = false;
        }
    }

    /// <summary>Lets the time to the next break begin anew, because one is over or was let off.</summary>
    public void ResetInterFrequency()
    {
        LastBreakTime = Clock.GameTime;
        InterstitialHandler.ResetTimer();
    }

    /// <summary>Shows a break now. Calls back with true if there was one.</summary>
    public void DisplayInterstitialAd(Action<bool>? callback)
    {
        if (IsAdsOff) callback.Raise(false);
        else if (IsInterstitialAdsReady)
        {
            activityTracker.RecordInterstitial();
            Zandrel.ApplovinMaxAdapter!.ShowInterstitialAd(callback);
        }
        else
        {
            AnalyticsManager.Instance.SendAdEvent("failed_show", "interstitial");
            callback.Raise(false);
        }
    }

    /// <summary>
    /// Shows a rewarded ad for something that is always on sale. Calls back with true when the reward was earned, with false when there was none to
    /// be had.
    /// </summary>
    public void DisplayRewardedAd(Action<bool> callback)
    {
        bool isReady = CanReward;
        DisplayRewardedAd(isEarned =>
        {
            if (isReady) RewardedPause.Begin();
            callback(isEarned);
        }, isReady);
    }

    /// <summary>Shows a rewarded ad for an offer that came by itself: each brings its own, whatever was watched before.</summary>
    public void DisplayOfferedAd(Action<bool> callback) => DisplayRewardedAd(callback, IsRewardedAdsReady);

    public void HideBanner() => _banner.Hide();

    /// <summary>Shows the banner's button only together with a banner and where nothing lies in its way.</summary>
    public void SetActiveBannerClicker(bool isActive) => _banner.ShowButton(isActive);

    /// <summary>Hides the banner's button while a screen is open that it would lie on.</summary>
    public void LockBannerButton(bool isLocked)
    {
        bannerButtonLock = isLocked;
        SetActiveBannerClicker(!isLocked);
    }

    protected override void OnEnable()
    {
        InterstitialHandler.onDue += ShowDueBreak;
        BuildingEvents.onAdWanted += DisplayRewardedAd;
    }

    protected override void OnDisable()
    {
        InterstitialHandler.onDue -= ShowDueBreak;
        BuildingEvents.onAdWanted -= DisplayRewardedAd;
    }

    /// <summary>Ends the breaks for a player who owns anything that does so, wherever and whenever he got it.</summary>
    protected override void OnStart()
    {
        IAPManager.Instance.OnPurchaseCompleted += OnPurchaseCompleted;
        if (IAPManager.IsInitialized) TurnAdsOffForOwner();
        else IAPManager.Instance.OnInitialized += (success, _) =>
        {
            if (success) TurnAdsOffForOwner();
        };
    }

    protected override void OnFrame()
    {
        if (_wasRewardedAdReady == IsRewardedAdsReady) return;
        _wasRewardedAdReady = !_wasRewardedAdReady;
        onRewardedAdsChange.Raise();
    }

    /// <summary>The service may take longer to start than the game.</summary>
    static void LoadRewardedAdOnceStarted(IApplovinMaxAdapter adapter)
    {
        if (adapter.IsInitialized) adapter.LoadRewardedAd();
        else adapter.OnInitialized += (_, _) => adapter.LoadRewardedAd();
    }

    static void DisplayRewardedAd(Action<bool> callback, bool isReady)
    {
        if (isSkippingRewardedAd) callback(true);
        else if (isReady) Zandrel.ApplovinMaxAdapter!.ShowRewardedAd(callback);
        else
        {
            callback(false);
            AnalyticsManager.Instance.SendAdEvent("failed_show", "rewarded_video");
        }
    }

    void ShowDueBreak()
    {
        if (!IsSkippingInters) TryShowingInterstitialAds();
    }

    void FinishBreak()
    {
        _isBreakUnderWay = false;
        ResetInterFrequency();
    }

    void OnPurchaseCompleted(ZandrelSDK.DataModels.IAPProduct product)
    {
        if (product.ContainsNoAds) TurnAdsOff();
    }

    void TurnAdsOffForOwner()
    {
        if (Zandrel.IAPAdapter!.Products.Any(product => product.ContainsNoAds && IAPManager.Instance.Owns(product.Id))) TurnAdsOff();
    }
}
