using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using Quenvar.Art.CarWash;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>Cars on their way through the yard, and the player among them.</summary>
public sealed class CarTrafficTests : CarWashRun
{
    static List<Car> Cars => CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;

    [Fact]
    public void Ten_minutes_of_the_full_car_wash_do_every_kind_of_service_and_lose_no_car()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        var traffic = new TrafficWatch();
        var served = new Dictionary<CarService.ServiceType, int>();
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true))
            bay.OnServiceComplete += () => served[bay.CarServiceType] = served.GetValueOrDefault(bay.CarServiceType) + 1;
        for (int half = 0; half < 2; half++)
        {
            served.Clear();
            World.Run(5 * 60, () =>
            {
                traffic.Update();
                if (Clock.Frame % 30 == 0) Assert.All(Cars.Where(car => car.Pathwalker.HasDestination), AssertLook);
            });
            Assert.All(Enum.GetValues<CarService.ServiceType>(), kind => Assert.True(served.GetValueOrDefault(kind) >= 15, $"{kind}"));
        }
        Assert.Equal(Cars.Count, traffic.CarCount);
        Assert.InRange(traffic.CarCount, 8, 27);
        Assert.Equal(0, traffic.TouchCount);
        Assert.InRange(traffic.LongestStandSeconds, 0, 20);

        static void AssertLook(Car car)
        {
            if (car.RequiredServiceType == CarService.ServiceType.Toilet) return;
            bool isClean = car.Find<CarView>()!.Surface.Layer.GetCoveredShare(CarView.CleanLook) > 0.99f;
            Assert.Equal(car.IsLeaving, isClean);
            if (car is RepairCar broken) Assert.Equal(!car.IsLeaving && broken.IsTireChangeRequired, broken.brokenTires[0].Active);
        }
    }

    [Fact]
    public void A_player_stops_cars_in_their_lane_but_not_from_where_his_money_lies()
    {
        EnterBusyYard();
        var player = PlayerMovement.Current;
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");
        var spots = Scenes.FindAll<CurrencyStorage>(includesInactive: true);
        var spotsInTheWay = new HashSet<string>();
        int passed = 0;
        barrier.OnCustomerPassed += () => passed++;
        World.Run(40, () =>
        {
            foreach (var spot in spots)
            {
                player.Position = spot.Position;
                if (Cars.Exists(car => car.Pathwalker.HasDestination && Brain.IsBlocking(car))) spotsInTheWay.Add(spot.Object.Parent!.Name);
            }
        });
        Assert.Empty(spotsInTheWay);
        Assert.True(passed > 3);

        var laneBehindBarrier = barrier.Position + barrier.Object.Right * 2.4f + new Vector3(0, 0, 3);
        player.agent.PlaceAt(laneBehindBarrier);
        World.Run(10); // whoever is past him drives on
        passed = 0;
        World.AssertStays(() => passed == 0, 20);
    }

    [Fact]
    public void Cars_wait_for_staff_in_their_lane()
    {
        Enter();
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Engineer)!;
        worker.Agent.Speed = 0.01f; // he takes his time
        SelfRunningCarWash.BuyAll();
        World.Run(10);
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");
        var lane = barrier.Position + barrier.Object.Right * 2.4f + Vector3.UnitZ;
        World.WaitUntil(() => !Cars.Exists(IsNear), 60);
        worker.Agent.PlaceAt(lane);
        World.AssertStays(() => Vector3.Distance(worker.Position, lane) < 0.5f, 30); // no car pushes him on
        Assert.Contains(Cars, car => Vector3.Distance(car.Position, lane) < 7); // it waits for him

        bool IsNear(Car car) => Vector3.Distance(car.Position, lane) < 4.5f;
    }

    [Fact]
    public void Nobody_is_shut_in_by_cars()
    {
        EnterBusyYard();
        var player = PlayerMovement.Current;
        World.WaitUntil(() => Cars.Exists(IsLeaving), 30);
        var leaving = Cars.Find(IsLeaving)!;
        player.agent.PlaceAt(leaving.Position + leaving.Object.Right * 0.6f);
        World.Run(0.1f); // it pushes him aside
        Assert.InRange(leaving.GetWayOut(player.Position).Length(), 0, 0.1f); // the car has moved on since

        foreach (var bay in Scenes.FindAll<CarService>())
            Scenes.Create("Parked", build: parked =>
            {
                parked.Position = bay.ServicePoint.Position;
                parked.Add<GroundBlocker>(it => it.Size = new(1.9f, 4.4f));
            });
        World.Step();
        var start = CarWashSceneController.Current.SpawnPoint.Position;
        var shut = new List<Vector3>();
        // All of the yard, seen from there.
        for (float x = -26; x < 32; x += 0.5f)
            for (float z = -6; z < 14; z += 0.5f)
                if (Navigation.FindGround(start + new Vector3(x, 0, z), 0.1f) is { } place && !Navigation.PathExists(place, start))
                    shut.Add(place - start);
        Assert.Empty(shut);

        static bool IsLeaving(Car car) =>
            !car.IsOnQueue && car.Pathwalker.HasDestination && car.CarService && car.CarService.Position.Z < car.Position.Z - 0.3f;
    }

    void EnterBusyYard()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        World.Run(10);
    }
}
