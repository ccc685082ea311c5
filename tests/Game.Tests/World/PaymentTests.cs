/*
 * Plays the purchase of buildings for several currencies or in the store, inside the whole game.
 * StartWithQuickPayment brings the game to the laundry and shortens paying, and AddBuilding puts a
 * building with a sign at Place, where a ZoneVisitor starts the payment. Tests move the visitor
 * between Place and Aside and compare wallet, paymentHolder and sign. To look at saved state they
 * dispose World, start again and add the building under the same save id. Purchases in the store
 * go through AddBuildingForStore and Buy, with the answers of the store given in the settings.
 */
using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using ZandrelIAP;
using ZandrelSDK;
using Building = _Game.Scripts.BuildingSystem.Building;
using Cost = _Game.Scripts.BuildingSystem.Cost;
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;
using IAPProductType = ZandrelSDK.DataModels.IAPProductType;

namespace Quenvar.Tests;

/// <summary>Buildings that are paid in several currencies or in the store, in the whole game.</summary>
public sealed class PaymentTests : GameRun
{
    const int Money = 2000;
    /// <summary>
    /// Replaces the configured spending time, so that a payment is over within a test but can still
    /// be interrupted halfway.
    /// </summary>
    const float PaySeconds = 0.2f;

    /// <summary>
    /// Static fields are set in the order of the text, and Aside is computed from Place, so Place
    /// has to come first.
    /// </summary>
    static readonly Vector3 Place = new(0, 0, 200), Aside = Place + new Vector3(3, 0, 0);

    [Fact]
    public void All_currencies_of_a_price_are_paid_side_by_side_while_somebody_stands_there()
    {
        StartWithQuickPayment();
        AddBuilding(new Cost("money", 1200), new Cost("diamond", 600));
        IdleInventory.EarnMoney(Money);
        IdleInventory.EarnMoney(Money, Currencies.Diamond);
        var walker = ZoneVisitor.CreateAt(Aside);
        World.AssertStays(() => IdleInventory.TotalMoney == Money, 0.1f);

        // The visitor waits for BuySeconds before money flows, then stays for about 60 percent of
        // the payment, which leaves both prices partly paid.
        StandAt(walker, Place, ZoneProps.BuySeconds + 0.6f * PaySeconds);
        StandAt(walker, Aside, 0.1f);
        var left = (IdleInventory.TotalMoney, IdleInventory.TotalDiamond);
        // Between 100 and 1199 of the 1200 are gone, and between 50 and 599 of the 600 diamonds:
        // both have begun and neither is finished.
        Assert.InRange(left.TotalMoney, Money - 1199, Money - 100);
        Assert.InRange(left.TotalDiamond, Money - 599, Money - 50);
        World.AssertStays(() => (IdleInventory.TotalMoney, IdleInventory.TotalDiamond) == left, 1);
    }

