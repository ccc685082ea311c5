/*
 * Assembles the whole car wash step by step and hands the finished parts to its scene controller.
 * Build creates the yard first, then the managers, then one section after another through the Add
 * methods, each of which lays its road, stores the route in the shared road map and gives its bays
 * to a service handler. Offers, shop, staff, club and tutorial follow, since they take objects
 * made before them. Work that needs the complete yard, such as fees and the list of money piles,
 * is postponed with WhenBuilt. One upgrades object, taken from the player, is shared by fees,
 * workers and controller.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSpawners;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using _Game.Scripts.ParticlePrefabSystem;
using PlovikStudio.Ads.InterstitialSystem;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art.CarWash;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the car wash, where cars are washed and repaired. Puts its parts together; the plan says where they stand.</summary>
public static class CarWashScene
{
    /// <summary>
    /// Runs as an iterator: nothing happens until the caller enumerates it, and each step does the
    /// work up to the next yield. The yielded numbers rise from 0.4 to 1, so a new step needs a
    /// value between its neighbours.
    /// </summary>
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        _ = CarModels.Prepare();
        SetTemplates(BusinessBuilder.Shared.prefabContainer);
        var yard = BusinessBuilder.Create(Businesses.CarWash);
        CarWashGroundBuilder.Add(yard);
        yield return 0.4f;

        var roads = new CarWashRoads(yard);
        var services = Scenes.Create("Services", yard, made => made.Add<CarServiceManager>());
        var spawners = Scenes.Create("Cars", yard, made => made.Add<CarSpawnManager>());
        var staff = new CarWashWorkerManager { cars = spawners.CarTracker };
        // Taken from the player's brain instead of made anew, because speeds and powers of the
        // player already come from this object. A second one would split the upgrades between
        // player, workers and fees. The player can only be asked for after the yard has been
        // created above.
        var upgrades = CarWashPlayerBuilder.Player.upgrades;
        var kinds = new CarWashWorkerKinds(upgrades);
        AddWashing(yard, roads, services.carWashingServiceHandler);
        AddRepair(yard, roads, services.carRepairServiceHandler);
        yield return 0.7f;

        AddSelfService(yard, roads, services.carAutoWashingServiceHandler, staff.carwashWorkerHireHandler, kinds.Engineer);
        var toilets = AddToilets(yard, roads, services.carToiletServiceHandler, staff.carwashWorkerHireHandler, kinds.PaperCarrier);
        // The spawner of toilet cars needs the handler that AddToilets returns, so this cannot
        // move up to where the spawners are created.
        spawners.toiletCarSpawner.toiletHandler = toilets;
        SetTemplates(spawners);
        // The lambda reads the handlers' bays when it runs, not here. By then the four Add methods
        // above must have set carServices, or the loops in SetFees would meet null.
        yard.Scene.WhenBuilt(() => SetFees(yard, services, upgrades));
        yield return 0.9f;

        var keyBar = CarWashClubBuilder.AddBar(yard);
        CarWashClubBuilder.AddKeyPlaces(yard, keyBar);
        // Offers and controller receive this same container while its list is still unset; the
        // postponed search fills it for both. Neither may therefore read currencyStorages before
        // that. Searching at once would miss money added further down, such as any that the
        // builders below put into the yard.
        var moneySpots = new CarwashReferenceContainer();
        yard.Scene.WhenBuilt(() => moneySpots.currencyStorages = FindEarnings(yard));
        var offers = CarWashOfferBuilder.Add(yard, moneySpots);
        var shop = CarWashShopBuilder.Add(yard);
        var proposals = CarWashPackBuilder.AddProposals(yard);
        CarWashPackBuilder.Add(yard, staff);
        var playerUpgrades = CarWashStaffBuilder.Add(yard, staff, toilets, upgrades, kinds);
        var music = AddSound(yard, SoundTable.FindMusic("CarWash"));
        var street = AddSound(yard, SoundTable.FindLoop("street"));
        CarWashClubBuilder.Add(yard, keyBar, spawners.CarTracker, music);
        // The hiring window is read from staff at this very call, so whatever sets it has to run
        // earlier.
        CarWashTutorialBuilder.Add(yard, services, spawners, staff.CarWashHrPopup);
        BusinessBuilder.Open<CarWashSceneController>(yard, Businesses.CarWash, controller =>
        {
            controller.roadMap = roads.Map;
            controller.carServiceManager = services;
            controller.carSpawnManager = spawners;
            controller.rewardedHandler = offers;
            controller.carwashPurchaseController = shop;
            controller.carwashProposalSetter = proposals;
            // Fills the controller's own setter from the same upgrades that set the fees, so
            // prices and effects belong together.
            SetUpgrades(controller.configSetter, upgrades, kinds);
            controller.carWashWorkerManager = staff;
            controller.playerUpgradeController = playerUpgrades;
            controller.carwashReferenceContainer = moneySpots;
            var adTrigger = BusinessBuilder.FindAdTrigger(yard, LaundryRemoteConfig.Current.carwashInterBuilding);
            // Without a trigger for the configured building the controller's interstitialHandler
            // is left as it is.
            if (adTrigger) controller.interstitialHandler = new CarwashInterstitialHandler(adTrigger);
            controller.nitroClubProgressBar = keyBar;
            // The club was given the same music source above, so both act on one source; the
            // street sound goes to this handler alone.
            controller.ambientMusicHandler = new CarwashMusicHandler(music, street);
        });
        yield return 1;
    }

    static void SetTemplates(PrefabContainer prefabs)
    {
        prefabs.NitroClubKeyPrefab = CarWashClubBuilder.Key;
        prefabs.NitroClubSpawnParticlePrefab = CarWashClubBuilder.KeyCheer;
        prefabs.ToiletNoPlacePrefab = CarTemplates.NoPlaceSign;
    }

    static void SetTemplates(CarSpawnManager spawners)
    {
        spawners.basicCarSpawner.carPrefabs = CarTemplates.Basic;
        spawners.autoCarSpawner.carPrefabs = CarTemplates.Auto;
        spawners.repairCarSpawner.carPrefabs = CarTemplates.Repair;
        spawners.toiletCarSpawner.carPrefabs = CarTemplates.Toilet;
    }

    /// <summary>Says what each barrier and bay earns.</summary>
    static void SetFees(SceneObject yard, CarServiceManager services, CarWashUpgrades upgrades)
    {
        // Barriers are searched for in the yard, inactive ones included, so all sections' barriers
        // share one fee. Bays come from their handlers instead, as their fee depends on the kind
        // of service.
        foreach (var barrier in yard.FindAllInChildren<CarBarrier>(includesInactive: true)) barrier.entranceFeeValues = upgrades.BarrierFee;
        foreach (var bay in services.carWashingServiceHandler.carServices) bay.feeUpgradeValues = upgrades.WashingFee;
        foreach (var bay in services.carAutoWashingServiceHandler.carServices) bay.feeUpgradeValues = upgrades.SelfServiceFee;
        foreach (var bay in services.carToiletServiceHandler.carServices) bay.feeUpgradeValues = upgrades.ToiletFee;
        // A repair bay has three fees, one for each job, where the other bays have a single one.
        foreach (var bay in services.carRepairServiceHandler.carServices)
            (bay.paintFee, bay.tireChangeFee, bay.carBodyFixFee) = (upgrades.PaintFee, upgrades.TireFee, upgrades.BodyFee);
    }

    static void SetUpgrades(ConfigSetter setter, CarWashUpgrades upgrades, CarWashWorkerKinds kinds)
    {
        setter.upgradeCosts = [.. upgrades.All];
        setter.incomeUpgradeValues = [.. upgrades.ServiceValues];
        setter.playerUpgradeValues = [.. upgrades.PlayerValues];
        setter.carwashUpgradeValues = [.. upgrades.WorkerValues];
        setter.workerContainers = [.. kinds.All];
    }

    static void AddWashing(SceneObject yard, CarWashRoads roads, CarWashingServiceHandler handler)
    {
        CarWashGroundBuilder.AddSign(yard, CarWashPlan.Washing);
        var (route, stops) = roads.Lay(CarWashPlan.Washing);
        roads.Map.basicCar = route;
        handler.carServices = WashingSectionBuilder.Add(yard, stops);
        handler.serviceBarrier = CarWashBarrierBuilder.Add(yard, CarWashPlan.Washing, CarWashSaveKeys.WashBarrier);
    }

    static void AddRepair(SceneObject yard, CarWashRoads roads, CarRepairServiceHandler handler)
    {
        var (route, stops) = roads.Lay(CarWashPlan.Repair);
        roads.Map.repairCar = route;
        // Unlike in AddWashing the barrier comes before the bays, because RepairSectionBuilder
        // takes it as an argument.
        handler.serviceBarrier = CarWashBarrierBuilder.Add(yard, CarWashPlan.Repair, CarWashSaveKeys.RepairBarrier);
        handler.carServices = RepairSectionBuilder.Add(yard, stops, handler.serviceBarrier);
    }

    static void AddSelfService(
        SceneObject yard, CarWashRoads roads, AutoWashingServiceHandler handler, CarwashWorkerHireHandler hiring, WorkerContainer engineer)
    {
        var (route, stops) = roads.Lay(CarWashPlan.SelfService);
        roads.Map.autoWashCar = route;
        handler.carServices = AutoWashingSectionBuilder.Add(yard, stops);
        // Needs the handler with its bays already set. No barrier is assigned in this method,
        // matching the plan, where BarrierX of SelfService is null and cars drive straight in.
        handler.engineerWorkerOfferZone = AutoWashingSectionBuilder.AddOffer(yard, handler, hiring, engineer);
    }

    static ToiletHandler AddToilets(
        SceneObject yard, CarWashRoads roads, CarToiletServiceHandler handler, CarwashWorkerHireHandler hiring, WorkerContainer paperCarrier)
    {
        var (route, stops) = roads.Lay(CarWashPlan.Toilets);
        roads.Map.toiletCar = route;
        handler.serviceBarrier = CarWashBarrierBuilder.Add(yard, CarWashPlan.Toilets, CarWashSaveKeys.ToiletBarrier);
        // Yields two things: the parkings, which are the bays of the service handler, and the
        // toilets, which go back to Build for the car spawner and the staff.
        var (parkings, toilets) = ToiletSectionBuilder.Add(yard, stops, handler.serviceBarrier, hiring, paperCarrier);
        handler.carServices = parkings;
        return toilets;
    }

    /// <summary>Finds where customers' money lies. Prizes wait for the player himself.</summary>
    static CurrencyStorage[] FindEarnings(SceneObject yard) => [.. yard.FindAllInChildren<CurrencyStorage>(includesInactive: true)
        .Where(static money => money is not (CarwashMoneyPrize or OneTimeMoneyPrize))];

    static SoundSource AddSound(SceneObject yard, SoundClip? clip)
    {
        var source = SoundBuilder.AddMusic(yard);
        source.Clip = clip;
        return source;
    }
}
