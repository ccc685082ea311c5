namespace Quenvar.Tests;

public sealed class BuildingTests : WorldWithWallet
{
    const int Money = 500;

    static readonly BuildingItem FirstItem = Buildings.SecondWashingMachine, SecondItem = Buildings.SecondRail;

    /// <summary>The price drains within a second. Whenever the game ends, nothing paid is lost, and what was bought offers what comes next.</summary>
    [Theory, InlineData(0), InlineData(20), InlineData(58), InlineData(61), InlineData(75), InlineData(400)]
    public void A_purchase_survives_a_quit_at_any_moment(int frames)
    {
        LaundryRemoteConfig.Current.dropZoneSpendDuration = 1;
        IdleInventory.EarnMoney(Money);
        var bought = AddBuilding(FirstItem);
        bought.SetAvailable();
        bought.dropZone!.isReady = true;
        bought.DropZoneHandle(bought.dropZone);
        World.Step(frames);

        Reopen();
        // The second one is new in this version: it has no record when the first one offers it.
        AddBuilding(FirstItem, it => it.nextBuildings.Add(AddBuilding(SecondItem, next => next.requireBuildings.Add(it))));
        World.Step();
        var (first, second) = (IdleInventory.persistentBuildings[FirstItem.id], IdleInventory.persistentBuildings[SecondItem.id]);
        Assert.Equal(Money, IdleInventory.TotalMoney + first.cost.paidAmount);
        Assert.Equal(first.cost.RemainingAmount == 0, first.unlocked);
        Assert.Equal(frames > 60, first.unlocked);
        Assert.Equal(first.unlocked, second.available);
    }

    [Fact]
    public void Paying_stops_when_money_runs_out_or_the_player_leaves_and_ends_by_opening_what_is_next()
    {
        LaundryRemoteConfig.Current.dropZoneSpendDuration = 0.2f;
        IdleInventory.EarnMoney(100);
        var other = AddBuilding(SecondItem);
        var building = AddBuilding(FirstItem, it => it.nextBuildings.Add(other));
        var celebrated = new List<int>();
        BusinessPurchases.onBought += (price, _) => celebrated.Add(price);
        other.requireBuildings.Add(building);
        other.SetAvailable();
        Assert.False(other.IsAvailable);
        Pay();
        Assert.Equal(100, IdleInventory.TotalMoney); // it isn't on offer yet
        building.SetAvailable();
        Pay();
        Assert.Equal((0, 100, false), (IdleInventory.TotalMoney, building.persistData.cost.paidAmount, building.IsUnlocked));

        IdleInventory.EarnMoney(1000);
        building.dropZone!.isReady = false;
        World.AssertStays(() => IdleInventory.TotalMoney == 1000, 1);
        Pay();
        Assert.Equal((880, true, true), (IdleInventory.TotalMoney, building.IsUnlocked, other.IsAvailable));
        Pay(); // its zone is still about to close
        other.UnlockBuildingWithSave();
        Assert.Equal([220], celebrated); // once, and nothing for what was given

        void Pay()
        {
            building.dropZone!.isReady = true;
            building.DropZoneHandle(building.dropZone);
            World.Run(1);
        }
    }

    [Fact]
    public void A_sign_tells_what_is_left_to_pay_also_after_a_restart_and_goes_with_the_purchase()
    {
        LaundryRemoteConfig.Current.dropZoneSpendDuration = 0.2f;
        IdleInventory.EarnMoney(100);
        var building = AddBuilding(FirstItem);
        Assert.False(building.dropZone!.zoneUI.contentGroup!.Active);
        building.SetAvailable();
        Assert.Equal(("$220", 0f, false), ReadSign());
        Pay();
        Assert.Equal(("$120", 0.45f, true), ReadSign());

        Reopen();
        building = AddBuilding(FirstItem);
        Assert.Equal(("$120", 0.45f, true), ReadSign());
        IdleInventory.EarnMoney(Money);
        Pay();
        Assert.True(building.IsUnlocked);
        Assert.False(building.dropZone!.zoneUI.contentGroup!.Active);

        (string, float, bool) ReadSign()
        {
            var sign = building.dropZone!.zoneUI;
            Assert.True(sign.contentGroup!.Active);
            return (sign.costText!.Text, MathF.Round(sign.fillBarImage!.FillShare, 2), sign.barGroup!.Active);
        }

        void Pay()
        {
            building.dropZone!.isReady = true;
            building.DropZoneHandle(building.dropZone);
            World.Run(2); // until the bar has followed
        }
    }

