namespace _Game.Scripts;

/// <summary>One free reward.</summary>
public class RewardItem
{
    [JsonPropertyName("type")] public RewardType RewardType { get; set; }

    /// <summary>An amount, or minutes for helpers and rides.</summary>
    public int Value { get; set; }

    /// <summary>Picks the icon.</summary>
    public int ItemLevel { get; set; }
}
