using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the car wash.</summary>
public abstract class CarWashRun() : BusinessRun(SceneType.Carwash)
{
    protected static CarwashPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();

    protected static RewardedHandler Boosts => CarWashSceneController.Current.RewardedHandler;

    protected static CarWashWorkerManager Staff => CarWashSceneController.Current.CarWashWorkerManager;

    protected static int Money => IdleInventory.TotalCarwashMoney;

    protected static CurrencyStorage FindMoneySpot(BuildingItem bay) => FindMoneySpot(bay.id);

    protected static CurrencyStorage FindMoneySpot(string key) =>
        Scenes.FindAll<CurrencyStorage>(includesInactive: true).Single(spot => spot.keepKey == key);

    /// <summary>What the owner learns of something, in the order in which it happened.</summary>
    /// <param name="subject">How these reports begin.</param>
    protected static string[] FindReports(string subject)
    {
        string beginning = $"{CarWashReports.Category}:{subject}:";
        return
        [
            .. from sent in ((SimulatedEventSink)OutsideServices.Current.GameAnalytics!).Events
               where sent.Name.StartsWith(beginning)
               select sent.Name[beginning.Length..],
        ];
    }

    /// <summary>Each self-service machine breaks down after every car.</summary>
    protected void EnterWithWeakMachines()
    {
        Start(frameSeconds: LongFrameSeconds);
        WaitForConfiguration();
        LaundryRemoteConfig.Current.carWashConfigs.autoWashRepairAmount = 1;
        Arrive();
    }

    /// <summary>Visits the town, without the moment in which all goes on while the doors close.</summary>
    protected void LeaveAtOnceAndReturn()
    {
        SceneManager.Instance.LoadScene(SceneType.SceneSelection);
        World.WaitUntil(() => !SceneManager.Instance.isSceneChanging, 20);
        Visit(SceneType.Carwash);
    }

    /// <summary>Puts somebody at each barrier, so that no car waits for the player.</summary>
    protected static void OpenBarriers()
    {
        foreach (var barrier in Scenes.FindAll<CarBarrier>(includesInactive: true)) barrier.MakeBarrierAutomated();
    }
}
