/*
 * Offers interstitial, rewarded and banner advertisements behind one configuration. Start-up
 * reaches this adapter twice: StartService only reports progress, and StartWith later brings the
 * fetched configuration and starts the service. Until then no format exists, so loading does
 * nothing and showing answers false at once.
 */
using Quenvar.Engine;
using Quenvar.Services;
using ZandrelSDK;

namespace ZandrelApplovinMax;

/// <summary>Advertisements. The service itself starts only once the fetched configuration says which there are.</summary>
public sealed class ApplovinMaxAdapter : BaseAdapter<ApplovinMaxAdapter>, IApplovinMaxAdapter
{
    AdFormat? _interstitial, _rewarded;

    public event Action? OnInterstitialAdReady, OnRewardedAdReady;

    public override int Order => 2;

    public AdConfig StarterConfig { get; private set; }

    /// <summary>
    /// IsAdsOff holds back interstitials and banners only; rewarded ones depend on their own
    /// switch.
    /// </summary>
    public bool IsInterstitialAdReady => !StarterConfig.IsAdsOff && _interstitial is { IsReady: true };

    public bool IsRewardedAdReady => _rewarded is { IsReady: true };

    protected override Tag Tag => Tag.ZandrelApplovinMax;

    /// <summary>None if there are to be none.</summary>
    IAdBanner? Banner => StarterConfig is { IsBannerAdsEnabled: true, IsAdsOff: false } ? OutsideServices.Current.Ads?.Banner : null;

    public void StartWith(AdConfig config)
    {
        StarterConfig = config;
        Start(OutsideServices.Current.Ads, () =>
        {
            var ads = OutsideServices.Current.Ads!;
            // A format that is switched off stays null, and the null checks in the loading and
            // showing methods turn that into nothing loaded and an answer of false.
            if (config.IsInterstitialAdsEnabled) _interstitial = new(ads.Interstitial, hasReward: false, () => OnInterstitialAdReady.Raise());
            if (config.IsRewardedAdsEnabled) _rewarded = new(ads.Rewarded, hasReward: true, () => OnRewardedAdReady.Raise());
            if (config.IsLoadAdsOnStart)
            {
                _interstitial?.Load();
                _rewarded?.Load();
            }
            InvokeOnInitialized(true, "");
        });
    }

    public void LoadInterstitial()
    {
        if (!StarterConfig.IsAdsOff) _interstitial?.Load();
    }

    public void ShowInterstitialAd(Action<bool>? onComplete)
    {
        if (IsInterstitialAdReady) _interstitial!.Show(onComplete);
        else onComplete.Raise(false);
    }

    public void ShowRewardedAd(Action<bool> onComplete)
    {
        if (IsRewardedAdReady) _rewarded!.Show(onComplete);
        else onComplete(false);
    }

    public void LoadBannerAd() => Banner?.Load();

    public void ShowBannerAd() => Banner?.Show();

    public void HideBannerAd() => Banner?.Hide();

    /// <summary>
    /// Gives no result yet. That comes from StartWith, which ZandrelCore calls after its round
    /// through the adapters.
    /// </summary>
    protected override void StartService() => InvokeOnProgressChanged(1);
}
