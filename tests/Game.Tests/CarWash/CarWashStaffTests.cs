using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>Whoever works at the car wash, and what can be learned there.</summary>
public sealed class CarWashStaffTests : CarWashRun
{
    /// <summary>Rows of the staff's window: four kinds of workers, and then what all of them learn.</summary>
    const int WasherRow = 0, RepairerRow = 1, PaceRow = 4, SkillRow = 5;

    static CarWashPlayerStacker Hands => Scenes.FindFirst<CarWashPlayerStacker>()!;

    [Fact]
    public void In_an_hour_the_staff_leaves_no_job_undone_and_nobody_gets_stuck()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        var watch = new StaffWatch();
        World.Run(60 * 60, watch.Update);
        Assert.Equal(9, watch.WorkerCount);
        Assert.InRange(watch.LongestWaitSeconds, 0, 45);
        Assert.InRange(watch.LongestStandSeconds, 0, 3);
    }

    [Fact]
    public void Every_upgrade_of_the_car_wash_makes_something_better_at_each_level()
    {
        Enter(); // the configuration may have replaced some
        UpgradeValues[] worth = [.. CarWashUpgrades.PlayerValues, .. CarWashUpgrades.WorkerValues, .. CarWashUpgrades.ServiceValues];
        Assert.All(CarWashUpgrades.All, upgrade => Assert.Contains(worth, values => values.upgradeContainer == upgrade));
        Assert.All(worth, values => Assert.True(values.values.Distinct().Count() > values.upgradeContainer.costs.Length, values.remoteKey));
    }

    [Fact]
    public void Hired_workers_and_bought_upgrades_count_at_once_and_after_a_restart()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarWashUpgrade);
        IdleInventory.EarnMoney(10_000, Currencies.CarWashMoney);
        var upgrades = CarWashSceneController.Current.PlayerUpgradeController;
        foreach (var (zone, window) in new (Zone, SalesPopup)[]
        {
            (upgrades.playerUpgradeZone, upgrades.playerUpgradePopup), (Staff.carwashHrZone, Staff.CarWashHrPopup),
        })
        {
            PlayerMovement.Current.agent.PlaceAt(zone.Position);
            World.WaitUntil(() => window.canvasGroup.Object.Active, 5);
            window.Close();
            World.RunUntilWindowsRest();
        }

        int money = Money;
        float[] skills = ReadSkills();
        for (int row = 0; row < 4; row++) Buy(upgrades.playerUpgradePopup, row);
        Assert.All(skills.Zip(ReadSkills()), skill => Assert.True(skill.Second > skill.First));
        Assert.Equal(money - CarWashUpgrades.PlayerUpgrades.Take(4).Sum(upgrade => upgrade.costs[0]), Money);
        Buy(upgrades.playerUpgradePopup, row: 3); // the last level there is
        skills = ReadSkills();
        Buy(Staff.CarWashHrPopup, WasherRow); // the first of his kind is shown
        World.WaitUntil(() => !Staff.CarWashHrPopup.canvasGroup.Object.Active && CameraHandler.Current.IsShowing, 3);
        var washer = Scenes.FindFirst<CarWashServiceWorker>()!;
        var (pace, skill) = (washer.Agent.Speed, washer.MaxCleaningSpeed);
        Buy(Staff.CarWashHrPopup, PaceRow);
        Buy(Staff.CarWashHrPopup, SkillRow);
        Assert.True(washer.Agent.Speed > pace && washer.MaxCleaningSpeed > skill);
        skill = washer.MaxCleaningSpeed;
        Staff.CarWashHrPopup.carwashUpgradeRects[SkillRow].rewardButton.TryPress(); // the next level for an ad
        World.WaitUntil(() => washer.MaxCleaningSpeed > skill, 10);
        Buy(Staff.CarWashHrPopup, RepairerRow); // nothing is repaired here yet
        Assert.Equal(0, Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(CarWashWorkerKinds.Repairer.workerKey));

        float trainedSkill = washer.MaxCleaningSpeed;
        CrashAndRestart();
        Arrive();
        Assert.Single(Scenes.FindAll<CarWashWorker>());
        Assert.Equal(skills, ReadSkills());
        Assert.Equal(trainedSkill, Scenes.FindFirst<CarWashServiceWorker>()!.MaxCleaningSpeed, 3);

        static float[] ReadSkills() =>
            [Brain.ForwardSpeed, Brain.MaxCleaningSpeed, Brain.RepairPower, Brain.FixPower, Hands.CollectCapacity];
    }

    [Fact]
    public void Only_the_first_of_a_kind_is_shown_and_nobody_is_hired_for_whom_there_is_no_room()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        IdleInventory.EarnMoney(10_000, Currencies.CarWashMoney);
        var window = Staff.CarWashHrPopup;
        Buy(window, WasherRow);
        World.WaitUntil(() => !window.canvasGroup.Object.Active && !CameraHandler.Current.IsShowing, 10);
        Buy(window, WasherRow);
        World.Step(2);
        Assert.Equal((true, false), (window.canvasGroup.IsInteractable, CameraHandler.Current.IsShowing));
        World.WaitUntil(() => AdsManager.Instance.IsRewardedAdsReady, 60);
        Press(window.carwashUpgradeRects[WasherRow].rewardButton);
        Press(window.carwashUpgradeRects[WasherRow].buyButton); // the last one, before the ad comes
        World.Run(7); // by then the ad is over
        Scenes.FindFirst<WorkerPack>()!.BuyWorkers();
        Assert.Equal([3, 1, 1, 1], CarWashWorkerKinds.All.Select(kind => Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey)));
    }

    [Fact]
    public void Trained_workers_are_done_sooner()
    {
        EnterWithWeakMachines();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.AutoWashingSection);
        OpenBarriers();
        foreach (var kind in new[] { CarWashWorkerKinds.Washer, CarWashWorkerKinds.Repairer, CarWashWorkerKinds.Engineer })
            Staff.CarwashWorkerHireHandler.HireWorker(kind);
        ICarMapWorkerTask[] jobs =
        [
            Scenes.FindFirst<CarWashingService>()!, Scenes.FindFirst<CarRepairService>()!.carPainter.repairZone,
            Scenes.FindFirst<AutoWashingService>()!.autoServiceFixer.autoWashingRepairZone,
        ];
        var untrained = MeasureSeconds();
        for (int i = 0; i < 3; i++) Staff.workerUpgradeHandler.Upgrade(CarWashUpgrades.WorkerSkill);
        Assert.All(untrained.Zip(MeasureSeconds()), seconds => Assert.InRange(seconds.Second, 1, seconds.First * 0.8));

        double[] MeasureSeconds()
        {
            double[] starts = new double[jobs.Length], seconds = new double[jobs.Length];
            foreach (var (i, job) in jobs.Index())
            {
                job.OnTaskStarted += (_, _) => starts[i] = World.Seconds;
                job.OnTaskComplete += _ => seconds[i] = starts[i] > 0 ? World.Seconds - starts[i] : 0;
            }
            World.WaitUntil(() => !seconds.Contains(0), 90);
            return [.. seconds]; // later jobs still change the others
        }
    }

    [Fact]
    public void What_the_player_wears_and_what_he_has_bought_for_all_workers_counts_here_too()
    {
        Enter();
        var washer = Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Washer)!;
        var (load, speed) = (Hands.CollectCapacity, washer.Agent.Speed);
        foreach (string id in new[] { "HarryHat", "Skirt2" }) InventoryController.Instance.EquipItem(WardrobeItems.Find(id)!);
        WorkerBoostHandler.OnBoostBought();
        Assert.Equal(load + 2, Hands.CollectCapacity);
        Assert.True(washer.Agent.Speed > speed);

        var spot = FindMoneySpot(CarWashSaveKeys.WashBarrier);
        spot.AddMoney(spot.Object, 100);
        World.RunUntilPaid();
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.Step(); // what lay there lies there again
        Assert.Equal(104, FindMoneySpot(CarWashSaveKeys.WashBarrier).moneyAmount);
    }

    [Fact]
    public void A_game_saved_before_an_upgrade_existed_can_buy_it()
    {
        Enter();
        ActivityTracker.Current.Save(CarWashSceneController.Current.PlayerUpgradeController.UniqueID, new Dictionary<string, int>());
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.True(CarWashSceneController.Current.PlayerUpgradeController.Upgrade(CarWashUpgrades.PlayerSpeed));
        Assert.Equal(1, CarWashUpgrades.PlayerSpeed.Level);
    }

    [Fact]
    public void The_player_can_take_over_a_job_and_leave_it_to_the_staff_again()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection);
        OpenBarriers();
        World.WaitUntil(() => Scenes.FindFirst<CarRepairService>(), 5);
        var paint = Scenes.FindFirst<CarRepairService>()!.carPainter.repairZone;
        World.WaitUntil(() => paint.Object.IsActiveInScene && paint.zoneCollider.Enabled, 40);
        var bar = Scenes.FindFirst<CarRepairService>()!.carPainter.progressUI.fillBarImage;
        PlayerMovement.Current.agent.PlaceAt(paint.Position);
        World.WaitUntil(() => bar.FillShare > 0.2f, 5);
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.Run(0.1f);
        float done = bar.FillShare;
        World.AssertStays(() => bar.FillShare == done, 1); // nobody goes on with it
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Repairer)!;
        Assert.True(worker.IsBusy);
        PlayerMovement.Current.agent.PlaceAt(paint.Position);
        World.WaitUntil(() => !worker.IsBusy, 0.3f);
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.WaitUntil(() => worker.IsBusy, 0.3f);
        Assert.Same(paint, worker.MapWorkerTask);
        World.WaitUntil(() => !worker.MapWorkerTask.IsAlive(), 30);
    }

    [Fact]
    public void A_worker_who_offers_himself_goes_when_somebody_else_is_hired()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        ActivityTracker.Current.Save("broken_auto_service_count", 1);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        var offer = CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.engineerWorkerOfferZone;
        Assert.True(offer.IsOpen);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        PlayerMovement.Current.agent.PlaceAt(offer.Position);
        World.WaitUntil(() => offer.hireableWorkerPopup.IsOpen, 5);
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Engineer);
        Press(offer.hireableWorkerPopup.offerButtons.ticketButton); // too late
        World.WaitUntil(() => !offer.hireableWorkerPopup.IsOpen, 1);
        Assert.Equal(1, IdleInventory.TotalTicket);
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.Run(0.1f);
        PlayerMovement.Current.agent.PlaceAt(offer.Position);
        World.WaitUntil(() => !offer.Object.Active, 5);
        Assert.Equal((false, false), (offer.hireMeWorker.Object.Active, offer.hireableWorkerPopup.IsOpen));
    }

    [Fact]
    public void Somebody_who_is_sent_away_waits_for_another_chance_on_later_visits_too()
    {
        EnterWithWeakMachines();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        World.WaitUntil(() => FindOffer().IsOpen, 90);
        var popup = FindOffer().hireableWorkerPopup;
        foreach (var decline in new[] { () => World.Press(Key.Escape), () => Press(popup.closeButton), StepBack })
        {
            PlayerMovement.Current.agent.PlaceAt(FindOffer().Position);
            World.WaitUntil(() => popup.IsOpen, 5);
            decline();
            World.WaitUntil(() => !popup.IsOpen, 1);
            StepBack();
            World.Run(0.1f);
        }
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.True(FindOffer().IsOpen && FindOffer().hireMeWorker.Object.IsActiveInScene);

        static EngineerWorkerOfferZone FindOffer() =>
            CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.engineerWorkerOfferZone;

        static void StepBack() => PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
    }

    [Fact]
    public void A_broken_machine_brings_an_engineer_whom_a_ticket_hires_and_who_mends_it()
    {
        EnterWithWeakMachines();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        IdleInventory.EarnMoney(5, Currencies.Ticket);
        var offer = CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.engineerWorkerOfferZone;
        World.WaitUntil(() => offer.IsOpen, 90);
        var machine = Scenes.FindFirst<AutoWashingService>()!;
        Assert.Equal((false, true), (machine.IsAvailable, machine.brokenMachine.Active));
        machine.currencyStorage.AddMoneyOnInstant(1000);
        Assert.True(machine.currencyStorage.IsMoneyAmountFull);
        machine.currencyStorage.CollectMoney();
        Assert.True(machine.IsServiceOccupied); // room for money is no reason to send a car
        offer.hireableWorkerPopup.Open();
        Press(offer.hireableWorkerPopup.offerButtons.ticketButton);
        Assert.Equal(4, IdleInventory.TotalTicket);
        World.WaitUntil(() => machine.IsAvailable, 30);
        Assert.False(machine.brokenMachine.Active);
    }

    /// <summary>Presses the button of a row.</summary>
    void Buy(SalesPopup window, int row)
    {
        if (!window.canvasGroup.Object.Active) window.Open();
        World.Run(2); // rows come one after the other
        window.carwashUpgradeRects[row].buyButton.TryPress();
    }
}
