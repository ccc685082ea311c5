namespace _Game.Scripts;

/// <summary>When a boost of the car wash appears and how long it works. The configuration replaces all of it when the scene is entered.</summary>
public sealed class CarwashRewardedContainer
{
    /// <summary>Name of the boost in analytics.</summary>
    public string eventKey = "";

    /// <summary>Key of the boost in the configuration.</summary>
    public string configID = "";

    /// <summary>Whether the boost appears at all.</summary>
    public bool isActive;

    /// <summary>The building that brings the boost.</summary>
    public string spawnEvent = "";

    /// <summary>Seconds that the boost stays, is gone and works, and from its building's purchase until it first comes.</summary>
    public float activeZoneDuration = 60, inactiveZoneDuration = 60, effectLenght = 60, firstRevealDelay = 12;

    public string EventKey => eventKey;
    public float ActiveZoneDuration => activeZoneDuration;
    public float InactiveZoneDuration => inactiveZoneDuration;
    public float EffectLenght => effectLenght;

    public void SetConfig()
    {
        if (!LaundryRemoteConfig.Current.carWashRewardedConfigs.TryGetValue(configID, out var config))
        {
            Log.Error($"The boost {configID} never comes: it isn't in the configuration.");
            return;
        }
        isActive = config.isActive;
        spawnEvent = config.triggerBuildingID ?? "";
        if (!Buildings.All.Any(building => building.id == spawnEvent))
            Log.Error($"The boost {configID} never comes: there is no building \"{spawnEvent}\".");
        activeZoneDuration = config.revealedZoneDuration;
        inactiveZoneDuration = config.hiddenZoneDuration;
        effectLenght = config.effectLenght;
        firstRevealDelay = config.firstRevealDelay;
    }
}
