using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;
using _Game.Scripts.WorkerSpeedBoostSystem;
using PlovikStudio.RemoteConfigs;

namespace Quenvar.Tests;

/// <summary>What the carpet shop is paid, and what it sells: everything has its own price and does what it promises.</summary>
public sealed class CarpetTradeTests : CarpetRun
{
    static CarpetCheckout Checkout => FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);

    [Fact]
    public void Each_kind_of_carpet_pays_its_own_price()
    {
        Enter();
        var configs = LaundryRemoteConfig.Current;
        (configs.moneyCountPerCarpet, configs.moneyCountPerVipCarpet) = (1, 2);
        (configs.moneyCountPerBugCarpet, configs.moneyCountPerRepairCarpet) = (3, 4);
        var counter = FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp);
        var paid = new List<int>();
        foreach (var carpet in Pieces.CleanCarpets)
        {
            counter.checkOutInputStorage.AddItemInstantly(Pool.Take(carpet));
            counter.checkOutInputStorage.checkOutOutputStorage.TakeLastItem();
            World.RunUntilPaid();
            paid.Add(counter.currencyStorage.items.Count - paid.Sum());
        }
        Assert.Equal([1, 2, 3, 4], paid);
    }

    [Fact]
    public void Whoever_washes_his_carpet_himself_pays_for_it_and_a_better_machine_is_faster()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarpetSelfService);
        int price = LaundryRemoteConfig.Current.moneyCountPerSelfCarpet * LaundryRemoteConfig.Current.moneyValueInSelfCarpetMachines;
        WaitForPayment();
        Restart();
        Arrive();
        WaitForPayment();
        var machine = FindBuilding<SelfCarpetMachine>(Buildings.CarpetSelfMachine1);
        float speed = machine.cleaner.SpeedScale;
        IdleInventory.EarnMoney(100_000, Currencies.CarpetMoney);
        machine.UpgradeLevel();
        Assert.InRange(machine.cleaner.SpeedScale, speed * 1.1f, speed * 5);

        World.WaitUntil(() => !machine.carpetSelfCustomerBrain, 40);
        World.WaitUntil(() => machine.carpetSelfCustomerBrain, 40);
        int before = CountMoney();
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        World.RunUntilPaid();
        Assert.Equal(before + price, CountMoney()); // who still waited has paid, too

        static int CountMoney() =>
            FindBuilding<SelfCarpetMachine>(Buildings.CarpetSelfMachine1).currencyStorage.totalMoneyInside + IdleInventory.TotalCarpetMoney;

        void WaitForPayment() => World.WaitUntil(
            () => FindBuilding<SelfCarpetMachine>(Buildings.CarpetSelfMachine1).currencyStorage.totalMoneyInside == price, 60);
    }

    [Fact]
    public void Each_upgrade_is_sold_for_its_prices_until_its_last_level_and_all_together_are_a_goal()
    {
        Enter();
        var camera = CameraHandler.Current.MainVCam;
        var view = (camera.FollowOffset, camera.Object.LocalEulerAngles);
        CarpetManager.Instance.carpetUpgradePanel.Open();
        World.RunUntilWindowsRest();
        Assert.NotEqual(view, (camera.FollowOffset, camera.Object.LocalEulerAngles));
        var rows = Scenes.FindAll<CarpetUpgradeUI>(includesInactive: true);
        Assert.DoesNotContain(rows, static row => row.cost.Control.TryPress()); // without money
        IdleInventory.EarnMoney(100_000, Currencies.CarpetMoney);
        var (announced, levels, reports) = (0, 0, new HashSet<string>());
        BusinessPurchases.onBought += (price, _) => announced += price;
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name => reports.UnionWith(name.StartsWith("carpet:you:") ? [name] : []);
        foreach (var row in rows)
        {
            var sold = CarpetUpgrades.ConfigurationOf(row.upgradeType)!.Value;
            int before = IdleInventory.TotalCarpetMoney;
            for (int i = 0; i < sold.valuesPerLevel.Count; i++)
            {
                Assert.Equal($"${sold.costsPerLevel[i]}", row.cost.Text.Text);
                Press(row.cost.Control);
            }
            Assert.False(row.cost.Control.TryPress());
            Assert.Equal(("MAX", false), (row.cost.Text.Text, row.rewardedButton.Object.Active));
            Assert.Equal(sold.costsPerLevel.Sum(), announced);
            announced = 0;
            levels += sold.valuesPerLevel.Count;
            Assert.Equal((sold.valuesPerLevel.Count, sold.costsPerLevel.Sum()),
                (CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(row.upgradeType), before - IdleInventory.TotalCarpetMoney));
        }
        Assert.Equal(levels, reports.Count);
        Assert.True(GameEndController.Instance.IsCarpetEndWithoutBuildings);
        Ui.CloseTop();
        World.WaitUntil(() => Vector3.Distance(view.FollowOffset!.Value, camera.FollowOffset!.Value) < 0.01f
            && Vector3.Distance(view.LocalEulerAngles, camera.Object.LocalEulerAngles) < 0.01f, 4);
    }

    [Theory]
    [InlineData("watched", 1)]
    [InlineData("closed", 0)]
    public void An_upgrade_can_be_had_for_an_ad_that_is_watched_to_its_end(string answer, int level)
    {
        Enter($$"""{ "services": { "ads": { "answers": ["{{answer}}"] } } }""");
        CarpetManager.Instance.carpetUpgradePanel.Open();
        World.RunUntilWindowsRest();
        var row = CarpetManager.Instance.carpetUpgradePanel.carpetUpgradeUis[0];
        World.WaitUntil(() => row.rewardedButton.IsEnabled, 10);
        Press(row.rewardedButton);
        World.Run(10); // the ad's time
        Assert.Equal((level, 0), (CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(row.upgradeType), IdleInventory.TotalCarpetMoney));
        Assert.Equal($"Level {level + 1}", row.boxes.Text!.Text);
    }

    [Fact]
    public void What_the_configuration_sells_for_ads_wants_that_the_player_stops_there_for_each_of_them()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.buildings[Buildings.CarpetArea1.id] =
            new() { [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 2, CostType = CostType.Rewarded } } };
        Arrive();
        AdsManager.isSkippingRewardedAd = true;
        int spent = 0;
        IdleInventory.onSpent += (_, amount) => spent += amount;
        var (station, aside) = (FindBuilding<CarpetArea>(Buildings.CarpetArea1), Brain.Position);
        var sign = station.dropZone!;
        Assert.Equal("0/2", sign.zoneUI.rewardText!.Text);
        WalkUntil(sign.Position, () => sign.zoneUI.rewardText.Text == "1/2", 20);
        World.AssertStays(() => !station.IsUnlocked, 3);
        PlayerMovement.Current.agent.PlaceAt(aside);
        World.Step(5);
        WalkUntil(sign.Position, () => station.IsUnlocked, 20);
        Assert.Equal(0, spent);
    }

    [Fact]
    public void Carpets_are_taken_in_only_while_somebody_serves()
    {
        Enter();
        var (customers, taken) = (CarpetCustomerController.Instance, Checkout.checkOutInputStorage.checkOutOutputStorage.items);
        var aside = Brain.Position;
        customers.StartSpawning();
        WaitForCustomer();
        World.AssertStays(() => taken.Count == 0, 3);
        PlayerMovement.Current.agent.PlaceAt(Checkout.scalerZone.Position);
        World.WaitUntil(() => taken.Count == 1, 5);
        PlayerMovement.Current.agent.PlaceAt(aside);
        World.Step(5);
        WaitForCustomer();
        World.AssertStays(() => taken.Count == 1, 3);
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() => taken.Count == 2, 5);

        void WaitForCustomer() => World.WaitUntil(() => customers.carpetCustomerRoad.checkoutPoint.hasCustomerArrived, 20);
    }

    [Fact]
    public void Hired_staff_is_there_after_a_restart_and_as_strong_as_it_was_trained()
    {
        Enter();
        Checkout.OnCashierBought(popFx: false);
        foreach (var type in new[] { CarpetUpgradeType.WorkerCount, CarpetUpgradeType.WorkerCapacity, CarpetUpgradeType.WorkerSpeed })
            CarpetUpgradeController.Instance.OnCarpetUpgraded(type, CostType.Currency);
        float speed = CarpetUpgrades.ConfigurationOf(CarpetUpgradeType.WorkerSpeed)!.Value.valuesPerLevel[1];
        Assert.Equal(speed, Assert.Single(Scenes.FindAll<CarpetWorkerBrain>()).Agent.Speed);
        Restart();
        Arrive();
        Assert.True(Checkout.hasCashier);
        var carrier = Assert.Single(Scenes.FindAll<CarpetWorkerBrain>());
        Assert.Equal(speed, carrier.Agent.Speed);
        for (int i = 0; i < 3; i++) Checkout.checkOutInputStorage.AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[0]));
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 2, 20);
        WorkerBoostHandler.OnBoostBought();
        Assert.True(carrier.Agent.Speed > speed);
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 3, 20);
    }

    [Fact]
    public void Gifts_are_paid_in_the_shops_own_money_and_boots_make_the_player_faster_for_a_while()
    {
        Enter();
        var offers = Scenes.FindFirst<RewardOfferManager>(includesInactive: true)!;
        var configs = LaundryRemoteConfig.Current;
        float speed = Brain.ForwardSpeed;
        offers.EarnRewardedForFree(RewardOfferType.CarpetMoneyBag);
        offers.EarnRewardedForFree(RewardOfferType.CarpetSpeedBoost);
        MenuManager.Instance.EarnCurrency(Brain.Object, 100); // laundry money, such as a quest gives
        World.RunUntilPaid();
        int money = configs.carpetMoneyBagEarnValue + (int)(100 * configs.carpetMoneyExchangeRate);
        Assert.Equal((money, speed * configs.carpetSpeedBoostValue), (IdleInventory.TotalCarpetMoney, Brain.ForwardSpeed));
        World.Stick = Vector2.UnitY;
        World.Step();
        Assert.Equal(Brain.ForwardSpeed, PlayerMovement.Current.AppliedMovementVector.Length(), 0.01f);
        World.Stick = default;
        offers.EarnRewardedForFree(RewardOfferType.CarpetSpeedBoost); // the time begins anew
        World.AssertStays(() => Brain.ForwardSpeed > speed, configs.carpetSpeedBoostDuration - 1);
        World.WaitUntil(() => Brain.ForwardSpeed == speed, 2);
        offers.EarnRewardedForFree(RewardOfferType.CarpetSpeedBoost);
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Assert.Equal(speed, Brain.ForwardSpeed);
    }
}
