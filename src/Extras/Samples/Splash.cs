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
