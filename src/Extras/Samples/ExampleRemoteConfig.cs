using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelSDK;

/// <summary>The samples' own record of fetched values.</summary>
public sealed class ExampleRemoteConfig : RemoteConfigData
{
    public int backgroundMusic = 1;
}
