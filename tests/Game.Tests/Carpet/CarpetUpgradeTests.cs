/*
 * Checks the shop's upgrades: their price lists, the window that sells them, the button and its
 * mark, and what a save keeps. CarpetUpgrades works out prices and level counts from the
 * configuration, while CarpetUpgradeController holds the levels reached, counted from 0.
 * OpenWindowWith puts money on the account before it opens the window, and EnterWithButton unlocks
 * the upgrade room and returns the mark. Tests that change the stored levels directly have to call
 * SaveData before they leave or restart.
 */
namespace Quenvar.Tests;

/// <summary>The window in which the carpet shop gets better, and its button.</summary>
public sealed class CarpetUpgradeTests : CarpetRun
{
    static CarpetUpgradePanel Window => CarpetManager.Instance.carpetUpgradePanel;

    static CarpetUpgradeController Upgrades => CarpetUpgradeController.Instance;

    [Fact]
    public void Each_upgrade_is_sold_for_its_prices_until_its_last_level()
    {
        OpenWindowWith(money: 100_000);
        int announced = 0;
        // Adds up the announced prices. It is set back to 0 for each row, so that it can be
        // compared with that row's own list.
        BusinessPurchases.onBought += (price, _) => announced += price;
        foreach (var row in Window.carpetUpgradeUis)
        {
            // An upgrade without a configuration would throw here, as the value of a missing one
            // is read.
            var (before, prices) = (IdleInventory.TotalCarpetMoney, CarpetUpgrades.ConfigurationOf(row.upgradeType)!.Value.costsPerLevel);
            announced = 0;
            foreach (int price in prices)
            {
                Assert.Equal($"${price}", row.cost.Text.Text);
                Press(row.cost.Control);
                // Gives the row time to show the next price, which the next round compares.
                World.Run(1);
            }
            Assert.Equal((prices.Sum(), prices.Sum()), (before - IdleInventory.TotalCarpetMoney, announced));
            // Levels start at 0 and each price buys one, so the last level equals the number of
            // prices.
            Assert.Equal(prices.Count, Upgrades.GetCurrentLevelOfUpgrade(row.upgradeType));
            Assert.Equal(("MAX", false), (row.cost.Text.Text, row.rewardedButton.Object.Active));
            Assert.False(row.cost.Control.TryPress());
        }
    }

    /// <summary>Whatever lists a server sends.</summary>
    [Theory]
    [InlineData(CarpetUpgradeType.WaterSize, new[] { 10, 20 }, new[] { 1f, 2, 3, 4 }, new[] { 10, 20, 20 })]
    [InlineData(CarpetUpgradeType.WaterSize, new[] { 10, 20, 30 }, new[] { 1f, 2, 2, 2 }, new[] { 10 })]
    [InlineData(CarpetUpgradeType.WaterSize, new[] { 10 }, new[] { 3f }, new int[0])]
    [InlineData(CarpetUpgradeType.WaterSize, new int[0], new[] { 1f, 2 }, new int[0])]
    [InlineData(CarpetUpgradeType.WorkerCount, new[] { 10, 20 }, new[] { 1f, 1 }, new[] { 10, 20 })]
    public void A_level_is_for_sale_only_if_it_brings_something(CarpetUpgradeType type, int[] costs, float[] values, int[] prices)
    {
        // Costs 10, 20 with values 1, 2, 3, 4 sell three levels, the third again for 20, since the
        // last cost goes on. Values 1, 2, 2, 2 sell only the first, because nothing grows after
        // it. A single value has no next level, and an empty list of costs sells nothing. For the
        // number of workers equal values are no standstill: 1, 1 sells both levels.
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.carpetUpgrades[type] = new() { costsPerLevel = [.. costs], valuesPerLevel = [.. values] };
        // Asks for the price after 0, 1, 2... bought levels and once more after the last, where
        // null means that nothing is for sale.
        Assert.Equal([.. prices, null], Enumerable.Range(0, prices.Length + 1).Select(count => CarpetUpgrades.FindPrice(type, count)));
    }

