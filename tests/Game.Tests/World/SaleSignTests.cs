/*
 * Plays the laundry in a running world and reads back what the upgrade window, the padlock sign,
 * the paying sound and the analytics events tell the player. The window tests start with
 * OpenWindow, which unlocks the second washing machine, leaves exactly the price on show in the
 * wallet and walks the player there. ReadWindow and BuyAllLevels then work on that open window.
 * Money lives in the static IdleInventory, so what a test earns or spends just before a press
 * decides whether the button gives way.
 */
namespace Quenvar.Tests;

/// <summary>What the laundry tells of things that can be bought, now or later.</summary>
public sealed class SaleSignTests() : BusinessRun(SceneType.Laundry)
{
    static Building Machine => CurrentScene.Find(Buildings.SecondWashingMachine);

    static BuildingUpgradePopup Window => Machine.buildingUpgradePopup!;

    [Fact]
    public void The_window_of_a_machine_sells_one_level_after_the_other_until_the_last()
    {
        OpenWindow();
        World.Run(2); // until all stars are there
        int levels = Machine.persistData.upgrades.Count;
        // Level 1 is the machine before its first upgrade. With three upgrades the loop reads
        // LEVEL 1 to LEVEL 3, and the check after it finds LEVEL 4 with four stars and MAX.
        for (int level = 1; level <= levels; level++)
        {
            Assert.Equal(($"LEVEL {level}", $"${Window.Price}", level), ReadWindow());
            Assert.Matches(@"\+[1-9]\d*%", Window.descriptionText.Text);
            IdleInventory.EarnMoney(Window.Price!.Value); // comes in while he reads
            Press(Window.upgradeButton);
        }
        Assert.Equal(($"LEVEL {levels + 1}", "MAX", levels + 1), ReadWindow());
        Assert.False(Window.upgradeButton.Find<UiButton>()!.TryPress());
    }

    [Fact]
    public void The_window_of_a_machine_sells_nothing_to_whoever_lacks_a_coin()
    {
        OpenWindow();
        // OpenWindow left exactly the price, so a single coin less must be enough for a refusal.
        IdleInventory.SpendMoney(1);
        Assert.False(Window.upgradeButton.Find<UiButton>()!.TryPress());
    }

    [Fact]
    public void The_window_of_a_machine_goes_with_its_last_level_for_good()
    {
        OpenWindow();
        BuyAllLevels();
        Ui.CloseTop();
        World.WaitUntil(() => !Window.Object.Active, 2);
        // The restart shows that the window stays away because of what was saved, not because this
        // run closed it.
        Restart();
        Arrive();
        Assert.False(Window.Object.Active);
    }

    [Fact]
    public void A_machine_and_each_of_its_levels_are_reported_once()
    {
        Enter();
        var reports = new List<string>();
        // Listening has to start before OpenWindow, because the machine is unlocked in there. That
        // is why this test calls Enter itself.
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        OpenWindow();
        int levels = Machine.persistData.upgrades.Count;
        BuyAllLevels();
        Assert.Single(reports, static report => report.Contains(":unlock:"));
        Assert.Equal(levels, reports.Where(static report => report.Contains(":produceduration:")).Distinct().Count());
    }

    [Fact]
    public void Money_rattles_until_a_machine_is_paid()
    {
        Enter();
        IdleInventory.EarnMoney(1000);
        Machine.requireBuildings.Clear();
        Machine.SetAvailable();
        WalkUntil(Machine.dropZone!.Position, static () => Audio.IsPlaying("money_spend"), 20);
        World.WaitUntil(() => Machine.IsUnlocked, 5);
        World.WaitUntil(() => !Audio.IsPlaying("money_spend"), 0.2f);
    }

    [Fact]
    public void A_padlock_pops_up_for_whoever_stands_on_what_is_not_for_sale_yet()
    {
        Enter();
        var sign = CurrentScene.Find(Buildings.LaundryExpansion).dropZone!.zoneUI;
        var padlock = sign.lockGroup!.Find<MotionClipPlayer>()!.Target as SceneObject;
        Assert.Equal(Buildings.LaundryExpansion.title, sign.lockText!.Text);
        var hall = GameManager.Instance.playerMovement.Position;
        // The second visit proves that the padlock comes and goes each time, not just at the first
        // contact.
        for (int visit = 0; visit < 2; visit++)
        {
            WalkUntil(sign.lockGroup.Position, () => padlock!.Active, 20);
            WalkUntil(hall, () => !padlock!.Active, 20);
        }
        CurrentScene.Find(Buildings.LaundryExpansion).persistData.available = true;
        CurrentScene.Find(Buildings.LaundryExpansion).SetAvailable();
        Assert.Equal((false, true), (sign.lockGroup.Active, sign.contentGroup!.Active));
    }

    static (string, string, int) ReadWindow() => (Window.levelText.Text, Window.upgradeButton.tmpText!.Text,
        Window.popup.Object.FindAllInChildren<UiRect>().Count(part => part.Object.Name == "Star" && part.Object.Child(1).Active));

    static void BuyAllLevels()
    {
        IdleInventory.EarnMoney(100_000);
        // The press does the buying inside the condition, so the body is empty. The loop ends with
        // the first refusal, which means the last level only as long as the money lasts.
        while (Window.upgradeButton.Find<UiButton>()!.TryPress()) { }
    }

    /// <summary>The player buys a machine, which leaves him money for its next level, and walks to the window that sells it.</summary>
    void OpenWindow()
    {
        if (World is null) Enter();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        IdleInventory.SpendMoney(IdleInventory.TotalMoney);
        IdleInventory.EarnMoney(Window.Price!.Value);
        WalkUntil(Window.Position, () => Window.popup.state == Popup.State.Showing, 20);
    }
}
