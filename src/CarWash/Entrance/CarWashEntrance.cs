using _Game.Scripts.BuildingSystem;

namespace Quenvar.CarWash;

/// <summary>The way into the car wash as the configuration has it.</summary>
public static class CarWashEntrance
{
    public static CarWashEntranceRoomConfigs Configs => LaundryRemoteConfig.Current.carWashConfigs.carWashEntranceRoomConfigs;

    /// <summary>Says what to get first. Of what the carpet shop sells nobody has heard who doesn't own that.</summary>
    public static string Advice =>
        Buildings.All.Any(static item => item.id == Configs.prerequisiteBuilding && item.cost.currency == Currencies.CarpetMoney)
        && !BuildingUniqueKeyConnection.IsBuildingUnlocked(Buildings.CarpetHouse.id)
            ? LockGroup.Advise(Buildings.CarpetHouse.title) : Configs.lockedZoneText;

    /// <summary>Whether the building that must come before the car wash is there, whatever scene it stands in.</summary>
    public static bool IsPrerequisiteUnlocked =>
        IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingUniqueKey(Configs.prerequisiteBuilding, out _)
        && BuildingUniqueKeyConnection.IsBuildingUnlocked(Configs.prerequisiteBuilding);
}
