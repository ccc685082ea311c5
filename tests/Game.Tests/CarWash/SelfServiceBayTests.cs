/*
 * Follows the washing machine through its work, its breakdowns and the times when its money spot
 * is full. A bay takes cars only while the machine is whole and there is room for money, and
 * several tests check that ending one of these obstacles doesn't lift another.
 * EnterAndWaitForBreakdown brings a broken machine quickly, and WorkUntil then mends it for as
 * long as a condition needs. WorkUntil leaves the player in the zone, so a test that wants a pause
 * calls StepBack itself.
 */
namespace Quenvar.Tests;

/// <summary>The bays in which cars wash themselves, until a machine breaks down.</summary>
public sealed class SelfServiceBayTests : CarWashRun
{
    static AutoWashingService Bay => Scenes.FindFirst<AutoWashingService>()!;

    static AutoWashingMachine Machine => Bay.autoWashMachine;

    static AutoServiceFixer Repair => Bay.autoServiceFixer;

    static float RepairedShare => Repair.progressUI.fillBarImage.FillShare;

    /// <summary>
    /// Taken together, so that all three belong to the same moment. The clip is null while the
    /// machine is silent.
    /// </summary>
    static (bool Foam, bool Water, SoundClip? Sound) SeenAndHeard =>
        (Machine.scrubber.Foam.IsEmitting, Machine.scrubber.Water.IsEmitting, Machine.machineAudioSource.Clip);

    [Fact]
    public void A_car_gets_foam_and_then_water_by_itself()
    {
        EnterYard(Buildings.AutoWashingSection);
        // A quarter and three quarters are well away from the change between foam and water.
        World.WaitUntil(() => Machine.IsActive && Machine.Progress > 0.25f, 60);
        Assert.Equal((true, false, Machine.bubbleSound), SeenAndHeard);
        World.WaitUntil(() => Machine.Progress > 0.75f, 60);
        Assert.Equal((false, true, Machine.waterSound), SeenAndHeard);
        World.WaitUntil(() => !Machine.IsActive, 20);
        Assert.Equal((false, false, null), SeenAndHeard);
    }

    [Fact]
    public void A_bar_and_a_coin_say_that_the_machine_works_and_how_far_it_is()
    {
        EnterYard(Buildings.AutoWashingSection);
        World.WaitUntil(() => Machine.IsActive && Machine.Progress > 0.6f, 60);
        Assert.Equal((true, true), (Bay.progressUI.content.Active, Machine.coin.IsWorking));
        Assert.Equal(Machine.Progress, Bay.progressUI.fillBarImage.FillShare);
        World.WaitUntil(() => !Bay.progressUI.content.Active && !Machine.coin.IsWorking, 20);
    }

    [Fact]
    public void The_door_opens_for_a_clean_car_and_shuts_behind_it()
    {
        EnterYard(Buildings.AutoWashingSection);
        World.WaitUntil(() => Machine.IsActive, 60);
        // A scale of 1 is shut and 0 is open. The wash may end within these 10 seconds, and from
        // then on the door is free to move.
        World.AssertStays(() => Bay.garageDoor.LocalScale.Z == 1 || !Machine.IsActive, 10);
        World.WaitUntil(() => Bay.garageDoor.LocalScale.Z == 0, 20);
        World.WaitUntil(() => Bay.garageDoor.LocalScale.Z == 1, 20);
    }

    [Fact]
    public void A_bay_stays_occupied_when_its_money_is_collected_during_a_wash()
    {
        EnterYard(Buildings.AutoWashingSection);
        World.WaitUntil(() => Machine.IsActive, 60);
        // Calls what the money spot would call, in the middle of a wash. Having room again must
        // not free the bay while a car is in it.
        Bay.OnCurrencyStorageFull();
        Bay.OnCurrencyCollected();
        Assert.True(Bay.IsServiceOccupied);
    }

    [Fact]
    public void Machines_stop_each_time_there_is_no_more_room_for_money()
    {
        EnterYard(Buildings.AutoWashingSection);
        int served = 0;
        Bay.OnServiceComplete += () => served++;
        for (int round = 0; round < 2; round++)
        {
            // The handler stays subscribed over both rounds, so the count is set back here. The
            // second round shows that collecting has started the machine again and that it can be
            // stopped again.
            served = 0;
            World.WaitUntil(() => served == 1, 60);
            // The threshold alone fills the spot, whatever the car before has paid.
            Bay.currencyStorage.AddMoneyOnInstant(Bay.currencyStorage.threshold);
            Assert.True(Bay.currencyStorage.fullStorageText.Active);
            World.AssertStays(() => served == 1, 30);
            Bay.currencyStorage.CollectMoney();
            World.WaitUntil(() => !Bay.currencyStorage.fullStorageText.Active, 1);
        }
    }

