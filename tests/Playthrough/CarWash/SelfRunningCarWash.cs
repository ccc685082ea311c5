using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Playthrough;

/// <summary>Buys all of the car wash and hires its staff. From then on somebody invisible takes the money, and the staff does all the rest.</summary>
sealed class SelfRunningCarWash : Component
{
    const float CollectingPause = 4;

    /// <param name="mostOfEachKind">How many workers of each kind are hired, if there may be so many.</param>
    public static void BuyAll(int mostOfEachKind = int.MaxValue)
    {
        Scenes.Create("Helping hands").Add<SelfRunningCarWash>();
        CurrentScene.UnlockAll();
        foreach (var barrier in Scenes.FindAll<CarBarrier>(includesInactive: true)) barrier.MakeBarrierAutomated();
        var staff = CarWashSceneController.Current.CarWashWorkerManager;
        foreach (var kind in staff.workerContainers)
            for (int i = 0; i < mostOfEachKind && !staff.CarwashWorkerHireHandler.IsMaxHired(kind.workerKey); i++)
                staff.CarwashWorkerHireHandler.HireWorker(kind);
    }

    protected override void OnCreate() => StartRoutine(Collect());

    static IEnumerator Collect()
    {
        var spots = Scenes.FindAll<CurrencyStorage>(includesInactive: true);
        while (true)
        {
            yield return Wait.Seconds(CollectingPause);
            foreach (var spot in spots)
                if (spot.IsActiveAndEnabled) spot.CollectMoney();
        }
    }
}
