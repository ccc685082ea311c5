/*
 * Forwards the calls of ZandrelPlugin to a native controller, which InitializePlugin takes from
 * the outside services and starts. Until that has succeeded the controller field is null, and each
 * member falls back by itself: commands are skipped, questions answer null, false, a fixed number
 * or an empty list. What the native side reports comes back through the one
 * BackgroundCallbackProxy. A start that fails still leads to the event OnPluginInitialized, so the
 * game goes on with the fallbacks.
 */
namespace ZandrelSDK;

/// <summary>Hands everything to the native controller. Without one, questions have harmless answers and commands do nothing.</summary>
public sealed class ZandrelAndroidWrapper : ZandrelPlugin
{
    static readonly BackgroundCallbackProxy BackgroundCallback = new();

    INativeSide? _controller;

    /// <summary>
    /// Empty rather than null without a controller, so callers can loop over it unchecked.
    /// </summary>
    public override IEnumerable<string> UnansweredRequests => _controller?.UnansweredRequests ?? [];

    public override void InitializePlugin(string text)
    {
        try
        {
            // A missing native side is turned into an exception so that it takes the same way as a
            // start that fails.
            var controller = OutsideServices.Current.NativeSide ?? throw new InvalidOperationException("There is no native side.");
            controller.InitializePlugin(ZandrelSettings.Instance.GetInternalJsonSettings(), BackgroundCallback);
            // Kept only after the start has returned. If it throws, the field isn't touched, and
            // no call reaches a controller that is half started.
            _controller = controller;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogWarning($"The native side doesn't start: {failure.Message}");
            // Nobody else would start the game then.
            MainThread.Post(() => ZandrelCallbacks.InvokeEvent(CallbackType.OnPluginInitialized));
        }
    }

    /// <summary>
    /// Null here means that there is no controller or that it has no answer; callers can't tell
    /// which.
    /// </summary>
    public override string? TestBridge(string text) => _controller?.TestBridge(text);

    public override string? GetAppVersion() => _controller?.GetAppVersion();

    public override string? GetAppBuildNumber() => _controller?.GetAppBuildNumber();

    public override string? GetLocale() => _controller?.GetLocale();

    /// <summary>
    /// Derived from the limit on ad tracking alone: limited gives "Denied", otherwise "Authorized".
    /// Without a controller the limit counts as false, so the answer is "Authorized".
    /// </summary>
    public override string GetConsentStatus() => $"{(IsLimitAdTrackingEnabled() ? AuthorizationStatus.Denied : AuthorizationStatus.Authorized)}";

    public bool IsLimitAdTrackingEnabled() => _controller?.IsLimitAdTrackingEnabled() ?? false;

    public override string? GetAdvertisementId() => _controller?.GetAdvertisingId();

    public override void ShowCmp() => _controller?.ShowCmp();

    public override bool HasSupportedCmp() => _controller?.HasSupportedCmp() ?? false;

    public override bool IsGdpr() => _controller?.IsGDPR() ?? false;

    public override bool CanShowAds() => _controller?.CanShowAds() ?? false;

    public override bool CanShowPersonalizedAds() => _controller?.CanShowPersonalizedAds() ?? false;

    public override bool CanTrackAnalytics() => _controller?.CanTrackAnalytics() ?? false;

    public override void NativeRequest(string method, string url, string body, string appId, string authToken, int tryCount) =>
        _controller?.NativeRequest(method, url, body, appId, authToken, tryCount);

    public override void ShowAlert(string title, string message) => _controller?.ShowAlert(title, message);

    public override void ShowForceUpdate(string title, string message) => _controller?.ShowForceUpdate(title, message);

    public override void ShowNetworkOfflineView(string content, string buttonTitle) => _controller?.ShowNetworkOfflineView(content, buttonTitle);

    public override void ShowBlockedPopupView(string title, string content, string warningContent, string buttonTitle) =>
        _controller?.ShowBlockedPopupView(title, content, warningContent, buttonTitle);

    /// <summary>
    /// The type travels as text, and each link's text is paired with its address. The three pairs
    /// have the same shape, so the compiler wouldn't notice if they were swapped: privacy policy,
    /// terms of service, data request.
    /// </summary>
    public override void ShowPopupView(
        PopupType popupType, string title, string content, string buttonTitle, string privacyPolicyText, string privacyPolicyUrl,
        string termsOfServiceText, string termsOfServiceUrl, string dataRequestText, string dataRequestUrl) =>
        _controller?.ShowPopupView(popupType.ToUpperString(), title, content, buttonTitle,
            (privacyPolicyText, privacyPolicyUrl), (termsOfServiceText, termsOfServiceUrl), (dataRequestText, dataRequestUrl));

    /// <summary>
    /// The 1 stands in only for a missing controller; a 0 that the controller reports stays 0.
    /// </summary>
    public override int GetMemoryUsage() => _controller?.GetMemoryUsage() ?? 1;

    public override int GetMemoryUsagePercentage() => _controller?.GetMemoryUsagePercentage() ?? 1;

    /// <summary>
    /// Without a controller the answer is 0, which as Unix milliseconds would be the start of 1970
    /// and not a real installation.
    /// </summary>
    public override long GetFirstInstallTime() => _controller?.GetFirstInstallTime() ?? 0;
}
