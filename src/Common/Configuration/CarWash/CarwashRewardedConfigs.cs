namespace _Game.Scripts;

/// <summary>When a timed boost of the car wash shows itself, and how many seconds it works.</summary>
public class CarwashRewardedConfigs
{
    public bool isActive;

    /// <summary>The building whose purchase starts the boost.</summary>
    public string? triggerBuildingID;

    [JsonPropertyName("revealed_duration")] public float revealedZoneDuration = 60;
    [JsonPropertyName("inactive_duration")] public float hiddenZoneDuration = 60;
    public float effectLenght = 60;
    public float firstRevealDelay = 12;
}
