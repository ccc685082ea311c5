/*
 * Declares further keys of the same configuration record, all plain values that need no converter.
 * An initialiser stands only when the key is absent; a value that arrives replaces it.
 */
namespace PlovikStudio.RemoteConfigs;

// Keys that the service still sends and nothing reads.
public partial class LaundryRemoteConfig
{
    /// <summary>
    /// The JSON key differs from the member's name, so renaming the member leaves the mapping
    /// intact, while changing the key breaks it.
    /// </summary>
    [JsonPropertyName("level_one_vip_customer_earn_value")] public float vipCustomerEarnValue = 125;
    [JsonPropertyName("shoe_volume")] public int shoeVolume = 5;
    [JsonPropertyName("shoe_vip_customer_earn_value")] public float shoeVipCustomerEarnValue = 500;
    [JsonPropertyName("has_shoe_expand")] public bool hasShoeExpand = true;
    [JsonPropertyName("has_afk_control")] public bool hasAfkControl = true;
    [JsonPropertyName("afk_time_duration")] public int afkTimeDuration = 1;
    [JsonPropertyName("noAdsButtonPositionIsTop")] public bool noAdsButtonPositionIsTop;
    /// <summary>
    /// Independent of the switch above: the two have separate keys, and nothing here keeps them in
    /// agreement.
    /// </summary>
    [JsonPropertyName("no_ads_button_position")] public NoAdsButtonPositions noAdsButtonPosition = NoAdsButtonPositions.TopLeft;
    [JsonPropertyName("is_admob_impression_active")] public bool isAdmobImpressionActive;
    /// <summary>
    /// Null when the key brings no value, which differs from an empty text.
    /// </summary>
    [JsonPropertyName("adMobNetworkName")] public string? adMobNetworkName;
    [JsonPropertyName("isShowConsentFlowPopup")] public bool isShowConsentFlowPopup;
    [JsonPropertyName("api_request_frequency")] public int apiRequestFrequency = 5;
    [JsonPropertyName("isStackZoomCamActive")] public bool isStackZoomCamActive;
    [JsonPropertyName("backgroundMusic")] public int backgroundMusic = 1;
    /// <summary>
    /// Text, since a version of three parts is not a number.
    /// </summary>
    [JsonPropertyName("app_version")] public string appVersion = "2.17.1";
    [JsonPropertyName("app_version_message")] public string? appVersionMessage;
    [JsonPropertyName("app_version_update_required")] public bool appVersionUpdateRequired = true;
    [JsonPropertyName("app_version_force_update_required")] public bool appVersionForceUpdateRequired;
    [JsonPropertyName("check_requirement_after_time")] public int checkRequirementAfterTime = 10;
    [JsonPropertyName("has_exit_save")] public bool hasExitSave = true;
    [JsonPropertyName("smart_look_fps")] public int smartLookFps = 10;
}
