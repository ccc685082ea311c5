using Quenvar.DevTools;
using ZandrelSDK.Core.RemoteConfig;

namespace _Game.Scripts;

/// <summary>Brings the testers' tools once this computer turns out to be a tester's. Lives in the managers scene.</summary>
public sealed class SRDebuggerInitializer : Component
{
    public Func<TesterTools> build = null!;

    bool _isInitialized;

    /// <summary>Makes the tools if this computer is a tester's. Called at the start and whenever the list of testers has changed.</summary>
    public void Control()
    {
        if (_isInitialized || !RemoteDebugger.IsPremiumUser) return;
        RemoteDebugger.onPremiumUsersUpdated -= Control;
        _isInitialized = true;
        Log.LowestLevel = LogLevel.Debug;
        SROptions.OnStartup();
        build().EntryCode = Settings.Current.TesterCode;
    }

    protected override void OnStart()
    {
        RemoteDebugger.onPremiumUsersUpdated += Control;
        Control();
    }

    protected override void OnDestroy() => RemoteDebugger.onPremiumUsersUpdated -= Control;
}