    [Fact]
    public void Whoever_comes_without_money_pays_once_he_comes_again_with_some()
    {
        StartWithQuickPayment();
        var building = AddBuilding(new Cost("money", 1200));
        var walker = ZoneVisitor.CreateAt(Place);
        // He has to be in the zone before there is money, so that the visit begins with an empty
        // wallet.
        World.Run(0.1f);
        IdleInventory.EarnMoney(Money);
        // Money that comes while he stands there does not start the payment; only leaving and
        // entering again does.
        World.AssertStays(() => IdleInventory.TotalMoney == Money, 3);
        StandAt(walker, Aside, 0.1f);
        StandAt(walker, Place, 2);
        Assert.True(building.IsUnlocked);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Paying_is_heard_until_the_player_goes_or_the_sign_does(bool isSignGone)
    {
        StartWithQuickPayment();
        var building = AddBuilding(new Cost("money", 1200));
        IdleInventory.EarnMoney(Money);
        var walker = ZoneVisitor.CreateAt(Place);
        World.WaitUntil(() => Audio.IsPlaying("money_spend"), 2);
        // Hiding the sign has to stop the sound as well, although the visitor has not moved.
        if (isSignGone) building.paymentZone.Object.Active = false;
        else walker.Position = Aside;
        World.WaitUntil(() => !Audio.IsPlaying("money_spend"), 0.1f);
        // Both interruptions come before the 1200 are paid in full.
        Assert.False(building.IsUnlocked);
    }

    [Fact]
    public void A_sign_shows_what_is_left_of_each_currency_and_ticks_those_that_are_paid()
    {
        StartWithQuickPayment();
        var building = AddBuilding(new Cost("money", 1200), new Cost("diamond", 5));
        var sign = building.paymentZone;
        IdleInventory.EarnMoney(800);
        IdleInventory.EarnMoney(5, Currencies.Diamond);
        ZoneVisitor.CreateAt(Place);
        // The 800 are used up with 400 still missing, while all 5 diamonds are paid, so one row is
        // open and the other done.
        World.WaitUntil(() => IdleInventory.TotalMoney == 0, 2);
        Assert.Equal(400.ToKiloFormat(), sign.currencyGroups.Find(row => row.currencyID == "money")!.currencyText.Text);
        Assert.Equal(building.paymentHolder.Progress, sign.fillImage.FillShare);
        Assert.Equal(["diamond"], sign.currencyGroups.Where(row => row.checkMark.Object.Active).Select(row => row.currencyID));
    }

    [Fact]
    public void A_building_opens_with_the_last_coin_of_its_price_and_everybody_hears_it_once()
    {
        StartWithQuickPayment();
        var building = AddBuilding(new Cost("money", 1200), new Cost("diamond", 5));
        var (heard, reports) = (new List<string>(), new List<string>());
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        // Three listeners share one list: the building's own event, the one for all buildings, and
        // the report of the purchase. Their order is part of what is asserted.
        building.onUnlocked.Add(() => heard.Add("own"));
        BuildingEvents.onBuildingUnlocked += unlocked => heard.Add(unlocked.BuildingKey);
        BusinessPurchases.onBought += (price, _) => heard.Add($"{price}");
        IdleInventory.EarnMoney(Money);
        // One diamond short of the price, so the building must stay closed for two seconds even
        // though the money suffices.
        IdleInventory.EarnMoney(4, Currencies.Diamond);
        var walker = ZoneVisitor.CreateAt(Place);
        World.AssertStays(() => !building.IsUnlocked, 2);

        IdleInventory.EarnMoney(1, Currencies.Diamond);
        StandAt(walker, Aside, 0.1f);
        // The last diamond came while he stood there, so he has to enter the zone again before it
        // is taken.
        StandAt(walker, Place, 2);
        Assert.Equal((Money - 1200, 0), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond));
        // Each is heard once. The last entry is the sum over both currencies, 1200 + 5.
        Assert.Equal(["own", "vault", "1205"], heard);
        Assert.False(building.paymentZone.Object.Active);
        Assert.Single(reports, report => report.EndsWith("vault:unlock:money:no_level"));
    }

    /// <summary>The process dies between two regular saves of what was paid.</summary>
    [Fact]
    public void A_killed_game_has_lost_nothing_that_was_paid()
    {
        StartWithQuickPayment();
        IdleInventory.EarnMoney(Money);
        World.RunUntilSaved();
        // Pays one tick without a visitor, which leaves the price partly paid.
        AddBuilding(new Cost("money", 1200)).paymentHolder.OnPayTick();
        int paid = Money - IdleInventory.TotalMoney;
        Assert.InRange(paid, 1, 1199);
        World.RunUntilSaved();
        // The copy is taken while the game still runs and takes the place of the folder after
        // Dispose, so that whatever closing writes is thrown away, as if the process had been
        // killed.
        string saves = Folders.Saves, copy = saves + "-copy";
        CopyFolder(saves, copy);
        World.Dispose();
        Directory.Delete(saves, true);
        Directory.Move(copy, saves);

        StartWithQuickPayment();
        // What is missing in the wallet has to be in paidAmounts, so the two must come from the
        // same moment; together they are 2000 again.
        Assert.Equal(Money, IdleInventory.TotalMoney + AddBuilding(new Cost("money", 1200)).paymentHolder.paidAmounts["money"]);
    }

