namespace _Game.Scripts;

/// <summary>What buildings of all kinds announce.</summary>
public static class BuildingEvents
{
    /// <summary>Raised after the building's own flags and event.</summary>
    public static Action<IBuilding>? onBuildingUnlocked;

    /// <summary>Somebody stands where the price is a view. Whoever shows one answers whether it was watched.</summary>
    public static Action<Action<bool>>? onViewWanted;

    static BuildingEvents() => Statics.OnReset(() => (onBuildingUnlocked, onViewWanted) = (null, null));
}
