/*
 * Lets a visitor pay for buildings in a small world and follows the money from the inventory into
 * the building's saved record, its sign and its unlocking. A building is added, put on offer with
 * SetAvailable and then paid through Pay or BeginToPay, while StepOnSign sends a walker onto the
 * zone instead. Reopen stands between two sessions: buildings are added anew after it and take
 * their progress from the record. Prices from the configuration are set before the building is
 * added.
 */
namespace Quenvar.Tests;

/// <summary>Buildings take their price from whoever stands there, and tell how much of it is left.</summary>
public sealed class PurchaseTests : WorldWithBuildings
{
    /// <summary>
    /// Covers the 220 that FirstItem costs and leaves 280, so a test that buys it never runs dry.
    /// </summary>
    const int Money = 500;

    /// <summary>The price drains within a second. Whenever the game ends, nothing paid is lost, and what was bought offers what comes next.</summary>
    [Theory, InlineData(0), InlineData(20), InlineData(58), InlineData(61), InlineData(75), InlineData(400)]
    public void A_purchase_survives_a_quit_at_any_moment(int frames)
    {
        // One second is about 60 frames: a quit after 20 or 58 falls into the payment, one after
        // 61 comes just behind it.
        LaundryRemoteConfig.Current.dropZoneSpendDuration = 1;
        IdleInventory.EarnMoney(Money);
        var bought = AddBuilding(FirstItem);
        bought.SetAvailable();
        BeginToPay(bought);
        World.Step(frames);

        Reopen();
        // The second one is new in this version: it has no record when the first one offers it.
        AddBuilding(FirstItem, it => it.nextBuildings.Add(AddBuilding(SecondItem, next => next.requireBuildings.Add(it))));
        World.Step();
        var (first, second) = (IdleInventory.persistentBuildings[FirstItem.id], IdleInventory.persistentBuildings[SecondItem.id]);
        // Money is either still in the inventory or noted as paid; after a full purchase that is
        // 280 + 220 = 500.
        Assert.Equal(Money, IdleInventory.TotalMoney + first.cost.paidAmount);
        Assert.Equal(first.cost.RemainingAmount == 0, first.unlocked);
        Assert.Equal(frames > 60, first.unlocked);
        // The second building was not there when the first was bought, so its offer has to be made
        // good after loading.
        Assert.Equal(first.unlocked, second.available);
    }

