/*
 * Brings up remote configuration and analytics, though only the configuration service decides the
 * adapter's result. SetRemoteConfigClass must come first, since it creates the holder that fetched
 * values go into. StartService then starts the service and fetches, and OnFetched hands the values
 * to the holder before it announces the result, so whoever waited can read them through
 * GetRemoteConfigs. Events and user properties go straight to analytics and are dropped where
 * there is none.
 */
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelFirebase;

/// <summary>Remote configuration and analytics. Start-up waits for it, because what it fetches decides how the others go on.</summary>
public sealed class FirebaseAdapter : BaseAdapter<FirebaseAdapter>, IFirebaseAdapter
{
    const string LogTag = "Firebase";
    const float FetchingShare = 0.7f;

    IRemoteConfig? _remoteConfigInstance;

    public override int Order => 0;
    public override bool WaitForInitialize => true;
    public override bool NeedsNetwork => OutsideServices.Current.RemoteConfiguration is ServerConfiguration;
    public string UserId { get; set; } = "";
    public string? AnalyticsInstanceId { get; set; }
    public IReadOnlyDictionary<string, string> FetchedValues { get; private set; } = new Dictionary<string, string>();

    protected override Tag Tag => Tag.ZandrelFirebase;

    public void SetRemoteConfigClass(Type classType)
    {
        ZandrelLogger.Log($"SetRemoteConfigClass is called {classType}", LogTag);
        try
        {
            // The record's type is known only at run time, so the generic holder is closed over it
            // by reflection. A type that doesn't fit throws; the former holder, or null, then
            // stays.
            _remoteConfigInstance = (IRemoteConfig)Activator.CreateInstance(typeof(RemoteConfig<>).MakeGenericType(classType))!;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogError($"SetRemoteConfigClass error: {failure.Message}", LogTag);
        }
    }

    public T? GetRemoteConfigs<T>() where T : RemoteConfigData, new() => _remoteConfigInstance?.Configs as T;

    public void SendEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (OutsideServices.Current.Analytics is not { } analytics) return;
        // An int 3 goes out as the long 3, a float as a double and true as the text True; a
        // decimal turns into null and is left out with its key.
        analytics.Send(eventName, parameters is null ? null : new OrderedDictionary<string, object?>(
            parameters.Select(entry => KeyValuePair.Create(entry.Key, ValueOf(entry.Value))).Where(entry => entry.Value is not null)));
    }

    public void UpdateUserProperties()
    {
        if (OutsideServices.Current.Analytics is not { } analytics) return;
        string consent = CmpService.Instance.CanTrackAnalytics ? "granted" : "denied";
        analytics.SetProperty("environment", "production");
        analytics.SetProperty("zandrel_sdk_version", ZandrelPlugin.SdkVersion);
        if (UserId.Length > 0) analytics.SetProperty("user_id", UserId);
        analytics.SetProperty("allow_personalized_ads", CmpService.Instance.CanShowPersonalizedAds ? "true" : "false");
        foreach (string use in (ReadOnlySpan<string>)["ad_personalization", "ad_storage", "ad_user_data", "analytics_storage"])
            analytics.SetProperty(use, consent);
    }

    protected override void StartService()
    {
        InvokeOnProgressChanged(BegunShare);
        // Events are worth having, but nothing waits for them.
        OutsideServices.Current.Analytics?.Start(answer => ZandrelLogger.Log($"Analytics started: {answer}", LogTag));
        // Has to precede UpdateUserProperties, which sends the user id only if it isn't empty.
        UserId = Zandrel.ZandrelId;
        AnalyticsInstanceId = InstallId.Value;
        UpdateUserProperties();
        var service = OutsideServices.Current.RemoteConfiguration;
        Start(service, () =>
        {
            ZandrelLogger.Log("Fetching data...", LogTag);
            InvokeOnProgressChanged(FetchingShare);
            service!.FetchAndActivate(OnFetched);
        });
    }

    void OnFetched(RemoteValues fetched)
    {
        // Values that arrive after start-up gave up on this adapter are ignored, so the
        // configuration doesn't change once the others have gone on.
        if (fetched.Values.Count > 0 && !IsFinishedInitialization) TakeFetchedValues(fetched);
        InvokeOnProgressChanged(1);
        InvokeOnInitialized(fetched.Answer.IsSuccess, fetched.Answer.Message);
    }

    void TakeFetchedValues(RemoteValues fetched)
    {
        // A failure in here is only logged, so OnFetched still gets to announce the result that
        // start-up waits for.
        try
        {
            if (!RemoteDebugger.IsRemoteConfigExcluded)
            {
                _remoteConfigInstance?.Set(fetched.Values);
                // An unsuccessful answer can still carry values: they fill the record, but
                // FetchedValues stays as it was and the adapter counts as not initialized.
                if (fetched.Answer.IsSuccess) FetchedValues = fetched.Values;
            }
            RemoteDebugger.AddRemotePremiumUsers(_remoteConfigInstance?.Configs.PremiumUsers);
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
        }
    }

    /// <summary>The value as one of the kinds that the service knows; null for all others.</summary>
    static object? ValueOf(object? value) => value switch
    {
        string or double or long => value, float number => (double)number, int number => (long)number, bool flag => $"{flag}", _ => null,
    };
}
