/*
 * Follows cars through the barrier before the washing bays, which is opened by the player, by a
 * hired worker or directly by the test. A bay has to be unlocked before cars are let through to
 * it, so most tests begin with that. Events of the barrier count openings and passed cars, while
 * the lamps, the boom and the number of passed cars show its state. Visits and restarts in between
 * check what is saved.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace Quenvar.Tests;

/// <summary>The barrier before the washing bays, and who opens it.</summary>
public sealed class CarBarrierTests : CarWashRun
{
    /// <summary>
    /// Found anew at each read, as a visit replaces the scene. Single throws unless exactly one
    /// barrier has this key.
    /// </summary>
    static CarBarrier Barrier => Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == CarWashSaveKeys.WashBarrier);

    [Fact]
    public void Somebody_offers_to_open_a_barrier_and_does_so_for_good_once_hired()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        // Saves as many passed cars as the offer needs, so the test needn't wait for them; the
        // barrier sees the number after the next visit.
        GameManager.Instance.activityTracker.Save(Barrier.uniqueID, LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        var offer = Barrier.barrierWorkerOfferZone;
        Assert.True(offer.IsOpen);
        StepOnto(offer);
        World.WaitUntil(() => offer.hireableWorkerPopup.IsOpen, 5);
        Press(offer.hireableWorkerPopup.offerButtons.ticketButton);
        World.WaitUntil(() => Barrier.IsWorkerPresent, 1);
        Assert.False(offer.IsOpen);
        // The second visit shows that the hiring was saved, and that worker and player don't both
        // get the place.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.Equal((true, false), (Barrier.IsWorkerPresent, Barrier.barrierWorkerOfferZone.Object.Active));
        Assert.Equal((true, false), (Barrier.barrierWorker.Active, Barrier.carBarrierZone.Object.Active)); // where the player would stand
    }

    [Fact]
    public void A_worker_who_was_paid_for_outlives_a_crash_some_seconds_later()
    {
        Enter();
        // Claims the worker without offer or ticket, because only the saving is tested.
        Barrier.OnWorkerClaimed();
        CrashAndRestart();
        Arrive();
        Assert.True(Barrier.IsWorkerPresent);
    }

    [Fact]
    public void A_car_turns_the_lamp_red_until_the_player_lets_it_through()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        int passed = 0;
        Barrier.OnCustomerPassed += () => passed++;
        World.WaitUntil(() => Barrier.redLight.Active, 60);
        // Without anybody at the barrier the car has to wait, so three seconds must change
        // nothing.
        World.AssertStays(() => passed == 0 && !Barrier.greenLight.Active, 3);
        StandOn(Barrier.carBarrierZone);
        World.WaitUntil(() => Barrier.IsOpen, 3);
        Assert.Equal((false, true), (Barrier.redLight.Active, Barrier.greenLight.Active));
        World.WaitUntil(() => passed == 1, 10);
    }

    [Fact]
    public void The_boom_rises_for_a_car_and_comes_down_behind_it()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        // Taken while the boom is down, as the angle to which the later ones are compared.
        var closedBoom = Barrier.barrierTransform.LocalRotation;
        StandOn(Barrier.carBarrierZone);
        World.WaitUntil(() => Barrier.IsOpen, 60);
        Assert.InRange(Rotations.DegreesBetween(closedBoom, Barrier.barrierTransform.LocalRotation), 45, 180);
        World.WaitUntil(() => !Barrier.IsOpen, 15);
        // The lamp changes a little after the barrier closes, and the boom is measured only then.
        World.WaitUntil(() => !Barrier.greenLight.Active, 1);
        Assert.InRange(Rotations.DegreesBetween(closedBoom, Barrier.barrierTransform.LocalRotation), 0, 1);
        Assert.True(Barrier.barrierCollider.Enabled); // for whoever would walk through
    }

    [Fact]
    public void A_barrier_stays_open_until_all_are_through_who_were_let_in()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        // Kept in a variable so that the handler and the checks speak of the same barrier.
        var barrier = Barrier;
        var next = Scenes.FindAll<Car>(includesInactive: true).Last();
        // As soon as one car is through, another is let in, so the barrier still expects somebody
        // and must not close.
        barrier.OnCustomerPassed += () => barrier.EnlistToPassingCars(next);
        World.WaitUntil(() => barrier.PassedCarCount == 1, 60);
        World.AssertStays(() => barrier.IsOpen, 5);
    }

    [Fact]
    public void The_offer_comes_after_enough_cars_on_however_many_visits()
    {
        Enter(frameSeconds: LongFrameSeconds);
        // Set before the first car comes, so that one passed car is too few and two are enough.
        LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold = 2;
        CurrentScene.Unlock(Buildings.CarWashingService1);
        // Somebody has to wash the cars, or the only bay stays taken and no second car gets
        // through.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        StandOn(Barrier.carBarrierZone);
        World.WaitUntil(() => Barrier.PassedCarCount == 1, 30);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        // The number has survived the visit, but it is still below two.
        Assert.Equal((1, false), (Barrier.PassedCarCount, Barrier.barrierWorkerOfferZone.IsOpen));
        // The visit has taken the player away from the zone, so he has to go back for the second
        // car.
        StandOn(Barrier.carBarrierZone);
        World.WaitUntil(() => Barrier.barrierWorkerOfferZone.IsOpen, 60);
        StepBack();
        World.WaitUntil(() => Barrier.redLight.Active, 60); // without him it is closed to the next car
    }

    [Fact]
    public void A_car_that_finds_no_bay_says_so_and_goes_to_the_next_one_that_is_bought()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        World.WaitUntil(() => Barrier.PassedCarCount == 1, 10); // the car that was there before the bay
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        // With the only bay taken, the next car shows its sign.
        World.WaitUntil(() => cars.Exists(HasSign), 60);
        var waiting = cars.Find(HasSign)!;
        Barrier.RequestBarrierOpen(); // as for a car before it
        World.WaitUntil(() => Barrier.IsOpen, 2);
        CurrentScene.Unlock(Buildings.CarWashingService2);
        var bay = Scenes.FindAll<CarWashingService>()[1];
        World.WaitUntil(() => bay.CurrentMachine.IsOpen, 20);
        // The waiting car itself must get the new bay, not one that comes after it.
        Assert.Same(bay, waiting.CarService);
        Assert.False(HasSign(waiting));

        // A car may have no canvas yet, and then it has no sign either.
        static bool HasSign(Car car) => car.CarCanvas && car.CarCanvas.noPlaceText.Object.Active;
    }

    [Fact]
    public void A_barrier_takes_no_fractions_of_money()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        // A fee of 7.9 has to arrive as 7: cut off, not rounded to 8.
        Barrier.entranceFeeValues = new() { upgradeContainer = new(), values = [7.9f] };
        // Opens the barrier for cars by itself, so nobody has to stand there.
        Barrier.MakeBarrierAutomated();
        World.WaitUntil(() => Barrier.currencyStorage.HasMoney, 60);
        World.Run(1); // by then all of it has landed, and the next car isn't there yet
        Assert.Equal(7, Barrier.currencyStorage.moneyAmount);
    }

    [Fact]
    public void A_barrier_that_is_asked_twice_opens_once()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        var (openings, passed) = (0, 0);
        Barrier.OnBarrierOpen += () => openings++;
        Barrier.OnCustomerPassed += () => passed++;
        // Red means that a car is waiting, so both requests below have something to open for.
        World.WaitUntil(() => Barrier.redLight.Active, 30);
        Barrier.RequestBarrierOpen();
        // The second request comes before the first has run its course; it must join that opening
        // and not start another.
        Barrier.MakeBarrierAutomated();
        World.WaitUntil(() => passed == 1, 10);
        Assert.Equal(1, openings);
    }
}
