/*
 * Checks the upgrades for player, staff and services, and the windows that sell them. Most tests
 * come to a yard with the upgrade corner unlocked, put an exact sum in the wallet and buy by row,
 * then compare levels, money, skills or the texts of the row. An upgrade's level lives in its
 * container, and the values tied to that container are worked out from it, which is why a purchase
 * shows up in skills at once. Crashes and repeated visits show that levels are stored and that the
 * windows work again on a freshly loaded scene.
 */
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.Tests;

/// <summary>What the player and his staff can learn in the car wash, and the windows that sell it.</summary>
public sealed class CarWashUpgradeTests : CarWashRun
{
    /// <summary>Rows of the staff's window, below those that hire.</summary>
    const int WorkerPaceRow = 4, WorkerSkillRow = 5;

    /// <summary>
    /// Shared by the tests of this class, and one of them raises its levels. The others may
    /// therefore read only what does not change with a level, such as prices.
    /// </summary>
    static readonly CarWashUpgrades Unbought = new();
    /// <summary>
    /// Has to stay below the set it reads from, as static fields are initialised in the order in
    /// which they are written.
    /// </summary>
    static readonly int[] ShoePrices = Unbought.PlayerSpeed.costs;

    static UpgradeContainer Shoes => Upgrades.PlayerSpeed;

    /// <summary>
    /// Goes through the current scene controller on each use, so it and the window behind it stay
    /// valid after a new visit or a restart.
    /// </summary>
    static PlayerUpgradeController Bench => CarWashSceneController.Current.PlayerUpgradeController;

    static PlayerUpgradePopup Window => Bench.playerUpgradePopup;

    static CarwashUpgradeRect ShoesRow => Window.carwashUpgradeRects[0];

    /// <summary>
    /// Builds a new array on each read, so a stored result is a snapshot from before a purchase.
    /// The fixed order allows comparison item by item.
    /// </summary>
    static float[] PlayerSkills =>
        [Brain.ForwardSpeed, Brain.MaxCleaningSpeed, Brain.RepairPower, Brain.FixPower, Hands.CollectCapacity];

    /// <summary>Whether the button that opens the window is marked, as there is something that the player can pay.</summary>
    static bool IsMarked => Scenes.FindFirst<CarwashUpgradeExclamationAnimator>(includesInactive: true)!.questionMark.Active;

    [Fact]
    public void Every_level_of_every_upgrade_makes_all_better_that_it_stands_for()
    {
        Enter(); // the configuration may have replaced some
        UpgradeValues[] worth = [.. Unbought.PlayerValues, .. Unbought.WorkerValues, .. Unbought.ServiceValues];
        foreach (var upgrade in Unbought.All)
        {
            // One upgrade may drive several values; they are matched by the container they share,
            // and an upgrade that drives none fails right away.
            var better = worth.Where(values => values.upgradeContainer == upgrade).ToList();
            Assert.NotEmpty(better);
            for (int level = 1; level <= upgrade.costs.Length; level++)
            {
                // ConvertAll reads the numbers immediately. A lazy query would be evaluated only
                // after the level had risen and would compare the new values with themselves.
                var before = better.ConvertAll(values => values.GetCurrentValue());
                upgrade.IncreaseLevel(1);
                foreach (var (values, old) in better.Zip(before))
                    Assert.True(values.GetCurrentValue() > old, $"Level {level} of {upgrade.upgradeKey} adds nothing to {values.remoteKey}.");
            }
        }
    }

    /// <summary>Otherwise the player would pay for numbers that nobody looks at.</summary>
    [Fact]
    public void Whatever_gets_better_is_handed_to_somebody()
    {
        Enter();
        object[] owners = [.. Scenes.FindAll<Component>(includesInactive: true), .. CarWashSceneController.Current.configSetter.workerContainers];
        // Looks by reflection into the public fields of all scene components and of the worker
        // containers. Values held in a private field, a property or a list are not found and would
        // be reported as unused, so new ones have to be handed over in a public field.
        var handed = owners.SelectMany(owner => owner.GetType().GetFields().Select(field => field.GetValue(owner))).OfType<UpgradeValues>();
        Assert.Empty(Upgrades.PlayerValues.Concat(Upgrades.WorkerValues).Concat(Upgrades.ServiceValues).Except(handed)
            .Select(values => values.remoteKey));
    }

    [Fact]
    public void What_the_player_learns_counts_at_once_and_after_a_crash()
    {
        EnterWithBench(money: 10_000);
        // Some upgrades are not sold until their section is open, so both sections come before the
        // purchases.
        CurrentScene.Unlock(Buildings.CarRepairSection, Buildings.ToiletSection);
        float[] unskilled = PlayerSkills;
        for (int row = 0; row < 4; row++) Buy(Window, row);
        float[] skilled = PlayerSkills;
        // One level must add at least 0.01 but no more than triple the skill: from 2 it may go to
        // anything between 2.01 and 6.
        Assert.All(unskilled.Zip(skilled), skill => Assert.InRange(skill.Second, skill.First + 0.01f, skill.First * 3));
        CrashAndRestart();
        Arrive();
        Assert.Equal(skilled, PlayerSkills);
    }

