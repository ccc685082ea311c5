namespace _Game.Scripts;

/// <summary>Whether points are added to the player's or take their place.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ScoreType>))]
public enum ScoreType
{
    [JsonStringEnumMemberName("add")] Add,
    [JsonStringEnumMemberName("replace")] Replace,
}
