/*
 * Tests the toilets from the shortage of paper to the guest who pays and drives on. Enter methods
 * bring the yard into a certain state, mostly by setting how many guests a roll lasts before the
 * section is unlocked. Refill hands a toilet its roll without any walking, and Use lets a guest
 * come and go in a single call, so that a roll for one guest is used up at once. Tests of the
 * player or the carrier fetch real rolls from the mill instead. FinishedPaperCount, the money spot
 * and the served cars tell what has happened.
 */
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>The toilets of the car wash.</summary>
public sealed class ToiletTests : CarWashRun
{
    static ToiletHandler Toilets => Scenes.FindFirst<ToiletHandler>()!;

    static ToiletWorkerOfferZone Offer => Toilets.toiletWorkerOfferZone;

    [Fact]
    public void A_guest_on_his_way_to_pay_does_so_at_once_when_the_player_leaves()
    {
        EnterWithGuestWhoHasToPay();
        LeaveAtOnceAndReturn();
        World.WaitUntil(() => FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney, 1);
        // The debt was settled by the first departure. If it were still open, the second would add
        // another fee and the sum below would be too high.
        LeaveAtOnceAndReturn(); // once is enough
        World.Step();
        Assert.Equal(Upgrades.ToiletFee.GetCurrentValue(), FindMoneySpot(CarWashSaveKeys.ToiletMoney).moneyAmount);
    }

    [Fact]
    public void Shortages_of_paper_are_counted_over_all_visits()
    {
        EnterWithGuestWhoHasToPay();
        // Read before leaving, so that the count of this visit can be compared with the one that
        // was loaded.
        int shortages = Toilets.FinishedPaperCount;
        LeaveAtOnceAndReturn();
        Assert.Equal((1, 1), (shortages, Toilets.FinishedPaperCount));
    }

    [Fact]
    public void Drivers_wait_in_their_cars_while_the_queue_is_full()
    {
        EnterWithFullCarPark();
        // Finds active guests only. Those who wait in their cars are inactive and therefore don't
        // count, although each place is taken.
        var guest = Assert.Single(Scenes.FindAll<ToiletCustomer>());
        Assert.True(guest.FindInChildren<CarCanvas>()); // a sign that says that there is no room
        Refill(Scenes.FindFirst<Toilet>()!);
        World.WaitUntil(() => !guest.FindInChildren<CarCanvas>(), 1);
        World.WaitUntil(() => Scenes.FindAll<ToiletCustomer>().Count > 1, 20);
    }

    [Fact]
    public void A_roll_lasts_for_as_many_guests_as_configured()
    {
        EnterWithFullCarPark();
        // Set before the refill, so that the first roll already has to last for three guests.
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 3;
        int served = 0;
        foreach (var bay in Scenes.FindAll<ToiletParkingService>()) bay.OnServiceComplete += () => served++;
        Refill(Scenes.FindFirst<Toilet>()!);
        World.WaitUntil(() => Toilets.FinishedPaperCount == 1, 90);
        // The roll is used up when the third guest leaves the toilet, but he still has to pay and
        // walk back before his car is served.
        World.WaitUntil(() => served == 3, 30);
        World.AssertStays(() => served == 3, 20);
    }

    [Fact]
    public void Each_guest_uses_one_toilet_and_pays_once_though_another_opens_meanwhile()
    {
        EnterWithFullCarPark();
        int served = 0;
        foreach (var bay in Scenes.FindAll<ToiletParkingService>()) bay.OnServiceComplete += () => served++;
        foreach (var toilet in Scenes.FindAll<Toilet>())
        {
            Refill(toilet);
            // The pause lets a guest go into the first toilet before the second one opens, which
            // could tempt him or the queue to count him twice.
            World.Run(3); // the guest is inside by then
        }
        World.WaitUntil(() => served >= 4, 90);
        int paid = FindMoneySpot(CarWashSaveKeys.ToiletMoney).moneyAmount;
        // Guests pay before their cars are served, so the fees may run ahead: with 4 served, 4 to
        // 6 fees are right.
        Assert.InRange(paid / Upgrades.ToiletFee.GetCurrentValue(), served, served + 2); // two may be on their way back
    }

