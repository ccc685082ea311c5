namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>A text that each platform may have of its own.</summary>
public class PlatformData
{
    [JsonPropertyName("android")] public string? Value { get; set; }

    public override string ToString() => Value ?? "";
}
