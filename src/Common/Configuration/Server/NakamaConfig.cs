namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>Where the game server is.</summary>
public class NakamaConfig
{
    [JsonPropertyName("enabled")] public bool IsEnabled { get; set; }
    public string Scheme { get; set; } = "https";
    public string Host { get; set; } = "";
    public int Port { get; set; } = 443;

    /// <summary>Key that opens the game server. Neither read from a configuration nor written to one.</summary>
    [JsonIgnore] public string ServerKey { get; set; } = "";
}
