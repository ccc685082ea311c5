using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelSDK;

/// <summary>
/// The heart of the service layer: created by whoever asks first, which starts the native side and then,
/// through <see cref="ZandrelStart"/>, all else. Lives for the whole run, sends events to the server and hears what the native side reports.
/// </summary>
public sealed class ZandrelCore : MonoSingleton<ZandrelCore>
{
    public const string Platform = "android";

    const string ObjectName = "Zandrel";

    /// <summary>Real seconds that the end of the program waits for answers under way.</summary>
    const float MaxFarewellSeconds = 0.5f;

    static bool s_isPluginInitialized;

    public string appVersion = "", appBuildNumber = "";
    public long firstInstallTime;
    public AuthorizationStatus consentStatus;

    /// <summary>Where this installation came from; set by the attribution adapter.</summary>
    public UaData ua = new();

    /// <summary>The number of the next event in this run.</summary>
    public int eventOrder;

    /// <summary>Token for push messages, set by the adapter that receives them. Never logged.</summary>
    public string? devicePushToken;

    public string countryCode = "";

    readonly List<Request> _failedRequests = [];
    readonly RequestQueue _requestQueue;
    readonly IUtility[] _utilities = [SessionUtils.Instance, DiagnosticUtils.Instance];
    string _advertisementId = "";
    bool _hasFocus = true;

    static ZandrelCore() => Statics.OnReset(() => s_isPluginInitialized = false);

    public ZandrelCore()
    {
        var settings = ZandrelSettings.Instance;
        Api = new(settings.appId, settings.appSecret, Plugin, _failedRequests);
        ComplianceHandler = new(Plugin, OpenResponse.New());
        Identity = new(this);
        _requestQueue = new(this, Api, _failedRequests);
    }

    public ZandrelPlugin Plugin { get; } = new ZandrelAndroidWrapper();

    public ZandrelAPI Api { get; }

    public ZandrelComplianceHandler ComplianceHandler { get; }

    /// <summary>Nothing keeps the player from playing.</summary>
    public bool IsReady { get; internal set; }

    /// <summary>All adapters have started or failed, and <see cref="ZandrelCallbacks.OnSDKInitialized"/> was raised.</summary>
    public bool HasStarted { get; internal set; }

    /// <summary>The server's switches, or what holds without them.</summary>
    public AppSettings AppSettings { get; internal set; } = AppSettings.Default;

    public bool isFirstOpen => Identity.IsFirstOpen;

    public string ZandrelId => Identity.ZandrelId;

    public string ClientId => Identity.ClientId;

    public string VendorId => InstallId.Value;

    public string BundleId => PlovikStudio.IAP.IAPProducts.IapBundlePrefix;

    /// <summary>Id that lists of testers know this device by; asked for again as long as the native side can't tell it.</summary>
    public string AdvertisementId
    {
        get
        {
            if (_advertisementId.Length == 0) _advertisementId = Plugin.GetAdvertisementId() ?? "";
            return _advertisementId;
        }
    }

    internal ZandrelIds Identity { get; }

    public void Init() => ZandrelLogger.Log("ZandrelCore start initializing.");

    /// <summary>Whether the server wants to hear of such an event.</summary>
    public bool CanSendEvent(string eventName, ActivityKind? kind)
    {
        string? refusal = null;
        bool isOpening = kind == ActivityKind.Event && eventName == "app_open";
        if (ZandrelSettings.Instance is not { appId.Length: > 0, appSecret.Length: > 0 })
            refusal = "App id or app secret is not filled, make sure you enter keys to Zandrel settings.";
        else if (!AppSettings.isEventCollectionEnabled) refusal = "Event collection was disabled from app settings.";
        else if (kind is null && AppSettings.HasDisabledEventName(eventName)) refusal = $"Event {eventName} was disabled from remote app settings.";
        else if (kind is { } given && !isOpening && AppSettings.HasDisabledActivityKind(given))
            refusal = $"Activity kind {given} was disabled from remote app settings.";
        if (refusal is not null) ZandrelLogger.LogWarning(refusal);
        return refusal is null;
    }

