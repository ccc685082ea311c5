/*
 * Fetches remote values into a typed record and passes events on to analytics.
 * SetRemoteConfigClass picks the record's type before the start. StartService then starts
 * analytics and the configuration service, whose fetch ends in OnFetched. There the values are
 * stored before the answer is given, because ZandrelCore moves on with that answer and reads the
 * record through GetRemoteConfigs.
 */
using Quenvar.Services;
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelFirebase;

/// <summary>Remote configuration and analytics. Start-up waits for it, because what it fetches decides how the others go on.</summary>
public sealed class FirebaseAdapter : BaseAdapter<FirebaseAdapter>, IFirebaseAdapter
{
    const string LogTag = "Firebase";

    IRemoteConfig? _remoteConfigInstance;

    public override int Order => 0;
    public override bool WaitForInitialize => true;
    public IReadOnlyDictionary<string, string> FetchedValues { get; private set; } = new Dictionary<string, string>();

    protected override Tag Tag => Tag.ZandrelFirebase;

    public void SetRemoteConfigClass(Type classType)
    {
        ZandrelLogger.Log($"SetRemoteConfigClass is called {classType}", LogTag);
        try
        {
            // The record's type is known only at run time, so RemoteConfig<> is closed over it by
            // reflection and kept behind the plain interface. If that fails, the error is logged
            // and the instance from before stays, null at first.
            _remoteConfigInstance = (IRemoteConfig)Activator.CreateInstance(typeof(RemoteConfig<>).MakeGenericType(classType))!;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogError($"SetRemoteConfigClass error: {failure.Message}", LogTag);
        }
    }

    public T? GetRemoteConfigs<T>() where T : RemoteConfigData, new() => _remoteConfigInstance?.Configs as T;

    public void SendEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters = null) =>
        OutsideServices.Current.Analytics?.Send(eventName, parameters);

    protected override void StartService()
    {
        InvokeOnProgressChanged(0.1f);
        // Events are worth having, but nothing waits for them.
        OutsideServices.Current.Analytics?.Start(answer => ZandrelLogger.Log($"Analytics started: {answer}", LogTag));
        var service = OutsideServices.Current.RemoteConfiguration;
        Start(service, () =>
        {
            ZandrelLogger.Log("Fetching data...", LogTag);
            InvokeOnProgressChanged(0.7f);
            service!.FetchAndActivate(OnFetched);
        });
    }

    void OnFetched(RemoteValues fetched)
    {
        // Once ZandrelCore has given up waiting, the adapter counts as finished and late values
        // are dropped, so the record doesn't change after start-up went on with it.
        if (fetched.Answer.Success && !IsFinishedInitialization) UpdateRecord(fetched.Values);
        InvokeOnProgressChanged(1);
        InvokeOnInitialized(fetched.Answer.Success, fetched.Answer.Message);
    }

    void UpdateRecord(IReadOnlyDictionary<string, string> values)
    {
        try
        {
            if (!RemoteDebugger.IsRemoteConfigExcluded)
            {
                // Set comes first: if it throws, FetchedValues keeps its former content, and the
                // tester list below is not read.
                _remoteConfigInstance?.Set(values);
                FetchedValues = values;
            }
            RemoteDebugger.AddRemotePremiumUsers(_remoteConfigInstance?.Configs.PremiumUsers);
        }
        catch (Exception failure)
        {
            // Stops the failure here, so that OnFetched still gives the answer that start-up waits
            // for.
            ZandrelLogger.LogException(failure);
        }
    }
}