    [Fact]
    public void What_is_not_on_offer_yet_takes_no_money()
    {
        IdleInventory.EarnMoney(Money);
        Pay(AddBuilding(FirstItem));
        Assert.Equal(Money, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Whoever_runs_out_of_money_can_pay_the_rest_later()
    {
        IdleInventory.EarnMoney(100);
        var building = AddOffer();
        Pay(building);
        Assert.Equal((0, 100, false), (IdleInventory.TotalMoney, building.persistData.cost.paidAmount, building.IsUnlocked));
        IdleInventory.EarnMoney(Money);
        Pay(building);
        // Only the missing 120 of 220 is taken this time, which leaves 380 of the new 500.
        Assert.Equal((Money - 120, true), (IdleInventory.TotalMoney, building.IsUnlocked));
    }

    [Fact]
    public void Whoever_leaves_pays_no_more()
    {
        IdleInventory.EarnMoney(100);
        var building = AddOffer();
        Pay(building);
        // Closing the zone stands for walking away. 120 is still owed, so a zone that went on
        // taking would show up at once in the new money.
        building.dropZone!.isReady = false;
        IdleInventory.EarnMoney(Money);
        World.AssertStays(() => IdleInventory.TotalMoney == Money, 1);
    }

    [Fact]
    public void A_purchase_brings_the_next_building_on_offer()
    {
        IdleInventory.EarnMoney(Money);
        var next = AddBuilding(SecondItem);
        var building = AddBuilding(FirstItem, it => it.nextBuildings.Add(next));
        next.requireBuildings.Add(building);
        building.SetAvailable();
        // Asked for too early on purpose: the requirement is not bought yet, so this call must
        // have no effect. The purchase then makes the offer through nextBuildings.
        next.SetAvailable();
        Assert.False(next.IsAvailable);
        Pay(building);
        Assert.True(next.IsAvailable);
    }

    [Fact]
    public void A_purchase_is_celebrated_once_and_a_gift_is_not()
    {
        var celebrated = new List<int>();
        BusinessPurchases.onBought += (price, _) => celebrated.Add(price);
        IdleInventory.EarnMoney(Money);
        var building = AddOffer();
        Pay(building);
        Pay(building); // its zone is still about to close
        // Unlocks without payment, so it must not raise onBought; the list keeps the single 220.
        AddBuilding(SecondItem).UnlockBuildingWithSave();
        Assert.Equal([220], celebrated);
    }

    [Fact]
    public void A_sign_tells_what_is_left_to_pay_also_after_a_restart()
    {
        IdleInventory.EarnMoney(100);
        var building = AddOffer();
        Assert.Equal(("$220", 0f, false), ReadSign(building));
        Pay(building);
        // 100 of 220 is 0.4545, rounded to 0.45. The bar appears only once something has been
        // paid.
        Assert.Equal(("$120", 0.45f, true), ReadSign(building));
        Reopen();
        // SetAvailable is not called again: the sign is visible because the offer itself was
        // saved.
        Assert.Equal(("$120", 0.45f, true), ReadSign(AddBuilding(FirstItem)));
    }

    [Fact]
    public void A_sign_comes_with_the_offer_and_goes_with_the_purchase()
    {
        IdleInventory.EarnMoney(Money);
        var building = AddBuilding(FirstItem);
        var sign = building.dropZone!.zoneUI.contentGroup!;
        Assert.False(sign.Active);
        building.SetAvailable();
        Assert.True(sign.Active);
        Pay(building);
        Assert.False(sign.Active);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_sign_takes_money_only_while_it_shows_its_price(bool isOnOffer)
    {
        IdleInventory.EarnMoney(Money);
        var building = AddBuilding(FirstItem);
        if (isOnOffer) building.SetAvailable();
        StepOnSign(building);
        World.Run(2);
        Assert.Equal(isOnOffer, building.IsUnlocked);
        Assert.Equal(isOnOffer ? building.persistData.cost.amount : 0, Money - IdleInventory.TotalMoney);
    }

    [Theory, InlineData(0), InlineData(100)]
    public void Whoever_has_no_money_left_at_a_sign_keeps_what_he_gets_there_until_he_comes_again(int money)
    {
        IdleInventory.EarnMoney(money);
        var building = AddOffer();
        var walker = StepOnSign(building);
        World.Run(2);
        Assert.Equal((0, money), (IdleInventory.TotalMoney, building.persistData.cost.paidAmount));
        IdleInventory.EarnMoney(Money);
        // He has not moved, and the earlier payment ended when the money ran out, so new money
        // must not start another.
        World.AssertStays(() => IdleInventory.TotalMoney == Money, 2);
        // Going from the edge to the middle counts as coming again, and payment resumes.
        walker.Position = building.dropZone!.Position;
        World.WaitUntil(() => building.IsUnlocked, 3);
    }

    [Theory]
    [InlineData(0, null, 0)]
    [InlineData(100, CostType.Free, 0)]
    [InlineData(0, CostType.Rewarded, 0)]
    [InlineData(100, CostType.Ticket, 100)]
    public void Whatever_a_configuration_asks_for_a_building_it_can_be_had(int price, CostType? type, int paid)
    {
        // Set before AddOffer, so that the building finds it when it is made. Free costs nothing
        // even with a price of 100, a price of 0 is had without an ad, and Ticket takes its 100
        // from the money.
        LaundryRemoteConfig.Current.buildings[FirstItem.id][IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = price, CostType = type } };
        IdleInventory.EarnMoney(Money);
        var building = AddOffer();
        Pay(building);
        Assert.Equal((true, Money - paid), (building.IsUnlocked, IdleInventory.TotalMoney));
    }

    [Fact]
    public void Whoever_has_paid_more_than_a_new_price_gets_the_building()
    {
        IdleInventory.EarnMoney(100);
        AddBuilding(FirstItem).SetAvailable();
        // Moves the 100 from the inventory into the record, as a real payment would, without
        // unlocking anything.
        IdleInventory.persistentBuildings[FirstItem.id].cost.paidAmount = IdleInventory.SpendMoney(100, Currencies.Money);
        Reopen();
        LaundryRemoteConfig.Current.buildings[FirstItem.id] = new() { [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 80 } } };
        var building = AddBuilding(FirstItem);
        BeginToPay(building);
        // The inventory is empty, so the building can only open because the 100 already paid
        // exceeds the new price of 80.
        World.WaitUntil(() => building.IsUnlocked, 5);
    }

    [Theory]
    [InlineData(new[] { true }, "1/2", false)]
    [InlineData(new[] { false }, "0/2", false)]
    [InlineData(new[] { true, false, true }, "2/2", true)]
    public void A_price_in_ads_counts_those_that_were_watched_over_restarts(bool[] ads, string price, bool isSold)
    {
        Building building = null!;
        foreach (bool isWatched in ads)
        {
            // Each ad gets its own session, so the count can only grow through the record. With
            // true, false, true it goes 1, 1, 2, and the refused ad adds nothing.
            Reopen();
            SellForAds(2);
            BuildingEvents.onAdWanted += end => end(isWatched);
            building = AddOffer();
            BeginToPay(building);
        }
        Assert.Equal((price, isSold), (building.dropZone!.zoneUI.rewardText!.Text, building.IsUnlocked));
    }

    [Fact]
    public void Only_of_the_dearest_room_the_payments_are_reported()
    {
        // The order matters, since both rounds read the same flag: FirstItem has to leave it unset
        // before Lounge sets it.
        foreach (var item in new[] { FirstItem, Buildings.Lounge })
        {
            var room = AddBuilding(item);
            // Both rooms get the same price and payment, so the different result depends on the
            // item alone.
            room.persistData.cost.amount = 100_000;
            room.SetAvailable();
            IdleInventory.EarnMoney(20_000);
            BeginToPay(room);
            World.WaitUntil(() => IdleInventory.TotalMoney == 0, 5);
            Assert.Equal(item == Buildings.Lounge, PersistManager.Instance.data.adjustEvents.didSentNextRoom10K);
            // Otherwise this unfinished room could take the money meant for the next one.
            room.dropZone!.isReady = false; // he goes on
        }
    }

    [Fact]
    public void An_ad_that_was_watched_counts_even_after_a_crash()
    {
        SellForAds(2);
        BuildingEvents.onAdWanted += end => end(true);
        var building = AddOffer();
        World.RunUntilSaved();
        BeginToPay(building);
        World.RunUntilSaved();
        // Comes after the save and before Reopen, so the ad must have been recorded while the game
        // was still running, not on closing.
        SaveStore.Freeze();
        Reopen();
        SellForAds(2);
        Assert.Equal("1/2", AddBuilding(FirstItem).dropZone!.zoneUI.rewardText!.Text);
    }

    [Fact]
    public void Whoever_has_watched_more_ads_than_a_new_price_wants_gets_the_building()
    {
        SellForAds(3);
        // Two of three ads are noted as watched. The new price is two, so nothing is left to watch
        // and no handler for ads is needed.
        AddOffer().persistData.cost.paidRewardAmount = 2;
        Reopen();
        SellForAds(2);
        var building = AddBuilding(FirstItem);
        BeginToPay(building);
        World.WaitUntil(() => building.IsUnlocked, 5);
    }

    /// <summary>Money drains at once, but an ad holds the player up.</summary>
    [Fact]
    public void A_sign_that_wants_ads_asks_nobody_who_only_stops_there_for_a_moment()
    {
        SellForAds(1);
        int asked = 0;
        BuildingEvents.onAdWanted += _ => asked++;
        StepOnSign(AddOffer());
        // The question has to come between 1.5 and 2.5 seconds after he steps on the sign.
        World.AssertStays(() => asked == 0, 1.5f);
        World.WaitUntil(() => asked == 1, 1);
    }

    /// <summary>
    /// Replaces the whole entry of FirstItem. With the type Rewarded, Cost is a number of ads and
    /// not an amount of money.
    /// </summary>
    static void SellForAds(int count) => LaundryRemoteConfig.Current.buildings[FirstItem.id] = new()
    {
        [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = count, CostType = CostType.Rewarded } },
    };

    static Building AddOffer()
    {
        var building = AddBuilding(FirstItem);
        building.SetAvailable();
        return building;
    }

    static (string, float, bool) ReadSign(Building building)
    {
        var sign = building.dropZone!.zoneUI;
        // A hidden sign could still hold old texts, so its visibility is checked before they are
        // read.
        Assert.True(sign.contentGroup!.Active);
        return (sign.costText!.Text, MathF.Round(sign.fillBarImage!.FillShare, 2), sign.barGroup!.Active);
    }

    ZoneVisitor StepOnSign(Building building)
    {
        var place = building.dropZone!.Position;
        // Starts him 2 metres off, outside the zone, so that the move to 1.1 metres is a real
        // entry from beside it.
        var walker = ZoneVisitor.CreateAt(place + new Vector3(2, 0, 0));
        World.Run(0.2f); // he stands beside it
        walker.Position = place + new Vector3(1.1f, 0, 0);
        return walker;
    }

    /// <summary>Long enough for the whole price, and until the sign has followed.</summary>
    void Pay(Building building)
    {
        BeginToPay(building);
        World.Run(2);
    }
}
