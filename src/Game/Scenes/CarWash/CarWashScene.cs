/*
 * Builds the car wash in stages, as an iterator that gives 0.4, 0.9 and 1 on the way. Ground and
 * sign come first, then roads, services, bays and barriers, and last the controller that ties them
 * together. Roads and services are kept in locals across the stages, so the controller gets the
 * very objects that were filled before.
 */
using System.Numerics;
using _Game.Scripts;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarEntranceQueue;
using _Game.Scripts.CarWashSystems.CarSpawners;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art;
using Quenvar.Art.CarWash;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The car wash, where cars are washed and repaired. Puts its parts together; the plan says where they stand.</summary>
public static class CarWashScene
{
    /// <summary>
    /// Nothing is built until the result is enumerated, and a caller who stops at 0.9 gets a yard
    /// without its controller.
    /// </summary>
    public static IEnumerable<float> Build(SceneRoot scene)
    {
        var yard = Premises.Create(Businesses.CarWash);
        CarWashGround.Build(yard);
        CarWashGround.AddSign(yard, CarWashPlan.Washing);
        yield return 0.4f;
        // The order of the sections here fixes the indexes below: 0 is washing, 1 repair, 2
        // self-service and 3 the rest stop. Change one and the other must follow, or cars are sent
        // to the wrong bays. Self-service is given no queue point.
        var (roads, ways) = CarWashRoads.Lay(yard, CarWashPlan.Washing, CarWashPlan.Repair, CarWashPlan.SelfService, CarWashPlan.RestStop);
        (roads.basicCarEntrancePoint, roads.basicCarQueuePoint, roads.basicCarExitPoint) = (ways[0].Entrance, ways[0].Queue!, ways[0].Exit);
        (roads.repairCarEntrancePoint, roads.repairCarQueuePoint, roads.repairCarExitPoint) = (ways[1].Entrance, ways[1].Queue!, ways[1].Exit);
        (roads.autoWashCarEntrancePoint, roads.autoWashCarExitPoint) = (ways[2].Entrance, ways[2].Exit);
        (roads.toiletCarEntrancePoint, roads.toiletCarQueuePoint, roads.toiletCarExitPoint) = (ways[3].Entrance, ways[3].Queue!, ways[3].Exit);
        var services = Scenes.Create("Services", yard, made => made.Add<CarServiceManager>());
        // Makes one service object for each bay, in the order of the bays, and sets the bay as its
        // service point.
        T[] AddBays<T>(CarWays way) where T : CarService, new() => [.. way.Bays.Select((bay, i) => Scenes.Create("Bay", yard, made => made.Add<T>(it => it.servicePoint = bay)))];
        services.carWashingServiceHandler.carServices = WashingBays.Add(yard, ways[0].Bays);
        services.carAutoWashingServiceHandler.carServices = SelfServiceBays.Add(yard, ways[2].Bays);
        services.carToiletServiceHandler.carServices = AddBays<ToiletParkingService>(ways[3]);
        services.carWashingServiceHandler.serviceBarrier = YardGates.Add(yard, CarWashPlan.Washing, "wash_barrier");
        services.carRepairServiceHandler.serviceBarrier = YardGates.Add(yard, CarWashPlan.Repair, "repair_barrier");
        // The repair barrier must exist by now, because the bays take it as an argument.
        services.carRepairServiceHandler.carServices = RepairBays.Add(yard, ways[1].Bays, services.carRepairServiceHandler.serviceBarrier);
        services.carToiletServiceHandler.serviceBarrier = YardGates.Add(yard, CarWashPlan.RestStop, "toilet_barrier");
        CarWashBays.AddMoney<CarwashMoneyPrize>(yard, CarWashPlan.FirstMoney, "");
        yield return 0.9f;
        // Comes last, as it needs the finished roads and services.
        Premises.Open<CarWashSceneController>(yard, Businesses.CarWash, controller =>
        {
            controller.roadMap = roads;
            controller.carServiceManager = services;
            controller.carSpawnManager = controller.Object.Add<CarSpawnManager>(it =>
            {
                it.basicCarSpawner.carPrefabs = CarProps.Basic;
                it.autoCarSpawner.carPrefabs = CarProps.Auto;
                it.repairCarSpawner.carPrefabs = CarProps.Repair;
                it.toiletCarSpawner.carPrefabs = CarProps.Toilet;
            });
            controller.spawnPoint = controller.Object.Marker("Start", CarWashPlan.Start);
            controller.ambientMusicHandler = new CarwashMusicHandler(SoundSetup.AddMusic(controller.Object), SoundSetup.AddMusic(controller.Object));
        });
        yield return 1;
    }
}
