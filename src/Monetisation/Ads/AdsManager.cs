using PlovikStudio.Ads.InterstitialSystem;
using ZandrelSDK;

namespace PlovikStudio.Ads;

/// <summary>
/// Where the game asks for advertisements, and who knows whether there are any breaks at all. Lives in the managers scene for the whole run;
/// start-up initialises it.
/// </summary>
public sealed class AdsManager : PlovikStudio.Utilities.Singleton<AdsManager>
{
    public const string RewardAdCompletedEventName = "rw_ad_completed";

    /// <summary>How slowly the game goes on while a break is shown, and for how many real seconds of play at most.</summary>
    const float BreakTimeScale = 0.01f, LongestBreak = 3;

    /// <summary>Seconds by which a break is put off if there is none to show.</summary>
    const float RetryDelay = 10;

    const float BannerShowDelay = 5;
    const float ClaimDelay = 0.5f, DetergentClaimDelay = 1;

    /// <summary>For testers: rewards come without anything being shown, and no breaks come at all.</summary>
    public static bool isSkippingRewardedAd, IsSkippingInters;

    /// <summary>One for each condition that the configuration can name.</summary>
    public Dictionary<AdBreakPopupCondition, AdBreaker> adBreakContainers = [];

    /// <summary>Lies over the banner and ends it.</summary>
    public BannerButton bannerButton = null!;

    /// <summary>May have something to say before a break.</summary>
    public LaundryPurchaseProposer proposer = null!;

    /// <summary>A screen is open that the button would lie on.</summary>
    public bool bannerButtonLock;

    bool _showingAds, _holdsGame, _isBannerLoaded, _isFirstBannerLoaded;
    bool _hadReward;
    Routine? _guard;

    static AdsManager() => Statics.OnReset(() =>
    {
        isSkippingRewardedAd = IsSkippingInters = false;
        onRewardedAdsChange = null;
    });

    /// <summary>A rewarded advertisement became ready, or the one that was ready is used up.</summary>
    public static event Action? onRewardedAdsChange;

    /// <summary>A break is due. Raised in place of the break's screen if a present comes with it.</summary>
    public event Action? onInterstitialTimeSatisfied;

    /// <summary>A present comes with each break.</summary>
    public static bool HasInterPopUp =>
        LaundryRemoteConfig.Current.InterContainer.interCondition is InterCondition.GooglePlay or InterCondition.EveryPlatform;

    public bool IsInitialized => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInitialized;

    public bool IsInterstitialAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInterstitialAdReady;

    public bool IsRewardedAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsRewardedAdReady;

    /// <summary>The player has ended all breaks for good.</summary>
    public bool IsAdsOff { get; private set; }

    /// <summary>When the last break was over, in game time.</summary>
    public double LastBreakTime { get; private set; } = double.NegativeInfinity;

    /// <summary>Until the next rewarded advertisement, or 0 if that can't be told.</summary>
    public float SecondsToReward => OutsideServices.Current.Ads?.Rewarded.Wait ?? 0;

    AdBreaker Breaker => adBreakContainers[LaundryRemoteConfig.Current.adBreakPopupCondition];

    public void Initialize()
    {
        SetActiveBannerClicker(false);
        SetGdprConsent(ConsentManager.IsPersonalizedAdsConsentGiven);
        ConsentManager.OnGdprConsentChanged += SetGdprConsent;
        if (OutsideServices.Current.Ads is not { } ads || !Zandrel.ApplovinMaxAdapter.IsAlive()) return;
        if (!LaundryRemoteConfig.Current.removeBanner)
        {
            ads.Banner.Loaded += OnBannerLoaded;
            ads.Banner.Clicked += () => Report("clicked", "banner");
            Zandrel.ApplovinMaxAdapter.LoadBannerAd();
        }
        ads.Interstitial.RevenuePaid += _ => Report("reward_received", "interstitial");
        ads.Interstitial.Clicked += () => Report("clicked", "interstitial");
        ads.Interstitial.DisplayFailed += _ => Report("failed_show", "interstitial");
        // No break comes soon after a rewarded advertisement.
        ads.Rewarded.Displayed += InterstitialHandler.ResetTimer;
        ads.Rewarded.Hidden += InterstitialHandler.ResetTimer;
        ads.Rewarded.Clicked += () => Report("clicked", "rewarded_video");
        ads.Rewarded.DisplayFailed += _ => Report("failed_show", "rewarded_video");
        ads.Rewarded.RevenuePaid += _ =>
        {
            AnalyticsManager.Instance.SendEvent(RewardAdCompletedEventName);
            Report("reward_received", "rewarded_video");
        };
    }

