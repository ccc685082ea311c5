/*
 * Plays the shoe room inside the whole laundry: its tutorial, handing shoes over, VIPs, workers,
 * saved progress and what the configuration can change. Most tests begin with EnterWithShoeRoom,
 * which unlocks the room and waits until all that belongs to it has been shown. Tests of the
 * configuration write their values between WaitForConfiguration and Arrive, so that the scene
 * starts with them. Those about saved progress restart the game and look at what is there
 * afterwards. Buildings are looked up by their key in the current scene and cast to the type the
 * test needs.
 */
using PlovikStudio.ArcadeIdleSystem.UI;
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

/// <summary>The shoe room beside the laundry, in the whole game.</summary>
public sealed class ShoeRoomTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void Arrows_lead_through_the_shoe_tutorial_and_customers_leave_in_clean_shoes()
    {
        Start();
        var player = new ShoeTutorialBot();
        // The tutorial isn't there from the first moment, so its instance is checked before it is
        // asked.
        PlayUntil(player, () => EasyTutorial.Instance && EasyTutorial.Instance.IsTutorialCompleted, 90);
        Assert.Equal(5, player.GoalCount);
        Assert.False(Scenes.FindFirst<ShoeMachine>()!.adrenalineActivated);

        // One clean model for each cut, since it isn't known with which cut the first served
        // customer leaves.
        var clean = Enum.GetValues<ShoeCut>().Select(cut => ShoeModels.GarmentOf(cut, isClean: true)).ToList();
        // Two carriers take over from here, as the bot no longer plays once the tutorial is
        // completed.
        for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(Characters.ShoeCarrier);
        World.WaitUntil(() => Scenes.FindAll<ShoeCustomerBrain>().Exists(customer =>
            clean.Contains(customer.FindInChildren<Figure>()!.Outfit[BodySlot.Shoes]!)), 120);
    }

    /// <summary>The camera hides the feet of whoever is behind something: how near he is can't be seen.</summary>
    [Fact]
    public void Shoes_change_hands_wherever_somebody_seems_to_stand_at_the_furniture()
    {
        EnterWithShoeRoom();
        // No new customers may come, or they would bring shoes to the shelf besides those the test
        // puts there.
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        var hands = (LaundryIdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        var shelf = ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage;
        var washer = (ShoeMachine)CurrentScene.Find(Buildings.ShoeMachine1);
        var desk = ((ShoeCheckOut)CurrentScene.Find(Buildings.ShoeDesk)).checkOutInputStorage;
        foreach (var place in new Vector3[] { new(0, 0, 2.1f), new(1.2f, 0, 2), new(1.9f, 0, 0), new(-1.9f, 0, 0), new(0, 0, -1.15f) })
        {
            shelf.BuildStorage(1);
            StandAt(shelf, place);
            World.WaitUntil(() => hands.IsHolding, 1);
            // The hands have to be empty again, or the wait at the next place would pass without
            // anything being taken.
            Pool.Return(hands.TakeAllItems()[0]);
        }
        HandOver(Currencies.DirtyShoes, washer.inputStorage, new(0, 0, -1.6f), new(-0.75f, 0, -0.2f), new(-0.95f, 0, -1.2f));
        HandOver(Currencies.CleanShoes, desk, new(0, 0, 1.6f), new(2.2f, 0, 0), new(-2.2f, 0, 0));

        // Puts one item into the player's hands for each place and expects the storage to take it
        // within a second. Places are offsets from the storage's position along the world's axes.
        void HandOver(Currency kind, Storage storage, params Vector3[] places)
        {
            foreach (var place in places)
            {
                hands.AddOneItem(Pool.Take(kind.template!), isAnimated: false, beyondCapacity: false);
                StandAt(storage, place);
                World.WaitUntil(() => !hands.IsHolding, 1);
                // If he stayed, the next item could be taken here, and the next place would pass
                // untested.
                StandAt(shelf, new(0, 0, 3)); // away from all
                World.Step();
            }
        }

        static void StandAt(Storage storage, Vector3 place) => GameManager.Instance.playerMovement.agent.PlaceAt(storage.Position + place);
    }

    [Fact]
    public void An_arrow_leads_to_where_clothes_go_that_leave_no_room_for_shoes()
    {
        EnterWithShoeRoom();
        // The tutorial is ended and its arrow stopped, so that it no longer leads the player while
        // the other arrow is tested.
        EasyTutorial.Instance!.IsTutorialCompleted = true;
        EasyTutorial.Instance.tutorialArrowController.StopActiveTutorial();
        var hands = (LaundryIdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        // A single piece of clothing is enough: while he holds it he can't take shoes.
        hands.AddOneItem(Pool.Take(Currencies.DirtyCloth.template!), isAnimated: false, beyondCapacity: false);
        var shelf = ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage;
        shelf.BuildStorage(2);
        GameManager.Instance.playerMovement.agent.PlaceAt(shelf.checkOutOutputStorage.trigger!.Object.Position);
        var washer = (Machine)CurrentScene.Find(Buildings.FirstWashingMachine);
        var arrow = GameManager.Instance.arrowLooker;
        // Two signs have to show at once: the marker that his hands are full, and the arrow to the
        // machine that takes the clothes.
        World.WaitUntil(() => hands.maxMarker!.Active && arrow.target == washer.inputStorage.Object, 3);
        washer.inputStorage.TryAdd(hands.TakeAllItems()[0], 0);
        // The hands were emptied just before, so whatever they hold now comes from the shelf,
        // where he still stands.
        World.WaitUntil(() => !arrow.Object.Active && hands.IsHolding, 3);
    }

    [Fact]
    public void A_vip_with_shoes_comes_to_his_red_carpet_before_the_shoe_room_has_grown()
    {
        EnterWithShoeRoom();
        var vips = Scenes.FindAll<VipCustomers>().Find(each => each.roomType == RoomType.Shoe)!;
        vips.SpawnRandomVipCustomer();
        var vip = vips.FindInChildren<LaundryVipCustomerBrain>()!;
        World.WaitUntil(() => vip.rewardPopupZone.Object.Active, 30);
        // The last argument is a tolerance: he may stop up to 0.6 from the drop point.
        Assert.Equal(0, Vector3.Distance(vips.dropPoint.Position, vip.Position), 0.6f);
    }

    [Fact]
    public void The_first_vip_with_shoes_comes_when_the_configuration_says()
    {
        EnterWithShoeRoom();
        // The room is unlocked in the first session, so that the second begins with it and the
        // first VIP's delay counts from the start.
        Restart();
        WaitForConfiguration();
        (LaundryRemoteConfig.Current.firstVipSpawnDelay, LaundryRemoteConfig.Current.shoeVipFirstSpawnDelay) = (999, 10);
        Arrive();
        var vips = Scenes.FindAll<VipCustomers>().Find(static each => each.roomType == RoomType.Shoe)!;
        // Eleven seconds are enough for the 10 set for shoes and far too few for the 999 of the
        // other VIPs, so the right delay must have been used.
        World.WaitUntil(() => vips.isSpawned, 11);
    }

    [Fact]
    public void A_super_worker_who_is_called_in_the_shoe_room_carries_shoes()
    {
        EnterWithShoeRoom();
        // The room is set directly instead of walking the player there. It has to be done before
        // the worker is called.
        GameManager.Instance.currentRoom = RoomType.Shoe;
        var helper = LaundryManager.Instance.workerManager.superWorker!;
        LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.SuperWorker);
        World.WaitUntil(() => helper.IdleStack.IsHolding, 60);
        Assert.Equal(Currencies.DirtyShoes, helper.IdleStack.allResItems[0].currency);
    }

    [Fact]
    public void Whoever_quits_while_the_shoe_room_is_shown_still_gets_all_that_comes_with_it()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.Run(6); // the camera is still there
        // Leaves the save as if the player had quit after the room was unlocked but before the
        // desk was. The next start has to make up for it.
        CurrentScene.Find(Buildings.ShoeDesk).ErasePersistData();
        Restart();
        Arrive();
        Assert.All([Buildings.ShoeShelf, Buildings.ShoeDesk, Buildings.ShoeMachine1], item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        // The row is looked for among inactive ones too, so that a hidden row fails the check
        // itself and not the search.
        Assert.True(Scenes.FindAll<HireItemView>(includesInactive: true).Find(row => row.characterItem == Characters.ShoeCarrier)!.Object.Active);
    }

    [Fact]
    public void Workers_without_shoes_to_carry_sleep_where_they_hide_no_machine()
    {
        EnterWithShoeRoom();
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.ShoeCarrier);
        var staff = Scenes.FindAll<AIWorkerBrain>().FindAll(static worker => worker.Character.characterItem == Characters.ShoeCarrier);
        ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage.BuildStorage(6);
        // Somebody must have carried shoes first. Otherwise workers who haven't begun yet could
        // pass for those who have finished.
        World.WaitUntil(() => staff.Exists(static worker => worker.CurrentState == AIStates.GoingToDrop), 20);
        World.WaitUntil(() => staff.TrueForAll(static worker => worker.CurrentState == AIStates.Sleeping && !worker.Agent.HasPath), 120);
        // Each worker is matched with the nearest of the planned places. No two may share one, and
        // each has to lie within 0.5 of his.
        var places = staff.Select(static worker => ShoePlan.WorkerStarts.MinBy(place => Vector3.Distance(place, worker.Position))).ToList();
        Assert.Equal(staff.Count, places.Distinct().Count());
        Assert.All(staff.Zip(places), static pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0, 0.5f));
    }

    [Fact]
    public void A_configuration_can_let_shelf_and_desk_for_shoes_grow_with_the_machines()
    {
        EnterWithGrowingDesk();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        // The first machine comes with the room, so the first of the three configured numbers
        // applies. The wait leaves time for the room to be shown.
        World.WaitUntil(() => ReadShoeCapacities() == (11, 11), 15);
        // The second machine brings 16 and the third 23, at once and for shelf and desk alike.
        foreach (var (machine, room) in new[] { (Buildings.ShoeMachine2, 16), (Buildings.ShoeMachine3, 23) })
        {
            CurrentScene.Unlock(machine);
            Assert.Equal((room, room), ReadShoeCapacities());
        }
        Restart();
        EnterWithGrowingDesk();
        // Nothing is unlocked after the restart, so 23 shows that the room is worked out from the
        // machines already owned.
        World.WaitUntil(() => ReadShoeCapacities() == (23, 23), 3);
    }

    [Fact]
    public void Shelf_and_desk_for_shoes_keep_their_room_unless_the_configuration_lets_them_grow()
    {
        EnterWithShoeRoom();
        // Read instead of written down, so the test holds whatever the usual room is.
        var usual = ReadShoeCapacities();
        CurrentScene.Unlock(Buildings.ShoeMachine2, Buildings.ShoeMachine3);
        Assert.Equal(usual, ReadShoeCapacities());
    }

    /// <summary>And then nobody has to buy it to have reached everything in the shoe room.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_configuration_can_leave_out_the_self_service_for_shoes(bool hasSelfService)
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.hasShoeSelfService = hasSelfService;
        Arrive();
        var reached = new List<LevelEndTypes>();
        // Subscribed before anything is unlocked, so that an end reached early isn't missed.
        GameEndController.OnLevelEndReached += reached.Add;
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.ShoeRoom);
        World.WaitUntil(() => CurrentScene.Find(Buildings.ShoeMachine1).IsUnlocked, 15);
        CurrentScene.Unlock(Buildings.ShoeMachine2, Buildings.ShoeMachine3);
        World.Run(2); // what comes next is offered
        Assert.Equal(hasSelfService, CurrentScene.Find(Buildings.ShoeExpansion).dropZone!.Object.IsActiveInScene);
        // The two checks are opposites. With self-service its place is on offer and the end not
        // yet reached; without it nothing is offered and the third machine completes the room.
        Assert.Equal(!hasSelfService, reached.Contains(LevelEndTypes.ShoeBuildingsCompleted));
    }

    static (int Shelf, int Desk) ReadShoeCapacities() => (
        ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage.capacity,
        ((ShoeCheckOut)CurrentScene.Find(Buildings.ShoeDesk)).checkOutInputStorage.capacity);

    void EnterWithShoeRoom()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        // Fixed time instead of a condition: tests that call this rely on shelf, desk and first
        // machine being unlocked afterwards.
        World.Run(12); // what belongs to it is shown, one thing after the other
    }

    void EnterWithGrowingDesk()
    {
        // A test may call this again after Restart, when there is a world already and it must not
        // be started twice.
        if (World is null) Start();
        WaitForConfiguration();
        // The list goes by the number of machines: the first entry is for one, the second for two,
        // the third for three.
        LaundryRemoteConfig.Current.ShoeCheckoutCapacities = new() { isActive = true, capacitiesPerMachine = [11, 16, 23] };
        Arrive();
    }
}
