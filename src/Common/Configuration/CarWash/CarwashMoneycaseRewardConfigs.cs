namespace _Game.Scripts;

/// <summary>Money in the car wash's money case: one value for each number of listed buildings that are bought.</summary>
public class CarwashMoneycaseRewardConfigs
{
    [JsonPropertyName("target_buildings")] public string[]? targetBuildingKeys;
    public int[]? rewardValues;
}
