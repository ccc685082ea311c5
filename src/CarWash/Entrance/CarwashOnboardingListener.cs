namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>
/// Shows the player the way to town as soon as the car wash can be had there, and again in each business until he has been in town. Started by the
/// game manager, for the whole run.
/// </summary>
public sealed class CarwashOnboardingListener : IUniqueKeyContainer
{
    /// <summary>Key of the building after which the car wash is for sale.</summary>
    public string targetBuildingID = "";

    public string UniqueID => "carwash_map_building_hard_tutorial";

    /// <summary>Whether the player has been in town since the car wash can be had.</summary>
    SavedValue<bool> SavedVisit => new(UniqueID, false);

    public void Initialize()
    {
        var configs = CarWashEntrance.Configs;
        if (!configs.isEntranceActive || SavedVisit.Load()) return;
        var keys = IdleInventory.Instance.buildingUniqueKeyConnection;
        if (!keys.TryGettingUniqueKey(configs.prerequisiteBuilding, out string? key)) return;
        targetBuildingID = key;
        IdleInventory.onBuildingUnlock += OnBuildingUnlock;
        SceneController.onSceneStarted += OnSceneStarted;
    }

    void OnBuildingUnlock(IBuilding building)
    {
        if (building.BuildingKey == targetBuildingID) GameManager.StartMapOnboarding();
    }

    /// <summary>
    /// Shows the way if it is still to be shown. The building may be older than the car wash, or the game was closed before the player went.
    /// </summary>
    void OnSceneStarted(SceneType scene)
    {
        if (!CarWashEntrance.IsPrerequisiteUnlocked) return;
        if (scene != SceneType.SceneSelection)
        {
            GameManager.StartMapOnboarding();
            return;
        }
        SavedVisit.Save(true);
        IdleInventory.onBuildingUnlock -= OnBuildingUnlock;
        SceneController.onSceneStarted -= OnSceneStarted;
    }
}
