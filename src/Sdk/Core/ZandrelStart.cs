using ZandrelSDK;
using UpdateType = ZandrelSDK.UpdateType;

namespace Quenvar.Sdk;

/// <summary>
/// The start of the service layer, once the native side is up: the server's greeting, what it asks of the player, then all adapters.
/// Only a blocked player and a version that is too old end it; whatever hangs or fails is left behind in time. Run by <see cref="ZandrelCore"/>.
/// </summary>
sealed class ZandrelStart(ZandrelCore core)
{
    const float FirstHealthCheckDelay = 1;
    const int HealthyStatus = 200;

    /// <summary>Progress when the server has been asked for its greeting, and when that is over.</summary>
    const float AskedShare = 0.25f, GreetedShare = 0.5f;

    /// <summary>Real seconds for the greeting and all adapters that are waited for.</summary>
    const float MaxStartSeconds = 10;

    readonly AppOpenHandshake _handshake = new(core);

    /// <summary>When the start began, by each of the clocks.</summary>
    readonly double _beginGameTime = Clock.GameTime;
    readonly float _beginRealTime = Utils.RealTimeSinceStartup;
    readonly long _beginTimestamp = Utils.TimestampMilliseconds;

    public IEnumerator Run()
    {
        double deadline = Clock.RealTime + MaxStartSeconds;
        ZandrelLogger.Log($"Before open request started\nZandrelId: {core.ZandrelId}\nClientId: {core.ClientId}");
        if (ZandrelSettings.Instance.HasServer)
        {
            core.StartRoutine(WatchApiHealth());
            ZandrelLogger.Log($"AdvertisementId: {core.AdvertisementId}");
            core.StartRoutine(_handshake.SendAppOpenRequest());
        }
        ZandrelCore.ReportProgress(Tag.ZandrelSDK, AskedShare, 0);
        float openTimeout = ZandrelSettings.Instance.openTimeout;
        while (_handshake.IsWaiting && Clock.GameTime - _beginGameTime < openTimeout && Clock.RealTime < deadline) yield return null;
        var greeting = _handshake.OpenResponse;
        TakeOver(greeting);
        ReportOpening();
        ZandrelLogger.Log($"After open request finished\nZandrelId: {core.ZandrelId}\nClientId: {core.ClientId}");
        core.ComplianceHandler.OpenResponse = greeting;
        if (StopsPlayer(greeting)) yield break;
        core.ComplianceHandler.ShowTermsOfServicePopup(isForced: false);
        ReportOfflineSession();
        ZandrelCore.ReportProgress(Tag.ZandrelSDK, 1, 0);
        core.IsReady = true;
        yield return new AdapterStart(core).InitAdapters(deadline);
        core.HasStarted = true;
        ZandrelCallbacks.InvokeEvent(CallbackType.OnSDKInitialized);
    }

    void TakeOver(OpenResponse greeting)
    {
        core.countryCode = greeting.countryCode;
        ZandrelCore.ReportProgress(Tag.ZandrelSDK, GreetedShare, 0);
        if (greeting.zandrelId.Length > 0) core.Identity.UpdateZandrelId(greeting.zandrelId, writeFile: false);
        else if (core.ZandrelId.Length == 0) core.Identity.UseClientIdForZandrelId();
        core.AppSettings = greeting.settings;
        core.StartUtilities();
    }

    void ReportOpening()
    {
        core.SendActivityEvent(ActivityKind.Session, "session_start");
        core.SendActivityEvent(core.isFirstOpen ? ActivityKind.Install : ActivityKind.Event, "app_open", parameters: Params.New()
            .Set("use_client_id_for_backend", core.Identity.UsesClientIdForBackend)
            .Set("client_id", core.ClientId)
            .Set("real_duration", (double)(Utils.TimestampMilliseconds - _beginTimestamp))
            .Set("game_duration", (float)(Clock.GameTime - _beginGameTime) * 1000)
            .Set("real_time_since_startup", (Utils.RealTimeSinceStartup - _beginRealTime) * 1000)
            .Set("is_first_open", core.isFirstOpen)
            .Set("first_install_time", core.firstInstallTime));
    }

    /// <summary>Tells a player so whose version is too old, or who is blocked. Neither gets any further.</summary>
    bool StopsPlayer(OpenResponse greeting)
    {
        if (HasNewAppUpdate(greeting, UpdateType.Hard))
        {
            ZandrelLogger.LogWarning("New hard/force update needed");
            core.SendCustomEvent("force_update_seen", parameters: Params.New().Set("app_version", core.appVersion));
            core.SendNow();
            Zandrel.ShowForceUpdate(greeting.settings.appUpdate.title, greeting.settings.appUpdate.message);
            return true;
        }
        if (!greeting.compliance.blocked.isRequired) return false;
        core.SendNow();
        core.ComplianceHandler.ShowBlockedPopupView();
        return true;
    }

    bool HasNewAppUpdate(OpenResponse greeting, UpdateType type)
    {
        var update = greeting.settings.appUpdate;
        return update.UpdateType == type && VersionCheckUtils.CompareVersions(core.appVersion, update.appVersion) < 0;
    }

    /// <summary>Tells the server of the last run if that ended without a connection.</summary>
    void ReportOfflineSession()
    {
        if (!ZandrelSettings.Instance.HasServer || !core.AppSettings.isEventCollectionEnabled) return;
        if (!FileUtils.IsFileExists(FileType.OfflineSession)) return;
        if (FileUtils.ReadFromFile<string>(FileType.OfflineSession) is not { Length: > 0 } session) return;
        core.SendCustomEvent("previous_offline_session", parameters: Params.New().Set("sessionId", session));
        FileUtils.SaveToFile(FileType.OfflineSession, "");
    }

    IEnumerator WatchApiHealth()
    {
        var pause = Wait.Seconds(new HealthResponse().retryPeriod);
        yield return Wait.Seconds(FirstHealthCheckDelay);
        while (true)
        {
            yield return core.Api.RequestWithResponse<HealthResponse>(Request.New(RequestType.Health, new BasePayload(), "GET"),
                reply => core.SetCircuitBreaker(reply.ResponseCode != HealthyStatus), null);
            yield return pause;
        }
    }
}
