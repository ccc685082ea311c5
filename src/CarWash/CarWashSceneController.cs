/*
 * Holds the managers of the scene and passes them to each other in Resolve, where the sequence
 * matters. Configuration comes first, then the dictionaries, then roads and services, on which
 * cars and workers depend, and the player comes last. The overriding properties answer the base
 * controller's questions from the worker, upgrade and purchase managers.
 */
using _Game.Scripts.CarWashSystems.CarSpawners;
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts;

/// <summary>Wires the car wash's scene, before any of its buildings loads.</summary>
public sealed class CarWashSceneController : SceneController
{
    public RoadMap roadMap = null!;
    public CarServiceManager carServiceManager = null!;
    public CarSpawnManager carSpawnManager = null!;
    public RewardedHandler rewardedHandler = null!;
    public CarwashPurchaseController carwashPurchaseController = null!;
    public CarwashProposalSetter carwashProposalSetter = null!;
    public ConfigSetter configSetter = new();
    public CarwashReferenceContainer carwashReferenceContainer = null!;
    public CarWashWorkerManager carWashWorkerManager = null!;
    public PlayerUpgradeController playerUpgradeController = null!;

    /// <summary>Shows on the screen how many keys of the club there are.</summary>
    public NitroClubProgressBar nitroClubProgressBar = null!;

    public CarSpawnManager CarSpawnManager => carSpawnManager;
    public RewardedHandler RewardedHandler => rewardedHandler;
    public CarwashReferenceContainer CarwashReferenceContainer => carwashReferenceContainer;
    public CarWashWorkerManager CarWashWorkerManager => carWashWorkerManager;
    public PlayerUpgradeController PlayerUpgradeController => playerUpgradeController;
    public override string SceneEventCategory => CarWashReports.Category;
    public override IInAppPurchaseShop InAppPurchaseShop => carwashPurchaseController.CarwashIAPShop;

    public override bool HasRoomForWorkers => !carWashWorkerManager.carwashWorkerHireHandler.IsAllWorkersHired;
    public override int CheapestUpgradeCost => playerUpgradeController.GetCheapestUpgradeCost();

    protected override void Resolve()
    {
        // A failure is logged and goes no further, so the scene is still wired, with whatever
        // values were in place when the exception came.
        try { configSetter.SetConfigs(); }
        catch (Exception failure) { Log.Exception(failure, "Reading the prices and values of the car wash"); }
        SceneManager.WhenLeft(_ => rewardedHandler.FinishEffects()); // before cars pay, which then give no tips any more
        carWashWorkerManager.SetDictionary();
        playerUpgradeController.SetDictionary();
        roadMap.ResolveDependencies();
        carServiceManager.ResolveDependencies();
        // Takes the road map and the service manager after both have been resolved; keep it below
        // them.
        carSpawnManager.ResolveDependencies(roadMap, carServiceManager);
        carWashWorkerManager.ResolveDependencies(carServiceManager);
        playerUpgradeController.ResolveDependencies();
        // Stays below the worker manager's SetDictionary and ResolveDependencies, so that workers
        // are spawned by a manager that has its dictionary and the car services.
        carWashWorkerManager.SpawnHiredWorkers();
        carwashProposalSetter.Resolve();
        var player = GetPlayerBrain<CarwashPlayerBrain>();
        // Read after the spawn manager is resolved, and set before OnUpgrade runs on the player.
        player.Cars = carSpawnManager.CarTracker;
        player.OnUpgrade(); // with the configured values
    }
}
