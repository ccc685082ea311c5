namespace Quenvar.Common;

/// <summary>How finely the game is drawn; automatic goes by the computer.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<QualityChoice>))]
public enum QualityChoice
{
    [JsonStringEnumMemberName("auto")] Auto,
    [JsonStringEnumMemberName("low")] Low,
    [JsonStringEnumMemberName("medium")] Medium,
    [JsonStringEnumMemberName("fine")] Fine,
    [JsonStringEnumMemberName("high")] High,
}
