using ZandrelSDK;

namespace Samples;

/// <summary>Where the samples keep what was fetched.</summary>
public static class GameManager
{
    static GameManager() => Statics.OnReset(() => RemoteConfigs = null);

    /// <summary>The values that were fetched; null until the service layer has started.</summary>
    public static ExampleRemoteConfig? RemoteConfigs { get; set; }
}
