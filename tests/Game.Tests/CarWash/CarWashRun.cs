using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the car wash.</summary>
public abstract class CarWashRun() : BusinessRun(SceneType.Carwash)
{
    protected static CarwashPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();

    protected static RewardedHandler Boosts => CarWashSceneController.Current.RewardedHandler;

    protected static CarWashUpgrades Upgrades => Brain.upgrades;

    protected static CarWashWorkerManager Staff => CarWashSceneController.Current.CarWashWorkerManager;

    protected static CarWashPlayerStacker Hands => Scenes.FindFirst<CarWashPlayerStacker>()!;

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

    /// <summary>Comes as somebody who knows the tutorial, has bought some buildings and pays for people at the barriers.</summary>
    protected void EnterYard(params BuildingItem[] bought)
    {
        Enter();
        OpenYard(bought);
    }

    /// <inheritdoc cref="EnterYard"/>
    protected static void OpenYard(params BuildingItem[] bought)
    {
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(bought);
        OpenBarriers();
    }

    /// <summary>Puts the player where something is done.</summary>
    protected static void StandOn(Component zone) => GameManager.Instance.playerMovement.agent.PlaceAt(zone.Position);

    /// <summary>Takes the player to where he is in nobody's way.</summary>
    protected static void StepBack() => GameManager.Instance.playerMovement.agent.PlaceAt(SceneController.Instance.SpawnPoint.Position);

    /// <summary>Lets the player walk the last step to where something is offered: no window opens for somebody who was put there.</summary>
    protected void StepOnto(Component zone, Vector3 offset = default)
    {
        World.WaitUntil(static () => InputManager.Instance.IsPlayerFree, 5);
        World.Stick = Vector2.UnitX;
        World.Step();
        GameManager.Instance.playerMovement.agent.PlaceAt(zone.Position + offset);
        World.Step(2);
        World.Stick = default;
    }

    /// <summary>Opens a window in which workers are hired or things get better, and presses the button with a row's price.</summary>
    protected void Buy(SalesPopup window, int row)
    {
        if (!window.canvasGroup.Object.Active) window.Open();
        World.RunUntilWindowsRest();
        World.Run(0.6f); // a second click would come sooner
        window.carwashUpgradeRects[row].buyButton.TryPress();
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
