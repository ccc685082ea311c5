/*
 * Answers the plugin's calls where there is no native side, for the editor and for browsers. The
 * shared base gives fixed answers for consent, advertisements and tracking, takes version,
 * language and memory use from the program itself, and sends requests and dialogs to Ignore. The
 * two subclasses add what differs: how the plugin starts, what a bridge test returns and when the
 * first installation was. Both report OnPluginInitialized from InitializePlugin themselves, since
 * no native side will.
 */
namespace ZandrelSDK;

/// <summary>What the bridges without a native side have in common.</summary>
public abstract class StandaloneWrapper : ZandrelPlugin
{
    /// <summary>For log lines.</summary>
    protected abstract string Place { get; }

    public override string GetAppVersion() => App.Version;

    public override string GetAppBuildNumber() => "0";

    public override string GetLocale() => Utils.LanguageCode;

    /// <summary>
    /// Sent as the name of the enum value, because the bridge speaks in text.
    /// </summary>
    public override string GetConsentStatus() => $"{AuthorizationStatus.NotDetermined}";

    public override string? GetAdvertisementId() => null;

    public override void ShowCmp() => ZandrelLogger.LogWarning($"Google CMP is not supported {Place}.", "CMP");

    public override bool HasSupportedCmp() => false;

    public override bool IsGdpr() => false;

    public override bool CanShowAds() => false;

    public override bool CanShowPersonalizedAds() => false;

    public override bool CanTrackAnalytics() => false;

    public override void NativeRequest(string method, string url, string body, string appId, string authToken, int tryCount) => Ignore();

    public override void ShowAlert(string title, string message) => Ignore();

    public override void ShowForceUpdate(string title, string message) => Ignore();

    public override void ShowNetworkOfflineView(string content, string buttonTitle) => Ignore();

    public override void ShowBlockedPopupView(string title, string content, string warningContent, string buttonTitle) => Ignore();

    public override void ShowPopupView(PopupType popupType, string title, string content, string buttonTitle,
        string privacyPolicyText, string privacyPolicyUrl,
        string termsOfServiceText, string termsOfServiceUrl, string dataRequestText, string dataRequestUrl) => Ignore();

    public override int GetMemoryUsage() => DiagnosticUtils.Instance.MemoryUsage;

    public override int GetMemoryUsagePercentage() => DiagnosticUtils.Instance.MemoryUsagePercentage;

    /// <summary>
    /// Empty here, so the editor drops such calls silently; the browser version overrides it and
    /// logs a warning for each.
    /// </summary>
    protected virtual void Ignore() { }
}

/// <summary>For the editor.</summary>
public sealed class ZandrelEditorWrapper : StandaloneWrapper
{
    protected override string Place => "editor";

    /// <summary>
    /// There is nothing to set up, so the event is raised within the call. Whoever listens has to
    /// be registered before.
    /// </summary>
    public override void InitializePlugin(string text) => ZandrelCallbacks.InvokeEvent(CallbackType.OnPluginInitialized);

    public override string TestBridge(string text) => $"Zandrel Editor Mode\n{nameof(TestBridge)}\n{text}";

    public override long GetFirstInstallTime() => 0;
}

/// <summary>For browsers.</summary>
public sealed class ZandrelWebGLWrapper : StandaloneWrapper
{
    protected override string Place => "webgl";

    public override void InitializePlugin(string text)
    {
        // Written only if the file doesn't exist, so later starts keep the first time. It comes
        // before the event, so that listeners can already read it.
        if (!FileUtils.IsFileExists(FileType.FirstInstallTime)) FileUtils.SaveToFile(FileType.FirstInstallTime, $"{Utils.TimestampMilliseconds}");
        ZandrelCallbacks.InvokeEvent(CallbackType.OnPluginInitialized);
    }

    public override string? TestBridge(string text)
    {
        // Leaves the same warning as the other calls that do nothing here; null tells the caller
        // that there was no echo.
        Ignore();
        return null;
    }

    /// <summary>
    /// The time was saved as text and is parsed back. A missing or unreadable number gives 0, the
    /// same answer as in the editor.
    /// </summary>
    public override long GetFirstInstallTime() => long.TryParse(FileUtils.ReadFromFile<string>(FileType.FirstInstallTime), out long time) ? time : 0;

    protected override void Ignore() => ZandrelLogger.LogWarning("No-Opt on WebGL");
}
