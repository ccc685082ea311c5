using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>The bays in which cars are washed, by hand and by machine.</summary>
public sealed class CarServiceTests : CarWashRun
{
    [Fact]
    public void A_wash_that_is_left_half_done_lets_the_player_go_and_is_paid_in_part()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var left = SitDownToWash();
        Assert.True(left.vcam.Priority > 0);
        bool isFoamed = false;
        left.basicMachine.onFoamingCompleted += () => isFoamed = true;
        World.Hold(Key.Space);
        World.WaitUntil(() => isFoamed, 30);
        World.Step(2); // the machine glides back
        Assert.Equal(0.5f, left.CurrentMachine.WorkDoneShare);
        World.WaitUntil(() => left.CurrentMachine.WorkDoneShare > 0.6f, 30);
        World.Hold(Key.Space, held: false);
        var reminder = Scenes.FindFirst<MachinePushHint>()!;
        World.WaitUntil(() => reminder.hint.Alpha == 1, 3);
        int owed = (int)(left.ServiceFee * left.CurrentMachine.WorkDoneShare);
        Visit(SceneType.SceneSelection);
        AssertCanWalk();

        Visit(SceneType.Carwash);
        World.WaitUntil(() => FindMoneySpot(Buildings.CarWashingService1).HasMoney, 1);
        Assert.Equal(owed, FindMoneySpot(Buildings.CarWashingService1).moneyAmount);
        var bay = SitDownToWash();
        bool isWashed = false;
        bay.OnServiceComplete += () => isWashed = true;
        World.Hold(Key.Space);
        World.WaitUntil(() => isWashed, 30);

