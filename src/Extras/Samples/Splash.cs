using ZandrelSDK;

namespace Samples;

/// <summary>Entry of the samples: starts the service layer on its first frame and, once that is done, opens the scene that comes next.</summary>
public sealed class Splash : Component
{
    const int NextScene = 1;

    protected override void OnStart()
    {
        SampleSetup.HandOver();
        ZandrelCallbacks.OnSDKInitialized += OnSDKInitialized;
        Zandrel.Initialize();
    }

    static void OnSDKInitialized()
    {
        LoadAsyncManager.LoadSceneAsync(NextScene);
        ZandrelCallbacks.OnSDKInitialized -= OnSDKInitialized;
    }
}

/// <summary>Where the samples keep what was fetched.</summary>
public static class GameManager
{
    static GameManager() => Statics.OnReset(() => RemoteConfigs = null);

    /// <summary>Null until the service layer has started.</summary>
    public static ExampleRemoteConfig? RemoteConfigs { get; set; }
}
