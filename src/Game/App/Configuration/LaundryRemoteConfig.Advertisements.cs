using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// When advertisements come.
public partial class LaundryRemoteConfig
{
    /// <summary>Seconds between interstitials, by map.</summary>
    [JsonPropertyName("interstitialFrequency")] public int interstitialFrequency = 80;
    [JsonPropertyName("carpet_interstitial_frequency")] public int carpetInterstitialFrequency = 70;
    [JsonPropertyName("carwash_interstitial_frequency")] public float carwashInterstitialFrequency = 180;

    /// <summary>Seconds from the purchase that starts them to the first interstitial.</summary>
    [JsonPropertyName("carpet_first_inter_delay")] public float firstInterDelayCarpet = 90;
    [JsonPropertyName("carwash_first_inter_delay")] public float firstInterDelayCarwash = 90;

    /// <summary>The building whose purchase starts interstitials in the car wash.</summary>
    [JsonPropertyName("carwash_inter_building")] public string carwashInterBuilding = "car_washing_service_2";

    /// <summary>Seconds by which a popup puts the next interstitial off.</summary>
    [JsonPropertyName("interstitial_delay_time")] public float interstitialDelayTime = 10;

    /// <summary>The like for the hiring popup.</summary>
    [JsonPropertyName("interstitial_hr_delay_time")] public float interstitialHrDelayTime = 20;

    /// <summary>The building whose purchase starts the offers before interstitials.</summary>
    [JsonPropertyName("interstitial_trigger_building")] public string interstitialTriggerBuilding = "washing_machine_1";

    /// <summary>What is offered before interstitials.</summary>
    [JsonPropertyName("inter_container"), JsonConverter(typeof(DictionaryConverter))]
    public InterContainer InterContainer = new();

    /// <summary>The break screen before an advertisement.</summary>
    [JsonPropertyName("ad_break_popup_condition"), JsonConverter(typeof(EnumConverter))]
    public AdBreakPopupCondition adBreakPopupCondition = AdBreakPopupCondition.NewPicture;

    /// <summary>Who counts as idle.</summary>
    [JsonPropertyName("afk_controller_container"), JsonConverter(typeof(DictionaryConverter))]
    public AfkControllerContainer AfkControllerContainer = new();

    /// <summary>No banners.</summary>
    [JsonPropertyName("remove_banner")] public bool removeBanner = true;

    /// <summary>What the button that removes advertisements opens.</summary>
    [JsonPropertyName("no_ads_showing_state")] public NoAdsShowingStates noAdsShowingState = NoAdsShowingStates.Default;

    /// <summary>That button waits for the end of the tutorial.</summary>
    [JsonPropertyName("noAdsButtonShowAfterTutorial")] public bool noAdsButtonShowAfterTutorial;

    /// <summary>Seconds before it shows.</summary>
    [JsonPropertyName("noAdsButtonShowDelay")] public int noAdsButtonShowDelay;
}
