using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;

namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>
/// Shows the player the way to the map once, as soon as the car wash can be had there. Started by the game manager, for the whole run.
/// </summary>
public sealed class CarwashOnboardingListener : IUniqueKeyContainer
{
    /// <summary>The building after which the car wash is for sale.</summary>
    public string targetBuildingID = "";

    public string UniqueID => "carwash_map_building_hard_tutorial";

    public void Initialize()
    {
        if (GameManager.Instance.ActivityTracker.Load(UniqueID, false)) return;
        string building = GameManager.configs.carWashConfigs.carWashEntranceRoomConfigs.prerequisiteBuilding;
        if (!GameManager.Instance.BuildingUniqueKeyConnection.TryGettingUniqueKey(building, out string? key)) return;
        targetBuildingID = key;
        IdleInventory.onBuildingUnlock += OnBuildingUnlock;
    }

    void OnBuildingUnlock(IBuilding building)
    {
        if (building.BuildingKey != targetBuildingID) return;
        IdleInventory.onBuildingUnlock -= OnBuildingUnlock;
        GameManager.StartMapOnboarding();
        GameManager.Instance.ActivityTracker.Save(UniqueID, true);
    }
}