    /// <summary>No money changes hands, which would save them along with the wallet.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_is_given_or_offered_is_still_so_after_a_crash(bool isGiven)
    {
        var building = AddBuilding(FirstItem);
        World.RunUntilSaved();
        if (isGiven) building.UnlockBuildingWithSave();
        else building.SetAvailable();
        World.RunUntilSaved();
        SaveStore.Freeze();
        Reopen();
        building = AddBuilding(FirstItem);
        Assert.Equal((isGiven, !isGiven), (building.IsUnlocked, building.IsAvailable));
    }

    /// <summary>What isn't on offer takes nothing. What is takes money that only comes while one stands there, too.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_sign_takes_money_only_while_it_shows_its_price(bool isOnOffer)
    {
        var building = AddBuilding(FirstItem);
        if (isOnOffer) building.SetAvailable();
        var walker = ZoneVisitor.CreateAt(building.dropZone!.Position + new Vector3(2, 0, 0));
        World.Run(0.2f);
        walker.Position = building.dropZone!.Position + new Vector3(1.1f, 0, 0);
        World.Run(1);
        IdleInventory.EarnMoney(Money);
        World.Run(1);
        Assert.Equal(isOnOffer, building.IsUnlocked);
        Assert.Equal(isOnOffer ? building.persistData.cost.amount : 0, Money - IdleInventory.TotalMoney);
    }

