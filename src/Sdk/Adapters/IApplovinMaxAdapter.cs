namespace ZandrelSDK;

/// <summary>Which ads there are, from the fetched configuration.</summary>
public record struct AdConfig(
    bool IsAdsOff, bool IsBannerAdsEnabled, bool IsInterstitialAdsEnabled, bool IsRewardedAdsEnabled, bool IsMRecAdsEnabled,
    bool IsLoadAdsOnStart, bool IsInterstitialTimeBased, int InterstitialFrequency, bool? IsCallbackOnMainThread);

/// <summary>What an ad earned, for the attribution service.</summary>
public sealed record AdRevenue
{
    public string Source { get; init; } = "";
    public double? Revenue { get; init; }
    public string Currency { get; init; } = "";
    public int? AdImpressionsCount { get; init; }
    public string AdRevenueNetwork { get; init; } = "";
    public string AdRevenueUnit { get; init; } = "";
    public string AdRevenuePlacement { get; init; } = "";
    public string NetworkPlacement { get; init; } = "";
    public string AdFormat { get; init; } = "";
    public string CreativeIdentifier { get; init; } = "";
}

/// <summary>What became of a small ad.</summary>
public enum AdUnitStatus { Loading, Showing, Hidden, Destroyed }

/// <summary>Ads. Whatever can't be shown is answered with false.</summary>
public interface IApplovinMaxAdapter : IAdapter, IStarter<AdConfig>
{
    event Action? OnInterstitialAdReady;
    event Action? OnRewardedAdReady;

    bool IsInterstitialAdReady { get; }

    bool IsRewardedAdReady { get; }

    /// <summary>Keeps interstitials from coming by themselves.</summary>
    bool IsPauseInterstitial { get; set; }

    void LoadInterstitial();

    void LoadRewardedAd();

    /// <summary>Shows an interstitial and answers once: true when there was one to show.</summary>
    void ShowInterstitialAd(Action<bool>? onComplete);

    /// <summary>Shows a rewarded ad and answers once: true when the reward was earned.</summary>
    void ShowRewardedAd(Action<bool>? onComplete);

    void LoadBannerAd();

    void ShowBannerAd();

    void HideBannerAd();

    /// <summary>Removes the banner for the rest of the run.</summary>
    void DestroyBannerAd();

    void LoadMRecAd();

    void ShowMRecAd();

    void HideMRecAd();

    /// <summary>Removes the small ad beside the game for the rest of the run.</summary>
    void DestroyMRecAd();

    void PauseInterstitialTimer();

    void ResumeInterstitialTimer();

    void ShowMediationDebugger();
}