    protected override void OnEnable()
    {
        InterstitialHandler.onDue += ShowDue;
        BuildingEvents.onViewWanted += DisplayRewardedAd;
    }

    protected override void OnDisable()
    {
        InterstitialHandler.onDue -= ShowDue;
        BuildingEvents.onViewWanted -= DisplayRewardedAd;
    }

    void ShowDue()
    {
        if (!IsSkippingInters) TryShowingInterstitialAds();
    }

    /// <summary>Passes on what the player answered.</summary>
    public static void SetGdprConsent(bool isGiven)
    {
        if (OutsideServices.Current.Ads is { } ads) ads.ArePersonal = isGiven;
    }

    public void SetNoAds(bool isOff) => IsAdsOff = isOff;

    /// <summary>For good, and the banner with them.</summary>
    public void EndBreaks()
    {
        SetNoAds(true);
        HideBanner();
    }

    /// <summary>Starts the way to a break, which may lead over proposals and a present. False if there is none.</summary>
    public bool TryShowingInterstitialAds()
    {
        if (IsAdsOff || _showingAds) return false;
        if (HasInterPopUp)
        {
            onInterstitialTimeSatisfied.Raise();
            return true;
        }
        _showingAds = true;
        proposer.InterstitialProposalHandler.ShowProposalsPrior(AfterProposalsShown);
        return true;
    }

    /// <summary>Whoever has just bought something isn't bothered, nor is somebody on his way to another place.</summary>
    public void AfterProposalsShown(bool isPurchased)
    {
        if (isPurchased || SceneManager.Instance.isSceneChanging)
        {
            ResetInterFrequency();
            _showingAds = false;
        }
        else if (IsInterstitialAdsReady)
        {
            ResetInterFrequency();
            StartRoutine(ShowInterstitialAd());
        }
        else
        {
            if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.LoadInterstitial();
            InterstitialHandler.DelayInterstitialTimer(RetryDelay);
            _showingAds = false;
        }
    }