    [Theory]
    [InlineData("carry", "toilet_section")]
    [InlineData("repair_power", "car_repair_section")]
    [InlineData("repair_income", "car_repair_service_2")]
    public void An_upgrade_is_not_sold_before_it_is_of_use(string upgrade, string part)
    {
        EnterWithBench(money: 10_000);
        // The list of upgrades and the rows of the window share one order, so the same index
        // serves for both.
        int index = Upgrades.PlayerUpgrades.FindIndex(each => each.upgradeKey == upgrade);
        Buy(Window, index);
        Assert.Equal((10_000, true), (Money, Window.carwashUpgradeRects[index].disabledImage.Object.Active));
        Window.Close();
        World.RunUntilWindowsRest();
        CurrentScene.Unlock(Buildings.All.First(item => item.id == part));
        Buy(Window, index);
        // Exactly 1 also shows that the first, refused attempt added no level.
        Assert.Equal(1, Upgrades.PlayerUpgrades[index].Level);
    }

    [Fact]
    public void What_the_staff_learns_counts_for_those_at_work_and_after_a_crash()
    {
        EnterWithBench(money: 10_000);
        // Hired before any training is bought, so the comparison below shows that it reaches staff
        // already at work and not only newcomers.
        var washer = (CarWashServiceWorker)Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler)!;
        var (pace, skill) = (washer.Agent.Speed, washer.MaxCleaningSpeed);
        Buy(Staff.CarWashHrPopup, WorkerPaceRow);
        Buy(Staff.CarWashHrPopup, WorkerSkillRow);
        var trained = (washer.Agent.Speed, washer.MaxCleaningSpeed);
        Assert.True(trained.Speed > pace);
        Assert.True(trained.MaxCleaningSpeed > skill);
        CrashAndRestart();
        Arrive();
        // The restart creates a new worker object; the old reference would only show the old
        // numbers.
        washer = Scenes.FindFirst<CarWashServiceWorker>()!;
        Assert.Equal(trained, (washer.Agent.Speed, washer.MaxCleaningSpeed));
    }

    [Fact]
    public void Levels_are_sold_for_their_prices_until_the_last_one()
    {
        // The wallet holds exactly the sum of all prices, so it is empty after the last level. The
        // 10,000 earned then must remain untouched when the button refuses.
        EnterWithBench(money: ShoePrices.Sum());
        foreach (int cost in ShoePrices)
        {
            int before = Money;
            Buy(Window, row: 0);
            Assert.Equal(before - cost, Money);
        }
        IdleInventory.EarnMoney(10_000, Currencies.CarWashMoney);
        Assert.False(ShoesRow.buyButton.TryPress());
        Assert.Equal((10_000, 3), (Money, Shoes.Level));
    }

    [Fact]
    public void A_row_says_what_it_sells_how_much_of_that_is_bought_and_what_the_next_level_costs()
    {
        EnterWithBench(money: ShoePrices.Sum());
        Window.Open();
        Assert.Equal((Shoes.upgradeTitle, Shoes.upgradeDescription), (ShoesRow.titleText.Text, ShoesRow.descriptionText.Text));
        AssertShows("0/3", 0, $"{ShoePrices[0]}");
        Buy(Window, row: 0);
        // One of three levels fills a third of the bar, and 0.333 equals 0.33 at the two decimals
        // compared below. The price shown is already that of the second level.
        AssertShows("1/3", 0.33f, $"{ShoePrices[1]}");
        Buy(Window, row: 0);
        Buy(Window, row: 0);
        AssertShows("3/3", 1, "MAX");
        Assert.False(ShoesRow.rewardButton.Object.Active);
        // Opening the window anew must show the finished state as well, not only the purchase that
        // led to it.
        Window.Close();
        World.RunUntilWindowsRest();
        Window.Open();
        AssertShows("3/3", 1, "MAX");

        void AssertShows(string progress, float share, string price)
        {
            World.RunUntilWindowsRest();
            Assert.Equal((progress, price), (ShoesRow.progressText.Text, ShoesRow.priceText.Text));
            Assert.Equal(share, ShoesRow.progressBar.FillShare, 2);
        }
    }

    [Fact]
    public void Nothing_is_sold_for_too_little_money_or_while_the_window_goes()
    {
        EnterWithBench(money: ShoePrices[0] - 1);
        Buy(Window, row: 0);
        Assert.Equal(0, Shoes.Level);
        // Now the money would be enough, so only the closing window can be the reason for the
        // refusal.
        IdleInventory.EarnMoney(1, Currencies.CarWashMoney);
        Window.Close();
        Assert.False(ShoesRow.buyButton.TryPress());
    }

    [Theory]
    [InlineData("done", 1)]
    [InlineData("closed", 0)]
    public void An_ad_sells_a_level_to_whoever_sees_it_to_its_end(string answer, int level)
    {
        EnterWithBench();
        // The answer is queued before the button is pressed, since the ad takes it from there.
        Settings.Current.Services.Ads.Answers.Add(answer);
        Window.Open();
        World.Run(2); // rows come one after the other
        Press(ShoesRow.rewardButton);
        // The button has to be seen locked first. Waiting only for it to be usable would succeed
        // before the ad had begun.
        World.WaitUntil(() => !ShoesRow.rewardButton.IsInteractable, 1);
        World.WaitUntil(() => ShoesRow.rewardButton.IsInteractable, 70);
        Assert.Equal(level, Shoes.Level);
    }

    [Fact]
    public void The_button_of_the_window_is_marked_while_the_player_can_pay_for_the_cheapest_level()
    {
        // One unit short of the cheapest level leaves the button unmarked, and the single unit
        // earned next must mark it.
        int cheapest = Unbought.PlayerUpgrades.Min(upgrade => upgrade.costs[0]);
        EnterWithBench(money: cheapest - 1);
        Assert.False(IsMarked);
        IdleInventory.EarnMoney(1, Currencies.CarWashMoney);
        Assert.True(IsMarked);
        Buy(Window, row: Unbought.PlayerUpgrades.FindIndex(upgrade => upgrade.costs[0] == cheapest));
        IdleInventory.EarnMoney(cheapest, Currencies.CarWashMoney);
        Assert.False(IsMarked); // nothing else is as cheap, and the next level costs more
    }

    [Theory]
    [InlineData("button")]
    [InlineData("zone")]
    public void The_owner_learns_from_where_the_window_was_opened(string way)
    {
        EnterWithBench(money: ShoePrices[0]);
        if (way == "zone") StepOnto(Bench.playerUpgradeZone);
        else
        {
            // The button may be missing while something else claims the newcomer's attention, so a
            // quiet moment and its presence are awaited together before the tap.
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers && Scenes.FindByName(nameof(UpgradeButton)), 10);
            World.RunUntilWindowsRest();
            World.Tap(nameof(UpgradeButton));
        }
        World.WaitUntil(() => Window.canvasGroup.Object.Active, 5);
        Buy(Window, row: 0);
        // The way is also the name under which the purchase is reported, and exactly one report is
        // expected there.
        Assert.Equal(["player_speed1:money:no_level"], FindReports(way));
    }

    [Fact]
    public void Bench_and_desk_are_closed_until_their_corner_is_bought()
    {
        EnterYard(Buildings.CarWashingService1);
        Assert.Equal((false, false), (Bench.playerUpgradeZone.Object.IsActiveInScene, Staff.carwashHrZone.Object.IsActiveInScene));
        CurrentScene.Unlock(Buildings.CarWashUpgrade);
        World.WaitUntil(() => Bench.playerUpgradeZone.Object.IsActiveInScene && Staff.carwashHrZone.Object.IsActiveInScene, 2);
    }

    [Fact]
    public void Both_windows_open_to_whoever_stands_just_before_their_signs_on_later_visits_too()
    {
        EnterWithBench();
        for (int visit = 0; visit < 2; visit++)
        {
            AssertOpens(Window, Bench.playerUpgradeZone);
            AssertOpens(Staff.CarWashHrPopup, Staff.carwashHrZone);
            Visit(SceneType.SceneSelection, SceneType.Carwash);
        }

        void AssertOpens(SalesPopup window, Component place)
        {
            var player = GameManager.Instance.playerMovement;
            // He starts 3 before the sign, waits, and walks only to 1.8 before it. The window has
            // to open at that distance, without his reaching the middle of the zone.
            player.agent.PlaceAt(place.Position - Vector3.UnitZ * 3);
            World.Run(1.5f);
            player.WalkTo(place.Position - Vector3.UnitZ * 1.8f);
            World.WaitUntil(() => window.canvasGroup.Object.Active, 5);
            Press(window.closeButton);
            World.WaitUntil(() => !window.canvasGroup.Object.Active, 1);
        }
    }

    [Fact]
    public void Clothes_that_let_the_player_carry_more_do_so_here_too()
    {
        Enter();
        int load = Hands.CollectCapacity;
        InventoryController.Instance.EquipItem(WardrobeItems.Find("HarryHat")!);
        Assert.Equal(load + 2, Hands.CollectCapacity);
    }

    [Fact]
    public void A_game_saved_before_an_upgrade_existed_can_buy_it()
    {
        Enter();
        // An empty table stands for a save that knows none of the upgrades. The new visit makes
        // the bench read it, and the missing entry must count as level 0.
        GameManager.Instance.activityTracker.Save(Bench.UniqueID, new Dictionary<string, int>());
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.True(Bench.Upgrade(Shoes));
        Assert.Equal(1, Shoes.Level);
    }

    /// <summary>Comes to where both windows can be opened.</summary>
    void EnterWithBench(int money = 0)
    {
        EnterYard(Buildings.CarWashingService1, Buildings.CarWashUpgrade);
        // Without a sum nothing is earned, for tests that need only the opened corner.
        if (money > 0) IdleInventory.EarnMoney(money, Currencies.CarWashMoney);
    }
}
