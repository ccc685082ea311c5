namespace _Game.Scripts;

/// <summary>One free reward.</summary>
public class RewardItem
{
    [JsonPropertyName("type")] public RewardType RewardType { get; set; }

    /// <summary>Amount of the reward, or minutes for helpers and rides.</summary>
    public int Value { get; set; }

    /// <summary>Chooses the icon of the reward.</summary>
    public int ItemLevel { get; set; }
}