    /// <summary>Otherwise it would wait for somebody to take money that isn't there.</summary>
    [Fact]
    public void A_bay_that_is_paid_while_its_money_is_collected_has_room_again()
    {
        EnterYard(Buildings.AutoWashingSection);
        var money = Bay.currencyStorage;
        money.AddMoneyOnInstant(money.threshold * 2);
        money.CollectMoney();
        // Arrives while the larger sum is still being collected and has to go with it, or 1 would
        // remain.
        money.AddMoneyOnInstant(1);
        World.WaitUntil(() => !money.isCollecting, 5);
        Assert.Equal((0, false, true), (money.moneyAmount, money.fullStorageText.Active, Bay.IsAvailable));
    }

    [Fact]
    public void Machines_serve_as_many_cars_after_a_breakdown_as_before()
    {
        Enter();
        var upkeep = CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.AutoWashMaintenanceHandler;
        int cars = CountCarsUntilBreakdown();
        // The first count must equal the configured amount and the second the first. Nothing mends
        // the machine in between, so the counting has to start again by itself after a breakdown.
        Assert.Equal((LaundryRemoteConfig.Current.carWashConfigs.autoWashRepairAmount, cars), (cars, CountCarsUntilBreakdown()));

        int CountCarsUntilBreakdown()
        {
            int count = 0;
            // The car that breaks the machine is counted, too.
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
    public void A_broken_machine_stands_in_smoke_and_takes_no_car_until_the_player_has_mended_it()
    {
        EnterAndWaitForBreakdown();
        Assert.Equal((true, false), (Bay.brokenMachine.Active, Machine.autoCleanerRoot.Active));
        // A broken bay is both unavailable and occupied, although no car stands in it.
        Assert.Equal((false, true), (Bay.IsAvailable, Bay.IsServiceOccupied));
        WorkUntil(() => Bay.IsAvailable);
        Assert.Equal((false, true), (Bay.brokenMachine.Active, Machine.autoCleanerRoot.Active));
        World.WaitUntil(() => Machine.IsActive, 60);
    }

    [Fact]
    public void Room_for_money_brings_no_car_to_a_broken_machine()
    {
        EnterAndWaitForBreakdown();
        // Fills and empties the spot, which would let cars in again if the machine were whole.
        Bay.currencyStorage.AddMoneyOnInstant(Bay.currencyStorage.threshold);
        Bay.currencyStorage.CollectMoney();
        Assert.True(Bay.IsServiceOccupied);
    }

    [Fact]
    public void Mending_that_was_interrupted_goes_on_where_it_was_left()
    {
        EnterAndWaitForBreakdown();
        WorkUntil(() => RepairedShare > 0.4f);
        StepBack();
        World.Run(0.1f); // until the zone has noticed
        float done = RepairedShare;
        World.AssertStays(() => RepairedShare == done, 1);
        WorkUntil(() => RepairedShare != done);
        // The first value after the break: left at 0.45, it has to lie between 0.45 and 0.55 and
        // not near zero.
        Assert.InRange(RepairedShare, done, done + 0.1f);
    }

    [Fact]
    public void Each_breakdown_is_mended_from_the_beginning()
    {
        EnterAndWaitForBreakdown();
        WorkUntil(() => Bay.IsAvailable);
        // Otherwise the player would still be in the zone at the next breakdown, and the bar would
        // be well filled before it could be read.
        StepBack();
        WaitForBreakdown();
        WorkUntil(() => RepairedShare > 0);
        Assert.InRange(RepairedShare, 0, 0.1f);
    }

    [Fact]
    public void A_wrench_is_seen_and_heard_while_somebody_mends_the_machine()
    {
        EnterAndWaitForBreakdown();
        WorkUntil(() => Repair.wrenchModel.Active && Repair.audioSource.IsPlaying);
        StepBack();
        World.WaitUntil(() => !Repair.wrenchModel.Active && !Repair.audioSource.IsPlaying, 1);
    }

    [Fact]
    public void The_camera_shows_breakdowns_only_while_they_are_news()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        // The engineer mends each breakdown, so that four can follow one another without the
        // player.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.engineerWorkerHandler);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var shown = new List<bool>();
        // The camera is asked at the very moment of the breakdown, as it may have turned back a
        // little later.
        Bay.onNeedMaintenance += () => shown.Add(GameManager.Instance.cameraHandler.IsShowing);
        World.WaitUntil(() => shown.Count == 4, 200);
        // Only the first and the fourth are compared; from which one on the camera stays away is
        // left open.
        Assert.Equal((true, false), (shown[0], shown[3]));
    }

    void EnterAndWaitForBreakdown()
    {
        EnterWithWeakMachines();
        OpenYard(Buildings.AutoWashingSection);
        WaitForBreakdown();
    }

    /// <summary>
    /// Also waits until the camera is back from showing the breakdown, so that tests start with the
    /// player in view.
    /// </summary>
    void WaitForBreakdown() => World.WaitUntil(() => Bay && Bay.brokenMachine.Active && !GameManager.Instance.cameraHandler.IsShowing, 120);

    /// <summary>Stands beside the broken machine until something is so.</summary>
    void WorkUntil(Func<bool> isOver)
    {
        StandOn(Repair.autoWashingRepairZone);
        World.WaitUntil(isOver, 10);
    }
}
