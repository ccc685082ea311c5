namespace ZandrelSDK;

/// <summary>Kinds of dialogs; sent to the native side by name.</summary>
public enum PopupType { Loading, Error, Content }

/// <summary>The bridge to the native side, which each platform has of its own.</summary>
public abstract class ZandrelPlugin
{
    public const string SdkVersion = "0.7.9";

    /// <summary>Reports of requests that have no answer yet. They are kept with the failed ones in case the program dies.</summary>
    public virtual IEnumerable<string> UnansweredRequests => [];

    /// <summary>Takes an event of the native side. One that fails can't do harm there.</summary>
    public static void HandleBackgroundCallback(string eventJson)
    {
        try
        {
            ZandrelCallbacks.ForwardEvent(eventJson);
        }
        catch (Exception failure)
        {
            if (CompactJson.Read(eventJson) is IReadOnlyDictionary<string, object?> members)
                ZandrelLogger.LogError($"Unable to notify due to an error in the callback '{Utils.GetStringFromDictionary(members, "name")}' "
                    + $"due to exception: {failure.Message}");
            ZandrelLogger.LogException(failure);
        }
    }

    /// <summary>Starts the native side. The event "OnPluginInitialized" follows.</summary>
    public abstract void InitializePlugin(string text);

    public abstract string? TestBridge(string text);

    public virtual string GetSdkVersion() => SdkVersion;

    public abstract string? GetAppVersion();

    public abstract string? GetAppBuildNumber();

    public abstract string? GetLocale();

    /// <summary>What the player allows, as the name of an <see cref="AuthorizationStatus"/>.</summary>
    public abstract string GetConsentStatus();

    public abstract string? GetAdvertisementId();

    public abstract void ShowCmp();

    public abstract bool HasSupportedCmp();

    public abstract bool IsGdpr();

    public abstract bool CanShowAds();

    public abstract bool CanShowPersonalizedAds();

    public abstract bool CanTrackAnalytics();

    public virtual void RequestPermissionForAppTracking() =>
        ZandrelLogger.LogWarning("App Tracking Transparency is only supported for iOS platform.", "ATT");

    public abstract void NativeRequest(string method, string url, string body, string appId, string authToken, int tryCount);

    public abstract void ShowAlert(string title, string message);

    public abstract void ShowForceUpdate(string title, string message);

    public abstract void ShowNetworkOfflineView(string content, string buttonTitle);

    public abstract void ShowBlockedPopupView(string title, string content, string warningContent, string buttonTitle);

    public abstract void ShowPopupView(
        PopupType popupType, string title, string content, string buttonTitle, string privacyPolicyText, string privacyPolicyUrl,
        string termsOfServiceText, string termsOfServiceUrl, string dataRequestText, string dataRequestUrl);

    public abstract int GetMemoryUsage();

    public abstract int GetMemoryUsagePercentage();

    /// <summary>When the game was installed first, in Unix milliseconds.</summary>
    public abstract long GetFirstInstallTime();
}
