using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace Quenvar.Tests;

/// <summary>The barrier before the washing bays, and who opens it.</summary>
public sealed class CarBarrierTests : CarWashRun
{
    static CarBarrier Barrier => Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == "wash_barrier");

    [Fact]
    public void Somebody_offers_to_open_a_barrier_and_does_so_for_good_once_hired()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        ActivityTracker.Current.Save(Barrier.uniqueID, LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        var offer = Barrier.barrierWorkerOfferZone;
        Assert.True(offer.IsOpen);
        PlayerMovement.Current.agent.PlaceAt(offer.Position);
        World.WaitUntil(() => offer.hireableWorkerPopup.IsOpen, 5);
        Press(offer.hireableWorkerPopup.offerButtons.ticketButton);
        World.WaitUntil(() => Barrier.IsWorkerPresent, 1);
        Assert.False(offer.IsOpen);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.Equal((true, false), (Barrier.IsWorkerPresent, Barrier.barrierWorkerOfferZone.Object.Active));
        Assert.Equal((true, false), (Barrier.barrierWorker.Active, Barrier.carBarrierZone.Object.Active)); // where the player would stand
    }

    [Fact]
    public void A_car_turns_the_lamp_red_until_somebody_lets_it_through_and_the_barrier_shuts_behind_it()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        var barrier = Barrier;
        int passed = 0;
        barrier.OnCustomerPassed += () => passed++;
        var closedBoom = barrier.barrierTransform.LocalRotation;
        World.WaitUntil(() => barrier.redLight.Active, 60);
        World.AssertStays(() => passed == 0 && !barrier.greenLight.Active, 3);
        PlayerMovement.Current.agent.PlaceAt(barrier.carBarrierZone.Position);
        World.WaitUntil(() => barrier.IsOpen, 3);
        Assert.True(barrier.greenLight.Active && !barrier.redLight.Active);
        Assert.InRange(Rotations.DegreesBetween(closedBoom, barrier.barrierTransform.LocalRotation), 45, 180);
        World.WaitUntil(() => passed == 1, 10);
        World.WaitUntil(() => !barrier.IsOpen, 5);
        World.WaitUntil(() => !barrier.greenLight.Active, 1);
        Assert.InRange(Rotations.DegreesBetween(closedBoom, barrier.barrierTransform.LocalRotation), 0, 1);
        Assert.True(barrier.barrierCollider.Enabled);
    }

    [Fact]
    public void A_barrier_stays_open_until_all_are_through_who_were_let_in()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var barrier = Barrier;
        var next = Scenes.FindAll<Car>(includesInactive: true).Last();
        barrier.OnCustomerPassed += () => barrier.EnlistToPassingCars(next);
        World.WaitUntil(() => barrier.PassedCarCount == 1, 60);
        World.AssertStays(() => barrier.IsOpen, 5);
    }

    [Fact]
    public void The_offer_comes_after_enough_cars_on_however_many_visits()
    {
        Enter(frameSeconds: LongFrameSeconds);
        LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold = 2;
        CurrentScene.Unlock(Buildings.CarWashingService1);
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Washer);
        PlayerMovement.Current.agent.PlaceAt(Barrier.carBarrierZone.Position);
        World.WaitUntil(() => Barrier.PassedCarCount == 1, 30);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.Equal((1, false), (Barrier.PassedCarCount, Barrier.barrierWorkerOfferZone.IsOpen));
        PlayerMovement.Current.agent.PlaceAt(Barrier.carBarrierZone.Position);
        World.WaitUntil(() => Barrier.barrierWorkerOfferZone.IsOpen, 60);
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.WaitUntil(() => Barrier.redLight.Active, 60); // without him it is closed to the next car
    }

    [Fact]
    public void A_car_that_finds_no_bay_says_so_and_goes_to_the_next_one_that_is_bought()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        World.WaitUntil(() => cars.Exists(HasSign), 60);
        var waiting = cars.Find(HasSign)!;
        Barrier.RequestBarrierOpen(); // as for a car before it
        World.WaitUntil(() => Barrier.IsOpen, 2);
        CurrentScene.Unlock(Buildings.CarWashingService2);
        var bay = Scenes.FindAll<CarWashingService>()[1];
        World.WaitUntil(() => bay.CurrentMachine.IsOpen, 20);
        Assert.Same(bay, waiting.CarService);
        Assert.False(HasSign(waiting));

        static bool HasSign(Car car) => car.CarCanvas && car.CarCanvas.noPlaceText.Object.Active;
    }

    [Fact]
    public void A_barrier_that_is_asked_twice_opens_once_and_takes_no_fractions_of_money()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        var barrier = Barrier;
        barrier.entranceFeeValues = new() { upgradeContainer = new(), values = [7.9f] };
        var (openings, passed) = (0, 0);
        barrier.OnBarrierOpen += () => openings++;
        barrier.OnCustomerPassed += () => passed++;
        World.WaitUntil(() => barrier.redLight.Active, 30);
        barrier.RequestBarrierOpen();
        barrier.MakeBarrierAutomated();
        World.WaitUntil(() => passed == 1, 10);
        World.Run(1); // by then its money has landed, and the next car isn't there yet
        Assert.Equal((1, 7), (openings, barrier.currencyStorage.moneyAmount));
    }
}
