namespace _Game.Scripts;

/// <summary>Reports a goal once all buildings of a group are bought. Looks when the scene starts and at each purchase.</summary>
public sealed class BuildingGroupChecker : Component
{
    public List<Building> buildings = [];
    public LevelEndTypes levelEndType;

    public void OnBuildingUnlocked()
    {
        if (buildings.TrueForAll(building => building.IsUnlocked)) GameEndController.Instance.SetComplete(levelEndType);
    }

    protected override void OnStart()
    {
        if (GameEndController.Instance.IsGameEnd) return;
        OnBuildingUnlocked();
        foreach (var building in buildings)
            if (!building.IsUnlocked) building.onUnlocked.Add(OnBuildingUnlocked);
    }
}
