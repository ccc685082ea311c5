namespace Quenvar.Services;

/// <summary>Hears what the native side has to say, on the main thread.</summary>
public interface INativeListener
{
    /// <summary>Hears of an event, as JSON with its name.</summary>
    void OnEvent(string json);

    /// <summary>Hears something for one operation of the service layer, which is given by its name.</summary>
    void OnMessage(string operation, string text);
}

/// <summary>What the service layer asks of the system that it runs on.</summary>
public interface INativeSide
{
    /// <summary>Requests that have no answer yet, each as it would be reported if it failed; oldest first.</summary>
    IEnumerable<string> UnansweredRequests { get; }

    /// <summary>Starts the native side. The event "OnPluginInitialized" follows on a later frame.</summary>
    void InitializePlugin(string settings, INativeListener listener);

    string TestBridge(string text);

    string GetAppVersion();

    string GetAppBuildNumber();

    string GetLocale();

    string GetAdvertisingId();

    bool IsLimitAdTrackingEnabled();

    void ShowCmp();

    bool HasSupportedCmp();

    bool IsGDPR();

    bool CanShowAds();

    bool CanShowPersonalizedAds();

    bool CanTrackAnalytics();

    /// <summary>Sends a request and forgets it. Only a failure is reported, as the message "OnFailedRequest".</summary>
    void NativeRequest(string method, string url, string body, string appId, string authToken, int tryCount);

    void ShowAlert(string title, string message);

    void ShowForceUpdate(string title, string message);

    void ShowNetworkOfflineView(string content, string buttonTitle);

    void ShowBlockedPopupView(string title, string content, string warningContent, string buttonTitle);

    /// <summary>Shows a text that the player must accept, which is reported as the message "OnUserConsentAction".</summary>
    void ShowPopupView(string popupType, string title, string content, string buttonTitle, params (string Text, string Address)[] links);

    /// <summary>Memory that the program uses, in megabytes.</summary>
    int GetMemoryUsage();

    int GetMemoryUsagePercentage();

    /// <summary>When the game was first installed, in Unix milliseconds.</summary>
    long GetFirstInstallTime();
}
