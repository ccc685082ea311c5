namespace Quenvar.Tests;

/// <summary>The window in which the player of the car wash gets better.</summary>
public sealed class CarWashUpgradeTests : CarWashRun
{
    [Fact]
    public void Rows_show_what_is_left_to_buy_and_sell_it_for_money_or_an_ad()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarWashUpgrade);
        var mark = Scenes.FindFirst<CarwashUpgradeExclamationAnimator>(includesInactive: true)!.questionMark;
        var window = CarWashSceneController.Current.PlayerUpgradeController.playerUpgradePopup;
        World.WaitUntil(() => QuietMoment.IsNowForNewcomers && Scenes.FindByName(nameof(UpgradeButton)), 10);
        World.RunUntilWindowsRest();
        World.Tap(nameof(UpgradeButton));
        World.WaitUntil(() => window.canvasGroup.Object.Active, 1);
        World.Run(2); // rows come one after the other
        var (row, upgrade) = (window.carwashUpgradeRects[0], CarWashUpgrades.PlayerSpeed);
        Assert.Equal((upgrade.upgradeTitle, upgrade.upgradeDescription), (row.titleText.Text, row.descriptionText.Text));
        AssertShows("0/3", 0, $"{upgrade.costs[0]}");
        Assert.False(row.buyButton.TryPress() || mark.Active);

        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(row.rewardButton);
        World.WaitUntil(() => row.rewardButton.IsInteractable, 10);
        Assert.Equal(0, upgrade.Level);

        IdleInventory.EarnMoney(upgrade.costs.Sum(), Currencies.CarWashMoney);
        Assert.True(mark.Active);
        Press(row.buyButton);
        AssertShows("1/3", 0.33f, $"{upgrade.costs[1]}");
        Press(row.buyButton);
        Press(row.buyButton);
        AssertShows("3/3", 1, "MAX");
        Assert.Equal((0, false, false), (Money, row.buyButton.TryPress(), row.rewardButton.Object.Active));
        World.Press(Key.Escape);
        IdleInventory.EarnMoney(CarWashUpgrades.WashPower.costs[0] + CarWashUpgrades.RepairPower.costs[0] - 1, Currencies.CarWashMoney);
        var next = window.carwashUpgradeRects[1].buyButton;
        Assert.False(next.TryPress()); // the window is going
        World.WaitUntil(() => !window.canvasGroup.Object.Active, 1);

        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.PlayerUpgradeController.playerUpgradeZone.Position);
        World.WaitUntil(() => window.canvasGroup.Object.Active, 5);
        World.Run(2);
        AssertShows("3/3", 1, "MAX");
        Assert.True(mark.Active);
        Press(next);
        Assert.False(mark.Active); // nothing else is as cheap
        Assert.Equal(["player_speed1:money:no_level", "player_speed2:money:no_level", "player_speed3:money:no_level"], FindReports("button"));
        Assert.Equal(["wash_power1:money:no_level"], FindReports("zone"));

        void AssertShows(string progress, float share, string price)
        {
            World.RunUntilWindowsRest();
            Assert.Equal((progress, share, price), (row.progressText.Text, MathF.Round(row.progressBar.FillShare, 2), row.priceText.Text));
        }
    }
}