    /// <summary>A break is over, or was let off.</summary>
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
            ActivityTracker.Current.RecordInterstitial();
            Zandrel.ApplovinMaxAdapter!.ShowInterstitialAd(callback);
        }
        else
        {
            Report("failed_show", "interstitial");
            callback.Raise(false);
        }
    }

    /// <summary>Calls back with true when the reward was earned, with false when there was none to be had.</summary>
    public void DisplayRewardedAd(Action<bool> callback)
    {
        if (isSkippingRewardedAd) callback(true);
        else if (IsRewardedAdsReady) Zandrel.ApplovinMaxAdapter!.ShowRewardedAd(callback);
        else
        {
            callback(false);
            Report("failed_show", "rewarded_video");
        }
    }

    public void HideBanner()
    {
        PLogger.LogKZ2("Hide banner");
        _isBannerLoaded = false;
        SetActiveBannerClicker(false);
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.HideBannerAd();
    }

    /// <summary>Shows the banner's button only together with a banner and where nothing lies in its way.</summary>
    public void SetActiveBannerClicker(bool isActive) =>
        bannerButton.parentRect.Object.Active = isActive && !bannerButtonLock && !IsAdsOff && _isBannerLoaded;

    /// <summary>For screens that the button would lie on.</summary>
    public void LockBannerButton(bool isLocked)
    {
        bannerButtonLock = isLocked;
        SetActiveBannerClicker(!isLocked);
    }

    /// <summary>Whoever owns anything that ends the breaks has none, wherever and whenever he got it.</summary>
    protected override void OnStart()
    {
        IAPManager.Instance.OnPurchaseCompleted += OnPurchaseCompleted;
        if (IAPManager.IsInitialized) EndBreaksOfOwner();
        else IAPManager.Instance.OnInitialized += (success, _) =>
        {
            if (success) EndBreaksOfOwner();
        };
    }

    protected override void OnFrame()
    {
        if (_hadReward == IsRewardedAdsReady) return;
        _hadReward = !_hadReward;
        onRewardedAdsChange.Raise();
    }

    /// <summary>The first one lets the player settle in.</summary>
    void OnBannerLoaded()
    {
        PLogger.LogKZ2("Banner ad loaded");
        CoroutineExecuter.InvokeDelayedInGame(this, _isFirstBannerLoaded ? 0 : BannerShowDelay, () =>
        {
            if (IsAdsOff)
            {
                PLogger.LogKZ2("there is no ads so I cant show banner!");
                return;
            }
            _isBannerLoaded = true;
            SetActiveBannerClicker(true);
            Zandrel.ApplovinMaxAdapter!.ShowBannerAd();
            Report("show", "banner");
        });
        _isFirstBannerLoaded = true;
    }

    /// <summary>The break's screen, the break, and a thank-you once time runs again.</summary>
    IEnumerator ShowInterstitialAd()
    {
        yield return Breaker.Show();
        InputManager.Instance.ResetAxis();
        InputManager.Instance.SetJoystickActive(false, InstanceId);
        Clock.TimeScale = BreakTimeScale;
        _holdsGame = true;
        if (LaundryRemoteConfig.Current.adBreakPopupCondition == AdBreakPopupCondition.NewPicture)
            MenuManager.Instance.DetergentClaimPopup.ShowMainThread(DetergentClaimDelay);
        else MenuManager.Instance.ClaimPopup.ShowMainThread(ClaimDelay);
        CheckTimeScale();
        DisplayInterstitialAd(_ => HideAdBreakUI());
    }

    /// <summary>Gives the game back, once.</summary>
    void HideAdBreakUI()
    {
        if (!_holdsGame) return;
        _holdsGame = _showingAds = false;
        ResetInterFrequency();
        Breaker.Hide();
        // Whoever pauses the game meanwhile keeps it paused.
        if (Clock.TimeScale == BreakTimeScale) Clock.TimeScale = 1;
        InputManager.Instance.SetJoystickActive(true, InstanceId);
    }

    /// <summary>No service can hold the game for longer than that, whatever happens to it.</summary>
    void CheckTimeScale()
    {
        _guard?.Stop();
        _guard = StartRoutine(CoroutineExecuter.Cor(LongestBreak, () =>
        {
            if (!_holdsGame) return;
            AnalyticsManager.Instance.SendEvent("bug:interstitial:global:time_scale");
            HideAdBreakUI();
        }));
    }

    void OnPurchaseCompleted(ZandrelSDK.DataModels.IAPProduct product)
    {
        if (product.ContainsNoAds) EndBreaks();
    }

    void EndBreaksOfOwner()
    {
        if (Zandrel.IAPAdapter!.Products.Any(product => product.ContainsNoAds && IAPManager.Instance.Owns(product.Id))) EndBreaks();
    }

    static void Report(string action, string type)
    {
        var settings = ZandrelSettings.Instance;
        AnalyticsManager.Instance.EventPusher.PushAdEvent(action, type, type switch
        {
            "banner" => settings.ApplovinMaxBannerAdUnitId,
            "interstitial" => settings.ApplovinMaxInterstitialAdUnitId,
            _ => settings.ApplovinMaxRewardedAdUnitId,
        });
    }
}
