/*
 * Plays the car wash inside the running game and checks traffic, services, pay, staff offers and
 * what is kept between visits. A test enters, unlocks what it needs through the current scene,
 * then steps the world, which drives cars and guests, and reads the result from scene objects or
 * the wallet. Events are counted by handlers added before the steps that raise them. Leaving and
 * returning or restarting loads the scene anew, so barriers, bays and money spots have to be
 * looked up again afterwards. Waits are bounded in game seconds, and most are asserted so that a
 * timeout fails the test.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>The car wash as it ships, in the whole game.</summary>
public sealed class CarWashTests() : DestinationRun(SceneType.Carwash)
{
    static readonly BuildingItem[] Bought =
        [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.ToiletSection];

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
        // Two spans of five minutes, at 5 * 60 * 30 = 9000 frames each. The counts are cleared in
        // between, so a brisk first half cannot hide a standstill in the second: either span needs
        // 15 services of every kind.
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
        // The watch counts cars by itself, so a difference from the tracker's list means that one
        // of the two has lost a car.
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
        // Names go into a set, so a spot that blocks in hundreds of frames is still reported once,
        // by its parent's name.
        var (beside, passed) = (new HashSet<string>(), 0);
        barrier.OnCustomerPassed += () => passed++;
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        for (int i = 0; i < 40 * 60; i++)
        {
            World.Step();
            foreach (var spot in spots)
            {
                // The player is moved to one spot after another within a single frame, and the
                // brain is asked directly whether he would block a moving car from there. No world
                // step lies between, so all spots are judged against the same traffic.
                player.Position = spot.Position;
                if (cars.Exists(car => car.Pathwalker.HasDestination && brain.IsBlocking(car))) beside.Add(spot.Object.Parent!.Name);
            }
        }
        Assert.Empty(beside);
        // Cars must really have come through in those 2400 frames, or the empty set above would
        // mean nothing.
        Assert.True(passed > 3);

        // Now he stands in the lane itself. Ten seconds let cars that were already past him clear
        // the barrier; only then does the count restart, and twenty more seconds must bring nobody
        // through.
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
        Assert.True(World.RunUntil(() => cars.Exists(IsLeaving), 30));
        var leaving = cars.Find(IsLeaving)!;
        // Placed 0.6 to the side of the car's centre, he has to be brought out within a tenth of a
        // second. The way out that the car still reports for him may then be at most 0.1 long.
        player.agent.PlaceAt(leaving.Position + leaving.Object.Right * 0.6f);
        World.Run(0.1f);
        Assert.InRange(leaving.GetWayOut(player.Position).Length(), 0, 0.1f); // the car has moved on since

        // The worst case: a blocker of 1.9 by 4.4 stands at the service point of every bay found,
        // all at the same time.
        foreach (var bay in Scenes.FindAll<CarService>())
            Scenes.Create("Parked", build: parked =>
            {
                parked.Position = bay.ServicePoint.Position;
                parked.Add<GroundBlocker>(it => it.Size = new(1.9f, 4.4f));
            });
        World.Run(0.1f);
        var start = CarWashSceneController.Current.SpawnPoint.Position;
        var shut = new List<Vector3>();
        // Scans a grid around the spawn point in half steps, 116 by 40 points. Points without
        // ground within 0.1 are skipped; ground from which no path leads to the spawn point is
        // kept as an offset from it, so a failure shows where people would be trapped.
        for (float x = -26; x < 32; x += 0.5f)
            for (float z = -6; z < 14; z += 0.5f)
                if (Navigation.FindGround(start + new Vector3(x, 0, z), 0.1f) is { } place && !Navigation.PathExists(place, start))
                    shut.Add(place - start);
        Assert.Empty(shut);

        // A car counts as leaving when it is out of the queue, still has somewhere to go and is
        // more than 0.3 beyond its bay along Z. With the bay at 10, a car at 10.5 qualifies and
        // one at 10.2 does not.
        static bool IsLeaving(Car car) =>
            !car.IsOnQueue && car.Pathwalker.HasDestination && car.CarService && car.CarService.Position.Z < car.Position.Z - 0.3f;
    }

    [Fact]
    public void Somebody_offers_to_open_a_barrier_and_does_so_for_good_once_hired()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        var barrier = FindBarrier();
        // The stored count is set right at the configured threshold, and the scene is then left
        // and entered again so that the barrier starts out with it. The barrier found before
        // belongs to the old visit, hence the second lookup.
        ActivityTracker.Current.Save(barrier.uniqueID, LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        barrier = FindBarrier();
        Assert.True(barrier.barrierWorkerOfferZone.IsOpen);
        PlayerMovement.Current.agent.PlaceAt(barrier.barrierWorkerOfferZone.Position);
        var popup = barrier.barrierWorkerOfferZone.hireableWorkerPopup;
        Assert.True(World.RunUntil(() => popup.IsOpen, 5));
        popup.offerButtons.ticketButton.onClick.Raise();
        World.Run(1);
        Assert.Equal((true, false), (barrier.IsWorkerPresent, barrier.barrierWorkerOfferZone.IsOpen));
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        // After another visit the worker must still be there, and the offer's whole object must be
        // off, not merely closed.
        Assert.Equal((true, false), (FindBarrier().IsWorkerPresent, FindBarrier().barrierWorkerOfferZone.Object.Active));

        static CarBarrier FindBarrier() => Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");
    }

    [Fact]
    public void Visits_elsewhere_and_restarts_keep_purchases_and_uncollected_money()
    {
        Enter();
        foreach (var item in Bought) CurrentScene.Unlock(item);
        World.Run(3);
        FindMoneySpot(Buildings.CarWashingService2.id).AddMoneyOnInstant(40);
        World.Run(2);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(Bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(40, FindMoneySpot(Buildings.CarWashingService2.id).moneyAmount);

        IdleInventory.EarnMoney(777, Currencies.CarWashMoney);
        int money = Money;
        World.Run(1);
        Restart();
        Arrive();
        Assert.All(Bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(money + 40, Money); // a quit pays what lies about
        // The second quit happens outside the car wash. The 20 left behind must be paid all the
        // same, which makes 40 + 20 = 60 on top of the earlier amount, and the spot must be empty
        // so that nothing is paid twice.
        FindMoneySpot(Buildings.CarWashingService2.id).AddMoneyOnInstant(20);
        Visit(SceneType.SceneSelection);
        Restart();
        Arrive();
        Assert.Equal((money + 60, 0), (Money, FindMoneySpot(Buildings.CarWashingService2.id).moneyAmount));
        Assert.True(World.RunUntil(() => Scenes.FindAll<CarBarrier>().TrueForAll(barrier => barrier.redLight.Active), 20));
    }

    [Fact]
    public void A_wash_that_is_left_half_done_lets_the_player_go_and_is_paid_in_part()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        // Automated barriers let cars in without the player, who is needed at the machine.
        foreach (var barrier in Scenes.FindAll<CarBarrier>()) barrier.MakeBarrierAutomated();
        var left = Wash();
        World.Hold(Key.Space);
        Assert.True(World.RunUntil(() => left.CurrentMachine.WorkDoneShare > 0.6f, 30));
        World.Hold(Key.Space, false);
        var reminder = Scenes.FindFirst<MachinePushHint>()!;
        // With the key released and the wash unfinished, the hint to push on must become fully
        // visible.
        Assert.True(World.RunUntil(() => reminder.hint.Alpha == 1, 3));
        // Worked out before leaving, while the machine still holds its progress. The cast drops
        // fractions: a fee of 50 at a share of 0.61 gives 30.
        int owed = (int)(left.ServiceFee * left.CurrentMachine.WorkDoneShare);
        Visit(SceneType.SceneSelection);
        // Half a second of stick must move him by more than 1, which fails if the abandoned wash
        // still holds him.
        float before = PlayerMovement.Current.Position.Z;
        World.Stick = new(0, 1);
        World.Run(0.5f);
        World.Stick = default;
        Assert.True(PlayerMovement.Current.Position.Z > before + 1);
        Visit(SceneType.Carwash);
        World.Run(0.1f);
        Assert.Equal(owed, FindMoneySpot(Buildings.CarWashingService1.id).moneyAmount);
        // The scene was loaded again, so this is a new bay; a complete wash there shows that the
        // abandoned one blocks nothing.
        var bay = Wash();
        bool isDone = false;
        bay.OnServiceComplete += () => isDone = true;
        World.Hold(Key.Space);
        Assert.True(World.RunUntil(() => isDone, 30));

        // Leads the player to the machine until the brain says that he is washing. The brain is
        // asked first and again after the lead, so steering ends as soon as the wash starts; the
        // stick is then released so that no movement is left over.
        CarWashingService Wash()
        {
            var bay = Scenes.FindFirst<CarWashingService>()!;
            var guide = new PathGuide();
            var brain = SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();
            Assert.True(World.RunUntil(() => brain.IsWashing || (guide.Lead(World, bay.machineZone.Position) && brain.IsWashing), 40));
            World.Stick = default;
            return bay;
        }
    }

    [Fact]
    public void Whoever_leaves_just_as_a_wash_would_begin_still_gets_to_town()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        foreach (var barrier in Scenes.FindAll<CarBarrier>()) barrier.MakeBarrierAutomated();
        var bay = Scenes.FindFirst<CarWashingService>()!;
        var guide = new PathGuide();
        // The guide is called only for its steering. Its result is dropped by the "&& false", so
        // nothing but the zone's interactor coming alive ends the wait.
        Assert.True(World.RunUntil(() => bay.machineZone.ZoneInteractor.IsAlive() || (guide.Lead(World, bay.machineZone.Position) && false), 40));
        SceneManager.Instance.LoadScene(SceneType.SceneSelection);
        // The machine starts after the scene change was requested, with no frame in between. That
        // is the order in which a late start could hold the player back.
        bay.ActivateMachine();
        Assert.True(World.RunUntil(() => !SceneManager.Instance.isSceneChanging, 20));
        Assert.True(PlayerMovement.Current);
    }

    [Fact]
    public void A_bay_stays_occupied_when_its_money_is_collected_during_a_wash()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        // Visible progress means that a wash is under way; the two storage callbacks are then
        // called directly, and neither may free the bay.
        Assert.True(World.RunUntil(() => bay.progressUI.Object.IsActiveInScene, 60));
        bay.OnCurrencyStorageFull();
        bay.OnCurrencyCollected();
        Assert.True(bay.IsServiceOccupied);
    }

    [Fact]
    public void Toilets_that_are_emptied_under_a_guest_ask_for_paper_once_and_then_belong_to_the_next()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        World.Run(5);
        var toilet = Scenes.FindFirst<Toilet>()!;
        var guests = Scenes.FindAll<ToiletCustomer>(includesInactive: true);
        int jobs = 0;
        // Counting starts after five seconds of play, so requests for paper from before do not
        // enter the total.
        toilet.OnTaskArised += _ => jobs++;
        Refill();
        toilet.SetOccupied(guests[0]);
        toilet.SetToiletPaperEmpty();
        Refill();
        toilet.SetOccupied(guests[1]);
        // The first guest leaves late, when the second already has the toilet. His departure must
        // not free it; only that of the present occupant does.
        toilet.OnCustomerLeftToilet(guests[0]);
        Assert.Equal((1, false), (jobs, toilet.IsAvailable));
        toilet.OnCustomerLeftToilet(guests[1]);
        Assert.True(toilet.IsAvailable);

        // Makes the player the one who does the job, adds a roll from the pool and gives the
        // routine two seconds to finish.
        void Refill()
        {
            toilet.SetTaskCompleter(SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>());
            toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.PaperRoll), 0));
            World.Run(2);
        }
    }

    [Fact]
    public void A_barrier_that_is_asked_twice_opens_once_and_takes_no_fractions_of_money()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");
        // A fee of 7.9 must arrive as 7 in the storage, as money is counted in whole units.
        barrier.entranceFeeValues = new() { upgradeContainer = new(), values = [7.9f] };
        var (openings, passed) = (0, 0);
        barrier.OnBarrierOpen += () => openings++;
        barrier.OnCustomerPassed += () => passed++;
        Assert.True(World.RunUntil(() => barrier.redLight.Active, 30));
        // Both calls fall into the same frame while the light is red, so the barrier gets a second
        // reason to open before it has dealt with the first. The extra second after the car has
        // passed gives a surplus opening time to show.
        barrier.RequestBarrierOpen();
        barrier.MakeBarrierAutomated();
        Assert.True(World.RunUntil(() => passed == 1, 10));
        World.Run(1);
        Assert.Equal((1, 7), (openings, barrier.currencyStorage.moneyAmount));
    }

    [Fact]
    public void A_double_click_on_the_offer_of_a_better_machine_takes_one_ticket()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        World.Run(2);
        // Five tickets would pay for both clicks, so a second charge would show as 3 instead of
        // being refused for lack of tickets.
        IdleInventory.EarnMoney(5, Currencies.Ticket);
        var offer = Scenes.FindFirst<PremiumMachineOffer>(includesInactive: true)!;
        offer.OpenPopup();
        World.Run(1);
        offer.popup.offerButtons.ticketButton.onClick.Raise();
        offer.popup.offerButtons.ticketButton.onClick.Raise();
        Assert.Equal(4, IdleInventory.TotalTicket);
    }

    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarWashMoney);

    /// <summary>
    /// Inactive spots count too, and Single throws if a key is missing or used twice.
    /// </summary>
    static CurrencyStorage FindMoneySpot(string key) => Scenes.FindAll<CurrencyStorage>(includesInactive: true).Single(spot => spot.keepKey == key);
}
