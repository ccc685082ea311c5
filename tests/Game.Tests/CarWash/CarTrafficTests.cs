/*
 * Watches moving cars in a car wash where everything is bought, and puts the player or a worker in
 * their way. Most tests begin with the busy yard, which runs ten seconds so that cars are about,
 * then pick a car or a spot and check how traffic reacts. Callbacks given to the running world
 * sample the cars while time passes, so short events are seen as well. Positions are measured from
 * the barrier, a bay or the spawn point, and cars leave their bays towards higher Z.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using Quenvar.Art.CarWash;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>Cars on their way through the yard, and the player among them.</summary>
public sealed class CarTrafficTests : CarWashRun
{
    /// <summary>
    /// Looked up on each use, so it belongs to the scene that is current then.
    /// </summary>
    static List<Car> Cars => CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;

    /// <summary>
    /// Fails unless exactly one barrier has this key.
    /// </summary>
    static CarBarrier Barrier => Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == CarWashSaveKeys.WashBarrier);

    /// <summary>
    /// The watch counts cars on its own during the run; a difference from the tracker's list at the
    /// end means that one was lost or exchanged. Standing is allowed, as cars queue, but for no
    /// longer than 20 seconds.
    /// </summary>
    [Fact]
    public void In_ten_minutes_of_the_full_car_wash_no_car_is_lost_touched_or_stuck()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        var traffic = new TrafficWatch();
        World.Run(10 * 60, traffic.Update);
        Assert.Equal(Cars.Count, traffic.CarCount);
        Assert.InRange(traffic.CarCount, 8, 27);
        Assert.Equal(0, traffic.TouchCount);
        Assert.InRange(traffic.LongestStandSeconds, 0, 20);
    }

    [Fact]
    public void Every_kind_of_bay_goes_on_serving_cars()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        var served = new Dictionary<CarService.ServiceType, int>();
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true))
            bay.OnServiceComplete += () => served[bay.CarServiceType] = served.GetValueOrDefault(bay.CarServiceType) + 1;
        World.Run(5 * 60);
        // Only the second five minutes count. A kind of bay that works at first and then gets
        // stuck would otherwise pass on its early cars.
        served.Clear();
        World.Run(5 * 60);
        Assert.All(Enum.GetValues<CarService.ServiceType>(), kind => Assert.InRange(served.GetValueOrDefault(kind), 15, 200));
    }

    [Fact]
    public void Cars_come_dirty_or_broken_and_leave_as_good_as_new()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        for (int looks = 0; looks < 5 * 60; looks++)
        {
            World.Run(1);
            // Cars without a destination are left out, since a car being worked on is neither
            // dirty nor done.
            Assert.All(Cars.Where(car => car.Pathwalker.HasDestination && car is not ToiletCar), AssertLook);
        }

        static void AssertLook(Car car)
        {
            bool isClean = car.Find<CarView>()!.Surface.Layer.GetCoveredShare(CarView.CleanLook) > 0.99f;
            // Checked both ways: a leaving car must be clean, and one that is still arriving must
            // not be.
            Assert.Equal(car.IsLeaving, isClean);
            if (car is RepairCar broken) Assert.Equal(!car.IsLeaving && broken.IsTireChangeRequired, broken.brokenTires[0].Active);
        }
    }

    [Fact]
    public void Tires_smoke_for_a_moment_in_sharp_corners()
    {
        EnterBusyYard();
        var secondsByCar = new Dictionary<Car, float>();
        float maxSeconds = 0;
        World.Run(30, () =>
        {
            foreach (var car in Cars)
            {
                // A moment without smoke sets the car's count back to 0, so the maximum is the
                // longest unbroken stretch. Smoke for 0.3 seconds, a gap and then 0.6 seconds
                // count as 0.6, not 0.9.
                secondsByCar[car] = car.tireTrails[0].IsEmitting ? secondsByCar.GetValueOrDefault(car) + Clock.Delta : 0;
                maxSeconds = MathF.Max(maxSeconds, secondsByCar[car]);
            }
        });
        Assert.InRange(maxSeconds, 0.5f, 2);
    }

    [Fact]
    public void From_where_his_money_lies_the_player_stops_no_car()
    {
        EnterBusyYard();
        var spots = Scenes.FindAll<CurrencyStorage>(includesInactive: true);
        var spotsInTheWay = new HashSet<string>();
        World.Run(40, () =>
        {
            foreach (var spot in spots)
            {
                // The player is tried at all spots within one moment, so each spot is tested
                // against the same cars. Names are kept in a set, as one spot may block many
                // times.
                GameManager.Instance.playerMovement.Position = spot.Position;
                if (Cars.Exists(car => car.Pathwalker.HasDestination && Brain.IsBlocking(car))) spotsInTheWay.Add(spot.Object.Parent!.Name);
            }
        });
        Assert.Empty(spotsInTheWay);
    }

    [Fact]
    public void A_player_in_their_lane_stops_all_cars_until_he_steps_aside()
    {
        EnterBusyYard();
        int passed = 0;
        Barrier.OnCustomerPassed += () => passed++;
        // Puts him in the lane beside the barrier, 2.4 to its right and 3 further along Z.
        GameManager.Instance.playerMovement.agent.PlaceAt(Barrier.Position + Barrier.Object.Right * 2.4f + new Vector3(0, 0, 3));
        World.Run(10); // whoever is past him drives on
        // Cars that were already past him may have gone through in those ten seconds, so counting
        // starts afresh.
        passed = 0;
        World.AssertStays(() => passed == 0, 20);
        StepBack();
        World.WaitUntil(() => passed > 3, 40);
    }

    [Fact]
    public void Cars_wait_for_staff_in_their_lane()
    {
        Enter();
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(Staff.engineerWorkerHandler)!;
        // At this speed he covers about 0.3 in the 30 seconds below, less than the 0.5 allowed
        // there. Moving further would mean that a car pushed him.
        worker.Agent.Speed = 0.01f; // he takes his time
        SelfRunningCarWash.BuyAll();
        World.Run(10); // until cars come
        var lane = Barrier.Position + Barrier.Object.Right * 2.4f + Vector3.UnitZ;
        // The lane has to be free around the spot first, or he would be placed under a car.
        World.WaitUntil(() => !Cars.Exists(IsNear), 60);
        worker.Agent.PlaceAt(lane);
        World.AssertStays(() => Vector3.Distance(worker.Position, lane) < 0.5f, 30); // no car pushes him on
        Assert.Contains(Cars, car => Vector3.Distance(car.Position, lane) < 7); // it waits for him

        bool IsNear(Car car) => Vector3.Distance(car.Position, lane) < 4.5f;
    }

    [Fact]
    public void A_car_that_drives_off_pushes_the_player_aside()
    {
        EnterBusyYard();
        World.WaitUntil(() => Cars.Exists(IsLeaving), 30);
        var leaving = Cars.Find(IsLeaving)!;
        // At 0.6 from its middle he stands inside the car's outline. The way out must shrink to
        // almost nothing within a tenth of a second.
        GameManager.Instance.playerMovement.agent.PlaceAt(leaving.Position + leaving.Object.Right * 0.6f);
        World.WaitUntil(() => leaving.GetWayOut(GameManager.Instance.playerMovement.Position).Length() < 0.1f, 0.1f); // the car moves on meanwhile

        // The car must be under way and at least 0.3 beyond its bay: with the bay at Z 10, past
        // 10.3. This tells it from cars that still drive in.
        static bool IsLeaving(Car car) =>
            !car.IsOnQueue && car.Pathwalker.HasDestination && car.CarService && car.CarService.Position.Z < car.Position.Z - 0.3f;
    }

    /// <summary>
    /// First the player stands where the car will stop and must end up beside it. Then he stands 5
    /// ahead of the bay, and the car must get 2 past him instead of waiting.
    /// </summary>
    [Fact]
    public void A_car_pushes_the_player_out_of_its_bay_when_it_comes_and_when_it_goes()
    {
        EnterBusyYard();
        var player = GameManager.Instance.playerMovement;
        World.WaitUntil(() => Cars.Exists(IsComing), 30);
        var car = Cars.Find(IsComing)!;
        var bay = car.CarService!.ServicePoint.Position;
        player.agent.PlaceAt(bay);
        World.WaitUntil(() => !car.Pathwalker.HasDestination, 10);
        Assert.InRange(MathF.Abs(player.Position.X - bay.X), 1.2f, 2); // he stands beside it
        player.agent.PlaceAt(bay + Vector3.UnitZ * 5);
        World.WaitUntil(() => car.IsLeaving, 60);
        World.WaitUntil(() => car.Position.Z > player.Position.Z + 2, 10);

        // More than 8 still to drive leaves time to place the player before the car arrives.
        static bool IsComing(Car car) => car.CarService && !car.IsLeaving && car.Pathwalker.DistanceLeft > 8;
    }

    [Fact]
    public void With_a_car_in_each_bay_one_still_gets_out_from_everywhere()
    {
        EnterBusyYard();
        // Stands a blocker of a car's size in each bay, so the result does not depend on where
        // real cars happen to be.
        foreach (var bay in Scenes.FindAll<CarService>())
            Scenes.Create("Parked", build: parked =>
            {
                parked.Position = bay.ServicePoint.Position;
                parked.Add<GroundBlocker>(it => it.Size = new(1.9f, 4.4f));
            });
        World.Step();
        var start = CarWashSceneController.Current.SpawnPoint.Position;
        // Tries a grid of 116 by 40 points, half a unit apart. Points without ground are skipped,
        // and those with no path back are listed relative to the spawn point.
        var shut = new List<Vector3>();
        // All of the yard, seen from there.
        for (float x = -26; x < 32; x += 0.5f)
            for (float z = -6; z < 14; z += 0.5f)
                if (Navigation.FindGround(start + new Vector3(x, 0, z), 0.1f) is { } place && !Navigation.PathExists(place, start))
                    shut.Add(place - start);
        Assert.Empty(shut);
    }

    /// <summary>
    /// Buys everything, so that cars find all kinds of bays open and staff at work.
    /// </summary>
    void EnterBusyYard()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        World.Run(10); // until cars come
    }
}
