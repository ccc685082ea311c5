using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// Guidance, looks, notifications and the program itself.
public partial class LaundryRemoteConfig
{
    /// <summary>Arrows lead through the first minutes; otherwise the camera shows the way.</summary>
    [JsonPropertyName("use_arrow_onboarding")] public bool useArrowOnboarding;

    /// <summary>The arrow that points.</summary>
    [JsonPropertyName("arrow_onboarding_state")] public ArrowOnboardingState ArrowOnboardingState = ArrowOnboardingState.Default;

    /// <summary>Which hints stay: 0 all, 1 none after the tutorial, 2 the first only.</summary>
    [JsonPropertyName("onboarding_canvas_show_condition")] public int onboardingCanvasShowCondition;

    /// <summary>Corners of the shared buttons.</summary>
    [JsonPropertyName("button_positions"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<ButtonType, ButtonPositionState> buttonPositions = DefaultLayout.Buttons();

    /// <summary>Style of the heads-up display.</summary>
    [JsonPropertyName("active_ui_type"), JsonConverter(typeof(EnumConverter))]
    public UIType activeUIType = UIType.Default;

    /// <summary>The new models, colours and light.</summary>
    [JsonPropertyName("new_env_active")] public bool newEnvActive = true;

    /// <summary>The Halloween theme.</summary>
    [JsonPropertyName("is_halloween_active")] public bool isHalloweenActive;

    /// <summary>The joystick works unseen.</summary>
    [JsonPropertyName("disable_joystick_visuals")] public bool disableJoystickVisuals;

    /// <summary>The joystick reaches further.</summary>
    [JsonPropertyName("extend_joystick_radius")] public bool extendJoystickRadius = true;

    /// <summary>Vibration is on from the first start.</summary>
    [JsonPropertyName("android_haptic_enabled")] public bool androidHapticEnabled;

    /// <summary>Notifications by channel and game level.</summary>
    [JsonPropertyName("notification_messages"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, OrderedDictionary<string, List<NotificationMessage>>> notificationMessages = [];

    /// <summary>A lost connection is shown.</summary>
    [JsonPropertyName("noInternetPopup")] public bool noInternetPopup = true;

    /// <summary>Where the settings panel writes to.</summary>
    [JsonPropertyName("contact_us_mail")] public string contactUsMail = "";

    /// <summary>The player is asked for a rating.</summary>
    [JsonPropertyName("isAppRatingActive")] public bool isAppRatingActive = true;

    /// <summary>Seconds of play before he is asked.</summary>
    [JsonPropertyName("appRatingDuration")] public long appRatingDuration = 120;

    /// <summary>What players of older versions are told.</summary>
    [JsonPropertyName("app_version_group"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, AppVersionGroup> appVersions = DefaultVersions.List();

    /// <summary>Events go to the maker's own service too.</summary>
    [JsonPropertyName("is_zandrel_active")] public bool isZandrelActive;

    /// <summary>Sessions are recorded.</summary>
    [JsonPropertyName("is_smart_look_active")] public bool isSmartLookActive;

    /// <summary>Events that start a recording, and how many of them.</summary>
    [JsonPropertyName("smart_look_conditions"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int> smartLookConditions = new() { ["start"] = 1 };
}
