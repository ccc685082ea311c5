namespace ZandrelSDK;

/// <summary>Whether the service layer writes log lines.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ZandrelLogLevel>))]
public enum ZandrelLogLevel
{
    [JsonStringEnumMemberName("debug")] Debug,
    [JsonStringEnumMemberName("suppress")] Suppress,
}

/// <summary>How the service layer is set up: its server, its patience, and the keys of the outside services. Part of settings.json.</summary>
public sealed class ZandrelSettings
{
    /// <summary>Key of the services that stand in for real ones. An empty key would switch them off.</summary>
    const string HouseKey = "house";

    /// <summary>Root address of the maker's server. Without one nothing is sent and nobody waits for answers.</summary>
    public string address = "";

    /// <summary>Who the game is to the server, and the key that signs what it sends. Neither is ever logged.</summary>
    public string appId = "", appSecret = "";

    /// <summary>Address that players write to for help.</summary>
    public string supportMail = "";

    public bool isConsentFlowActive = true;
    public bool isCmpDebugActive;

    /// <summary>Seconds that a start waits for the server's greeting.</summary>
    public float openTimeout = 8;

    public int openMaxRetryAttempts = 5;
    public int openRetryDelaySeconds = 2;
    public ZandrelLogLevel logLevel;
    public string adjustAndroidAppToken = HouseKey;
    public string applovinMaxSdkKey = HouseKey;
    public string applovinMaxAndroidInterstitialAdUnitId = HouseKey;
    public string applovinMaxAndroidRewardedAdUnitId = HouseKey;
    public string applovinMaxAndroidBannerAdUnitId = HouseKey;
    public string applovinMaxAndroidMRecAdUnitId = HouseKey;
    public bool isBannerBackgroundTransparent = true;
    public string facebookAppId = HouseKey;
    public string facebookClientToken = HouseKey;

    /// <summary>The store sells the products that it has itself instead of those that the game names.</summary>
    public bool useIAPCatalog;

    public static ZandrelSettings Instance => Quenvar.Common.Settings.Current.Zandrel;

    [JsonIgnore] public bool HasServer => address.Length > 0;
    [JsonIgnore] public string AdjustAppToken => adjustAndroidAppToken.Trim();
    [JsonIgnore] public string ApplovinMaxSdkKey => applovinMaxSdkKey.Trim();
    [JsonIgnore] public string ApplovinMaxInterstitialAdUnitId => applovinMaxAndroidInterstitialAdUnitId.Trim();
    [JsonIgnore] public string ApplovinMaxRewardedAdUnitId => applovinMaxAndroidRewardedAdUnitId.Trim();
    [JsonIgnore] public string ApplovinMaxBannerAdUnitId => applovinMaxAndroidBannerAdUnitId.Trim();
    [JsonIgnore] public string ApplovinMaxMRecAdUnitId => applovinMaxAndroidMRecAdUnitId.Trim();
    [JsonIgnore] public string FacebookAppId => facebookAppId.Trim();
    [JsonIgnore] public string FacebookClientToken => facebookClientToken.Trim();

    /// <summary>What the native side needs to know when it starts.</summary>
    public string GetInternalJsonSettings() => CompactJson.Write(new Dictionary<string, object?>
    {
        ["isConsentFlowActive"] = isConsentFlowActive, ["isCmpDebug"] = isCmpDebugActive,
    });
}
