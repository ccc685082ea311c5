namespace _Game.Scripts;

/// <summary>
/// Offers the last room once all others are bought and there is nothing left to reach in laundry, shoe room and carpet shop, whose buildings
/// don't count. Looks when the scene starts, at each purchase and at each goal.
/// </summary>
public sealed class LastNextRoomOpeningConditioner : Component
{
    public Building buildingToMakeAvailable = null!;
    public List<Building> buildingsToUnlock = [];

    public void MakeAvailable()
    {
        var goals = GameEndController.Instance;
        if (!buildingToMakeAvailable.IsAvailable && goals.IsLaundryEnd && goals.IsShoeEnd && goals.IsCarpetEndWithoutBuildings)
            buildingToMakeAvailable.MakeAvailable();
    }

    public void OnLevelEndReached(LevelEndTypes type) => OnBuildingUnlocked();

    public void OnBuildingUnlocked()
    {
        if (buildingsToUnlock.TrueForAll(building => building.IsUnlocked)) MakeAvailable();
    }

    protected override void OnEnable() => GameEndController.OnLevelEndReached += OnLevelEndReached;

    protected override void OnDisable() => GameEndController.OnLevelEndReached -= OnLevelEndReached;

    protected override void OnStart()
    {
        if (buildingToMakeAvailable.IsAvailable) return;
        OnBuildingUnlocked();
        foreach (var building in buildingsToUnlock)
            if (!building.IsUnlocked) building.onUnlocked.Add(OnBuildingUnlocked);
    }
}
