/*
 * Gives typed access to the fetched values that ads, rating, offline play and the game server
 * depend on. RemoteConfig<T> builds a whole new record at each Set, so a key that is missing from
 * the new texts goes back to its default here and doesn't keep the value fetched before. Values
 * arrive as texts, which is why maps and nested records carry a converter that reads JSON from
 * inside a string.
 */
using ZandrelSDK.Core.Utilities.Converters;

namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>The keys that the service layer itself reads. The game's own record derives from it.</summary>
public class RemoteConfigData
{
    /// <summary>
    /// Has no initializer and so starts as false: ads are not switched off until a fetched value
    /// says so.
    /// </summary>
    [JsonPropertyName("ads_off")] public bool IsAdsOff { get; set; }
    [JsonPropertyName("load_ads_start")] public bool IsLoadAdsOnStart { get; set; } = true;
    [JsonPropertyName("inter_enabled")] public bool IsInterstitialEnabled { get; set; } = true;
    [JsonPropertyName("inter_time_based")] public bool IsInterstitialTimeBased { get; set; }

    /// <summary>Seconds between two interstitials.</summary>
    [JsonPropertyName("inter_freq")] public int InterstitialFrequency { get; set; } = 80;
    [JsonPropertyName("banner_enabled")] public bool IsBannerEnabled { get; set; } = true;
    [JsonPropertyName("rewarded_enabled")] public bool IsRewardedEnabled { get; set; } = true;
    [JsonPropertyName("mrec_enabled")] public bool IsMRecEnabled { get; set; }
    [JsonPropertyName("app_rating_enabled")] public bool IsAppRatingEnabled { get; set; } = true;
    [JsonPropertyName("app_rating_time_based")] public bool IsAppRatingTimeBased { get; set; }
    [JsonPropertyName("app_rating_duration")] public long AppRatingDuration { get; set; } = 120;
    [JsonPropertyName("offline_play_enabled")] public bool IsOfflinePlayEnabled { get; set; } = true;

    /// <summary>Attribution tokens by store product.</summary>
    [JsonPropertyName("adjust_event_tokens"), JsonConverter(typeof(DictionaryConverter))]
    public Dictionary<string, PlatformData>? AdjustEventTokens { get; set; }

    /// <summary>
    /// Null until a value is read. A nested object without a port keeps 443, and ServerKey can't
    /// come in this way because JSON skips that member.
    /// </summary>
    [JsonPropertyName("nakama"), JsonConverter(typeof(DictionaryConverter))]
    public NakamaConfig? NakamaConfig { get; set; }

    /// <summary>Advertising ids of testers by name.</summary>
    [JsonPropertyName("premium_users"), JsonConverter(typeof(DictionaryConverter2))]
    public Dictionary<string, string>? PremiumUsers { get; set; }

    /// <summary>Ads answer on the main thread.</summary>
    [JsonPropertyName("is_ad_callback_on_main_thread")] public bool IsAdCallbackOnMainThread { get; set; }
}
