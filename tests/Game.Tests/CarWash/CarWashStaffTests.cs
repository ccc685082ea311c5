/*
 * Follows the workers of the car wash from hiring to their jobs, their rest and their training.
 * Some tests hire through the staff's window, which costs money and shows the new worker, while
 * others call the hire handler directly because only the work matters to them. EnterYard also puts
 * somebody at the barriers, so that cars come and jobs arise without the player. Tests about jobs
 * listen to the events of the bays and let the world run until enough has happened.
 */
using _Game.Scripts.CarWashSystems.UserInterfaces;
using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>Whoever was hired for the car wash, and how he works.</summary>
public sealed class CarWashStaffTests : CarWashRun
{
    /// <summary>Rows of the staff's window.</summary>
    const int WasherRow = 0, RepairerRow = 1;

    static CarwashUpgradeRect WasherRect => Staff.CarWashHrPopup.carwashUpgradeRects[WasherRow];

    /// <summary>
    /// The places the workers hold at this moment. OfType drops the null of a worker without one,
    /// so only places in use are compared.
    /// </summary>
    static SceneObject[] RestPlaces => [.. Scenes.FindAll<CarWashWorker>().Select(worker => worker.IdleSpot).OfType<SceneObject>()];

    /// <summary>
    /// One number for each kind, in the order of workerContainers. Tests use the same index for a
    /// row of the window, so both orders have to agree.
    /// </summary>
    static int[] HiredCounts => [.. Staff.workerContainers.Select(kind => Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey))];

    [Fact]
    public void In_an_hour_the_staff_leaves_no_job_undone_and_nobody_gets_stuck()
    {
        Enter(frameSeconds: LongFrameSeconds);
        SelfRunningCarWash.BuyAll();
        var watch = new StaffWatch();
        // Update is passed to the run, so the watch follows the staff through all 3600 seconds and
        // not only at their end.
        World.Run(60 * 60, watch.Update);
        Assert.Equal(9, watch.WorkerCount);
        Assert.InRange(watch.LongestWaitSeconds, 0, 45);
        Assert.InRange(watch.LongestStandSeconds, 0, 3);
    }

    [Fact]
    public void Hired_workers_cost_their_prices_and_are_all_there_again_after_a_crash()
    {
        EnterWithMoney();
        // One washer is bought for each price in the list, and each must cost exactly the price
        // whose turn it is.
        foreach (int price in Staff.carWashWorkerHandler.workerContainer.hireCost)
        {
            int before = Money;
            Buy(Staff.CarWashHrPopup, WasherRow);
            Assert.Equal(before - price, Money);
            Staff.CarWashHrPopup.SetClose(); // the first one is shown meanwhile
        }
        // No wait for a save stands between the last purchase and the crash, so the hires must
        // have been kept by then.
        CrashAndRestart();
        Arrive();
        Assert.Equal(3, Scenes.FindAll<CarWashServiceWorker>().Count);
    }

    [Fact]
    public void The_camera_shows_the_first_worker_of_each_kind()
    {
        EnterWithMoney();
        CurrentScene.Unlock(Buildings.CarRepairSection);
        // The opened section is shown by the camera as well. That has to begin and end first, or
        // it would be taken for the showing of a worker below.
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 10);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        var window = Staff.CarWashHrPopup;
        foreach (int row in new[] { WasherRow, RepairerRow })
        {
            Buy(window, row);
            World.WaitUntil(() => !window.canvasGroup.Object.Active && GameManager.Instance.cameraHandler.IsShowing, 3);
            World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        }
        // A second washer is no longer the first of his kind, so the window stays usable and the
        // camera stays where it is.
        Buy(window, WasherRow);
        World.Step(2);
        Assert.Equal((true, false), (window.canvasGroup.IsInteractable, GameManager.Instance.cameraHandler.IsShowing));
    }

    [Fact]
    public void Workers_are_hired_once_their_part_of_the_yard_is_open()
    {
        BuildingItem[] parts = [Buildings.CarRepairSection, Buildings.ToiletSection, Buildings.AutoWashingSection];
        EnterWithMoney();
        // Opens one more part in each round and then tries the rows 3, 2 and 1. Row i + 1 belongs
        // to parts[i], so a row whose part is closed must not hire, although there is money
        // enough.
        for (int open = 0; open <= parts.Length; open++)
        {
            if (open > 0) CurrentScene.Unlock(parts[open - 1]);
            // Skips kinds that have somebody already. A second purchase would make the count 2,
            // where 1 is expected.
            for (int row = parts.Length; row > 0; row--)
                if (HiredCounts[row] == 0) Buy(Staff.CarWashHrPopup, row);
            Staff.CarWashHrPopup.SetClose();
            // With one part open this expects 0, 1, 0, 0, and with two 0, 1, 1, 0. Washers stay at
            // 0, as their row is not tried.
            Assert.Equal([0, .. parts.Select((_, i) => i < open ? 1 : 0)], HiredCounts);
        }
    }

    [Fact]
    public void The_nearest_free_worker_takes_a_job()
    {
        EnterYard(Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarWashingService3);
        for (int i = 0; i < 3; i++) Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        var choices = new List<(CarWashWorker Nearest, CarWashWorker Chosen)>();
        // Listens only after the workers were hired, and reads at the moment a job arises who has
        // it.
        foreach (var bay in Scenes.FindAll<CarWashingService>()) bay.OnTaskArised += NoteChoice;
        World.WaitUntil(() => choices.Count >= 6, 200);
        Assert.All(choices, choice => Assert.Same(choice.Nearest, choice.Chosen));

        void NoteChoice(ICarMapWorkerTask job)
        {
            // Whoever got the job is busy by now, so he is added to the free ones. Otherwise the
            // nearest worker would be sought among those who were passed over.
            var candidates = Scenes.FindAll<CarWashWorker>().FindAll(worker => !worker.IsBusy || worker.MapWorkerTask == job);
            var chosen = candidates.Find(worker => worker.MapWorkerTask == job);
            // Counts only real choices: somebody took the job, and at least one other could have
            // done so.
            if (chosen && candidates.Count > 1)
                choices.Add((candidates.MinBy(worker => Vector3.Distance(worker.Position, job.TargetPlace.Position))!, chosen));
        }
    }

    [Fact]
    public void A_lone_washer_comes_to_each_bay_in_turn()
    {
        EnterYard(Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarWashingService3);
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        var washes = new List<CarWashingService>();
        foreach (var bay in Scenes.FindAll<CarWashingService>()) bay.OnTaskComplete += _ => washes.Add(bay);
        // Nine washes are more than one round, and the count of bays makes sure that none was left
        // out altogether.
        World.WaitUntil(() => washes.Distinct().Count() == 3 && washes.Count >= 9, 300);
        // The last three washes must be at three different bays: an end such as 2, 3, 1 passes,
        // while 1, 2, 1 fails.
        Assert.Equal(3, washes.TakeLast(3).Distinct().Count());
    }

    [Fact]
    public void Nobody_is_hired_for_an_ad_if_the_last_place_was_taken_before_it_came()
    {
        EnterWithMoney();
        // Two of three places are taken, which leaves one for both the ad and the money.
        for (int i = 0; i < 2; i++) Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        Staff.CarWashHrPopup.Open();
        World.Run(2); // rows come one after the other
        Press(WasherRect.rewardButton);
        // Buys the last place while the ad still runs, so the reward comes when there is no room
        // left and the count must stay at 3.
        Press(WasherRect.buyButton);
        World.Run(7); // by then the ad is over
        Assert.Equal(3, HiredCounts[WasherRow]);
    }

    [Fact]
    public void The_pack_of_workers_brings_one_of_each_kind_that_has_room()
    {
        Enter();
        // Fills the places for washers, so the pack may add one only to the other three kinds.
        for (int i = 0; i < 3; i++) Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        Scenes.FindFirst<WorkerPack>()!.BuyWorkers();
        Assert.Equal([3, 1, 1, 1], HiredCounts);
    }

    [Fact]
    public void Workers_without_a_job_rest_each_at_a_place_of_his_own()
    {
        EnterYard(Buildings.CarWashingService1);
        for (int i = 0; i < 3; i++) Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        // Two workers at the same place make the distinct count smaller than the length, for
        // example 2 against 3. This is checked for 90 seconds, as places change hands while cars
        // come.
        World.AssertStays(() => RestPlaces.Distinct().Count() == RestPlaces.Length, 90);
    }

    [Fact]
    public void A_worker_who_is_called_wakes_up()
    {
        EnterYard(Buildings.CarWashingService1);
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!;
        // He has to be asleep first, or the last check would hold for somebody who never slept.
        World.WaitUntil(() => worker.FindInChildren<Snore>(), 30);
        World.WaitUntil(() => worker.IsBusy, 60);
        Assert.Null(worker.FindInChildren<Snore>());
    }

    [Fact]
    public void A_washer_steps_off_the_machine_before_it_goes()
    {
        EnterYard(Buildings.CarWashingService1);
        var washer = Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!;
        bool isWashed = false;
        Scenes.FindFirst<CarWashingService>()!.OnTaskComplete += _ => isWashed = true;
        World.WaitUntil(() => isWashed, 90);
        // A washer at work is a child of the machine's transform, so if it were switched off with
        // him still on it, he would not be active in the scene either.
        World.AssertStays(() => washer.Object.IsActiveInScene, 3);
    }

    [Fact]
    public void A_washer_who_comes_while_his_step_still_grows_keeps_his_size()
    {
        EnterYard(Buildings.CarWashingService1);
        var bay = Scenes.FindFirst<CarWashingService>()!;
        World.WaitUntil(() => bay.CurrentMachine.IsOpen, 90);
        var step = bay.CurrentMachine.MachineTransform;
        var washer = Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!;
        // Puts him right at the machine, so that he gets on it while its parent is still held
        // small.
        washer.Agent.PlaceAt(step.Position);
        World.WaitUntil(() =>
        {
            // Set again at each check, so the step cannot grow on its own before the washer is
            // attached to it.
            step.Parent!.LocalScale = new(0.3f);
            return washer.Object.Parent == step;
        }, 5);
        // Lets the step be full-grown. If he had been fitted to 0.3, his own scale would be about
        // 3.3, and he would now stand there more than three times his size.
        step.Parent!.LocalScale = Vector3.One;
        Assert.Equal(1, washer.Object.Scale.Y, 0.1f);
    }

    [Fact]
    public void Trained_workers_are_done_sooner()
    {
        // The automatic machine must break down after a single car, or the engineer would have no
        // job to measure in time.
        EnterWithWeakMachines();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.AutoWashingSection);
        OpenBarriers();
        foreach (var handler in new ICarWorkerHandler[] { Staff.carWashWorkerHandler, Staff.carRepairWorkerHandler, Staff.engineerWorkerHandler })
            Staff.CarwashWorkerHireHandler.HireWorker(handler);
        ICarMapWorkerTask[] jobs =
        [
            Scenes.FindFirst<CarWashingService>()!, Scenes.FindFirst<CarRepairService>()!.carPainter.repairZone,
            Scenes.FindFirst<AutoWashingService>()!.autoServiceFixer.autoWashingRepairZone,
        ];
        var untrained = MeasureSeconds(jobs);
        for (int i = 0; i < 3; i++) Staff.workerUpgradeHandler.Upgrade(Upgrades.WorkerSkill);
        // Zip pairs each job's time before the training with its time after it. A job that took 10
        // seconds may now take at most 8, and at least 1, so that one done at once does not pass.
        Assert.All(untrained.Zip(MeasureSeconds(jobs)), seconds => Assert.InRange(seconds.Second, 1, seconds.First * 0.8));
    }

    [Fact]
    public void Faster_feet_that_were_bought_elsewhere_for_all_workers_count_here_too()
    {
        Enter();
        float speed = Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!.Agent.Speed;
        Visit(SceneType.SceneSelection);
        WorkerBoostHandler.OnBoostBought();
        Visit(SceneType.Carwash);
        // The worker is looked up again, as the yard was loaded anew. His speed must have grown
        // noticeably, but to no more than three times what it was.
        Assert.InRange(Scenes.FindFirst<CarWashWorker>()!.Agent.Speed, speed + 0.1f, speed * 3);
    }

    [Fact]
    public void A_worker_leaves_his_job_to_the_player_and_takes_it_up_again_when_he_goes()
    {
        EnterYard(Buildings.CarRepairSection);
        World.WaitUntil(() => Scenes.FindFirst<CarRepairService>(), 5);
        var paint = Scenes.FindFirst<CarRepairService>()!.carPainter.repairZone;
        // The job has to be ready before the repairer is hired, because he is expected to be busy
        // with it at once.
        World.WaitUntil(() => paint.Object.IsActiveInScene && paint.zoneCollider.Enabled, 40);
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(Staff.carRepairWorkerHandler)!;
        Assert.True(worker.IsBusy);
        StandOn(paint);
        World.WaitUntil(() => !worker.IsBusy, 0.3f);
        StepBack();
        World.WaitUntil(() => worker.IsBusy, 0.3f);
        // He must come back to the very job he left, not merely to some other one.
        Assert.Same(paint, worker.MapWorkerTask);
        World.WaitUntil(() => !worker.MapWorkerTask.IsAlive(), 30);
    }

    /// <summary>Waits until each job was done once, and tells how long it took.</summary>
    double[] MeasureSeconds(ICarMapWorkerTask[] jobs)
    {
        // A 0 means that the job was not yet measured, which is what the wait below looks for.
        double[] starts = new double[jobs.Length], seconds = new double[jobs.Length];
        foreach (var (i, job) in jobs.Index())
        {
            job.OnTaskStarted += (_, _) => starts[i] = World.Seconds;
            // A job that was already under way when the listening began has no start here. It
            // stays at 0, so that its next full run is measured instead.
            job.OnTaskComplete += _ => seconds[i] = starts[i] > 0 ? World.Seconds - starts[i] : 0;
        }
        World.WaitUntil(() => !seconds.Contains(0), 90);
        return [.. seconds]; // later jobs still change the others
    }

    /// <summary>
    /// Gives far more than the purchases need, so that a hire that does not happen has another
    /// reason than an empty purse.
    /// </summary>
    void EnterWithMoney()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        IdleInventory.EarnMoney(10_000, Currencies.CarWashMoney);
    }
}
