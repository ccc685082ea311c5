using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the carpet shop.</summary>
public abstract class CarpetRun() : BusinessRun(SceneType.Carpet)
{
    protected static CarpetPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();

    protected static CarpetCleaningMachineType MachineInHand => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    /// <summary>What the player pushes along on his cart.</summary>
    protected static PlayerCarpetStack Load => (PlayerCarpetStack)Brain.Stacker!;

    protected static CarpetCheckout Checkout => FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);

    protected static CarpetPickUp PickUp => FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp);

    protected static BugCarpetArea BugStation => FindBuilding<BugCarpetArea>(Buildings.BugArea);

    protected static RepairCarpetArea RepairStation => FindBuilding<RepairCarpetArea>(Buildings.RepairArea);

    protected static T FindBuilding<T>(BuildingItem item) where T : Building => (T)CurrentScene.Find(item);

    protected static void TakeMachine(CarpetCleaningMachineType machine) =>
        Brain.CarpetCleaningMachineSelector.ChangeMachine(machine, isInUse: true);

    /// <summary>As if it had been paid.</summary>
    protected static void Upgrade(params CarpetUpgradeType[] upgrades)
    {
        foreach (var upgrade in upgrades) CarpetUpgradeController.Instance.OnCarpetUpgraded(upgrade, CostType.Currency);
    }

    protected void EnterAfterTutorial()
    {
        Enter();
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
    }

    protected void LeaveAndReturn() => Visit(SceneType.SceneSelection, SceneType.Carpet);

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

    /// <summary>Opens a room and waits for the carpet that comes with it.</summary>
    protected void OpenRoomWithCarpet(BuildingItem room, CarpetStation station)
    {
        CurrentScene.Unlock(room);
        World.WaitUntil(() => station.WantedMachine != CarpetCleaningMachineType.None, 40);
    }

    /// <summary>Does all that one machine can do on a carpet, until that waits for the next one.</summary>
    protected void FinishStep(CarpetStation station)
    {
        var machine = station.WantedMachine;
        CarpetBrush.StrokeFromLeft(station, 1);
        World.WaitUntil(() => station.WantedMachine != machine, 3);
    }
}