        CarWashingService SitDownToWash()
        {
            var bay = Scenes.FindFirst<CarWashingService>()!;
            WalkUntil(bay.machineZone.Position, () => Brain.IsWashing, 40);
            return bay;
        }
    }

    [Fact]
    public void A_player_without_staff_can_do_every_job_and_gets_the_money()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection);
        var served = Enum.GetValues<CarService.ServiceType>().ToDictionary(kind => kind, _ => 0);
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true)) bay.OnServiceComplete += () => served[bay.CarServiceType]++;
        PlayUntil(new CarWashBot(note: (_, _) => { }) { Habit = Habit.Carrying }, () => served.Values.Min() > 1 && Money > 200, 400);
        Assert.True(CurrentScene.Find(Buildings.CarRepairService2).IsAvailable); // on sale after the first repair
        Assert.True(Scenes.FindFirst<FirstPremiumMachineOffer>()!.offerZone.Object.IsActiveInScene); // after the first wash
    }

    [Fact]
    public void Every_barrier_and_service_is_paid_its_price_of_today()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        Scenes.Destroy(Scenes.FindFirst<SelfRunningCarWash>()!.Object); // all money stays where it is paid
        foreach (var upgrade in CarWashUpgrades.PlayerUpgrades) CarWashSceneController.Current.PlayerUpgradeController.Upgrade(upgrade);
        var owed = new Dictionary<string, float>();
        foreach (var barrier in Scenes.FindAll<CarBarrier>(includesInactive: true))
            barrier.OnCustomerPassed += () => Owe(barrier.uniqueID, CarWashUpgrades.BarrierFee);
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true)) bay.OnServiceComplete += () => OweFor(bay);
        World.Run(3 * 60);
        foreach (var spot in Scenes.FindAll<CurrencyStorage>().Where(spot => spot.keepKey.Length > 0))
            World.WaitUntil(() => owed[spot.keepKey] == spot.moneyAmount, 30, $"all that is owed at {spot.keepKey}");

        // Machines without staff stop when there is no room for money, and go on when there is.
        foreach (var bay in Scenes.FindAll<AutoWashingService>())
        {
            World.WaitUntil(() => bay.currencyStorage.IsMoneyAmountFull, 180);
            float before = owed[bay.uniqueID];
            bay.currencyStorage.CollectMoney();
            World.WaitUntil(() => owed[bay.uniqueID] > before, 60);
        }

        void Owe(string key, UpgradeValues fee) => owed[key] = owed.GetValueOrDefault(key) + fee.GetCurrentValue();

        void OweFor(CarService bay)
        {
            switch (bay)
            {
                case CarRepairService:
                    var car = Scenes.FindAll<RepairCar>().Find(car => car.CarService == bay)!;
                    if (car.IsPaintRequired) Owe(bay.uniqueID, CarWashUpgrades.PaintFee);
                    if (car.IsTireChangeRequired) Owe(bay.uniqueID, CarWashUpgrades.TireFee);
                    if (car.IsCarBodyFixRequired) Owe(bay.uniqueID, CarWashUpgrades.BodyFee);
                    break;
                case ToiletParkingService: Owe(CarWashSaveKeys.ToiletMoney, CarWashUpgrades.ToiletFee); break;
                case AutoWashingService: Owe(bay.uniqueID, CarWashUpgrades.SelfServiceFee); break;
                default: Owe(bay.uniqueID, CarWashUpgrades.WashingFee); break;
            }
        }
    }

    [Fact]
    public void Whoever_leaves_gets_what_machines_and_staff_have_done_by_then()
    {
        Enter(frameSeconds: LongFrameSeconds);
        CurrentScene.Unlock(Buildings.AutoWashingSection, Buildings.CarRepairSection);
        OpenBarriers();
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Repairer);
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        var machine = bay.autoWashMachine;
        var served = new HashSet<Car?>();
        bay.OnServiceComplete += () => served.Add(FindCar());
        World.WaitUntil(() => machine.IsActive && machine.Progress > 0.6f && served.Contains(FindCar()), 200); // a car that comes again
        AssertPaid(CarWashSaveKeys.FirstSelfServiceBay, (int)(machine.Progress * CarWashUpgrades.SelfServiceFee.GetCurrentValue()));
        bool isPainted = false;
        Scenes.FindFirst<CarRepairService>()!.carPainter.repairZone.OnTaskComplete += _ => isPainted = true;
        World.WaitUntil(() => isPainted, 60);
        AssertPaid(CarWashSaveKeys.FirstRepairBay, (int)CarWashUpgrades.PaintFee.GetCurrentValue());

        Car? FindCar() => CarWashSceneController.Current.CarSpawnManager.CarTracker.cars.FindLast(car => car.CarService == bay);

        void AssertPaid(string key, int owed)
        {
            int paidBefore = FindMoneySpot(key).moneyAmount;
            LeaveAtOnceAndReturn();
            World.WaitUntil(() => FindMoneySpot(key).HasMoney, 1);
            Assert.Equal(paidBefore + owed, FindMoneySpot(key).moneyAmount);
        }
    }

    [Fact]
    public void Whoever_leaves_just_as_a_wash_would_begin_still_gets_to_town()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var bay = Scenes.FindFirst<CarWashingService>()!;
        WalkUntil(bay.machineZone.Position, () => bay.machineZone.ZoneInteractor.IsAlive(), 40);
        SceneManager.Instance.LoadScene(SceneType.SceneSelection);
        bay.ActivateMachine();
        World.WaitUntil(() => !SceneManager.Instance.isSceneChanging, 20);
        Assert.True(PlayerMovement.Current);
    }

    [Fact]
    public void A_bay_stays_occupied_when_its_money_is_collected_during_a_wash()
    {
        Enter();
        SelfRunningCarWash.BuyAll();
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        World.WaitUntil(() => bay.progressUI.Object.IsActiveInScene, 60);
        bay.OnCurrencyStorageFull();
        bay.OnCurrencyCollected();
        Assert.True(bay.IsServiceOccupied);
    }

    [Fact]
    public void Machines_serve_as_many_cars_after_a_breakdown_as_before()
    {
        Enter();
        var upkeep = CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.AutoWashMaintenanceHandler;
        int cars = CountCarsUntilBreakdown();
        Assert.Equal((LaundryRemoteConfig.Current.carWashConfigs.autoWashRepairAmount, cars), (cars, CountCarsUntilBreakdown()));

        int CountCarsUntilBreakdown()
        {
            int count = 0;
            do
            {
                upkeep.UsedByCar();
                count++;
            }
            while (!upkeep.IsBroken());
            return count;
        }
    }

    [Fact]
    public void A_double_click_on_the_offer_of_a_better_machine_takes_one_ticket_and_brings_it_for_good()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarWashingService2);
        IdleInventory.EarnMoney(5, Currencies.Ticket);
        var bays = Scenes.FindAll<CarWashingService>();
        OpenBarriers();
        World.WaitUntil(() => bays[1].CurrentMachine.IsOpen, 60);
        var offer = bays[1].premiumMachineOffer;
        PlayerMovement.Current.agent.PlaceAt(offer.offerZone.Position);
        World.WaitUntil(() => offer.popup.IsOpen, 5);
        BuyMachine(offer);
        Assert.Equal(4, IdleInventory.TotalTicket);
        Assert.Equal((false, false), (offer.offerZone.Object.Active, bays[1].basicMachine.step.Active));
        Assert.IsType<PremiumWashingMachine>(bays[1].CurrentMachine);
        Assert.True(bays[1].CurrentMachine.IsOpen && bays[1].CurrentMachine.step.Active); // for the car that waits there

        // Each bay has an offer of its own, which can be taken during a wash.
        for (int i = 0; i < 2; i++) Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Washer);
        World.WaitUntil(() => bays[0].CurrentMachine.IsActive, 60);
        bays[0].premiumMachineOffer.OpenPopup();
        BuyMachine(bays[0].premiumMachineOffer);
        Assert.Equal(3, IdleInventory.TotalTicket);
        World.WaitUntil(() => bays[0].CurrentMachine is PremiumWashingMachine, 60);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.Equal(2, Scenes.FindAll<CarWashingService>().Count(bay => bay.CurrentMachine is PremiumWashingMachine));

        void BuyMachine(PremiumMachineOffer offer)
        {
            World.RunUntilWindowsRest();
            Press(offer.popup.offerButtons.ticketButton);
            Press(offer.popup.offerButtons.ticketButton);
            World.RunUntilWindowsRest();
        }
    }
}
