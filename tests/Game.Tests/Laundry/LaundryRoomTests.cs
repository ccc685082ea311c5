using PlovikStudio.ArcadeIdleSystem.UI;
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

/// <summary>The rooms beside the laundry, in the whole game.</summary>
public sealed class LaundryRoomTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void Arrows_lead_through_the_shoe_tutorial_and_customers_leave_in_clean_shoes()
    {
        Start();
        var player = new ShoeTutorialBot();
        PlayUntil(player, () => EasyTutorial.Instance && EasyTutorial.Instance.IsTutorialCompleted, 90);
        Assert.Equal(5, player.GoalCount);
        Assert.False(Scenes.FindFirst<ShoeMachine>()!.adrenalineActivated);

        var clean = Enum.GetValues<ShoeCut>().Select(cut => ShoeModels.GarmentOf(cut, isClean: true)).ToList();
        for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(Characters.ShoeCarrier);
        World.WaitUntil(() => Scenes.FindAll<ShoeCustomerBrain>().Exists(customer =>
            clean.Contains(customer.FindInChildren<Figure>()!.Outfit[BodySlot.Shoes]!)), 60);
    }

    [Fact]
    public void With_all_rooms_open_nothing_is_lost_and_people_serve_themselves()
    {
        Start(frameSeconds: LongFrameSeconds);
        var laundry = new FullLaundryBot();
        Play(laundry, 10 * 60);
        var figures = laundry.Figures.ToDictionary(figure => figure.Name, figure => figure.Value);
        Assert.Equal(figures["garments_in"], figures["garments_out"] + figures["garments_in_play"]);
        Assert.Equal(figures["pairs_in"], figures["pairs_out"] + figures["pairs_in_play"]);
        Assert.InRange(figures["pairs_out"], 300, 800);
        Assert.InRange(figures["self_served"], 80, 400);
    }

    [Fact]
    public void A_vip_with_shoes_comes_to_his_red_carpet_before_the_shoe_room_has_grown()
    {
        EnterWithShoeRoom();
        var vips = Scenes.FindAll<VipCustomers>().Find(each => each.roomType == RoomType.Shoe)!;
        vips.SpawnRandomVipCustomer();
        var vip = vips.FindInChildren<LaundryVipCustomerBrain>()!;
        World.WaitUntil(() => vip.rewardPopupZone.Object.Active, 30);
        Assert.Equal(0, Vector3.Distance(vips.dropPoint.Position, vip.Position), 0.6f);
    }

    [Fact]
    public void A_super_worker_who_is_called_in_the_shoe_room_carries_shoes()
    {
        EnterWithShoeRoom();
        GameManager.Instance.currentRoom = RoomType.Shoe;
        var helper = LaundryManager.Instance.workerManager.superWorker!;
        LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.SuperWorker);
        World.WaitUntil(() => helper.IdleStack.IsHolding, 60);
        Assert.Equal(Currencies.DirtyShoes, helper.IdleStack.allResItems[0].currency);
    }

    /// <summary>Whether none or each of them falls asleep at his machine is a matter of the configuration.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Self_service_customers_are_soon_at_a_machine_and_pay_for_each_garment_once_they_are_awake(bool fallsAsleep)
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = fallsAsleep ? -1 : 0;
        Arrive();
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.SelfService);
        var stick = InputManager.Instance.joystick!;
        World.WaitUntil(() => !stick.Enabled, 2);
        World.WaitUntil(() => stick.Enabled, 10);
        var customers = Scenes.FindFirst<LaundrySelfServiceRoadManager>()!.activeCustomers;
        Assert.Contains(Scenes.FindAll<SelfWashMachine>(), machine => Vector3.Distance(machine.Position, customers[0].Position) < 2);
        var machine = Scenes.FindFirst<SelfWashMachine>()!;
        var pile = machine.currencyStorage;
        var stop = machine.laundrySelfServiceRoad.Spline.Points[^1];
        var helper = LaundryManager.Instance.rewardOfferManager!._rewardOffers[RewardOfferType.Slapper].content;
        for (int turn = 0, garments = 0; turn < 2; turn++)
        {
            World.WaitUntil(() => customers.Exists(IsThere), 30);
            var customer = customers.Find(IsThere)!;
            garments += customer.CustomerStacker.CollectCapacity;
            if (fallsAsleep)
            {
                World.WaitUntil(() => customer.isStuck, 30);
                Assert.Equal((true, true), (customer.helpUI.Active, helper.Active)); // whoever wakes people for good offers himself, too
                customer.PlaySlap(hasPlayerSound: false);
            }
            World.WaitUntil(() => pile.totalMoneyInside == garments, 30);
            World.WaitUntil(() => !customers.Exists(IsThere), 5);
            World.AssertStays(() => pile.totalMoneyInside == garments, 1);
        }

        bool IsThere(LaundrySelfCustomerBrain customer) => Vector3.Distance(stop.Position, customer.Position) < 0.2f;
    }

    [Fact]
    public void Whoever_wakes_people_for_good_still_does_after_a_restart()
    {
        Enter();
        LaundryLesson.End();
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.SelfService);
        Scenes.FindFirst<SlapperBrain>(includesInactive: true)!.rewardOffer.Reward();
        Restart();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = -1;
        Arrive();
        int woken = 0;
        LaundrySelfCustomerBrain.onHelped += _ => woken++;
        World.WaitUntil(() => woken > 0, 60);
    }

    [Fact]
    public void Whoever_quits_while_the_shoe_room_is_shown_still_gets_all_that_comes_with_it()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.Run(6); // the camera is still there
        CurrentScene.Find(Buildings.ShoeDesk).ErasePersistData();
        World.Run(6);
        Restart();
        Arrive();
        Assert.All([Buildings.ShoeShelf, Buildings.ShoeDesk, Buildings.ShoeMachine1], item => Assert.True(CurrentScene.Find(item).IsUnlocked));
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
        World.WaitUntil(() => staff.Exists(static worker => worker.CurrentState == AIStates.GoingToDrop), 20);
        World.WaitUntil(() => staff.TrueForAll(static worker => worker.CurrentState == AIStates.Sleeping && !worker.Agent.HasPath), 120);
        var places = staff.Select(static worker => ShoePlan.WorkerStarts.MinBy(place => Vector3.Distance(place, worker.Position))).ToList();
        Assert.Equal(staff.Count, places.Distinct().Count());
        Assert.All(staff.Zip(places), static pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0, 0.5f));
    }

    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(1, false)]
    public void Whoever_seems_to_stand_in_a_zone_buys_there(float distance, bool isBought)
    {
        StartAndWalk();
        var room = CurrentScene.Find(Buildings.StaffRoom);
        IdleInventory.EarnMoney(room.persistData.cost.amount);
        PlayerMovement.Current.WalkTo(room.dropZone!.FindInChildren<ZoneName>()!.FrontEdgeMiddle - Vector3.UnitZ * distance);
        World.Run(6); // enough for the way and for paying
        Assert.Equal(isBought, room.IsUnlocked);
    }

    [Fact]
    public void A_configuration_can_let_shelf_and_desk_for_shoes_grow_with_the_machines()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.ShoeCheckoutCapacities = new() { isActive = true, capacitiesPerMachine = [11, 16, 23] };
        Arrive();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        var storages = new List<Storage>
        {
            ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage,
            ((ShoeCheckOut)CurrentScene.Find(Buildings.ShoeDesk)).checkOutInputStorage,
        };
        World.WaitUntil(() => storages.TrueForAll(storage => storage.capacity == 11), 15);
        foreach (var (machine, room) in new[] { (Buildings.ShoeMachine2, 16), (Buildings.ShoeMachine3, 23) })
        {
            CurrentScene.Unlock(machine);
            Assert.All(storages, storage => Assert.Equal(room, storage.capacity));
        }
        Restart();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.ShoeCheckoutCapacities = new() { isActive = true, capacitiesPerMachine = [11, 16, 23] };
        Arrive();
        World.WaitUntil(() => ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage.capacity == 23, 3);
        Restart(); // and now with the usual one, which has numbers for them, too, but not in use
        Arrive();
        World.AssertStays(() => ((Warehouse)CurrentScene.Find(Buildings.ShoeShelf)).inputStorage.capacity != 20, 2);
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
        GameEndController.OnLevelEndReached += reached.Add;
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.ShoeRoom);
        World.WaitUntil(() => CurrentScene.Find(Buildings.ShoeMachine1).IsUnlocked, 15);
        CurrentScene.Unlock(Buildings.ShoeMachine2, Buildings.ShoeMachine3);
        World.Run(2); // what comes next is offered
        Assert.Equal(hasSelfService, CurrentScene.Find(Buildings.ShoeExpansion).dropZone!.Object.IsActiveInScene);
        Assert.Equal(!hasSelfService, reached.Contains(LevelEndTypes.ShoeBuildingsCompleted));
    }

    [Fact]
    public void The_lounge_says_what_it_waits_for_is_shown_when_it_is_for_sale_and_has_a_trophy_for_each_room()
    {
        Enter();
        LaundryLesson.End();
        var sign = Scenes.FindFirst<CompleteOthersZone>(includesInactive: true)!;
        Assert.False(sign.Object.Active);
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.WaitUntil(() => sign.Object.Active && !CameraHandler.Current.IsShowing, 10);
        WalkUntil(sign.Position, () => sign.canvasTransform.IsActiveInScene, 30);
        Assert.Contains("IN THE LAUNDRY", sign.canvasTransform.FindInChildren<UiText>()!.Text);
        WalkUntil(sign.Position - Vector3.UnitZ * 4, () => !sign.canvasTransform.Active, 10);
        CurrentScene.Find(Buildings.Lounge).MakeAvailable();
        World.WaitUntil(() => CameraHandler.Current.IsShowing, 5);
        Assert.False(sign);

        CurrentScene.Unlock(Buildings.Lounge);
        World.WaitUntil(() => Scenes.FindFirst<Trophies>(), 5);
        var trophies = Scenes.FindFirst<Trophies>()!.trophies;
        Assert.All(trophies, static trophy => Assert.NotEqual(Palette.Gold, trophy.Model.Tint));
        CurrentScene.Unlock(trophies[0].ForBuilding);
        World.WaitUntil(() => trophies[0].Model.Tint == Palette.Gold, 3);
    }

    [Fact]
    public void A_configuration_can_hold_the_staff_room_back_until_the_player_has_some_money()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.isSecondMachinesOrdered = true;
        LaundryRemoteConfig.Current.hrDropZoneText = "CREW";
        Arrive();
        Assert.False(CurrentScene.Find(Buildings.StaffRoom).IsAvailable);
        IdleInventory.EarnMoney(50 - IdleInventory.TotalMoney);
        Assert.False(CurrentScene.Find(Buildings.StaffRoom).IsAvailable);
        IdleInventory.EarnMoney(1);
        Assert.True(CurrentScene.Find(Buildings.StaffRoom).IsAvailable);
        World.Step(2);
        Assert.Equal("CREW", Scenes.FindFirst<RemoteHrTextSetter>()!.text.Text);
    }

    [Fact]
    public void A_configuration_can_keep_the_way_to_town_closed_also_after_a_restart()
    {
        Start();
        AssertStaysClosed();
        Restart();
        AssertStaysClosed();

        void AssertStaysClosed()
        {
            WaitForConfiguration();
            LaundryRemoteConfig.Current.hasSceneChanger = false;
            Arrive();
            LaundryLesson.End();
            Assert.False(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
        }
    }

    void EnterWithShoeRoom()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.Run(12); // what belongs to it is shown, one thing after the other
    }
}
