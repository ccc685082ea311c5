using PlovikStudio.Utilities;
using Quenvar.Engine;
using ZandrelSDK;

namespace PlovikStudio.Ads;

/// <summary>Where the game asks for advertisements. Lives in the managers scene for the whole run.</summary>
public sealed partial class AdsManager : Singleton<AdsManager>
{
    public bool IsInitialized => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsInitialized;

    public bool IsRewardedAdsReady => Zandrel.ApplovinMaxAdapter.IsAlive() && Zandrel.ApplovinMaxAdapter.IsRewardedAdReady;

    /// <summary>Calls back with true when the reward was earned, with false when there was none to be had.</summary>
    public void DisplayRewardedAd(Action<bool> callback)
    {
        if (IsRewardedAdsReady) Zandrel.ApplovinMaxAdapter!.ShowRewardedAd(callback);
        else callback(false);
    }
}
