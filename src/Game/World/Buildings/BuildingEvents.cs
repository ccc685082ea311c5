namespace _Game.Scripts;

/// <summary>What buildings of all kinds announce.</summary>
public static class BuildingEvents
{
    /// <summary>Raised after the building's own flags and event.</summary>
    public static Action<IBuilding>? onBuildingUnlocked;

    static BuildingEvents() => Statics.OnReset(() => onBuildingUnlocked = null);
}
