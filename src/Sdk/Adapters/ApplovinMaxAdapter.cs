/*
 * Loads and shows four kinds of ads and reports what the full-screen ones earn. The start has two
 * stages: StartService only checks the key, and later AdapterStart calls StartWith with the
 * fetched configuration, which starts the service, lets SetUp make the permitted units and then
 * reports success. A unit that wasn't made stays null, so loading or hiding it does nothing and
 * showing a full-screen ad answers false. OnFrame counts the time between interstitials and goes
 * through the same ShowInterstitialAd as other callers.
 */
using ZandrelSDK;

namespace ZandrelApplovinMax;

/// <summary>
/// Ads. The service itself starts only once the fetched configuration says which there are.
/// If that asks for it, interstitials come by themselves from time to time.
/// </summary>
public sealed class ApplovinMaxAdapter : BaseAdapter<ApplovinMaxAdapter>, IApplovinMaxAdapter
{
    const string LogTag = "Ads";

    /// <summary>Seconds until the next look if an interstitial is due and none is ready.</summary>
    const float RetryDelay = 10;

    FullScreenAdUnit? _interstitial, _rewarded;
    BannerUnit? _banner, _mRec;
    float _secondsSinceInterstitial;

    public event Action? OnInterstitialAdReady, OnRewardedAdReady;

    public override int Order => 2;

    public AdConfig StarterConfig { get; private set; }

    public bool IsInterstitialAdReady => !StarterConfig.IsAdsOff && _interstitial is { IsReady: true };

    /// <summary>
    /// IsAdsOff isn't asked here or in SetUp for this kind, so rewarded ads stay available when the
    /// others are off.
    /// </summary>
    public bool IsRewardedAdReady => _rewarded is { IsReady: true };

    /// <summary>
    /// Stops only the counting in OnFrame: a timer paused at 20 seconds goes on from 20, and a
    /// direct call of ShowInterstitialAd still works meanwhile.
    /// </summary>
    public bool IsPauseInterstitial { get; set; }

    /// <summary>
    /// Destroyed also stands for a banner that SetUp never made.
    /// </summary>
    public AdUnitStatus BannerStatus => _banner?.Status ?? AdUnitStatus.Destroyed;

    public AdUnitStatus MRecStatus => _mRec?.Status ?? AdUnitStatus.Destroyed;

    protected override Tag Tag => Tag.ZandrelApplovinMax;

    public void StartWith(AdConfig config)
    {
        // Has to be stored before the start, because SetUp decides by it which units to make.
        StarterConfig = config;
        ZandrelLogger.Log($"StartWith AdConfig:{config}", LogTag);
        InvokeOnProgressChanged(BegunShare);
        Start(OutsideServices.Current.Ads, () =>
        {
            // The units are made before success is reported, so that whoever reacts to it finds
            // them.
            SetUp(OutsideServices.Current.Ads!, ZandrelSettings.Instance);
            InvokeOnInitialized(success: true, "");
            InvokeOnProgressChanged(1);
        });
    }

    public void LoadInterstitial()
    {
        if (!StarterConfig.IsAdsOff) _interstitial?.Load();
    }

    public void LoadRewardedAd() => _rewarded?.Load();

    public void ShowInterstitialAd(Action<bool>? onComplete)
    {
        if (!CheckInitialized() || !IsInterstitialAdReady)
        {
            onComplete.Raise(false);
            return;
        }
        // An interstitial that other code asks for starts the wait in OnFrame anew as well; a
        // rewarded ad leaves the timer as it is.
        _secondsSinceInterstitial = 0;
        _interstitial!.Show(onComplete);
    }

    public void ShowRewardedAd(Action<bool>? onComplete)
    {
        if (CheckInitialized() && IsRewardedAdReady) _rewarded!.Show(onComplete);
        else onComplete.Raise(false);
    }

    public void LoadBannerAd() => _banner?.Load();

    public void ShowBannerAd()
    {
        if (CheckInitialized()) _banner?.Show();
    }

    public void HideBannerAd()
    {
        if (CheckInitialized()) _banner?.Hide();
    }

    public void DestroyBannerAd() => _banner?.Destroy();

    public void LoadMRecAd() => _mRec?.Load();

    public void ShowMRecAd()
    {
        if (CheckInitialized()) _mRec?.Show();
    }

    public void HideMRecAd()
    {
        if (CheckInitialized()) _mRec?.Hide();
    }

    public void DestroyMRecAd() => _mRec?.Destroy();

    public void PauseInterstitialTimer() => IsPauseInterstitial = true;

    public void ResumeInterstitialTimer() => IsPauseInterstitial = false;

