/*
 * Checks what holds for wash, repair, self-service and toilet bays alike: how they are locked and
 * bought, and that finished work is paid. The payment tests listen to completed services, work out
 * what is owed from the current upgrade values and compare it with the money lying at the spot of
 * the same key. Services are priced at the moment they complete, while the car still belongs to
 * its bay. Two tests leave in the middle of a job and share one helper that compares the spot
 * before and after the return.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What all kinds of bays have in common: they are bought, somebody works there, and cars pay for it.</summary>
public sealed class CarServiceTests : CarWashRun
{
    [Fact]
    public void Bays_are_closed_until_they_are_bought_and_open_ever_after()
    {
        Enter();
        Assert.All(GetLooks(), look => Assert.Equal((false, true), look));
        CurrentScene.UnlockAll();
        // All bays have to look open at the same moment, within the limit; after the return they
        // must do so at once.
        World.WaitUntil(() => GetLooks().TrueForAll(look => look == (true, false)), 3);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(GetLooks(), look => Assert.Equal((true, false), look));

        // Locked bays may be inactive, so they are searched for too. Both flags are compared,
        // which also catches a bay that shows its open and closed parts together.
        static List<(bool IsOpen, bool IsClosed)> GetLooks() =>
        [
            .. Scenes.FindAll<CarWashingService>(includesInactive: true).Select(bay => (bay.ground.Active, bay.lockedSetup.Active)),
            .. Scenes.FindAll<CarRepairService>(includesInactive: true).Select(bay => bay.carServiceActivationHandler)
                .Select(parts => (parts.ground.Active && parts.firstPhase[0].Active && parts.secondPhase[0].Active, parts.closed.Active)),
            .. Scenes.FindAll<AutoWashingService>(includesInactive: true).Select(bay => (bay.ground.Active, !bay.machineRoot.Active)),
        ];
    }

    /// <summary>
    /// With two wash bays bought, three sections are left: one can be bought next and two cannot.
    /// Ordering puts false before true, so the check does not depend on the order in which they are
    /// found.
    /// </summary>
    [Fact]
    public void A_lock_hangs_over_each_part_that_cannot_be_bought_yet()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarWashingService2);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        var parts = Scenes.FindAll<ServiceSection>().FindAll(part => !part.IsUnlocked);
        Assert.Equal([false, false, true], parts.Select(part => part.IsAvailable).Order());
        Assert.All(parts, part => Assert.Equal(!part.IsAvailable, part.LockGroup.IsAlive()));
    }

    /// <summary>
    /// The price is set after the configuration has arrived and before the scene is entered.
    /// Earlier it could be overwritten, and later the lock would already have its text.
    /// </summary>
    [Fact]
    public void A_lock_names_the_price_that_the_configuration_sets()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.buildings[Buildings.CarRepairSection.id][IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 999 } };
        Arrive();
        Assert.Contains("$999", string.Concat(Scenes.FindAll<ServiceSection>().ConvertAll(static part => part.lockGroupSettings?.text)));
    }

    [Fact]
    public void A_player_without_staff_can_do_every_job_and_gets_the_money()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection);
        // Each kind starts at 0, so the minimum also sees kinds that were never served. The run
        // ends when each was served at least twice and the player holds more than 200.
        var served = Enum.GetValues<CarService.ServiceType>().ToDictionary(kind => kind, _ => 0);
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true)) bay.OnServiceComplete += () => served[bay.CarServiceType]++;
        PlayUntil(new CarWashBot(note: (_, _) => { }) { Habit = Habit.Carrying }, () => served.Values.Min() > 1 && Money > 200, 400);
    }

    /// <summary>
    /// Keeps its own account for each money spot and compares it with what lies there after three
    /// minutes. Player upgrades are bought first, so prices are read as they stand at each payment.
    /// </summary>
    [Fact]
    public void Every_barrier_and_service_is_paid_its_price_of_today()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        Scenes.Destroy(Scenes.FindFirst<SelfRunningCarWash>()!.Object); // all money stays where it is paid
        foreach (var upgrade in Upgrades.PlayerUpgrades) CarWashSceneController.Current.PlayerUpgradeController.Upgrade(upgrade);
        var owed = new Dictionary<string, float>();
        foreach (var barrier in Scenes.FindAll<CarBarrier>(includesInactive: true))
            barrier.OnCustomerPassed += () => Owe(barrier.uniqueID, Upgrades.BarrierFee);
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true))
            bay.OnServiceComplete += () => Owe(bay is ToiletParkingService ? CarWashSaveKeys.ToiletMoney : bay.uniqueID, [.. GetPrices(bay)]);
        World.Run(3 * 60);
        foreach (var spot in Scenes.FindAll<CurrencyStorage>().Where(spot => spot.keepKey.Length > 0))
            World.WaitUntil(() => owed[spot.keepKey] == spot.moneyAmount, 30, $"all that is owed at {spot.keepKey}");

        void Owe(string spot, params UpgradeValues[] prices) =>
            owed[spot] = owed.GetValueOrDefault(spot) + prices.Sum(price => price.GetCurrentValue());
    }

    /// <summary>
    /// The raise is 4 percent, so 100 becomes 104. Applied again when the money is laid out after
    /// the return, it would give about 108.
    /// </summary>
    [Fact]
    public void Clothes_that_raise_income_do_so_once_for_each_payment()
    {
        Enter();
        InventoryController.Instance.EquipItem(WardrobeItems.Find("Skirt2")!);
        FindMoneySpot(CarWashSaveKeys.WashBarrier).AddMoney(Brain.Object, 100);
        World.RunUntilPaid();
        Assert.Equal(104, FindMoneySpot(CarWashSaveKeys.WashBarrier).moneyAmount);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.Step(); // what lay there lies there again
        Assert.Equal(104, FindMoneySpot(CarWashSaveKeys.WashBarrier).moneyAmount);
    }

    [Fact]
    public void Whoever_leaves_during_a_wash_by_machine_gets_his_share_of_the_fee()
    {
        Enter(frameSeconds: LongFrameSeconds);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        var machine = bay.autoWashMachine;
        var served = new HashSet<Car?>();
        // Remembers the car while it still belongs to the bay, so that a later wash of the same
        // car can be told from its first.
        bay.OnServiceComplete += () => served.Add(FindCar());
        World.WaitUntil(() => machine.IsActive && machine.Progress > 0.6f && served.Contains(FindCar()), 200); // a car that comes again
        // The share is worked out before leaving. With a fee of 50 and a progress of 0.6, 30 is
        // owed.
        AssertPaidOnLeaving(CarWashSaveKeys.FirstSelfServiceBay, machine.Progress * Upgrades.SelfServiceFee.GetCurrentValue());

        // Gives null when no car belongs to the bay.
        Car? FindCar() => CarWashSceneController.Current.CarSpawnManager.CarTracker.cars.FindLast(car => car.CarService == bay);
    }

    /// <summary>
    /// Stops right after the painting, when the whole service is not yet complete. With a single
    /// repair bay the cars want paint alone, so the paint fee is all that is owed.
    /// </summary>
    [Fact]
    public void Whoever_leaves_before_a_car_is_down_from_the_lift_gets_what_was_repaired()
    {
        Enter(frameSeconds: LongFrameSeconds);
        CurrentScene.Unlock(Buildings.CarRepairSection);
        OpenBarriers();
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.carRepairWorkerHandler);
        bool isPainted = false;
        Scenes.FindFirst<CarRepairService>(includesInactive: true)!.carPainter.repairZone.OnTaskComplete += _ => isPainted = true;
        World.WaitUntil(() => isPainted, 90);
        AssertPaidOnLeaving(CarWashSaveKeys.FirstRepairBay, Upgrades.PaintFee.GetCurrentValue());
    }

    /// <summary>The prices of all that was done for the car in a bay.</summary>
    static IEnumerable<UpgradeValues> GetPrices(CarService bay)
    {
        // Bays other than repair bays have one fixed price and end here. A repair is priced by the
        // needs of its car, so it must be called while that car is still assigned to the bay.
        if (bay is CarWashingService) yield return Upgrades.WashingFee;
        if (bay is AutoWashingService) yield return Upgrades.SelfServiceFee;
        if (bay is ToiletParkingService) yield return Upgrades.ToiletFee;
        if (bay is not CarRepairService) yield break;
        var car = Scenes.FindAll<RepairCar>().Find(car => car.CarService == bay)!;
        if (car.IsPaintRequired) yield return Upgrades.PaintFee;
        if (car.IsTireChangeRequired) yield return Upgrades.TireFee;
        if (car.IsCarBodyFixRequired) yield return Upgrades.BodyFee;
    }

    /// <summary>
    /// Compares by key and looks the spot up again after the return. Fractions are cut off: an owed
    /// 31.5 adds 31 to what was lying there.
    /// </summary>
    void AssertPaidOnLeaving(string key, float owed)
    {
        int lying = FindMoneySpot(key).moneyAmount;
        LeaveAtOnceAndReturn();
        World.WaitUntil(() => FindMoneySpot(key).HasMoney, 1);
        Assert.Equal(lying + (int)owed, FindMoneySpot(key).moneyAmount);
    }
}