    /// <summary>No money changes hands, which would be saved in any case.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_is_given_or_offered_is_still_so_after_a_crash(bool isGiven)
    {
        StartWithQuickPayment();
        var building = AddBuilding(isOnOffer: false, new Cost("money", 1200));
        World.RunUntilSaved();
        if (isGiven) building.SetUnlocked();
        else building.SetAvailable();
        World.RunUntilSaved();
        // Frozen before Dispose, so closing the game cannot add what the regular save had missed.
        SaveStore.Freeze();
        World.Dispose();
        StartWithQuickPayment();
        building = AddBuilding(isOnOffer: false, new Cost("money", 1200));
        Assert.Equal((isGiven, !isGiven), (building.IsUnlocked, building.IsAvailable));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_lock_over_what_is_sold_goes_when_that_comes_on_offer(bool hasSeveralCurrencies)
    {
        StartWithQuickPayment();
        // Both kinds of building are used through the same interface: one with a list of costs, or
        // one of the scene's own.
        IBuilding building = hasSeveralCurrencies
            ? AddBuilding(isOnOffer: false, new Cost("money", 1200))
            : CurrentScene.Find(Buildings.LaundryExpansion);
        var padlock = LockGroup.HangFor(building, building.LockedTransform, PaymentProps.MakeLockSettings("Later"));
        Assert.Equal("Later", padlock.text.Text);
        World.AssertStays(() => padlock.Object.Active, 1);
        building.MakeBuildingAvailableWithCamera();
        // The offer follows the camera, hence the wait; the lock has to be gone along with it.
        World.WaitUntil(() => building.IsAvailable && !padlock.Object.Active, 10);
    }

    [Theory, InlineData(1500), InlineData(800)]
    public void A_paid_building_stays_bought_when_its_price_changes(int newPrice)
    {
        StartWithQuickPayment();
        IdleInventory.EarnMoney(Money);
        var building = AddBuilding(new Cost("money", 1200));
        ZoneVisitor.CreateAt(Place);
        World.WaitUntil(() => building.IsUnlocked, 2);
        World.Dispose();
        StartWithQuickPayment();
        // At a new price of 1500 the 1200 paid would not suffice, so ownership has to come from
        // the save and not be worked out again.
        Assert.True(AddBuilding(new Cost("money", newPrice)).IsUnlocked);
    }

    [Fact]
    public void Whoever_has_paid_more_than_a_new_price_owns_the_building()
    {
        StartWithQuickPayment();
        IdleInventory.EarnMoney(1000);
        ZoneVisitor.CreateAt(Place);
        AddBuilding(new Cost("money", 1200));
        // 1000 of 1200 are paid, so the building is still closed when the game ends.
        World.WaitUntil(() => IdleInventory.TotalMoney == 0, 2);
        World.Dispose();
        StartWithQuickPayment();
        // The 1000 already cover the new price of 800, so it opens as soon as it is added, without
        // another visit.
        Assert.True(AddBuilding(new Cost("money", 800)).IsUnlocked);
    }

    [Fact]
    public void What_the_store_does_not_sell_stays_on_offer()
    {
        // The store uses up one answer per purchase: the first fails, the second succeeds.
        StartWithQuickPayment("""{ "services": { "store": { "answers": ["failed", "done"] } } }""");
        var building = AddBuildingForStore();
        Buy(building);
        Assert.False(building.IsUnlocked);
        Buy(building);
        Assert.True(building.IsUnlocked);
    }

    [Fact]
    public void What_the_store_has_sold_stays_bought_and_is_not_sold_again()
    {
        StartWithQuickPayment(GenerousStore);
        Buy(AddBuildingForStore());
        World.Dispose();
        StartWithQuickPayment(GenerousStore);
        var building = AddBuildingForStore();
        Assert.True(building.IsUnlocked);
        // The button of an owned building must not start a purchase, which the indicator would
        // show at once.
        building.OnBuyButtonClicked();
        Assert.False(building.activityIndicator.Active);
    }

    void StandAt(ZoneVisitor walker, Vector3 place, float seconds)
    {
        walker.Position = place;
        World.Run(seconds);
    }

    /// <summary>Impatiently.</summary>
    void Buy(NonconsumableBuilding building)
    {
        // The second press comes while the first purchase is pending and must not ask the store
        // again. In the test with a failing store it would use up the answer "done" too early.
        for (int press = 0; press < 2; press++) building.OnBuyButtonClicked();
        Assert.True(building.activityIndicator.Active);
        World.RunUntilWindowsRest();
        Assert.False(building.activityIndicator.Active);
    }

    void StartWithQuickPayment(string settings = PlainSettings)
    {
        Start(settings);
        World.WaitUntil(() => SceneManager.loadedScenes.Contains(SceneType.Laundry), 20);
        // Set after every start, since a new game does not keep the shortened time.
        LaundryRemoteConfig.Current.dropZoneSpendDuration = PaySeconds;
    }

    static Building AddBuilding(params Cost[] price) => AddBuilding(isOnOffer: true, price);

    static Building AddBuilding(bool isOnOffer, params Cost[] price)
    {
        var building = Scenes.Create("Vault", null, made =>
        {
            made.Position = Place;
            return made.Add<Building>(it =>
            {
                // The same id in all sessions, so that a building added after a restart finds what
                // was paid before.
                it.buildingKey = it.paymentHolder.saveID = "vault";
                it.cameras = BusinessBuilder.Shared.cameraHandler;
                it.paymentHolder.unlockCost.AddRange(price);
                it.paymentZone = PaymentProps.AddPaymentZone(made.AddEmpty("Sign", default), "Kennel", Currencies.Money, Currencies.Diamond);
            });
        });
        building.Resolve();
        // Comes after Resolve. Without an offer the state stays as it was resolved, so a test can
        // see what the save has brought.
        if (isOnOffer) building.SetAvailable();
        return building;
    }

    /// <summary>
    /// The product has to be known under one id to the outside store, the adapter and the shared
    /// settings before the building resolves its dependencies.
    /// </summary>
    static NonconsumableBuilding AddBuildingForStore()
    {
        const string id = "com.plovikstudio.quenvar.vault";
        OutsideServices.Current.Store!.Products = [new(id, ProductKind.Lasting, 1, "Vault")];
        Zandrel.IAPAdapter!.SetProducts([new IAPProduct(id, IAPProductType.NonConsumable)]);
        var product = new ProductIDContainer(id, IAPProductType.NonConsumable, containsNoAds: false, "vault");
        SharedSettings.Find<IAPSettings>()!.productList.Add(product);
        var building = Scenes.Create("Vault", null, made => made.Add<NonconsumableBuilding>(it =>
        {
            it.buildingKey = "vault";
            it.productIdContainer = product;
            it.activityIndicator = Scenes.CreateInactive("Waiting", made);
            it.waitZone = PaymentProps.AddSnapZone<CarwashBuildingBuyZone, NonconsumableBuilding>(
                made.AddEmpty("Sign", Place), "Kennel", Icons.Cart, 1);
        }));
        building.ResolveDependencies();
        return building;
    }

    /// <summary>
    /// Copies only the files directly in the folder, not its subfolders. A file that exists in the
    /// target makes File.Copy throw, so the target should be new.
    /// </summary>
    static void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }
}
