using Quenvar.Extras;
using ZandrelSDK;

namespace Samples;

/// <summary>Entry of the samples: starts the service layer on its first frame and, once that is done, opens the scene that comes next.</summary>
public sealed class Splash : Component
{
    const int NextSceneIndex = 1;

    protected override void OnStart()
    {
        SampleSetup.SetUpAdapters();
        ZandrelCallbacks.OnSDKInitialized += OnSDKInitialized;
        Zandrel.Initialize();
    }

    static void OnSDKInitialized()
    {
        LoadAsyncManager.LoadSceneAsync(NextSceneIndex);
        ZandrelCallbacks.OnSDKInitialized -= OnSDKInitialized;
    }
}
