namespace Quenvar.CarWash;

/// <summary>The way into the car wash as the configuration has it.</summary>
public static class CarWashEntrance
{
    public static CarWashEntranceRoomConfigs Configs => LaundryRemoteConfig.Current.carWashConfigs.carWashEntranceRoomConfigs;

    /// <summary>Whether the building that must come before the car wash is there, whatever scene it stands in.</summary>
    public static bool IsPrerequisiteUnlocked =>
        IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingUniqueKey(Configs.prerequisiteBuilding, out _)
        && BuildingUniqueKeyConnection.IsBuildingUnlocked(Configs.prerequisiteBuilding);
}
