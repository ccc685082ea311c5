/*
 * Checks the wallet and what money buys: earning, spending, boosts, workers, character upgrades,
 * and how these survive a restart. The tests act through the static IdleInventory and look into
 * Wallet where they need its state or shop entries. Reopen from the base class plays the restart,
 * so whatever is read after it has come from saved data. Remote settings are changed first and
 * take effect when they are loaded or initialized.
 */
namespace Quenvar.Tests;

public sealed class WalletTests : WorldWithWallet
{
    [Fact]
    public void Nobody_pays_more_than_he_has()
    {
        IdleInventory.EarnMoney(30);
        // SpendMoney returns what was really paid, here 30 of 100. The tuple is evaluated from
        // left to right, so the total is read after the payment.
        Assert.Equal((30, 0), (IdleInventory.SpendMoney(100), IdleInventory.TotalMoney));
        Assert.Equal(0, IdleInventory.SpendMoney(5, Currencies.DirtyCloth)); // which is none
    }

    [Fact]
    public void Each_change_of_the_wallet_is_told_once()
    {
        int changes = 0;
        IdleInventory.onMoneyChange += () => changes++;
        IdleInventory.EarnMoney(30);
        IdleInventory.SpendMoney(10);
        Assert.Equal(2, changes);
    }

    [Fact]
    public void The_richest_player_stays_so()
    {
        IdleInventory.EarnMoney(int.MaxValue - 5, Currencies.Diamond);
        // The plain sum would pass int.MaxValue by 5 and wrap round to a negative amount; the
        // wallet stops at the limit instead.
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        Assert.Equal(int.MaxValue, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void A_price_can_be_paid_with_as_much_of_its_own_currency()
    {
        // Each currency is paired with its enum value because CanBuy can be asked with either, and
        // both must look at the same purse.
        var kinds = new[]
        {
            (Currencies.Money, CurrencyType.Money), (Currencies.Diamond, CurrencyType.Diamond),
            (Currencies.Ticket, CurrencyType.Ticket), (Currencies.CarpetMoney, CurrencyType.CarpetMoney),
        };
        // The amounts differ (10, 20, 30, 40), so a mix-up of two currencies would fail one of the
        // checks below.
        for (int i = 0; i < kinds.Length; i++) IdleInventory.EarnMoney(10 * (i + 1), kinds[i].Item1);
        for (int i = 0; i < kinds.Length; i++)
        {
            var (currency, type) = kinds[i];
            int price = 10 * (i + 1);
            Assert.Equal((true, true), (IdleInventory.CanBuy(currency, price), IdleInventory.CanBuy(type, price)));
            Assert.Equal((false, false), (IdleInventory.CanBuy(currency, price + 1), IdleInventory.CanBuy(type, price + 1)));
        }
        IdleInventory.EarnMoney(7, Currencies.CarWashMoney);
        Assert.False(IdleInventory.CanBuy(CurrencyType.CarWashMoney, 1)); // which only the car wash takes
    }

    [Theory]
    [InlineData(20, 60)]
    [InlineData(15, 57)]
    public void Worn_clothes_boost_an_income_as_much_when_it_is_paid_coin_by_coin(float extraPercent, int boosted)
    {
        Scenes.Create("Wardrobe", build: host => host.Add<InventoryController>());
        InventoryController.Instance.WardrobeItemProperties.extraIncome = extraPercent;
        IdleInventory.EarnMoney(50, hasBonus: true);
        // 50 with 15 percent more is 57.5, and the fraction is dropped: 57.
        Assert.Equal(boosted, IdleInventory.TotalMoney);

        // The delegate holds on to one BoostedIncome, which has to carry fractions from coin to
        // coin. At 15 percent a coin of 2 is worth 2.3; rounding each one down would give 50 in
        // the end, not 57.
        Func<int, int> payCoin = new BoostedIncome().Boost;
        Assert.Equal(boosted, Enumerable.Repeat(2, 25).Sum(payCoin));
        InventoryController.Instance.WardrobeItemProperties.extraIncome = 0;
        Assert.Equal(2, payCoin(2)); // other clothes take nothing back
    }

    [Fact]
    public void Many_earnings_cost_one_write_and_quitting_loses_none()
    {
        const float saveDelay = 5;
        int writes = 0;
        // Counts only the Renamed step of the inventory file, so one write counts once and other
        // files don't count.
        AtomicFiles.OnWriteStep = (path, step) => writes += path == PathOf(IdleFiles.Inventory) && step == WriteStep.Renamed ? 1 : 0;
        // Gets earlier changes written first, so that the count starts from a wallet with nothing
        // left to save.
        World.RunUntilSaved();
        writes = 0;
        for (int i = 0; i < 3; i++)
        {
            IdleInventory.EarnMoney(10);
            World.Run(1);
        }
        // The delay runs from the first earning and is not prolonged by later ones. Three seconds
        // have passed, so nothing may be written for another 1.9, and the single write follows
        // within the next 0.2.
        World.AssertStays(() => writes == 0, saveDelay - 3 - 0.1f);
        World.WaitUntil(() => writes == 1, 0.2f);
        IdleInventory.EarnMoney(5);
        // No time passes after the last 5 are earned, so they survive only if closing the wallet
        // saves them: 30 + 5 = 35.
        Reopen();
        Assert.Equal(35, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Workers_get_dearer_until_all_places_are_taken()
    {
        var dirty = Wallet.idleReferences.workerShopItems[0];
        IdleInventory.EarnMoney(10_000);
        var prices = new List<int>();
        while (!dirty.IsReallyMax)
        {
            prices.Add(dirty.Price);
            // IsMax already holds from the third worker on, but buying still works up to the
            // fifth, where IsReallyMax ends the loop.
            Assert.Equal(dirty.boughtCount >= 3, dirty.IsMax);
            Assert.True(IdleInventory.BuyWorker(new() { IdleItem = dirty.item, price = dirty.Price }, isFree: false));
        }
        Assert.Equal([140, 300, 900, 1750, 2550], prices);
        // The five prices add up to 5640. The price shown afterwards is 840, so it must not be
        // read as one more step of the list.
        Assert.Equal((5, 10_000 - 5640, 840), (IdleInventory.WorkerCount, IdleInventory.TotalMoney, dirty.Price));
        Assert.False(IdleInventory.BuyWorker(new() { IdleItem = dirty.item, price = 20_000 }, isFree: false));
    }

    [Fact]
    public void Workers_who_came_in_a_pack_make_the_next_one_no_dearer_even_after_a_restart()
    {
        OpenPacks();
        AdditionalWorkerHandler.BuyAdditionalWorker();
        // The worker from the pack counts as bought, yet the price stays at the 140 of a first
        // worker; a paid one would have raised it to 300.
        Assert.Equal((1, 140), (Wallet.idleReferences.workerShopItems[0].boughtCount, Wallet.idleReferences.workerShopItems[0].Price));
        Reopen();
        OpenPacks();
        Assert.Equal((1, 140), (Wallet.idleReferences.workerShopItems[0].boughtCount, Wallet.idleReferences.workerShopItems[0].Price));

        static void OpenPacks()
        {
            // The packs must be switched on before Initialize, both at the start and again after
            // the restart.
            LaundryRemoteConfig.Current.extraWorkerConfigs.isActive = true;
            AdditionalWorkerHandler.Initialize();
        }
    }

    [Fact]
    public void The_player_learns_only_what_he_can_pay()
    {
        IdleInventory.EarnMoney(1000);
        // The price comes from the caller. One coin too much is refused and costs nothing, as the
        // 780 left after the second call shows: 1000 - 220.
        Assert.False(IdleInventory.UpgradeCharacterLevel(Characters.Player, 1001, CharacterLevelUpgradeType.CollectCapacity, isFree: false));
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 220, CharacterLevelUpgradeType.CollectCapacity, isFree: false));
        Assert.Equal((7, 780), (IdleInventory.GetCharacterData(Characters.Player).collectCapacity, IdleInventory.TotalMoney));
    }

    [Fact]
    public void The_players_upgrades_end_with_their_last_level()
    {
        var you = IdleInventory.GetCharacterData(Characters.Player);
        Assert.False(you.UpgradeLevel(CharacterLevelUpgradeType.Income)); // which he can't learn
        // Five steps lead to the last level; a sixth is refused and leaves the capacity at 32.
        for (int i = 0; i < 5; i++) Assert.True(you.UpgradeLevel(CharacterLevelUpgradeType.CollectCapacity));
        Assert.True(you.upgrades["CollectCapacity"].IsMaxLevel);
        Assert.False(you.UpgradeLevel(CharacterLevelUpgradeType.CollectCapacity));
        Assert.Equal(32, you.collectCapacity);
    }

    [Fact]
    public void A_saved_team_larger_than_the_configuration_allows_stays_and_ends_the_hiring()
    {
        // Written into the state directly, since the shop would stop selling before seven. The
        // saved counts must not be cut down on loading, but both entries report that they are
        // full.
        Wallet.state.characterShopItems["worker_dirty"].count = 7;
        Wallet.state.characterShopItems["worker_clean"].count = 6;
        Wallet.SaveData();
        Reopen();
        Assert.Equal([(7, true), (6, true), (0, false)], Wallet.idleReferences.workerShopItems.Select(entry => (entry.boughtCount, entry.IsMax)));
    }

    [Fact]
    public void Fetched_levels_change_and_extend_those_that_ship_but_leave_no_gap()
    {
        // The shipped levels are laid under the fetched ones. Level 7 is left out on purpose, so 8
        // can't be reached and is dropped, leaving six levels that cost 10 to 60.
        var levels = LaundryRemoteConfig.Current.characters["you"][PlovikStudio.RemoteConfigs.IdleRemotePropertyType.StackDuration];
        levels.Clear();
        foreach (int level in new[] { 1, 2, 3, 4, 5, 6, 8 })
            levels[level] = new() { Cost = level * 10, CostType = level == 6 ? CostType.Rewarded : null };
        Wallet.LoadRemoteConfig();

        var own = IdleInventory.GetCharacterData(Characters.Player).upgrades["StackDuration"].upgrades;
        Assert.Equal([10, 20, 30, 40, 50, 60], own.Select(upgrade => upgrade.cost.amount));
        // The fetched entry names only a cost, so level 1 keeps its shipped value and its payment
        // in currency.
        Assert.Equal((0.28f, CostType.Currency), (own[0].value, own[0].cost.costType));
        // Level 6 has no shipped counterpart: its value stays 0, and its cost of 60 also becomes
        // the reward amount.
        Assert.Equal((0f, CostType.Rewarded, 60), (own[5].value, own[5].cost.costType, own[5].cost.rewardAmount));
        Assert.All(own, upgrade => Assert.Same(Currencies.Money, upgrade.cost.currency));

        var dirty = IdleInventory.GetCharacterData(Characters.DirtyClothesCarrier);
        var clean = IdleInventory.GetCharacterData(Characters.CleanClothesCarrier);
        // The two carriers must not share an upgrade object, or a level gained by one would show
        // up in the other.
        Assert.NotSame(dirty.upgrades["CollectCapacity"], clean.upgrades["CollectCapacity"]);
        Assert.Single(clean.upgrades["CollectCapacity"].upgrades);
    }
}
