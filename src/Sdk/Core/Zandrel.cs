namespace ZandrelSDK;

/// <summary>The one door to the outside services. Everybody asks here; start-up opens it.</summary>
public static class Zandrel
{
    public const string SdkVersionString = "v0.7.9";

    public static bool IsReady => Core.IsReady;

    public static ZandrelSettings Settings => ZandrelSettings.Instance;

    /// <summary>The server's switches.</summary>
    public static AppSettings AppSettings => Core.AppSettings;

    /// <summary>Id that the server knows this installation by. Certain once the service layer has started.</summary>
    public static string ZandrelId => WarnIfEarly(nameof(ZandrelId)).ZandrelId;

    /// <summary>Id that this installation gave itself.</summary>
    public static string ClientId => WarnIfEarly(nameof(ClientId)).ClientId;

    /// <summary>Id that is the same for everything that this installation runs, also after a reset.</summary>
    public static string VendorId => Core.VendorId;

    public static string BundleId => Core.BundleId;

    public static bool IsFirstOpen => Core.isFirstOpen;

    public static string CountryCode => Core.countryCode;

    public static string Platform => ZandrelCore.Platform;

    /// <summary>Token for push messages. Never log it.</summary>
    public static string? DevicePushToken => Core.devicePushToken;

    public static IFirebaseAdapter? FirebaseAdapter => AdapterLoader.GetAdapter<IFirebaseAdapter>();
    public static IIAPAdapter? IAPAdapter => AdapterLoader.GetAdapter<IIAPAdapter>();
    public static IApplovinMaxAdapter? ApplovinMaxAdapter => AdapterLoader.GetAdapter<IApplovinMaxAdapter>();
    public static IAdjustAdapter? AdjustAdapter => AdapterLoader.GetAdapter<IAdjustAdapter>();
    public static IFacebookAdapter? FacebookAdapter => AdapterLoader.GetAdapter<IFacebookAdapter>();
    public static INakamaAdapter? NakamaAdapter => AdapterLoader.GetAdapter<INakamaAdapter>();

    static ZandrelCore Core => ZandrelCore.Instance;

    /// <summary>Starts all services. <see cref="ZandrelCallbacks.OnSDKInitialized"/> follows, whatever happens to them.</summary>
    public static void Initialize() => Core.Init();

    public static string? TestBridge(string text) => Core.Plugin.TestBridge(text);

    public static string GetSdkVersion() => Core.Plugin.GetSdkVersion();

    public static string GetAppVersion() => Core.Plugin.GetAppVersion() ?? "";

    public static string GetAppBuildNumber() => Core.Plugin.GetAppBuildNumber() ?? "";

    public static string GetConsentStatus() => Core.Plugin.GetConsentStatus();

    /// <summary>Id that lists of testers know this device by.</summary>
    public static string GetAdvertisementId() => Core.Plugin.GetAdvertisementId() ?? "";

    public static void ShowTermsOfServicePopup(bool isForced) => Core.ComplianceHandler.ShowTermsOfServicePopup(isForced);

    public static void ShowAlert(string title, string message) => Core.Plugin.ShowAlert(title, message);

    /// <summary>Tells the player that he must update. There is no way back into the game from this dialog.</summary>
    public static void ShowForceUpdate(string? title, string? message) => Core.Plugin.ShowForceUpdate(
        title is { Length: > 0 } ? title : "Update Available", message is { Length: > 0 } ? message : "Please update your app from the store.");

    /// <summary>Starts a mail to those who help players.</summary>
    public static void ShowSupportView(string subject, string body) =>
        URLHandler.SendEmail(Settings.supportMail, subject, $"{body}\n\nPlovik ID: {Core.ZandrelId}\nIDFV: {VendorId}");

    public static void Event(string name, int level = -1, Params? parameters = null) => Core.SendCustomEvent(name, level, parameters: parameters);

    public static void LevelStarted(int level, string levelName, Params? parameters = null)
    {
        DiagnosticUtils.Instance.SetCurrentLevel(level, levelName);
        Core.SendCustomEvent("start", level, levelName, 0, parameters);
    }

    public static void LevelSucceeded(int level, string levelName, Params? parameters = null) => EndLevel("success", level, levelName, parameters);

    public static void LevelFailed(int level, string levelName, Params? parameters = null) => EndLevel("fail", level, levelName, parameters);

    public static void Transaction(string name, int level, string source, long amount, long remainAmount, Params? parameters = null) =>
        Core.TransactionEvent(name, level, source, amount, remainAmount, parameters);

    public static void AdImpression(string name, Params? parameters = null) =>
        Core.SendActivityEvent(ActivityKind.AdImpression, name, parameters: parameters);

    /// <summary>Addresses of pictures for players; null if the server doesn't answer.</summary>
    public static Task<AvatarResponse?> GetAvatars() => Core.GetAvatars();

    static void EndLevel(string name, int level, string levelName, Params? parameters) =>
        Core.SendCustomEvent(name, level, levelName, DiagnosticUtils.Instance.CalculateCurrentLevelTime(), parameters);

    static ZandrelCore WarnIfEarly(string name)
    {
        if (!IsReady)
            ZandrelLogger.LogAlways($"Zandrel id is not ready yet!\nYou should listen `ZandrelCallbacks.OnSDKInitialized` event before using {name}",
                ZandrelLogType.Warning);
        return Core;
    }
}