    [Fact]
    public void Somebody_offers_to_bring_paper_and_does_so_once_a_ticket_has_hired_him()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        // Earned before the offer opens, so that the button for tickets can be used.
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        Use(toilet, guest);
        World.WaitUntil(() => Offer.IsOpen, 30);
        StepOnto(Offer);
        World.WaitUntil(() => Offer.hireableWorkerPopup.IsOpen, 5);
        Press(Offer.hireableWorkerPopup.offerButtons.ticketButton);
        World.WaitUntil(() => !Offer.hireableWorkerPopup.IsOpen, 1);
        // He has to supply each toilet, not only the one whose shortage brought him.
        World.WaitUntil(() => Scenes.FindAll<Toilet>().TrueForAll(each => !each.noPaperLeft.Active), 40);
    }

    [Fact]
    public void Shortages_of_paper_are_shown_only_while_they_are_news()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        // The opening of the section is shown by the camera as well and would otherwise be taken
        // for the first shortage.
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 20);
        var shown = new List<bool>();
        for (int round = 0; round < 3; round++)
        {
            // The first round needs no refill, as EnterWithPaperForOne has already brought a roll.
            if (round > 0) Refill(toilet);
            Use(toilet, guest);
            World.Step(2);
            shown.Add(GameManager.Instance.cameraHandler.IsShowing);
            World.WaitUntil(() => Offer.IsOpen && !GameManager.Instance.cameraHandler.IsShowing, 30); // whoever offers to help is shown, too
        }
        Assert.Equal([true, true, false], shown);
    }

    [Fact]
    public void The_player_brings_paper_from_the_mill_and_opens_the_toilet_with_it()
    {
        var toilet = EnterWithoutPaper();
        TakeRolls(1);
        StandOn(toilet.toiletPaperZone);
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 5);
        Assert.Equal((false, false, false), (Hands.IsHolding, toilet.noPaperLeft.Active, toilet.closedToiletTape.Active));
        // The zone goes a little later than the signs, so it is waited for.
        World.WaitUntil(() => !toilet.toiletPaperZone.Object.Active, 1);
    }

    [Fact]
    public void The_player_brings_the_next_roll_when_that_is_used_up()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        // The new roll again lasts for one guest only, so the second round empties it in the same
        // way.
        for (int round = 0; round < 2; round++)
        {
            Use(toilet, guest);
            TakeRolls(1);
            StandOn(toilet.toiletPaperZone);
            World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 10);
        }
    }

    /// <summary>They live on, and with them all that they were told to call.</summary>
    [Fact]
    public void The_lesson_about_paper_lets_go_of_the_players_hands_when_he_leaves_in_the_middle_of_it()
    {
        EnterYard(Buildings.ToiletSection);
        // Kept in a variable, because the same hands must be asked after the scene has changed.
        var hands = Hands;
        // A handler on the hands shows that the lesson is under way and has something to let go
        // of.
        World.WaitUntil(() => hands.onItemAdded is not null, 20);
        Visit(SceneType.SceneSelection);
        Assert.Null(hands.onItemAdded);
    }

    [Fact]
    public void A_carrier_whose_work_waits_when_the_player_comes_back_begins_at_once()
    {
        EnterYard(Buildings.ToiletSection);
        // Hired before the player leaves, so that on his return there is both a carrier and a
        // toilet without paper, and no new event to wake him.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.toiletPaperWorkerHandler);
        World.WaitUntil(() => Hands.onItemAdded is not null, 20);
        LeaveAtOnceAndReturn();
        World.WaitUntil(static () => Scenes.FindAll<Toilet>().Exists(static toilet => toilet.CurrentState == Storage.State.Full), 60);
    }

    [Fact]
    public void A_toilet_takes_one_roll_from_whoever_carries_several()
    {
        var toilet = EnterWithoutPaper();
        // Two upgrades give the hands room for the three rolls that are fetched next.
        for (int level = 0; level < 2; level++) CarWashSceneController.Current.PlayerUpgradeController.Upgrade(Upgrades.CarryCapacity);
        TakeRolls(3);
        StandOn(toilet.toiletPaperZone);
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 5);
        World.Run(2); // enough to throw another one
        Assert.Equal(2, CountRolls());
    }

    [Fact]
    public void Paper_that_nobody_needs_can_be_thrown_into_the_bin()
    {
        EnterWithoutPaper();
        TakeRolls(1);
        // Placed one unit beside the bin, as it has no zone here that StandOn could be given.
        GameManager.Instance.playerMovement.agent.PlaceAt(Scenes.FindFirst<PaperTrash>()!.Position + Vector3.UnitZ);
        World.WaitUntil(() => !Hands.IsHolding, 5);
        // The roll must vanish from the yard and not merely from the hands.
        World.WaitUntil(() => Scenes.FindAll<ResourceItem>().TrueForAll(item => item.currency != Currencies.ToiletPaper), 2);
    }

    [Fact]
    public void Toilets_that_are_emptied_under_a_guest_ask_for_paper_once_and_then_belong_to_the_next()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        // These guests are still in their cars, hence inactive. They only serve to tell the toilet
        // who comes and goes.
        var guests = Scenes.FindAll<ToiletCustomer>(includesInactive: true);
        int jobs = 0;
        // Subscribed after the first shortage was announced, so only the one caused below is
        // counted.
        toilet.OnTaskArised += _ => jobs++;
        Refill(toilet);
        toilet.SetOccupied(guests[0]);
        toilet.SetToiletPaperEmpty();
        Refill(toilet);
        Assert.True(toilet.IsAvailable);
        toilet.SetOccupied(guests[1]);
        // The first guest lost his claim when the toilet was emptied. His late departure must
        // neither free it from the second guest nor ask for paper again.
        toilet.OnCustomerLeftToilet(guests[0]);
        Assert.Equal((1, false), (jobs, toilet.IsAvailable));
        toilet.OnCustomerLeftToilet(guests[1]);
        Assert.True(toilet.IsAvailable);
    }

    [Fact]
    public void A_carrier_who_comes_too_late_takes_his_roll_to_the_next_toilet()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        WaitForToilet();
        var carrier = (ToiletPaperWorker)Staff.CarwashWorkerHireHandler.HireWorker(Staff.toiletPaperWorkerHandler)!;
        // He has to carry a roll already, or he would simply choose another toilet before fetching
        // one.
        World.WaitUntil(() => carrier.Stacker.IsHolding, 20);
        var first = (Toilet)carrier.MapWorkerTask!;
        // Single fails unless there is exactly one other toilet, so this rests on a section with
        // two.
        var next = Scenes.FindAll<Toilet>().Single(toilet => toilet != first);
        Refill(first);
        World.WaitUntil(() => next.CurrentState == Storage.State.Full, 10);
        // Empty hands show that it was his own roll that went into the other toilet.
        Assert.False(carrier.Stacker.IsHolding);
    }

    [Fact]
    public void Whoever_comes_to_offer_himself_goes_if_the_job_is_taken_by_then()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        Use(toilet, guest);
        World.WaitUntil(() => Offer.hireMeWorker.Object.Active, 10);
        // He is on his way but hasn't opened his offer yet, so he has to turn round without ever
        // asking.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.toiletPaperWorkerHandler);
        World.WaitUntil(() => !Offer.hireMeWorker.Object.Active, 20);
        Assert.False(Offer.IsOpen);
    }

    [Fact]
    public void Nobody_comes_to_offer_himself_if_the_job_was_taken_before_his_turn()
    {
        var (toilet, guest) = EnterWithPaperForOne();
        var (potion, tips) = (Boosts.potionRewarded.ZoneRevealer.ActionElement, Boosts.doubleIncomeRewarded.ZoneRevealer.ActionElement);
        bool isNext = false;
        // Holds the queue, so that the offer caused by the next line has to wait behind it.
        potion.EnlistToActionQueue(() => { }); // the camera is busy
        Use(toilet, guest);
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.toiletPaperWorkerHandler);
        potion.CompleteAction();
        // Runs at once only if the queue is empty. That it does shows that the offer gave up its
        // turn and doesn't block those who come after it.
        tips.EnlistToActionQueue(() => isNext = true);
        Assert.Equal((false, true), (Offer.hireMeWorker.Object.Active, isNext));
    }

    [Fact]
    public void A_guest_shuts_the_door_behind_him_and_leaves_it_open()
    {
        var toilet = EnterWithoutPaper();
        OpenBarriers();
        Refill(toilet);
        World.Run(0.5f); // the door has moved by then
        var openDoor = toilet.door.LocalRotation;
        World.WaitUntil(() => toilet.toiletParticle.IsEmitting, 90);
        // The door is compared with its open position, so the test needs no fixed angles: over 45
        // degrees away is shut, under 1 is open again.
        World.WaitUntil(() => Rotations.DegreesBetween(openDoor, toilet.door.LocalRotation) > 45, 0.5f);
        World.WaitUntil(() => !toilet.toiletParticle.IsEmitting, 10);
        World.WaitUntil(() => Rotations.DegreesBetween(openDoor, toilet.door.LocalRotation) < 1, 0.5f);
    }

    [Fact]
    public void A_guest_pays_gets_into_his_car_and_drives_on()
    {
        EnterWithGuestWhoHasToPay();
        // Others may be waiting in the yard, so the one nearest to the toilet is taken for the
        // guest who has just left it. He is kept, as an inactive guest would no longer be found.
        var guest = Scenes.FindAll<ToiletCustomer>().MinBy(guest => Vector3.Distance(guest.Position, Scenes.FindFirst<Toilet>()!.Position))!;
        World.WaitUntil(() => FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney, 20);
        World.WaitUntil(() => !guest.Object.Active, 20);
        // By now he is back below his car in the scene, which is how the car is found.
        World.WaitUntil(() => guest.FindInParents<Car>()!.IsLeaving, 1);
    }

    Toilet EnterWithoutPaper()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        return WaitForToilet();
    }

    /// <summary>A driver has left the toilet, and not been at the money spot yet.</summary>
    void EnterWithGuestWhoHasToPay()
    {
        Enter();
        // With one guest to a roll, the paper runs out just as he leaves the toilet. This makes
        // the count below a sign that he is on his way to pay.
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        Refill(WaitForToilet());
        World.WaitUntil(() => Toilets.FinishedPaperCount == 1, 60);
        Assert.False(FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney);
    }

    /// <summary>There is a car in each place, and no paper.</summary>
    void EnterWithFullCarPark()
    {
        Enter(frameSeconds: LongFrameSeconds);
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        WaitForToilet();
        var bays = Scenes.FindAll<ToiletParkingService>();
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        // A car counts once it has reached its place and has nowhere left to go. The bays are
        // looked up after the section has opened, since TrueForAll would hold for an empty list.
        World.WaitUntil(() => bays.TrueForAll(bay => cars.Exists(car => car.CarService == bay && !car.Pathwalker.HasDestination)), 90);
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
        // "is var" also matches null, so the toilet is asked for once more before its sign is
        // read.
        World.WaitUntil(() => Scenes.FindFirst<Toilet>() is var first && first && first.noPaperLeft.Active, 10);
        return Scenes.FindFirst<Toilet>()!;
    }

    /// <summary>Fetches paper from the mill.</summary>
    void TakeRolls(int count)
    {
        StandOn(Scenes.FindFirst<ToiletPaperGenerator>()!.toiletPaperZone);
        // Counts all rolls in the hands, including any that were there before, and leaves the
        // player standing at the mill.
        World.WaitUntil(() => CountRolls() == count, 10);
    }

    static int CountRolls() => Hands.rootTransform.FindAllInChildren<ResourceItem>().Count;

    static void Use(Toilet toilet, ToiletCustomer guest)
    {
        // Skips the walk and the payment. Leaving is what counts the guest against the roll, and
        // the toilet must know him as its occupant first.
        toilet.SetOccupied(guest);
        toilet.OnCustomerLeftToilet(guest);
    }

    void Refill(Toilet toilet)
    {
        // The toilet has to know who brings the paper before the roll arrives. AddItem returns a
        // routine that the toilet itself runs, so it is full only some steps later.
        toilet.SetTaskCompleter(Brain);
        toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.PaperRoll), 0));
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 2);
    }
}
