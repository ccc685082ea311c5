using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Makes the workers of the yard, the corner where they are hired, and those who offer themselves.</summary>
static class CarWashStaffBuilder
{
    const float ZoneSize = 1.4f, Acceleration = 15;

    static readonly Template<CarWashWorker>
        Washer = MakeTemplate<CarWashServiceWorker>("Washer", CarWashOutfits.Washer),
        Repairer = MakeTemplate<CarRepairWorker>("Repairer", CarWashOutfits.Repairer),
        Engineer = MakeTemplate<EngineerWorker>("Engineer", CarWashOutfits.Engineer),
        PaperCarrier = MakeTemplate<ToiletPaperWorker>("Paper carrier", CarWashOutfits.PaperCarrier, (worker, figure) =>
            worker.toiletPaperWorkerStacker = new() { rootTransform = Scenes.Create("Load", figure.Hands) });

    /// <summary>Adds the staff, who find work in all sections.</summary>
    /// <param name="yard">The car wash, with all that there is to do.</param>
    /// <param name="staff">Manager that gets the workers, and the desk where they are hired.</param>
    /// <param name="toilets">The toilets that paper is carried to.</param>
    /// <param name="upgrades">What the player and all workers can learn.</param>
    /// <returns>What the player has learned himself.</returns>
    public static PlayerUpgradeController Add(
        SceneObject yard, CarWashWorkerManager staff, ToiletHandler toilets, CarWashUpgrades upgrades, CarWashWorkerKinds kinds)
    {
        var hiringWindow = CarWashStaffWindows.AddHiringWindow(yard, upgrades, kinds);
        var upgradeWindow = CarWashStaffWindows.AddUpgradeWindow(yard, upgrades);
        var corner = AddCorner(yard, hiringWindow, upgradeWindow);
        staff.workerContainers = [.. kinds.All];
        staff.carwashHrZone = corner.carwashHrZone;
        staff.carwashWorkerHireHandler.carWashHrPopup = hiringWindow;
        staff.workerUpgradeHandler.uniqueID = CarWashSaveKeys.WorkerLevels;
        staff.workerUpgradeHandler.upgradeContainers = [.. upgrades.WorkerUpgrades];
        staff.toiletPaperWorkerHandler.toiletHandler = toilets;
        SetUp(staff.carWashWorkerHandler, kinds.Washer, Washer, WasherRestPlaces, StaffEntrancePlace);
        SetUp(staff.carRepairWorkerHandler, kinds.Repairer, Repairer, RepairerRestPlaces, StaffEntrancePlace);
        SetUp(staff.engineerWorkerHandler, kinds.Engineer, Engineer, [EngineerRestPlace], EngineerOfferPlace);
        SetUp(staff.toiletPaperWorkerHandler, kinds.PaperCarrier, PaperCarrier, [PaperCarrierRestPlace], PaperCarrierOfferPlace);
        return new()
        {
            uniqueID = CarWashSaveKeys.PlayerLevels,
            upgradeContainers = [.. upgrades.PlayerUpgrades],
            playerUpgradePopup = upgradeWindow,
            playerUpgradeZone = corner.playerUpgradeZone,
        };

        void SetUp(WorkerHandler handler, WorkerContainer kind, Template<CarWashWorker> template, Vector3[] restPlaces, Vector3 entrance)
        {
            kind.workerPrefab = template;
            handler.workerContainer = kind;
            handler.idleSpots = [.. restPlaces.Select(place => yard.AddEmpty("Rest", place, new(0, 180, 0)))];
            handler.spawnPoints = [yard.AddEmpty("Staff comes", entrance)];
        }
    }

