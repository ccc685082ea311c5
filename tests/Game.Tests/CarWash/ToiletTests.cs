using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>The toilets of the car wash.</summary>
public sealed class ToiletTests : CarWashRun
{
    [Fact]
    public void A_guest_on_his_way_to_pay_does_so_at_once_when_the_player_leaves()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        var toilet = WaitForToilet();
        Refill(toilet);
        bool isUsed = false;
        toilet.onToiletPaperFinished += _ => isUsed = true;
        World.WaitUntil(() => isUsed, 60);
        Assert.False(FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney);
        LeaveAtOnceAndReturn();
        World.WaitUntil(() => FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney, 1);
        Assert.Equal(CarWashUpgrades.ToiletFee.GetCurrentValue(), FindMoneySpot(CarWashSaveKeys.ToiletMoney).moneyAmount);
    }

    [Fact]
    public void Toilets_that_are_emptied_under_a_guest_ask_for_paper_once_and_then_belong_to_the_next()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        var guests = Scenes.FindAll<ToiletCustomer>(includesInactive: true);
        int jobs = 0;
        toilet.OnTaskArised += _ => jobs++;
        Refill(toilet);
        toilet.SetOccupied(guests[0]);
        toilet.SetToiletPaperEmpty();
        Refill(toilet);
        toilet.SetOccupied(guests[1]);
        toilet.OnCustomerLeftToilet(guests[0]);
        Assert.Equal((1, false), (jobs, toilet.IsAvailable));
        toilet.OnCustomerLeftToilet(guests[1]);
        Assert.True(toilet.IsAvailable);
    }

    [Fact]
    public void One_roll_serves_all_who_wait_for_it_and_then_somebody_offers_to_bring_more()
    {
        Enter(frameSeconds: LongFrameSeconds);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        var toilet = WaitForToilet();
        var bays = Scenes.FindAll<ToiletParkingService>();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = bays.Count;
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        World.WaitUntil(() => bays.TrueForAll(bay => cars.Exists(car => car.CarService == bay && !car.Pathwalker.HasDestination)), 90);
        var guest = Assert.Single(Scenes.FindAll<ToiletCustomer>()); // there is one place to queue; the others wait in their cars
        Assert.True(guest.FindInChildren<CarCanvas>());
        var served = new HashSet<CarService>();
        foreach (var bay in bays) bay.OnServiceComplete += () => served.Add(bay);
        Refill(toilet);
        World.WaitUntil(() => !guest.FindInChildren<CarCanvas>(), 1);
        World.WaitUntil(() => served.Count == bays.Count, 90);

        var offer = Scenes.FindFirst<ToiletHandler>()!.toiletWorkerOfferZone;
        World.WaitUntil(() => offer.IsOpen, 30);
        PlayerMovement.Current.agent.PlaceAt(offer.Position);
        World.WaitUntil(() => offer.hireableWorkerPopup.IsOpen, 5);
        Press(offer.hireableWorkerPopup.offerButtons.ticketButton);
        World.WaitUntil(() => !offer.hireableWorkerPopup.IsOpen, 1);
        World.WaitUntil(() => Scenes.FindAll<Toilet>().TrueForAll(each => !each.noPaperLeft.Active), 40);
    }

    [Fact]
    public void A_carrier_who_comes_too_late_takes_his_roll_to_the_next_toilet()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        WaitForToilet();
        var carrier = (ToiletPaperWorker)Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.PaperCarrier)!;
        World.WaitUntil(() => carrier.Stacker.IsHolding, 20);
        var first = (Toilet)carrier.MapWorkerTask!;
        var next = Scenes.FindAll<Toilet>().Single(toilet => toilet != first);
        Refill(first);
        World.WaitUntil(() => next.CurrentState == Storage.State.Full, 10);
        Assert.False(carrier.Stacker.IsHolding);
    }

    [Fact]
    public void Whoever_comes_to_offer_himself_goes_if_the_job_is_taken_by_then()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        Refill(toilet);
        var guest = Scenes.FindAll<ToiletCustomer>(includesInactive: true)[0];
        toilet.SetOccupied(guest);
        toilet.OnCustomerLeftToilet(guest);
        var offer = Scenes.FindFirst<ToiletHandler>()!.toiletWorkerOfferZone;
        World.WaitUntil(() => offer.hireMeWorker.Object.Active, 10);
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.PaperCarrier);
        World.WaitUntil(() => !offer.hireMeWorker.Object.Active, 20);
        Assert.False(offer.IsOpen);
    }

    /// <summary>Waits until the section is open and asks for paper.</summary>
    Toilet WaitForToilet()
    {
        World.WaitUntil(() => Scenes.FindFirst<Toilet>() is var first && first && first.noPaperLeft.Active, 10);
        return Scenes.FindFirst<Toilet>()!;
    }

    void Refill(Toilet toilet)
    {
        toilet.SetTaskCompleter(Brain);
        toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.PaperRoll), 0));
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 2);
    }
}