    /// <summary>Once the last level cost ten and brought nothing. Some have bought it, and for others it was all that was left.</summary>
    [Theory, InlineData(0), InlineData(1)]
    public void Whoever_had_all_that_is_of_use_has_everything_also_in_the_laundry(int emptyLevels)
    {
        Enter();
        // Writes the levels directly, with one more than are of use in the second case, which no
        // purchase could reach now.
        foreach (var type in CarpetUpgrades.All.Select(static upgrade => upgrade.Type))
            Upgrades.carpetUpgradeData[type] = CarpetUpgrades.CountLevels(type) + emptyLevels;
        Upgrades.SaveData();
        Visit(SceneType.Laundry);
        Assert.True(GameEndController.Instance.IsCarpetEndWithoutBuildings);
        Visit(SceneType.Carpet);
        Window.Open();
        Assert.All(Window.carpetUpgradeUis, static row => Assert.Equal("MAX", row.cost.Text.Text));
        // The label shows the bought levels plus one. Four are of use here, so a save with five
        // must not show "Level 6".
        Assert.Equal("Level 5", Window.carpetUpgradeUis.First(static row => row.upgradeType == CarpetUpgradeType.WaterSize).boxes.Text!.Text);
    }

    [Fact]
    public void Nothing_is_sold_to_whoever_lacks_a_coin()
    {
        OpenWindowWith(money: 0);
        // One coin less than the cheapest row costs, so not a single button may take the press.
        IdleInventory.EarnMoney(Window.carpetUpgradeUis.Min(static row => row.Price!.Value) - 1, Currencies.CarpetMoney);
        Assert.DoesNotContain(Window.carpetUpgradeUis, static row => row.cost.Control.TryPress());
    }

    [Fact]
    public void All_upgrades_together_are_a_goal_and_each_of_their_levels_is_reported()
    {
        OpenWindowWith(money: 100_000);
        // A set drops repeated names, so its count matches the levels only if each level reports
        // under a name of its own.
        var (levels, reports) = (0, new HashSet<string>());
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name => reports.UnionWith(name.StartsWith("carpet:you:") ? [name] : []);
        foreach (var row in Window.carpetUpgradeUis)
        {
            Assert.False(GameEndController.Instance.IsCarpetEndWithoutBuildings);
            // The condition itself buys: TryPress returns false once the row has no more to sell.
            for (; row.cost.Control.TryPress(); levels++) World.Run(1);
        }
        Assert.True(GameEndController.Instance.IsCarpetEndWithoutBuildings);
        Assert.Equal(levels, reports.Count);
    }

    [Theory]
    [InlineData("watched", 1)]
    [InlineData("closed", 0)]
    public void An_upgrade_can_be_had_for_an_ad_that_is_watched_to_its_end(string answer, int level)
    {
        // With two dollar signs only the double braces are filled in, and the single ones stay
        // part of the JSON. Without money the ad is the only way to the level.
        OpenWindowWith(money: 0, $$"""{ "services": { "ads": { "answers": ["{{answer}}"] } } }""");
        var row = Window.carpetUpgradeUis[0];
        World.WaitUntil(() => row.rewardedButton.Find<UiButton>()!.IsUsable, 10);
        Press(row.rewardedButton);
        World.Run(10); // the ad's time
        // The account has to stay at 0 in both cases, and only the ad watched to its end brings a
        // level.
        Assert.Equal((level, 0), (Upgrades.GetCurrentLevelOfUpgrade(row.upgradeType), IdleInventory.TotalCarpetMoney));
        Assert.Equal($"Level {level + 1}", row.boxes.Text!.Text);
    }

    [Fact]
    public void The_camera_looks_at_the_player_from_elsewhere_while_the_window_is_open()
    {
        Enter();
        var angles = GameManager.Instance.cameraHandler.MainVCam.Object;
        var before = angles.LocalEulerAngles;
        Window.Open();
        World.RunUntilWindowsRest();
        // The turn has to be clearly visible, but must not swing far around.
        Assert.InRange(Vector3.Distance(before, angles.LocalEulerAngles), 5, 45);
        Ui.CloseTop();
        World.WaitUntil(() => Vector3.Distance(before, angles.LocalEulerAngles) < 0.01f, 4);
    }