    public void ShowMediationDebugger() => Zandrel.ShowAlert("Advertisements",
        $"Interstitial ready: {IsInterstitialAdReady}\nRewarded ready: {IsRewardedAdReady}\nBanner: {BannerStatus}\nRectangle: {MRecStatus}");

    /// <summary>Only looks for the key: the service itself starts with the configuration.</summary>
    protected override void StartService()
    {
        // With a key nothing is reported yet, since success comes only through StartWith.
        // InitAdapters gets there after its loop over the adapters, so waiting for this one inside
        // the loop would just use up the time limit.
        if (ZandrelSettings.Instance.ApplovinMaxSdkKey.Length > 0) return;
        const string missing = "There is no key for advertisements in the settings, so there are none.";
        ZandrelLogger.LogWarning(missing, LogTag);
        // The failure is reported while the object still exists. HandOnConfiguration asks IsAlive
        // before it calls StartWith.
        InvokeOnInitialized(success: false, missing);
        Scenes.Destroy(Object);
    }

    protected override void OnFrame()
    {
        if (!IsInitialized || !StarterConfig.IsInterstitialTimeBased || StarterConfig.IsAdsOff || IsPauseInterstitial) return;
        _secondsSinceInterstitial += Clock.Delta;
        if (_secondsSinceInterstitial <= StarterConfig.InterstitialFrequency) return;
        if (IsInterstitialAdReady)
        {
            ShowInterstitialAd(null);
            return;
        }
        LoadInterstitial();
        // Sets the timer back just far enough for another look after RetryDelay: with a frequency
        // of 60 it goes on from 50. With a frequency of 5 the difference would be -5, so it starts
        // from 0 and the next look comes after 5 seconds.
        _secondsSinceInterstitial = MathF.Max(0, StarterConfig.InterstitialFrequency - RetryDelay);
    }

    void SetUp(IAds ads, ZandrelSettings settings)
    {
        // Made even if ads are off, because LoadInterstitial and IsInterstitialAdReady ask for
        // that each time; banner and rectangle are left out here instead. The lambda reads the
        // event only when an ad is ready, so listeners that subscribe after SetUp are heard too.
        if (StarterConfig.IsInterstitialAdsEnabled && settings.ApplovinMaxInterstitialAdUnitId.Length > 0)
            _interstitial = new("Interstitial", ads.Interstitial, hasReward: false, () => OnInterstitialAdReady.Raise(),
                paid => ReportIncome(paid, settings.ApplovinMaxInterstitialAdUnitId));
        if (StarterConfig.IsRewardedAdsEnabled && settings.ApplovinMaxRewardedAdUnitId.Length > 0)
            _rewarded = new("Rewarded ad", ads.Rewarded, hasReward: true, () => OnRewardedAdReady.Raise(),
                paid => ReportIncome(paid, settings.ApplovinMaxRewardedAdUnitId));
        if (StarterConfig is { IsBannerAdsEnabled: true, IsAdsOff: false } && settings.ApplovinMaxBannerAdUnitId.Length > 0)
            _banner = new(ads.Banner);
        if (StarterConfig is { IsMRecAdsEnabled: true, IsAdsOff: false } && settings.ApplovinMaxMRecAdUnitId.Length > 0) _mRec = new(ads.Rectangle);
        // Loading at the start covers interstitial, rewarded ad and rectangle; the banner isn't
        // among them.
        if (!StarterConfig.IsLoadAdsOnStart) return;
        LoadInterstitial();
        LoadRewardedAd();
        LoadMRecAd();
    }

    /// <summary>Whether ads have started; warns if not.</summary>
    bool CheckInitialized()
    {
        if (!IsInitialized) ZandrelLogger.LogWarning("Advertisements haven't started, so there is nothing to show or hide.", LogTag);
        return IsInitialized;
    }

    /// <summary>Tells the outside services that want to know what an ad earned.</summary>
    static void ReportIncome(AdIncome paid, string unit)
    {
        if (Zandrel.AdjustAdapter.IsAlive())
            Zandrel.AdjustAdapter.TrackAdRevenue(new()
            {
                Source = "applovin_max_sdk",
                Revenue = paid.Amount,
                Currency = paid.Currency,
                AdRevenueNetwork = paid.Network,
                AdRevenueUnit = unit,
                AdFormat = paid.Format,
            });
        var parameters = new OrderedDictionary<string, object?>
        {
            ["ad_platform"] = "AppLovin",
            ["ad_source"] = paid.Network,
            ["ad_unit_name"] = unit,
            ["ad_format"] = paid.Format,
            ["value"] = paid.Amount,
            ["currency"] = paid.Currency,
        };
        if (Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SendEvent("ad_impression", parameters);
        // The posted action reads the same dictionary later, so nothing may change it after this
        // point.
        MainThread.Post(() => Zandrel.AdImpression("ad_impression", Params.New(parameters)));
    }
}
