/*
 * Follows money that lies loose at a spot until it is in the wallet, whatever interrupts it on the
 * way. Tests build a spot with AddSpot, lay money on it, then collect, destroy, switch off or
 * quit, and compare the sums. After App.Close the wallet state is read directly; in a running or
 * reopened game IdleInventory is asked. Ordinary spots share a keepKey, so one that is added later
 * finds what an earlier one left. The last tests use AddStartingMoney, which builds the first
 * money together with the building that it is meant for.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Spot = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>Money that lies on the floor in other ways than in piles.</summary>
public sealed class LooseMoneyTests : WorldWithStorages
{
    const int Places = 6, Money = 50;

    /// <summary>
    /// How a test is cut short. WalkedAway leaves the collect alone in the first test and switches
    /// the star off in the one about tips.
    /// </summary>
    public enum Ending { WalkedAway, Destroyed, Quit }

    [Theory]
    [InlineData(Ending.WalkedAway)]
    [InlineData(Ending.Destroyed)]
    [InlineData(Ending.Quit)]
    public void A_collect_pays_all_once_however_it_ends(Ending ending)
    {
        var drone = Scenes.Create("Drone");
        var spot = AddSpot<Spot>(Places);
        spot.AddMoneyOnInstant(Money);
        spot.CollectMoneyToTransform(drone);
        // A collect is under way, so a second one is refused; otherwise the same 50 could be paid
        // twice.
        Assert.False(spot.CollectMoney());
        World.Step();
        if (ending == Ending.Destroyed) Scenes.Destroy(spot.Object);
        // The else belongs to this condition only, so a destroyed spot also goes on running until
        // the money is paid.
        if (ending == Ending.Quit) App.Close();
        else World.RunUntilPaid();
        Assert.Equal(Money, Wallet.state.currencyTotals[Currencies.CarWashMoney]);
    }

    [Fact]
    public void What_is_paid_after_a_collect_can_be_collected_too()
    {
        var drone = Scenes.Create("Drone");
        var spot = AddSpot<Spot>(Places);
        for (int turn = 1; turn <= 2; turn++)
        {
            bool isToldThatNothingIsThere = false;
            spot.CollectMoneyToTransform(drone, () => isToldThatNothingIsThere = true);
            // An empty spot calls back at once and does not stay in the collecting state, which
            // would block the next collect. In the second turn the spot is empty because the first
            // has cleared it.
            Assert.Equal((true, false), (isToldThatNothingIsThere, spot.isCollecting));
            spot.AddMoneyOnInstant(Money);
            spot.CollectMoneyToTransform(drone);
            World.RunUntilPaid();
            // 50 after the first turn and 100 after the second.
            Assert.Equal(turn * Money, IdleInventory.TotalCarwashMoney);
        }
    }

    [Fact]
    public void Money_waits_at_its_spot_while_the_player_is_elsewhere_and_gets_no_second_bonus()
    {
        var spot = AddSpot<Spot>(Places);
        spot.AddMoneyOnInstant(Money);
        Scenes.Destroy(spot.Object);
        World.Step();
        int announced = 0;
        // Subscribed before the spot takes over what was left, so money that is announced a second
        // time would be counted.
        var again = AddSpot<Spot>(Places, it => it.OnCurrencyAdded += () => announced++);
        World.Step();
        // All 50 are back without an announcement, shown by six notes, one for each place.
        Assert.Equal((Money, 0, Places), (again.moneyAmount, announced, again.Object.FindAllInChildren<ResourceItem>().Count));
        Scenes.Destroy(again.Object);
        World.Step();
        Reopen();
        var tomorrow = AddSpot<Spot>(Places);
        World.Step();
        // Reopen has paid out what still lay there, so a spot in the new session must not find it
        // again.
        Assert.Equal(0, tomorrow.moneyAmount);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_wardrobe_adds_its_bonus_once_wherever_the_player_quits(bool isThere)
    {
        var wardrobe = Scenes.Create("Wardrobe", null, made => made.Add<InventoryController>());
        wardrobe.WardrobeItemProperties.extraIncome = 10;
        var spot = AddSpot<Spot>(Places);
        spot.AddMoneyOnInstant(Money);
        // With the spot destroyed, the money is only on record when the game closes, and still has
        // to be paid.
        if (!isThere) Scenes.Destroy(spot.Object);
        World.Step();
        App.Close();
        // Ten percent on 50 gives 55. A bonus added both when laying down and when closing would
        // give more.
        Assert.Equal(Money * 11 / 10, Wallet.state.currencyTotals[Currencies.CarWashMoney]);
    }

    /// <summary>A car wash earns little at a time.</summary>
    [Fact]
    public void Small_sums_bring_their_bonus_too()
    {
        WornBonus.Total.extraIncome = 10;
        var spot = AddSpot<Spot>(Places);
        for (int i = 0; i < 10; i++) spot.AddMoneyOnInstant(4);
        // Ten percent of 4 is 0.4, which is lost if each sum is rounded down by itself. Over ten
        // sums the fractions make 4, so 40 become 44.
        Assert.Equal(44, spot.moneyAmount);
    }

    [Theory, InlineData(Ending.WalkedAway), InlineData(Ending.Destroyed), InlineData(Ending.Quit)]
    public void A_tip_is_paid_though_the_star_that_shows_it_goes_first(Ending ending)
    {
        var spot = AddSpot<Spot>(Places);
        // The star is a child of the spot, so destroying the spot takes the star with it while its
        // tip is still due.
        var star = Scenes.Create("Star", spot.Object, made => made.Add<DoubleIncomeStar>(it =>
        {
            it.starModel = Scenes.Create("Model", made);
            it.starParticle = made.Add<ParticleEmitter>();
        }));
        star.Activate(spot, 2);
        spot.Activate();
        spot.AddMoneyOnInstant(Money);
        World.Run(0.3f); // the tip is still to come
        if (ending == Ending.WalkedAway) star.Object.Active = false;
        if (ending == Ending.Destroyed) Scenes.Destroy(spot.Object);
        World.Step();
        Reopen();
        // The 50 that were laid down and the tip of 2 given to Activate.
        Assert.Equal(Money + 2, IdleInventory.TotalCarwashMoney);
    }

    [Fact]
    public void Money_that_is_still_in_the_air_is_saved_already()
    {
        var spot = AddSpot<Spot>(Places);
        spot.AddSingleMoney(Pool.Take(Pieces.CarWashNote, spot.Object).Find<MoneyPiece>()!);
        // The note is not yet part of the spot's amount, but the count of the wallet already
        // includes it.
        Assert.Equal((0, 1), (spot.moneyAmount, Wallet.Count().GetCurrencyAmountBy(Currencies.CarWashMoney)));
    }

    [Fact]
    public void Money_at_a_spot_that_is_switched_off_is_paid_at_the_end()
    {
        var spot = AddSpot<Spot>(Places);
        spot.AddMoneyOnInstant(Money);
        spot.Object.Active = false;
        // Money that arrives while the spot is inactive has to be added to the 50 that lie there.
        spot.AddMoney(spot.Object, Money);
        Assert.Equal(2 * Money, Wallet.Count().GetCurrencyAmountBy(Currencies.CarWashMoney));
        Assert.Equal(2 * Money, spot.moneyAmount);
        Reopen();
        Assert.Equal(2 * Money, IdleInventory.TotalCarwashMoney);
    }

    [Fact]
    public void A_one_time_prize_can_be_taken_once_while_the_configuration_offers_it()
    {
        var (seen, taken) = (new List<bool>(), new List<bool>());
        // Not offered, offered for the first time, and offered again after it was taken: only the
        // middle case may show and pay.
        foreach (bool isOffered in new[] { false, true, true })
        {
            LaundryRemoteConfig.Current.oneTimePrizeConfigs["map_selection_money_1"] = new() { givenMoney = Money, isActive = isOffered };
            var prize = AddSpot<OneTimeMoneyPrize>(Places);
            prize.Resolve();
            seen.Add(prize.Object.Active);
            prize.Object.Active = false;
            // Opened after being switched off, so that CollectMoney is also tried on a prize that
            // Resolve did not show.
            prize.TweenOpen();
            taken.Add(prize.CollectMoney());
            Reopen();
            // In the third turn the 50 are those of the second, kept by the save; a prize paid
            // twice would make 100.
            Assert.Equal(isOffered ? Money : 0, IdleInventory.TotalCarwashMoney);
        }
        Assert.Equal([false, true, false], taken);
        Assert.Equal(taken, seen);
    }

    [Fact]
    public void Whoever_quits_before_the_first_money_arrives_can_still_buy_the_first_building()
    {
        var pile = AddStartingMoney();
        Assert.Equal(50, pile.totalMoneyInside);
        // The pile is marked as taken although nothing has reached the wallet.
        Preferences.SetInt("starting_money", 1); // taken, and then the power failed
        Scenes.Destroy(pile.Object);
        World.Step();
        Preferences.Flush();
        AddStartingMoney();
        // The wallet is filled up to the price of the first building, 47, and not to the 50 of the
        // pile; no new pile appears either.
        Assert.Equal(47, IdleInventory.TotalCarpetMoney);
        Assert.Null(Scenes.FindFirst<StartingMoney>());
    }

    /// <summary>Which he has spent before it is looked at whether he can pay for the first building.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_owns_the_first_building_gets_none_of_the_first_money_twice(bool isGiven)
    {
        var pile = AddStartingMoney();
        var first = pile.openingObjectToCollect;
        // Taking one item sends the whole 50 to the wallet, which the next line waits for.
        pile.TakeLastItem();
        World.WaitUntil(() => IdleInventory.TotalCarpetMoney == 50, 2.5f);
        IdleInventory.SpendMoney(47, Currencies.CarpetMoney);
        // Two ways of owning the building: unlocked without payment, or with its price of 47 paid
        // in full but not yet unlocked.
        if (isGiven) first.UnlockBuildingWithSave();
        else first.persistData.cost.paidAmount = 47;
        World.RunUntilPaid();
        // 50 less 47. Looking only at whether the wallet can pay for the building would fill it up
        // again here.
        Assert.Equal(3, IdleInventory.TotalCarpetMoney);
    }

    static T AddSpot<T>(int places, Action<T>? setFields = null) where T : Spot, new() => Scenes.Create("Spot", null, made => made.Add<T>(it =>
    {
        it.points = [.. Enumerable.Range(0, places).Select(_ => Scenes.Create("Place", made))];
        it.storageCurrency = Pieces.CarWashNote;
        it.keepKey = it is OneTimeMoneyPrize ? "" : "spot";
        // Runs last, so a test can override the fields above or subscribe to events.
        setFields?.Invoke(it);
    }));

    /// <summary>
    /// Builds the first building, at a price of 47, and a pile that refers to it. Two steps then
    /// let the pile fill up, or vanish if the money was taken before.
    /// </summary>
    StartingMoney AddStartingMoney()
    {
        var item = new BuildingItem { id = "first", cost = new() { costType = CostType.Currency, currency = Currencies.CarpetMoney, amount = 47 } };
        var building = Scenes.Create("Building", build: made =>
        {
            // The id contains the instance, so a second call makes a different building that
            // inherits no purchase from the first.
            made.Add<UniqueMonoBehaviour>(it => it.uniqueId = $"first {made.InstanceId}");
            made.Add<Building>(it => it.buildingItem = item);
        }).Find<Building>()!;
        var pile = AddStorage<StartingMoney>(0, slots: 4, setFields: it =>
        {
            it.currencies = [Currencies.CarpetMoney];
            it.openingObjectToCollect = building;
        });
        World.Step(2);
        return pile;
    }
}
