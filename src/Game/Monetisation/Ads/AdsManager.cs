using _Game.Scripts;
using PlovikStudio.Ads.InterstitialSystem;
using PlovikStudio.Utilities;
using Quenvar.Engine;
using Quenvar.Services;
using ZandrelSDK;

namespace PlovikStudio.Ads;

/// <summary>Where the game asks for advertisements. Lives in the managers scene for the whole run.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    public const string RewardAdCompletedEventName = "rw_ad_completed";

    /// <summary>For testers: rewards come without anything being shown.</summary>
    public static bool isSkippingRewardedAd;

    static AdsManager() => Statics.OnReset(() => isSkippingRewardedAd = false);

    public bool IsInitialized => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInitialized;

    public bool IsRewardedAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsRewardedAdReady;

    /// <summary>The player has paid for the end of all breaks.</summary>
    public bool IsAdsOff { get; private set; }

    /// <summary>Until the next rewarded advertisement, or 0 if that can't be told.</summary>
    public float SecondsToReward => OutsideServices.Current.Ads?.Rewarded.Wait ?? 0;

    public void SetNoAds(bool isOff) => IsAdsOff = isOff;

    /// <summary>Calls back with true when the reward was earned, with false when there was none to be had.</summary>
    public void DisplayRewardedAd(Action<bool> callback)
    {
        if (isSkippingRewardedAd) callback(true);
        else if (IsRewardedAdsReady) Zandrel.ApplovinMaxAdapter!.ShowRewardedAd(callback);
        else callback(false);
    }

    /// <summary>Whether something was shown. There is nothing to show between scenes of play yet.</summary>
    public bool TryShowingInterstitialAds() => false;

    /// <summary>No interstitial comes soon after a rewarded advertisement.</summary>
    protected override void OnStart()
    {
        if (OutsideServices.Current.Ads?.Rewarded is not { } unit) return;
        unit.Displayed += InterstitialHandler.ResetTimer;
        unit.Hidden += InterstitialHandler.ResetTimer;
        unit.RevenuePaid += _ => AnalyticsManager.Instance.SendEvent(RewardAdCompletedEventName);
    }
}
