/*
 * Runs the car wash without staff. OpenAll puts this component into the scene, unlocks what is
 * still locked and automates the barriers. On creation it subscribes to the tasks it finds and
 * starts an endless money round. Each task that arises gets a routine of its own, which waits and
 * then does the job as its type demands, with this object as user, repairman or engineer.
 */
using System.Collections;
using _Game.Scripts;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Somebody invisible who does every job of the car wash some seconds after it has come up, wherever that is, and takes the money.</summary>
sealed class HelpingHands : Component, ICarWashingMachineUser, ICarRepairman, IEngineer
{
    const float ComingSeconds = 4;

    public float MaxCleaningSpeed => 5;
    public float RepairPower => 1;
    public float FixPower => 1;

    /// <summary>Buys everything, and looks after it from then on.</summary>
    public static void OpenAll()
    {
        Scenes.Create("Helping hands").Add<HelpingHands>();
        // ToList ends the search for locked buildings before the first is unlocked, so unlocking
        // can't disturb the filter.
        foreach (var building in Scenes.FindAll<Building>().Where(building => !building.IsUnlocked).ToList()) building.UnlockBuildingWithSave();
        foreach (var barrier in Scenes.FindAll<CarBarrier>(inactive: true)) barrier.MakeBarrierAutomated();
    }

    public bool RequestUsageTick() => true;

    public void FixFeedback() { }

    public void SetWashingMachineService(CarWashingService service) { }

    public void OnStartedFoamingCar() { }

    public void OnFinishedFoamingCar() { }

    public void OnStartedWateringCar() { }

    public void OnFinishedWateringCar() { }

    public void OnSomeoneStartedTask(ICarMapWorkerTask task) { }

    public void OnTaskComplete(ICarMapWorkerTask task) { }

    protected override void OnCreate()
    {
        // Takes in inactive tasks too, as this is the only time it subscribes: a task created
        // later would go unheard.
        foreach (var task in Scenes.FindAll<ICarMapWorkerTask>(inactive: true)) task.OnTaskArised += arisen => StartRoutine(Do(arisen));
        StartRoutine(Collect());
    }

    static IEnumerator Collect()
    {
        // Looked up once, with inactive spots; IsOn is asked anew each round, so one switched on
        // later gets its turn.
        var spots = Scenes.FindAll<CurrencyStorage>(inactive: true);
        while (true)
        {
            yield return Wait.Seconds(ComingSeconds);
            foreach (var spot in spots)
                if (spot.IsOn) spot.CollectMoney();
        }
    }

    IEnumerator Do(ICarMapWorkerTask task)
    {
        yield return Wait.Seconds(ComingSeconds);
        // The first matching type decides; a task of another type is left undone.
        if (task is CarWashingService bay) bay.ActivateMachine(this);
        else if (task is RepairServiceZone repair) repair.InvokeStageTrigger(this);
        else if (task is AutoWashingServiceZone broken) broken.InvokeStageTrigger(this);
        else if (task is Toilet toilet) toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.Roll), 0));
    }
}