    [Fact]
    public void Upgrades_last_over_a_restart_also_in_saves_that_know_only_some_of_them()
    {
        Enter();
        Upgrade(CarpetUpgradeType.MovementSpeed);
        float speed = Brain.ForwardSpeed;
        // Makes a save in which one upgrade is missing. After the restart it has to count as level
        // 0.
        Upgrades.carpetUpgradeData.Remove(CarpetUpgradeType.WorkerCount);
        Upgrades.SaveData();
        Restart();
        Arrive();
        Assert.Equal(speed, Brain.ForwardSpeed);
        Assert.Equal(0, Upgrades.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount));
    }

    [Fact]
    public void A_mark_on_the_button_says_that_the_player_can_pay_for_what_makes_him_better()
    {
        var mark = EnterWithButton();
        var (cheapest, upgrades) = (CarpetUpgrades.PlayerUpgrades.Min(CostOf), CarpetUpgrades.PlayerUpgrades);
        IdleInventory.EarnMoney(cheapest - 1, Currencies.CarpetMoney);
        Assert.False(mark.Active);
        IdleInventory.EarnMoney(1, Currencies.CarpetMoney);
        Assert.True(mark.Active);
        // Got for an ad, so the coins stay. They match the price that is now gone, and the next
        // one is higher.
        CarpetUpgradeController.Instance.OnCarpetUpgraded(upgrades.MinBy(CostOf), CostType.Rewarded);
        Assert.False(mark.Active); // what is left costs more

        // The price of the first level, which is right as long as nothing of that type has been
        // bought.
        static int CostOf(CarpetUpgradeType type) => CarpetUpgrades.ConfigurationOf(type)!.Value.costsPerLevel[0];
    }

    [Fact]
    public void The_mark_goes_with_the_last_upgrade_and_stays_in_the_shop()
    {
        var mark = EnterWithButton();
        IdleInventory.EarnMoney(100_000, Currencies.CarpetMoney);
        Visit(SceneType.SceneSelection);
        // The same mark is asked in both places: the money is still there, but outside the shop it
        // must not show.
        Assert.False(mark.Active);
        Visit(SceneType.Carpet);
        Assert.True(mark.Active);
        foreach (var type in CarpetUpgrades.PlayerUpgrades)
            while (!Upgrades.IsMax(type)) Upgrade(type);
        Assert.False(mark.Active);
    }

    [Fact]
    public void The_button_follows_the_player_to_each_business_where_he_can_improve_himself()
    {
        Enter(); // nothing to improve yet
        Visit(SceneType.Carwash);
        CurrentScene.Unlock(Buildings.CarWashUpgrade);
        World.WaitUntil(() => Scenes.FindByName(nameof(UpgradeButton)), 1);
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.UpgradeRoom);
        // The second round shows that the button comes back, and still opens the window, after a
        // visit to a business without upgrades.
        for (int visit = 0; visit < 2; visit++)
        {
            // The tap is part of the condition, so it is tried again until the moment is quiet and
            // the button takes it.
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers && World.Tap(nameof(UpgradeButton)), 10);
            World.WaitUntil(() => Window.popup.state == Popup.State.Showing, 1);
            World.RunUntilWindowsRest();
            Ui.CloseTop();
            World.RunUntilWindowsRest();
            Visit(SceneType.Laundry);
            Assert.False(Scenes.FindByName(nameof(UpgradeButton)));
            Visit(SceneType.Carpet);
        }
    }

    void OpenWindowWith(int money, string settings = PlainSettings)
    {
        Enter(settings);
        IdleInventory.EarnMoney(money, Currencies.CarpetMoney);
        Window.Open();
        World.RunUntilWindowsRest();
    }

    /// <returns>The mark on the button.</returns>
    SceneObject EnterWithButton()
    {
        Enter();
        CurrentScene.Unlock(Buildings.UpgradeRoom);
        return GlobalButtonController.Instance.UpgradeButton.UpgradeExclamationAnimator.questionMark;
    }
}
