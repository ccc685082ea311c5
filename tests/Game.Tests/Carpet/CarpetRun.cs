namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the carpet shop.</summary>
public abstract class CarpetRun() : BusinessRun(SceneType.Carpet)
{
    protected static CarpetPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();

    protected static CarpetCleaningMachineType MachineInHand => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    /// <summary>What the player pushes along on his cart.</summary>
    protected static PlayerCarpetStack Load => (PlayerCarpetStack)Brain.Stacker!;

    protected static T FindBuilding<T>(BuildingItem item) where T : Building => (T)CurrentScene.Find(item);

    protected static CarpetArea OpenStation()
    {
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        return station;
    }

    protected CarpetArea OpenStationWithCarpet()
    {
        var station = OpenStation();
        World.Step();
        LayCarpets(station);
        return station;
    }

    /// <summary>Until they lie open, ready to be worked on.</summary>
    protected void LayCarpets(params CarpetArea[] stations)
    {
        foreach (var station in stations) station.PreLoadCarpet();
        World.WaitUntil(() => Array.TrueForAll(stations, station => station.carpetModel.OpenShare == 1), 2);
        World.Step();
    }
}