    /// <summary>Adds a zone with somebody who comes to it and would like to work there.</summary>
    /// <param name="place">Place of the zone. The worker waits behind it.</param>
    /// <param name="entrance">Where the worker comes from, seen from the zone.</param>
    /// <param name="greeting">Sound when the worker arrives.</param>
    /// <param name="popup">The popup in which the worker is hired.</param>
    /// <param name="setFields">Sets the zone's fields, such as whom the worker would work for.</param>
    public static T AddOfferedWorker<T>(
        SceneObject parent, Outfit outfit, Vector3 place, Vector3 entrance, SoundType greeting, HireableWorkerPopup popup, Action<T> setFields)
        where T : HireableWorkerZone, new()
    {
        var zone = CarWashBayProps.AddZone<T, IHasHireableWorkerZone>(parent, place, Icons.Hand, ZoneSize, title: "New helper");
        zone.eventKey = popup.ConfigKey;
        zone.hireableWorkerPopup = popup;
        zone.cameras = BusinessBuilder.Shared.cameraHandler;
        zone.workerSpawnPoint = parent.AddEmpty("Comes", place + entrance);
        zone.workerWaitPoint = parent.AddEmpty("Waits", place + OfferedWorkerPlace);
        zone.hireMeWorker = Scenes.CreateInactive("Hire me", parent, made =>
        {
            var agent = made.Add<GroundAgent>();
            Figure.BuildBelow(made, outfit).Object.Add<CarwashWorkerAnimatorController>();
            return made.Add<HireMeWorker>(it =>
            {
                it.navMeshAgent = agent;
                it.onReachedSound = greeting;
            });
        });
        setFields(zone);
        return zone;
    }

    /// <summary>Adds the corner for staff and tools: desk and bench with their zones.</summary>
    static CarwashUpgradeBuilding AddCorner(SceneObject yard, CarWashHrPopup hiringWindow, PlayerUpgradePopup upgradeWindow) =>
        BuildingProps.Add<Building, CarwashUpgradeBuilding>(Buildings.CarWashUpgrade, StaffCornerZonePlace, 0, (building, content) =>
        {
            content.PutAt(CarWashModels.HiringDesk, HiringDeskPlace - StaffCornerZonePlace, name: "Hiring desk").BlockGround(2.4f, 0.9f);
            content.PutAt(CarWashModels.ToolBench, ToolBenchPlace - StaffCornerZonePlace, name: "Tool bench").BlockGround(2.4f, 0.9f);
            building.AddStepAsidePlace(StaffCornerStepAsidePlace - StaffCornerZonePlace);
            return building.Object.Add<CarwashUpgradeBuilding>(it =>
            {
                it.uniqueID = building.buildingItem.id;
                it.playerUpgradePopup = upgradeWindow;
                it.carwashHrZone = AddShopZone<CarwashHrZone, CarWashWorkerManager>(
                    building, HiringZonePlace, "Hire staff", Icons.Washerman, hiringWindow.Object);
                it.playerUpgradeZone = AddShopZone<PlayerUpgradeZone, PlayerUpgradeController>(
                    building, ToolZonePlace, "Better tools", Icons.Bolt, upgradeWindow.Object);
                it.lockedTransform = building.Object.AddEmpty("Lock", new(1.5f, 1, -0.9f));
                it.lockGroupSettings = CarWashBayProps.MakeLockSettings(building.buildingItem);
            });
        }, Vector3.Zero, yard);

    static T AddShopZone<T, TOwner>(Building building, Vector3 place, string title, Picture icon, SceneObject window)
        where T : SnapZone<TOwner>, new() where TOwner : IZoneResolver =>
        CarWashBayProps.AddZone<T, TOwner>(building.Object, place - StaffCornerZonePlace, icon, ZoneSize, title: title,
            offers: window.FindAllInChildren<IForSale>(includesInactive: true));

    static Template<CarWashWorker> MakeTemplate<T>(string name, Outfit outfit, Action<T, Figure>? setFields = null)
        where T : CarWashWorker, new() =>
        new(name, made =>
        {
            var agent = made.Add<GroundAgent>(it => it.Acceleration = Acceleration);
            var figure = Figure.BuildBelow(made, outfit);
            figure.Object.Add<CarwashWorkerAnimatorController>();
            return made.Add<T>(worker =>
            {
                worker.navmeshAgent = agent;
                setFields?.Invoke(worker, figure);
            });
        });
}
