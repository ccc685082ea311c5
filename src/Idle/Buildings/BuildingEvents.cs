namespace _Game.Scripts;

/// <summary>What buildings of all kinds announce.</summary>
public static class BuildingEvents
{
    static BuildingEvents() => Statics.OnReset(() => (onBuildingUnlocked, onAdWanted) = (null, null));

    /// <summary>Raised when a building is unlocked, after its own flags and event.</summary>
    public static event Action<IBuilding>? onBuildingUnlocked;

    /// <summary>Raised when somebody stands where the price is a rewarded ad. Whoever shows one answers whether it was watched.</summary>
    public static event Action<Action<bool>>? onAdWanted;

    public static void AnnounceUnlocked(IBuilding building) => onBuildingUnlocked.Raise(building);

    public static void AskForAd(Action<bool> onEnded) => onAdWanted.Raise(onEnded);
}
