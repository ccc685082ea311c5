/*
 * Tests the wash that the player does himself by pushing a machine along a car. StepOnMachine
 * waits for an open machine and gets him onto it, PushUntil holds the space key until a given
 * share of the work is done, and FinishWash holds it until he no longer washes. The share runs
 * from 0 to 1, with foam in the first half and water in the second, so 0.3 and 0.8 are points well
 * inside each. The properties look the bay up at every use, so they also find the one of a scene
 * that Visit has loaded again.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace Quenvar.Tests;

/// <summary>A car that the player washes himself, from its arrival in the bay until it drives on.</summary>
public sealed class WashingBayTests : CarWashRun
{
    static CarWashingService Bay => Scenes.FindFirst<CarWashingService>()!;

    static CarWashingMachine Machine => Bay.basicMachine;

    static UiGroup Reminder => Scenes.FindFirst<IdleHint>()!.hint;

    /// <summary>
    /// A source that has stopped can still have a clip assigned, so the clip counts only while it
    /// plays, and null means silence.
    /// </summary>
    static (bool Foam, bool Water, SoundClip? Sound) SeenAndHeard =>
    (
        Machine.scrubber.Foam.IsEmitting,
        Machine.scrubber.Water.IsEmitting,
        Machine.machineAudioSource.IsPlaying ? Machine.machineAudioSource.Clip : null
    );

    [Fact]
    public void The_machine_waits_for_a_car_and_goes_when_that_is_clean()
    {
        EnterYard(Buildings.CarWashingService1);
        // The arch stands there from the start, while the step and the zone stay hidden until a
        // car is ready.
        Assert.Equal((true, false, false), (Machine.arch.IsActiveInScene, Machine.step.Active, Bay.machineZone.Object.Active));
        World.WaitUntil(() => Machine.IsOpen, 60);
        Assert.Equal((true, true), (Machine.step.Active, Bay.machineZone.Object.Active));
        WashCar();
        World.WaitUntil(() => !Machine.step.Active, 0.5f);
        Assert.False(Bay.machineZone.Object.Active);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_car_gets_foam_and_then_water_like_those_before_it(int carsBefore)
    {
        EnterYard(Buildings.CarWashingService1);
        // With one car before, anything that the first wash left behind, such as a sound or a
        // spray, would show up in the second.
        for (int i = 0; i < carsBefore; i++) WashCar();
        StepOnMachine();
        PushUntil(0.3f);
        Assert.Equal((true, false, Machine.foamSound), SeenAndHeard);
        PushUntil(0.8f);
        Assert.Equal((false, true, Machine.waterSound), SeenAndHeard);
        FinishWash();
        // There is no further wait here, so spray and sound must have ended by the time the player
        // stops washing.
        Assert.Equal((false, false, null), SeenAndHeard);
    }

    [Fact]
    public void Foam_and_water_have_a_bar_each_that_says_how_far_they_are()
    {
        EnterYard(Buildings.CarWashingService1);
        var (foam, water) = (Machine.foamProgressUI, Machine.waterProgressUI);
        StepOnMachine();
        PushUntil(0.3f);
        Assert.Equal((true, false), (foam.content.Active, water.content.Active));
        // Each bar covers half of the work. At a share of 0.3 the foam bar shows 0.6, and at 0.8
        // the water bar shows 0.8 * 2 - 1 = 0.6. The last argument is a number of decimal places.
        Assert.Equal(Machine.WorkDoneShare * 2, foam.fillBarImage.FillShare, 3);
        PushUntil(0.8f);
        Assert.Equal((false, true), (foam.content.Active, water.content.Active));
        Assert.Equal(Machine.WorkDoneShare * 2 - 1, water.fillBarImage.FillShare, 3);
        FinishWash();
        World.WaitUntil(() => !water.content.Active, 1);
    }

    [Fact]
    public void The_player_rides_along_on_the_machine()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.3f);
        Assert.InRange(Vector3.Distance(GameManager.Instance.playerMovement.Position, Machine.step.Position), 0, 0.5f);
        PushUntil(0.8f);
        Assert.InRange(Vector3.Distance(GameManager.Instance.playerMovement.Position, Machine.step.Position), 0, 0.5f);
    }

    [Fact]
    public void A_machine_that_nobody_pushes_stands_still_and_says_how_it_is_pushed()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.3f);
        LetGo();
        // Read only after LetGo has let the machine roll out, or the share would still grow and
        // differ from the one checked below.
        float done = Machine.WorkDoneShare;
        World.WaitUntil(() => Reminder.Alpha == 1, 3);
        Assert.Equal(done, Machine.WorkDoneShare, 3);
        World.Hold(Key.Space);
        World.WaitUntil(() => Reminder.Alpha == 0, 1);
    }

    [Fact]
    public void Whoever_comes_second_does_not_begin_the_wash_anew()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.3f);
        Bay.ActivateMachine((CarWashServiceWorker)Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!);
        World.Step();
        // PushUntil left the share above 0.3, so a wash begun anew would fall below the lower
        // bound.
        Assert.InRange(Machine.WorkDoneShare, 0.3f, 1);
    }

    [Fact]
    public void A_clean_car_runs_nobody_over_who_stands_in_its_way()
    {
        EnterYard(Buildings.CarWashingService1);
        // The player is put in the way while the wash is being completed, since the car might
        // already be leaving once WashCar has returned.
        Bay.OnTaskComplete += _ => StandInTheWay();
        WashCar();
        var car = Scenes.FindAll<BasicCar>().Find(car => car.CarService == Bay)!;
        World.AssertStays(() =>
        {
            // Repeated at every check, so that he stays in the way even if something moves him in
            // between.
            StandInTheWay();
            return !car.IsLeaving;
        }, 1);
        StepBack();
        World.WaitUntil(() => car.IsLeaving, 0.5f);

        static void StandInTheWay() => GameManager.Instance.playerMovement.Position = Bay.Position;
    }

    [Fact]
    public void Every_washed_car_pays_the_fee_once()
    {
        EnterYard(Buildings.CarWashingService1);
        for (int cars = 1; cars <= 2; cars++)
        {
            WashCar();
            World.RunUntilPaid();
            // The fee may still lie at the bay or be in the player's pocket already, so both are
            // added. The sum holds only because he starts without money.
            Assert.Equal(cars * Bay.ServiceFee, Money + Bay.currencyStorage.moneyAmount);
        }
    }

    [Fact]
    public void The_player_collects_money_again_after_a_wash()
    {
        EnterYard(Buildings.CarWashingService1);
        WashCar();
        World.RunUntilPaid();
        StandOn(Bay.currencyStorage);
        World.WaitUntil(() => Money == Bay.ServiceFee, 5);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_wash_can_walk_in_town()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.6f);
        Visit(SceneType.SceneSelection);
        AssertCanWalk();
    }

    [Fact]
    public void A_wash_that_is_left_half_done_pays_half_of_the_fee()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.6f);
        LetGo();
        // The cast drops the fraction: a fee of 25 at a share of 0.62 makes 15.5 and owes 15. It
        // must be worked out before the visit elsewhere, which ends this wash.
        int owed = (int)(Bay.ServiceFee * Machine.WorkDoneShare);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.WaitUntil(() => Bay.currencyStorage.HasMoney, 1);
        Assert.Equal(owed, Bay.currencyStorage.moneyAmount);
    }

    [Fact]
    public void Half_of_the_work_is_done_while_the_machine_glides_back()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        bool isFoamed = false;
        Machine.onFoamingCompleted += () => isFoamed = true;
        World.Hold(Key.Space);
        World.WaitUntil(() => isFoamed, 30);
        // The key is still down, so this also shows that pushing adds nothing during the glide.
        // The share must be exactly one half.
        World.Step(2);
        Assert.Equal(0.5f, Machine.WorkDoneShare);
    }

    [Fact]
    public void After_a_wash_that_was_left_half_done_the_next_visit_begins_with_a_new_one()
    {
        EnterYard(Buildings.CarWashingService1);
        StepOnMachine();
        PushUntil(0.6f);
        // A key that stayed down would push the next machine at once, and the share could not be 0
        // below.
        World.Hold(Key.Space, held: false);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        StepOnMachine();
        Assert.Equal(0, Machine.WorkDoneShare);
        FinishWash();
    }

    [Fact]
    public void Whoever_leaves_just_as_a_wash_would_begin_still_gets_to_town()
    {
        EnterYard(Buildings.CarWashingService1);
        // Stops with the zone nearly filled, so that the change of scene starts just before the
        // wash would.
        WalkUntil(Bay.machineZone.Position, () => Bay.machineZone.progress > 0.8f, 40);
        SceneManager.Instance.LoadScene(SceneType.SceneSelection);
        World.WaitUntil(() => !SceneManager.Instance.isSceneChanging, 20);
        Assert.True(GameManager.Instance.playerMovement);
    }

    void WashCar()
    {
        StepOnMachine();
        FinishWash();
    }

    /// <summary>Waits for the next car, and steps on the machine beside it.</summary>
    void StepOnMachine()
    {
        // The zone is inactive until the machine opens, so standing there earlier would start
        // nothing.
        World.WaitUntil(() => Machine.IsOpen, 60);
        StandOn(Bay.machineZone);
        World.WaitUntil(() => Brain.IsWashing, 5);
    }

    /// <summary>
    /// Leaves the key held, so a test can go on to a later share. The machine keeps moving until
    /// LetGo or FinishWash, and the share ends up slightly above the given one.
    /// </summary>
    void PushUntil(float doneShare)
    {
        World.Hold(Key.Space);
        World.WaitUntil(() => Machine.WorkDoneShare > doneShare, 20);
    }

    void LetGo()
    {
        World.Hold(Key.Space, held: false);
        World.Run(1); // it rolls on for a moment
    }

    void FinishWash()
    {
        World.Hold(Key.Space);
        World.WaitUntil(() => !Brain.IsWashing, 20);
        // Released so that the next wash does not begin with the key down.
        World.Hold(Key.Space, held: false);
    }
}
