namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>Holds the record of fetched values for someone who needn't know its type.</summary>
public interface IRemoteConfig
{
    /// <summary>The fetched values; built-in defaults until any were read.</summary>
    RemoteConfigData Configs { get; }

    /// <summary>
    /// Reads a new record from these texts, each under its key. If any can't be read, the old record stays and the error goes to the caller.
    /// </summary>
    void Set(IReadOnlyDictionary<string, string> values);
}

public sealed class RemoteConfig<T> : IRemoteConfig where T : RemoteConfigData, new()
{
    T? _configs;

    public RemoteConfigData Configs => _configs ??= new();

    public void Set(IReadOnlyDictionary<string, string> values) => _configs = ConfigurationJson.Read<T>(ConfigurationJson.Write(values));
}