    public void SendCustomEvent(string eventName, int level = -1, string? levelName = null, long levelTime = 0, Params? parameters = null) =>
        SendActivityEvent(ActivityKind.Event, eventName, level, levelName, levelTime, parameters);

    public void SendActivityEvent(
        ActivityKind kind, string eventName, int level = -1, string? levelName = null, long levelTime = 0, Params? parameters = null) =>
        Send(kind, eventName, () => new EventPayload(kind, eventName, level, levelName, levelTime, parameters));

    public void SendDiagnosticEvent(string eventName) => Send(ActivityKind.Event, eventName, () => DiagnosticPayload.New(eventName));

    public void TransactionEvent(string eventName, int level, string source, long amount, long remainAmount, Params? parameters = null)
    {
        var current = DiagnosticUtils.Instance.CurrentLevel;
        Send(ActivityKind.Event, eventName,
            () => new TransactionPayload(eventName, level, current.levelName, current.levelTime, parameters, source, amount, remainAmount));
    }

    /// <summary>Introduces the player to the server anew, at once.</summary>
    public void RequestUserUpdate()
    {
        if (ZandrelSettings.Instance.HasServer) Api.Request(Request.New(RequestType.UserUpdate, UserPayload.New(), "PUT"));
    }

    /// <summary>Addresses of pictures for players; null if the server doesn't answer.</summary>
    public async Task<AvatarResponse?> GetAvatars()
    {
        if (!ZandrelSettings.Instance.HasServer) return null;
        try
        {
            var payload = new BasePayload();
            payload.FillFields();
            return (await Api.RequestAsync<AvatarResponse>(Request.New(RequestType.UserAvatars, payload, "POST"))).data;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogAlways($"The avatars can't be fetched: {failure.Message}", ZandrelLogType.Error);
            throw;
        }
    }

    // The native side calls the five methods from here on.

    public void OnFailedRequest(string requestJson) => _requestQueue.OnFailedRequest(requestJson);

    public void OnForwardEvent(string eventJson) => ZandrelCallbacks.ForwardEvent(eventJson);

    public void OnInstallReferrer(string referralJson)
    {
        ZandrelLogger.Log($"ReferralData: {referralJson}");
        SendCustomEvent("android_referral", parameters: Params.New().Set(referralJson));
    }

    /// <summary>Called by the native side. Nobody is told that the terms were accepted, so they come back with the next start.</summary>
    public void OnUserConsentAction(string action) => ZandrelLogger.Log($"OnUserConsentAction called with {action}");

    public void OnSetConsentResult(string status)
    {
        ZandrelLogger.Log($"SetConsentResult called with {status}");
        consentStatus = status.ToEnum<AuthorizationStatus>(ignoreCase: true);
        _advertisementId = Plugin.GetAdvertisementId() ?? "";
        SendActivityEvent(ActivityKind.AttUpdate, "set_consent_status", parameters: Params.New().Set("status", status));
        MainThread.Post(RequestUserUpdate);
        ZandrelCallbacks.InvokeEvent(CallbackType.OnConsentResulted, consentStatus);
    }

    internal static void ReportProgress(Tag tag, float progress, float totalProgress) =>
        ZandrelCallbacks.InvokeEvent(CallbackType.OnLoadingProgress, (tag, progress, totalProgress));

    internal void EnqueueRequest(Request request) => _requestQueue.EnqueueRequest(request);

    internal void SetCircuitBreaker(bool isOn) => _requestQueue.IsServerUnwell = isOn;

    /// <summary>Sends at once what can't wait for the service layer to be ready, as it won't be.</summary>
    internal void SendNow() => _requestQueue.ProcessQueue(isForced: true, sendsInBatches: false);

