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
        int shortages = Scenes.FindFirst<ToiletHandler>()!.FinishedPaperCount;
        LeaveAtOnceAndReturn();
        Assert.Equal((true, shortages), (shortages > 0, Scenes.FindFirst<ToiletHandler>()!.FinishedPaperCount));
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
        var (toilet, guest) = EnterWithPaperForOne();
        toilet.SetOccupied(guest);
        toilet.OnCustomerLeftToilet(guest);
        var offer = Scenes.FindFirst<ToiletHandler>()!.toiletWorkerOfferZone;
        World.WaitUntil(() => offer.hireMeWorker.Object.Active, 10);
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.PaperCarrier);
        World.WaitUntil(() => !offer.hireMeWorker.Object.Active, 20);
        Assert.False(offer.IsOpen);
    }

    [Fact]
    public void Nobody_comes_to_offer_himself_if_the_job_was_taken_before_his_turn()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        var (potion, tips) = (Boosts.potionRewarded.ZoneRevealer.ActionElement, Boosts.doubleIncomeRewarded.ZoneRevealer.ActionElement);
        bool isNext = false;
        potion.EnlistToActionQueue(() => { }); // the camera is busy
        toilet.SetOccupied(guest);
        toilet.OnCustomerLeftToilet(guest);
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.PaperCarrier);
        potion.CompleteAction();
        tips.EnlistToActionQueue(() => isNext = true);
        var offer = Scenes.FindFirst<ToiletHandler>()!.toiletWorkerOfferZone;
        Assert.Equal((false, true), (offer.hireMeWorker.Object.Active, isNext));
    }

    [Fact]
    public void A_guest_shuts_the_door_pays_and_drives_on()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        var toilet = WaitForToilet();
        Refill(toilet);
        World.Run(0.5f); // the door has moved by then
        var openDoor = toilet.door.LocalRotation;
        World.WaitUntil(() => toilet.toiletParticle.IsEmitting, 90);
        World.Run(0.5f);
        Assert.InRange(Rotations.DegreesBetween(openDoor, toilet.door.LocalRotation), 45, 180);
        var guest = Scenes.FindAll<ToiletCustomer>().MinBy(guest => Vector3.Distance(guest.Position, toilet.ToiletPoint.Position))!;
        World.WaitUntil(() => !toilet.toiletParticle.IsEmitting, 10);
        World.Run(0.5f);
        Assert.InRange(Rotations.DegreesBetween(openDoor, toilet.door.LocalRotation), 0, 1);
        World.WaitUntil(() => FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney, 20);
        World.WaitUntil(() => !guest.Object.Active, 20);
        World.WaitUntil(() => guest.FindInParents<Car>()!.IsLeaving, 1);
    }

    [Fact]
    public void A_player_brings_paper_from_the_mill_and_throws_what_is_left_into_the_bin()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        var hands = Scenes.FindFirst<CarWashPlayerStacker>()!;
        var mill = Scenes.FindFirst<ToiletPaperGenerator>()!;
        TakeRoll();
        PlayerMovement.Current.agent.PlaceAt(toilet.toiletPaperZone.Position);
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 5);
        World.WaitUntil(() => !toilet.toiletPaperZone.Object.Active, 1);
        Assert.False(hands.IsHolding || toilet.noPaperLeft.Active || toilet.closedToiletTape.Active);

        var roll = TakeRoll();
        PlayerMovement.Current.agent.PlaceAt(Scenes.FindFirst<PaperTrash>()!.Position + Vector3.UnitZ);
        World.WaitUntil(() => !hands.IsHolding && !roll.IsActiveInScene, 5);

        SceneObject TakeRoll()
        {
            PlayerMovement.Current.agent.PlaceAt(mill.toiletPaperZone.Position);
            World.WaitUntil(() => hands.IsHolding, 5);
            return hands.rootTransform.FindInChildren<ResourceItem>()!.Object;
        }
    }

    [Fact]
    public void Shortages_of_paper_are_shown_only_while_they_are_news()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        var guest = Scenes.FindAll<ToiletCustomer>(includesInactive: true)[0];
        var offer = Scenes.FindFirst<ToiletHandler>()!.toiletWorkerOfferZone;
        World.WaitUntil(() => !CameraHandler.Current.IsShowing, 20);
        var shown = new List<bool>();
        for (int round = 0; round < 3; round++)
        {
            Refill(toilet);
            toilet.SetOccupied(guest);
            toilet.OnCustomerLeftToilet(guest);
            World.Step(2);
            shown.Add(CameraHandler.Current.IsShowing);
            World.WaitUntil(() => offer.IsOpen && !CameraHandler.Current.IsShowing, 30); // whoever offers to help is shown, too
        }
        Assert.Equal([true, true, false], shown);
    }

    /// <summary>A toilet that is out of paper after its next guest, and him.</summary>
    (Toilet Toilet, ToiletCustomer Guest) EnterWithPaperForOne()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        Refill(toilet);
        return (toilet, Scenes.FindAll<ToiletCustomer>(includesInactive: true)[0]);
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
