using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>Cars on their way through the yard, and the player among them.</summary>
public sealed class CarTrafficTests() : BusinessRun(SceneType.Carwash)
{
    [Fact]
    public void Ten_minutes_of_the_full_car_wash_do_every_kind_of_service_and_lose_no_car()
    {
        const int framesPerSecond = 30; // keeps the test short
        Enter(frameSeconds: 1f / framesPerSecond);
        SelfRunningCarWash.BuyAll();
        var traffic = new TrafficWatch();
        var served = new Dictionary<CarService.ServiceType, int>();
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true))
            bay.OnServiceComplete += () => served[bay.CarServiceType] = served.GetValueOrDefault(bay.CarServiceType) + 1;
        for (int minute = 0; minute < 10; minute += 5)
        {
            served.Clear();
            for (int frame = 0; frame < 5 * 60 * framesPerSecond; frame++)
            {
                World.Step();
                traffic.Update();
            }
            Assert.All(Enum.GetValues<CarService.ServiceType>(), kind => Assert.True(served.GetValueOrDefault(kind) >= 15, $"{kind}"));
        }
        Assert.Equal(CarWashSceneController.Current.CarSpawnManager.CarTracker.cars.Count, traffic.CarCount);
        Assert.InRange(traffic.CarCount, 8, 27);
        Assert.Equal(0, traffic.TouchCount);
        Assert.InRange(traffic.LongestStandSeconds, 0, 20);
    }

    [Fact]
    public void A_player_stops_cars_in_their_lane_but_not_from_where_his_money_lies()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        World.Run(10);
        var player = PlayerMovement.Current;
        var brain = SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");
        var spots = Scenes.FindAll<CurrencyStorage>(includesInactive: true);
        var (beside, passed) = (new HashSet<string>(), 0);
        barrier.OnCustomerPassed += () => passed++;
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        for (int i = 0; i < 40 * 60; i++)
        {
            World.Step();
            foreach (var spot in spots)
            {
                player.Position = spot.Position;
                if (cars.Exists(car => car.Pathwalker.HasDestination && brain.IsBlocking(car))) beside.Add(spot.Object.Parent!.Name);
            }
        }
        Assert.Empty(beside);
        Assert.True(passed > 3);

        player.agent.PlaceAt(barrier.Position + barrier.Object.Right * 2.4f + new Vector3(0, 0, 3));
        World.Run(10);
        passed = 0;
        World.Run(20);
        Assert.Equal(0, passed);
    }

    [Fact]
    public void Nobody_is_shut_in_by_cars()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        World.Run(10);
        var player = PlayerMovement.Current;
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        World.WaitUntil(() => cars.Exists(IsLeaving), 30);
        var leaving = cars.Find(IsLeaving)!;
        player.agent.PlaceAt(leaving.Position + leaving.Object.Right * 0.6f);
        World.Run(0.1f);
        Assert.InRange(leaving.GetWayOut(player.Position).Length(), 0, 0.1f); // the car has moved on since

        foreach (var bay in Scenes.FindAll<CarService>())
            Scenes.Create("Parked", build: parked =>
            {
                parked.Position = bay.ServicePoint.Position;
                parked.Add<GroundBlocker>(it => it.Size = new(1.9f, 4.4f));
            });
        World.Run(0.1f);
        var start = CarWashSceneController.Current.SpawnPoint.Position;
        var shut = new List<Vector3>();
        for (float x = -26; x < 32; x += 0.5f)
            for (float z = -6; z < 14; z += 0.5f)
                if (Navigation.FindGround(start + new Vector3(x, 0, z), 0.1f) is { } place && !Navigation.PathExists(place, start))
                    shut.Add(place - start);
        Assert.Empty(shut);

        static bool IsLeaving(Car car) =>
            !car.IsOnQueue && car.Pathwalker.HasDestination && car.CarService && car.CarService.Position.Z < car.Position.Z - 0.3f;
    }
}