    internal void StartUtilities()
    {
        SessionUtils.Instance.IsEnabled = !AppSettings.HasDisabledActivityKind(ActivityKind.Session);
        DiagnosticUtils.Instance.IsMemoryUsageEnabled = AppSettings.isMemoryUsageEnabled;
        DiagnosticUtils.Instance.IsEnabled = AppSettings.isDiagnosticsEnabled;
        if (SessionUtils.Instance.IsEnabled) SessionUtils.Instance.StartSession();
    }

    protected override void OnCreate()
    {
        Object.Name = ObjectName;
        base.OnCreate();
        if (Instance != this) return;
        App.OnFocusChanged += OnFocus;
        App.OnQuit += OnQuit;
        ZandrelCallbacks.OnPluginInitialized += OnPluginInitialized;
        if (s_isPluginInitialized) ZandrelLogger.LogAlways("Zandrel is already initialized", ZandrelLogType.Warning);
        else Plugin.InitializePlugin("");
    }

    protected override void OnStart()
    {
        if (ZandrelSettings.Instance.HasServer) _requestQueue.RebuildQueue();
    }

    protected override void OnFrame()
    {
        if (IsReady && AppSettings.isDiagnosticsEnabled) DiagnosticUtils.Instance.LogData(Plugin.GetMemoryUsage(), Plugin.GetMemoryUsagePercentage());
    }

    protected override void OnLateFrame()
    {
        if (IsReady) _requestQueue.ProcessQueue(isForced: false, sendsInBatches: false);
    }

    protected override void OnDestroy()
    {
        App.OnFocusChanged -= OnFocus;
        App.OnQuit -= OnQuit;
    }

    static void OnPluginInitialized()
    {
        ZandrelCallbacks.OnPluginInitialized -= OnPluginInitialized;
        ZandrelLogger.Log("Zandrel native plugin initialized.");
        s_isPluginInitialized = true;
        Instance.InitSdk();
    }

    void InitSdk()
    {
        ReportProgress(Tag.ZandrelSDK, 0, 0);
        appVersion = Plugin.GetAppVersion() ?? "";
        appBuildNumber = Plugin.GetAppBuildNumber() ?? "";
        firstInstallTime = Plugin.GetFirstInstallTime();
        RemoteDebugger.GetAdvertisementID();
        consentStatus = Plugin.GetConsentStatus().ToEnum<AuthorizationStatus>(ignoreCase: true);
        StartRoutine(new ZandrelStart(this).Run());
    }

    /// <summary>Hears that the window has got or lost the focus. Losses can be reported more than once.</summary>
    void OnFocus(bool hasFocus)
    {
        if (!IsReady || hasFocus == _hasFocus) return;
        _hasFocus = hasFocus;
        foreach (var utility in _utilities)
            if (utility.IsEnabled) utility.OnFocusChanged(hasFocus);
        if (!ZandrelSettings.Instance.HasServer) return;
        if (hasFocus)
        {
            _requestQueue.Resume();
            return;
        }
        _requestQueue.Pause();
        if (SessionUtils.Instance.IsEnabled)
            SendActivityEvent(ActivityKind.Session, "session_end", parameters: Params.New().Set("duration", SessionUtils.Instance.GetDuration()));
        SendDiagnosticEvent("diagnostic");
        _requestQueue.ProcessQueue(isForced: true, AppSettings.isRequestLogicEnabled);
        _requestQueue.SaveQueue();
    }

    void OnQuit()
    {
        if (!ZandrelSettings.Instance.HasServer) return;
        Web.WaitForAnswers(MaxFarewellSeconds);
        _requestQueue.SaveQueue();
    }

    void Send(ActivityKind kind, string eventName, Func<EventPayload> make)
    {
        if (ZandrelSettings.Instance.HasServer && CanSendEvent(eventName, kind)) EnqueueRequest(Request.New(RequestType.Events, make(), "POST"));
    }
}
