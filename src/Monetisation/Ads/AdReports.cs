using ZandrelSDK;

namespace Quenvar.Monetisation;

/// <summary>What analytics hears of ads.</summary>
static class AdReports
{
    extension(AnalyticsManager analytics)
    {
        /// <param name="action">What became of the ad.</param>
        /// <param name="type">The banner, an ad break or a rewarded ad, in the words of analytics.</param>
        public void SendAdEvent(string action, string type)
        {
            var settings = ZandrelSettings.Instance;
            analytics.EventPusher.PushAdEvent(action, type, type switch
            {
                "banner" => settings.ApplovinMaxBannerAdUnitId,
                "interstitial" => settings.ApplovinMaxInterstitialAdUnitId,
                _ => settings.ApplovinMaxRewardedAdUnitId,
            });
        }
    }
}
