namespace Quenvar.Tests;

/// <summary>A world with a wallet, in which buildings are for sale.</summary>
public abstract class WorldWithBuildings : WorldWithWallet
{
    protected static readonly BuildingItem FirstItem = Buildings.SecondWashingMachine, SecondItem = Buildings.SecondRail;

    protected static Building AddBuilding(BuildingItem item, Action<Building>? setFields = null) =>
        BuildingProps.Add<Building>(item, default, 0, (building, _) => setFields?.Invoke(building), zonePlace: new(0, 0, 2));

    /// <summary>Somebody has stood before the building long enough.</summary>
    protected static void BeginToPay(Building building)
    {
        building.dropZone!.isReady = true;
        building.DropZoneHandle(building.dropZone);
    }
}
