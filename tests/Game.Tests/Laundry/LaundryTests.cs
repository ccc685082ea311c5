/*
 * Plays the laundry in the whole game and checks that garments, money, purchases and staff stay
 * right through long runs, visits to another scene and restarts. Most tests call Enter, bring the
 * scene into a certain state by filling storages, hiring or unlocking, and then let World run
 * until a condition holds or has held long enough. CountStored and LaundryLedger give the figures
 * for comparison, and BuyAndHire sets up the same busy laundry wherever staff is needed. Some
 * tests only measure the layout, so that no two zones lie too close together. Scene objects are
 * looked up after Enter, and again after a visit or a restart.
 */
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Tests;

/// <summary>The laundry as it ships, played in the whole game.</summary>
public sealed class LaundryTests() : BusinessRun(SceneType.Laundry)
{
    /// <summary>
    /// BuyAndHire unlocks these, and the tests for visits and restarts check the same list
    /// afterwards, so an item added here is covered in both places.
    /// </summary>
    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.LockerRoom, Buildings.SecondWashingMachine, Buildings.SecondRail];

    [Fact]
    public void Ten_minutes_with_workers_lose_no_garment()
    {
        Enter(frameSeconds: LongFrameSeconds);
        var ledger = new LaundryLedger();
        BuyAndHire();
        // The ledger is updated while the time runs, since garments that come and go in between
        // could not be counted at the end.
        World.Run(10 * 60, ledger.Update);
        var figures = ledger.Figures.ToDictionary(figure => figure.Name, figure => figure.Value);
        Assert.Equal(figures["garments_in"], figures["garments_out"] + figures["garments_in_play"]);
        // 100 to 400 customers in 600 seconds means one every 6 to 1.5 seconds. The money is
        // checked at six for each garment, give or take two garments: 200 handed out allow 1188 to
        // 1212.
        Assert.InRange(figures["customers_served"], 100, 400);
        // Some notes are still in the air, and the customer in front has paid for part of his.
        Assert.InRange(figures["money_earned"], (figures["garments_out"] - 2) * 6, (figures["garments_out"] + 2) * 6);
    }

    [Fact]
    public void Clothes_bring_a_point_for_the_cup_and_shoes_at_the_desk_two()
    {
        Start("""{ "services": { "tournament": { "present": true } } }""");
        WaitForConfiguration();
        LaundryLesson.Remember();
        Arrive();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.Run(12); // what belongs to it is shown, one thing after the other
        // Only the growth from here on is compared, so points from the unlocking above do not
        // matter. The second check counts from the same start and therefore expects 1 + 2.
        int before = ScoreCounter.Instance.ForwardedPoints;
        Scenes.FindFirst<CashDesk>()!.GetMoney();
        Assert.Equal(1, ScoreCounter.Instance.ForwardedPoints - before);
        ((ShoeCheckOut)CurrentScene.Find(Buildings.ShoeDesk)).AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));
        Assert.Equal(1 + 2, ScoreCounter.Instance.ForwardedPoints - before);
    }

    [Fact]
    public void A_slip_in_the_configuration_brings_no_mountains_of_clothes()
    {
        Start();
        WaitForConfiguration();
        // With the minimum equal to the maximum, no draw between them can come out small by
        // chance. What keeps the stacks at 100 or fewer must therefore be a limit in the game.
        LaundryRemoteConfig.Current.customerMinClothMultiplier = LaundryRemoteConfig.Current.customerMaxClothMultiplier = 100_000;
        Arrive();
        Assert.All(Scenes.FindAll<LaundryCustomerBrain>(), customer => Assert.InRange(customer.CustomerStacker.allResItems.Count, 0, 100));
    }

    [Fact]
    public void Clothes_that_are_larger_than_all_that_one_can_carry_are_carried_one_by_one()
    {
        Enter();
        // One garment now takes up more than the hands can hold. A plain check for free room would
        // refuse even the first and the game would stand still, so one must be let through, and no
        // second.
        LaundryRemoteConfig.Current.itemVolumes[ItemTypes.Cloth] = 9;
        var tutorial = Scenes.FindFirst<Tutorial>()!;
        WalkUntil(tutorial.targetList[0].Position, () => tutorial.stacker.IsHolding, 20);
        World.AssertStays(() => tutorial.stacker.allResItems.Count == 1, 5);
    }

    [Fact]
    public void The_tutorial_leads_on_whoever_takes_clothes_as_they_come_out()
    {
        Enter();
        var tutorial = Scenes.FindFirst<Tutorial>()!;
        var steps = tutorial.targetList;
        WalkUntil(steps[0].Position, () => tutorial.currentTarget != steps[0], 20);
        WalkUntil(steps[1].Position, () => !tutorial.stacker.IsHolding, 20);
        // He goes to the third place without waiting for the tutorial to name it, and takes
        // clothes while others are still coming. The goal must move on to the fourth all the same.
        WalkUntil(steps[2].Position, () => tutorial.currentTarget == steps[3], 30);
    }

    [Fact]
    public void No_customer_walks_through_a_new_player_who_waits_or_fills_his_first_machine()
    {
        Enter();
        // The spot where a new player stands at the start, and the one where he fills his first
        // machine.
        var places = new[] { GameManager.Instance.playerMovement.Position, Scenes.FindFirst<Tutorial>()!.targetList[1].Position };
        var queue = Scenes.FindAll<CustomerManager>().Find(static desk => desk.getPayment)!;
        // Starting from infinity, the first distance measured always replaces it. If no customer
        // were ever seen, the value would stay infinite and fail the upper bound of 10 below.
        float nearest = float.PositiveInfinity;
        // The condition also does the measuring: each check first takes the distances and then
        // looks whether the fourth place in the queue is filled by somebody who has arrived. By
        // then customers have walked the whole way in.
        World.WaitUntil(() =>
        {
            foreach (var customer in Scenes.FindAll<LaundryCustomerBrain>())
                foreach (var place in places) nearest = MathF.Min(nearest, Vector3.Distance(customer.Position, place));
            var last = queue.cashDeskPoints[3].customerInside;
            return last && last.IsReached;
        }, 60);
        Assert.InRange(nearest, 1.2f, 10);
    }

    [Fact]
    public void No_place_is_within_reach_of_both_a_storage_to_take_from_and_one_to_fill()
    {
        Enter();
        // The width of the carrier's collider is the widest gap that it could bridge, touching a
        // storage on either side.
        float reach = Scenes.FindFirst<LaundryIdleStack>()!.col.Bounds.Size.X;
        var inputs = Scenes.FindAll<InputStorage>(includesInactive: true)
            .FindAll(input => !input.unAcceptableCharacterTypes.Contains(CharacterType.Player));
        var outputs = Scenes.FindAll<OutputStorage>(includesInactive: true)
            .FindAll(output => !output.isCashDesk && !output.unAcceptableCharacterTypes.Contains(CharacterType.Player));
        // Only storages that share a currency are compared, since only there could the same item
        // be taken and put down from one spot.
        foreach (var output in outputs)
            foreach (var input in inputs.FindAll(input => input.HasCurrency(output.currencies)))
            {
                var (from, to) = (output.trigger!.Bounds, input.trigger!.Bounds);
                // On each axis the gap is positive where the boxes lie apart and is set to zero
                // where they overlap. Boxes from 0 to 1 and from 3 to 4 on X that overlap on the
                // other axes give max(0 - 4, 3 - 1) = 2, so a length of 2.
                var gap = Vector3.Max(Vector3.Max(from.Min - to.Max, to.Min - from.Max), Vector3.Zero);
                Assert.True(gap.Length() > reach,
                    $"{Describe(output)} and {Describe(input)} are {gap.Length():0.00} apart.");
            }
    }

    [Fact]
    public void No_window_opens_for_whoever_works_at_a_table()
    {
        Enter();
        const float minDistance = 0.45f;
        // What opens a window is taken to be a waiting zone with both a price sign and a box of
        // its own; other waiting zones are left out.
        var openers = Scenes.FindAll<WaitZone>(includesInactive: true).FindAll(zone => zone.Find<PriceSign>() && zone.Find<BoxCollider>());
        foreach (var table in Scenes.FindAll<Storage>(includesInactive: true))
            if (table.trigger is BoxCollider trigger && !table.unAcceptableCharacterTypes.Contains(CharacterType.Player))
                foreach (var zone in openers)
                {
                    var ground = zone.Find<BoxCollider>()!.Bounds;
                    var middle = trigger.Bounds.Centre;
                    // Clamping the table's middle to the zone's box gives the nearest point of the
                    // zone. With a zone from 2 to 3 on X and a middle at 1.4 on the same Z, the
                    // distance is 0.6, which is enough. A middle inside the box gives 0 and fails.
                    Assert.True((Vector3.Clamp(middle, ground.Min, ground.Max) - middle).Flat().Length() >= minDistance,
                        $"{zone.Object.Parent} / {zone} at {zone.Position} is at {Describe(table)}");
                }
    }

    [Fact]
    public void A_second_ride_takes_the_place_of_the_first_for_its_own_time()
    {
        Enter();
        var brain = GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);
        var timer = LaundryManager.Instance.timerUI!;
        float speedOnFoot = brain.ForwardSpeed;
        brain.UseRideable(RewardOfferType.Hoverboard, isInfinite: false, 3);
        World.Run(2.5f);
        // Half a second of the three is left, and the display rounds down, so it reads 00:00 while
        // the timer is still visible.
        Assert.Equal((true, "00:00"), (timer.IsVisible, timer.timeText.Text));
        brain.UseRideable(RewardOfferType.Broom, isInfinite: false, 70);
        World.Run(5.5f);
        // 70 less 5.5 leaves 64.5 seconds, shown as 01:04. Had the half second of the first ride
        // been added, about 65 would be left and 01:05 shown.
        Assert.Equal((true, "01:04"), (brain.IsOnRideable, timer.timeText.Text));
        Assert.Equal(speedOnFoot * LaundryRemoteConfig.Current.broomSpeedFactor, brain.ForwardSpeed, 0.01f);
        // 66 seconds outlast the 64.5 that remain. The boost must then be back at 1, or he would
        // keep the ride's speed on foot.
        World.Run(66);
        Assert.Equal((false, false, 1), (brain.IsOnRideable, timer.IsVisible, brain.rideableSpeedBoost));
    }

    [Fact]
    public void Whoever_puts_on_a_costume_that_is_a_ride_itself_gets_off_the_other()
    {
        Enter();
        var brain = GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);
        brain.Ride(RewardOfferType.Hoverboard, 60);
        GameManager.Instance.playerCharacter.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman);
        Assert.False(brain.IsOnRideable);
    }

    [Fact]
    public void Whoever_takes_off_a_costume_that_is_a_ride_itself_can_ride_again()
    {
        Enter();
        var brain = GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);
        var clothes = GameManager.Instance.playerCharacter.CharacterSwitcher;
        clothes.ConvertCharacter(SkinTypes.Ottoman);
        brain.Ride(RewardOfferType.Hoverboard, 60);
        // In this costume the call to Ride has no effect, so it has to be made again once he is
        // back in his usual clothes.
        Assert.False(brain.IsOnRideable);
        clothes.ConvertCharacter(SkinTypes.MainCharacter);
        brain.Ride(RewardOfferType.Hoverboard, 60);
        Assert.True(brain.IsOnRideable);
    }

    [Fact]
    public void A_visit_elsewhere_keeps_purchases_and_staff()
    {
        Enter();
        BuyAndHire();
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        // Two workers of each of the two kinds that BuyAndHire hires.
        Assert.Equal(4, Scenes.FindAll<LaundryWorkerBrain>().Count);
        Assert.All(Bought, static item => Assert.True(CurrentScene.Find(item).IsUnlocked));
    }

    [Fact]
    public void A_visit_elsewhere_keeps_clothes_where_they_lie()
    {
        Enter();
        BuyAndHire();
        World.Run(60);
        int before = 0;
        // The count is taken when the change of scene begins and not before Visit, so that
        // whatever workers and customers move until then is already in it.
        SceneManager.onSceneChangeStarted += scene =>
        {
            if (scene == SceneType.Laundry) before = CountStored();
        };
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        // The count stays 0 if the handler never ran or nothing lay about, and the comparison
        // below would then prove little.
        Assert.True(before > 0);
        Assert.InRange(CountStored(), before - 2, before + 5); // the first customer may have come since
    }

    [Fact]
    public void Coming_back_to_a_quiet_laundry_brings_no_needless_clothes()
    {
        Enter();
        World.WaitUntil(() => CountStored() > 0, 30);
        var counts = new List<int>();
        for (int visit = 0; visit < 3; visit++)
        {
            Visit(SceneType.SceneSelection, SceneType.Laundry);
            World.Step(2); // by then lost ones would be replaced
            counts.Add(CountStored());
        }
        // The counts are compared with that of the first return. Clothes added on each visit would
        // make the later ones grow.
        Assert.All(counts, count => Assert.Equal(counts[0], count));
    }

    [Fact]
    public void Clothes_that_wait_in_a_machine_or_on_a_rail_go_on_after_a_visit_elsewhere()
    {
        Enter();
        // Without new customers nobody brings more clothes, so the storages can really run empty
        // in the end.
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        FindMachine().inputStorage.BuildStorage(6);
        FindRail().inputStorage.BuildStorage(6);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.NotEmpty(FindMachine().inputStorage.items);
        World.WaitUntil(() => FindMachine().inputStorage.items.Count == 0 && FindRail().inputStorage.items.Count == 0, 30);

        // Both finders search anew at each call, because the scene is loaded again during the test
        // and an object kept from before the visit would belong to the scene that was left.
        static WashMachine FindMachine() => (WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine);
        static MetalBar FindRail() => Scenes.FindFirst<MetalBar>()!;
    }

    [Fact]
    public void A_garment_keeps_its_cut_and_colour_in_the_wash()
    {
        Enter();
        var machine = (WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine);
        machine.inputStorage.BuildStorage(1);
        // The chained assignment marks the dirty garment and keeps the same value for the
        // comparison, so the test does not depend on what BuildStorage would have drawn.
        var brought = machine.inputStorage.items[0].Likeness = new((ClothItem.Dress, 2), null);
        World.WaitUntil(() => machine.outputStorage.items.Count > 0, 30);
        Assert.Equal(brought, machine.outputStorage.items[0].Likeness);
    }

    [Fact]
    public void Clean_clothes_wait_on_the_ironing_band_until_there_is_room_for_them()
    {
        Enter();
        var machine = (WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine);
        // With room for a single clean garment, two of the three have to wait behind it.
        machine.outputStorage.SetCapacity(1);
        machine.inputStorage.BuildStorage(3);
        World.WaitUntil(() => machine.outputStorage.items.Count == 1, 30);
        World.AssertStays(() => machine.outputStorage.items.Count == 1, 10);
        machine.outputStorage.TakeLastItem();
        // Two seconds are too few for a new wash from the start, so the next garment must have
        // been waiting at the end of the band.
        World.WaitUntil(() => machine.outputStorage.items.Count == 1, 2);
    }

    [Fact]
    public void Workers_bring_clothes_to_the_machine_with_the_fewest()
    {
        Enter();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        var (full, empty) = ((WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine),
            (WashMachine)CurrentScene.Find(Buildings.SecondWashingMachine));
        // The capacity is raised before the filling, so that all 60 fit in and the machine still
        // counts as having room. The worker must then choose by number, 60 against 0, and not
        // because one machine is full.
        full.inputStorage.SetCapacity(99);
        full.inputStorage.BuildStorage(60);
        // He is hired only when the loads are set, so his first trip already has to choose between
        // them.
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var worker = Scenes.FindFirst<LaundryWorkerBrain>()!;
        World.WaitUntil(() => worker.CurrentState == AIStates.GoingToDrop, 60);
        Assert.Equal(empty.inputStorage, worker.CurrentStorage);
    }

    /// <summary>With a full machine and his hands full of dirty clothes nothing would ever move again.</summary>
    [Fact]
    public void A_single_machine_has_room_for_all_that_customers_bring_to_strong_arms()
    {
        Enter();
        IdleInventory.GetCharacterData(Characters.Player).collectCapacity = 32;
        // Only carriers of dirty clothes are hired and the player stands still, so nobody empties
        // the output and everything that customers bring collects there.
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var output = ((WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine)).outputStorage;
        World.AssertStays(() => !output.IsFull, 240);
        // All that is stored lies in this one output at the end, so nothing is left in the basket
        // or before the machine.
        Assert.Equal(output.items.Count, CountStored());
    }

    [Fact]
    public void A_worker_whose_machine_has_filled_up_meanwhile_turns_to_another()
    {
        Enter();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var worker = Scenes.FindFirst<LaundryWorkerBrain>()!;
        World.WaitUntil(() => worker.CurrentState == AIStates.GoingToDrop, 60);
        var goal = worker.CurrentStorage!;
        // Lowering the capacity to one and adding a garment fills the machine while he is on his
        // way to it.
        goal.SetCapacity(1);
        goal.BuildStorage(1);
        // The check for an InputStorage rules out that he has merely dropped his goal or turned to
        // something he could take from.
        World.WaitUntil(() => worker.CurrentStorage is InputStorage && worker.CurrentStorage != goal, 1);
    }

    [Fact]
    public void After_a_visit_elsewhere_customers_are_served_as_before()
    {
        Enter();
        BuyAndHire();
        World.Run(60);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        // A new ledger starts from nothing, so the twenty must all be served after the return.
        var ledger = new LaundryLedger();
        World.WaitUntil(() =>
        {
            ledger.Update();
            return ledger.ServedCustomers >= 20;
        }, 120, "twenty served customers");
    }

    [Fact]
    public void A_restart_keeps_money_purchases_and_staff()
    {
        Enter();
        BuyAndHire();
        IdleInventory.EarnMoney(777);
        int money = IdleInventory.TotalMoney;
        World.Run(30);
        Restart();
        Arrive();
        // Not an exact match, because the laundry goes on earning in the thirty seconds after the
        // amount was noted.
        Assert.True(IdleInventory.TotalMoney >= money);
        Assert.All(Bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(4, Scenes.FindAll<LaundryWorkerBrain>().Count);
        // This machine is not among those bought, yet it must be on offer again after the restart.
        Assert.True(CurrentScene.Find(Buildings.ThirdWashingMachine).IsAvailable);
    }

    [Fact]
    public void Hiring_the_last_worker_of_a_kind_reaches_a_goal()
    {
        Enter();
        var reached = new List<LevelEndTypes>();
        GameEndController.OnLevelEndReached += reached.Add;
        for (int i = 0; i < 5; i++)
        {
            // Checked before each of the five, so the goal may come with the fifth only. The list
            // at the end also shows that it came just once.
            Assert.Empty(reached);
            IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        }
        Assert.Equal([LevelEndTypes.LaundryDirtyMaxWorkerBought], reached);
    }

    [Fact]
    public void A_worker_who_heads_for_a_machine_that_still_grows_gets_there()
    {
        Enter();
        BuyAndHire();
        World.WaitUntil(() => FindCarrier(), 60);
        var worker = FindCarrier()!;
        var target = worker.CurrentStorage!.trigger!.Object;
        // The machine is moved while the worker is already under way, so a path laid to its old
        // place would miss it.
        target.Position = LaundryPlan.OfferPlaces[2].Place;
        World.WaitUntil(() => (worker.Position - target.Position).Flat().Length() < 2.5f, 10);

        // Gives null while nobody is on his way with clothes, which the wait above takes as not
        // yet.
        static LaundryWorkerBrain? FindCarrier() =>
            Scenes.FindAll<LaundryWorkerBrain>().Find(worker => worker.CurrentState == AIStates.GoingToDrop);
    }

    [Fact]
    public void A_machines_upgrade_window_has_a_star_for_each_level()
    {
        Enter();
        // Machines without upgrades are left out, since there are no levels to show for them.
        var machines = Scenes.FindAll<WashMachine>().FindAll(static machine => machine.persistData.upgrades.Count > 0);
        foreach (var machine in machines) machine.UnlockBuildingWithSave();
        World.Step(2);
        var stars = machines.ConvertAll(static machine =>
            machine.buildingUpgradePopup!.Object.FindAllInChildren<UiRect>(includesInactive: true).Count(static rect => rect.Object.Name == "Star"));
        // The level before any upgrade has a star too: three upgrades make four. Comparing whole
        // lists checks every machine on its own, in the same order.
        Assert.Equal(machines.ConvertAll(static machine => machine.persistData.upgrades.Count + 1), stars);
    }

    /// <summary>
    /// Includes items that are still on their way into a storage, or the count would dip for a
    /// moment each time something is put down. Money is left out.
    /// </summary>
    static int CountStored() =>
        Scenes.FindAll<Storage>().Where(storage => storage is not CurrencyStorage).Sum(storage => storage.items.Count + storage.ArrivingCount);

    /// <summary>
    /// Needs a scene that has been entered. It leaves four workers, two for dirty and two for clean
    /// clothes.
    /// </summary>
    static void BuyAndHire()
    {
        CurrentScene.Unlock(Bought);
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier })
            for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(kind);
    }

    /// <summary>
    /// Names a storage in failure messages by the building it belongs to, or by its position if it
    /// stands on its own.
    /// </summary>
    static string Describe(Storage storage)
    {
        var owner = storage.FindInParents<Building>();
        return owner ? $"{storage} of {owner.buildingItem}" : $"{storage} at {storage.Position}";
    }
}
