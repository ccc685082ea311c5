namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the carpet shop.</summary>
public abstract class CarpetRun() : BusinessRun(SceneType.Carpet)
{
    protected static CarpetPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();

    protected static CarpetCleaningMachineType MachineInHand => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    protected static T FindBuilding<T>(BuildingItem item) where T : Building => (T)CurrentScene.Find(item);

    protected static CarpetArea OpenStation()
    {
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        return station;
    }

    /// <summary>Until the carpet lies there, ready to be worked on.</summary>
    protected CarpetArea OpenStationWithCarpet()
    {
        var station = OpenStation();
        World.Run(1);
        station.PreLoadCarpet();
        World.Run(2);
        return station;
    }
}