    [Fact]
    public void Whoever_has_paid_more_than_a_new_price_gets_the_building()
    {
        IdleInventory.EarnMoney(100);
        AddBuilding(FirstItem).SetAvailable();
        IdleInventory.persistentBuildings[FirstItem.id].cost.paidAmount = IdleInventory.SpendMoney(100, Currencies.Money);
        Reopen();
        LaundryRemoteConfig.Current.buildings[FirstItem.id] = new() { [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 80 } } };
        var building = AddBuilding(FirstItem);
        building.dropZone!.isReady = true;
        building.DropZoneHandle(building.dropZone);
        World.WaitUntil(() => building.IsUnlocked, 5);
    }

    [Fact]
    public void A_price_in_ads_counts_those_that_were_watched_over_restarts()
    {
        var sold = new List<bool>();
        var prices = new List<string>();
        foreach (bool isWatched in new[] { true, false, true })
        {
            Reopen();
            LaundryRemoteConfig.Current.buildings[FirstItem.id] = new()
            {
                [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 2, CostType = CostType.Rewarded } },
            };
            BuildingEvents.onAdWanted += end => end(isWatched);
            var building = AddBuilding(FirstItem);
            building.SetAvailable();
            building.dropZone!.isReady = true;
            prices.Add(building.dropZone.zoneUI.rewardText!.Text);
            building.DropZoneHandle(building.dropZone);
            sold.Add(building.IsUnlocked);
        }
        Assert.Equal([false, false, true], sold);
        Assert.Equal(["0/2", "1/2", "1/2"], prices);
    }

    /// <summary>Levels that the item lacks are added as long as they leave no gap.</summary>
    [Fact]
    public void The_configuration_changes_and_extends_the_levels_of_a_building()
    {
        var item = new BuildingItem { id = "test", cost = new() { currency = Currencies.Money }, upgrades = [new() { produceDuration = 9 }] };
        LaundryRemoteConfig.Current.buildings["test"] = new()
        {
            [IdleRemotePropertyType.ProduceDuration] = new() { [1] = Level(1), [2] = Level(2), [4] = Level(4) },
            [IdleRemotePropertyType.InputCapacity] = new() { [1] = Level(30), [2] = Level(50) },
            [IdleRemotePropertyType.OutputCapacity] = new() { [1] = Level(40), [2] = Level(60) },
        };
        Assert.Equal([(1, 30, 40), (2, 50, 60)], AddBuilding(item).persistData.upgrades.Select(
            upgrade => (upgrade.produceDuration, upgrade.inputCapacity, upgrade.outputCapacity)));

        static IdleRemoteItem Level(int value) => new() { Cost = value, Value = value };
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_configuration_may_let_one_offer_bring_the_next(bool isOrdered)
    {
        LaundryRemoteConfig.Current.isSecondMachinesOrdered = isOrdered;
        var (second, third) = (AddBuilding(SecondItem), AddBuilding(Buildings.ThirdWashingMachine));
        AddBuilding(FirstItem, it => it.nextAvailableBuildings = [second, third]).SetAvailable();
        Assert.False(second.IsAvailable);
        World.Run(0.5f);
        Assert.Equal((isOrdered, false), (second.IsAvailable, third.IsAvailable));
    }

    [Fact]
    public void Whoever_asks_what_a_building_requires_may_offer_it_with_that()
    {
        var first = AddBuilding(FirstItem);
        var second = AddBuilding(SecondItem, it => it.requireBuildings.Add(first));
        Assert.Equal((false, false), (second.CheckRequirements(isOnlyAsked: false), second.IsAvailable));
        first.UnlockBuildingWithSave();
        Assert.Equal((true, false), (second.CheckRequirements(isOnlyAsked: true), second.IsAvailable));
        Assert.Equal((true, true), (second.CheckRequirements(isOnlyAsked: false), second.IsAvailable));
    }

    [Fact]
    public void Only_of_the_dearest_room_the_payments_are_reported()
    {
        Scenes.Create("Managers", build: made => made.Add<PersistManager>());
        foreach (var item in new[] { FirstItem, Buildings.Lounge })
        {
            var room = AddBuilding(item);
            room.persistData.cost.amount = 100_000;
            room.SetAvailable();
            IdleInventory.EarnMoney(20_000);
            room.dropZone!.isReady = true;
            room.DropZoneHandle(room.dropZone);
            World.WaitUntil(() => IdleInventory.TotalMoney == 0, 5);
            Assert.Equal(item == Buildings.Lounge, PersistManager.Instance.data.adjustEvents.didSentNextRoom10K);
        }
    }

    /// <summary>The last look serves all levels beyond.</summary>
    [Fact]
    public void A_building_shows_what_belongs_to_its_level_and_nothing_of_the_others()
    {
        IdleInventory.EarnMoney(100_000);
        var building = AddMachine();
        building.UnlockBuildingWithSave();
        var seen = new List<string>();
        for (int level = 0; level < 4; level++)
        {
            World.Run(1);
            seen.Add(ListShown());
            building.UpgradeLevel();
        }
        Assert.Equal(["", "1", "2", "2"], seen);
        Reopen();
        building = AddMachine();
        Assert.Equal("2", ListShown());

        string ListShown() => string.Concat(
            building.levelUpgradeObjects.SelectMany(level => level.objects).Where(part => part.Active).Select(part => part.Name));

        static Building AddMachine()
        {
            var level = new IdleRemoteItem { Cost = 1, Value = 1 };
            LaundryRemoteConfig.Current.buildings[FirstItem.id] = new()
            {
                [IdleRemotePropertyType.ProduceDuration] = new() { [1] = level, [2] = level, [3] = level },
            };
            return AddBuilding(FirstItem, it => it.levelUpgradeObjects =
                [.. new[] { "0", "1", "2" }.Select(look => new BuildingLevelUpgradeObjects { objects = [Scenes.CreateInactive(look, it.Object)] })]);
        }
    }

    static Building AddBuilding(BuildingItem item, Action<Building>? setFields = null) =>
        BuildingProps.Add<Building>(item, default, 0, (building, _) => setFields?.Invoke(building), zonePlace: new(0, 0, 2));
}
