namespace Quenvar.Tests;

/// <summary>What the laundry tells of things that can be bought, now or later.</summary>
public sealed class SaleSignTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void The_window_of_a_machine_sells_one_level_after_the_other_and_goes_after_the_last()
    {
        Enter();
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        var machine = CurrentScene.Find(Buildings.SecondWashingMachine);
        var window = machine.buildingUpgradePopup!;
        IdleInventory.SpendMoney(IdleInventory.TotalMoney);
        WalkUntil(window.Position, () => window.popup.state == Popup.State.Showing, 20);
        World.Run(2); // until all stars are there
        int levels = machine.persistData.upgrades.Count;
        for (int level = 1; level <= levels; level++)
        {
            Assert.Equal(($"LEVEL {level}", $"${window.Price}", level), ReadWindow());
            Assert.Matches(@"\+[1-9]\d*%", window.descriptionText.Text);
            Assert.False(window.upgradeButton.Find<UiButton>()!.TryPress());
            IdleInventory.EarnMoney(window.Price!.Value); // comes in while he reads
            Press(window.upgradeButton);
        }
        Assert.Equal(($"LEVEL {levels + 1}", "MAX", levels + 1), ReadWindow());
        Assert.False(window.upgradeButton.Find<UiButton>()!.TryPress());
        Assert.Single(reports, static report => report.Contains(":unlock:"));
        Assert.Equal(levels, reports.Where(static report => report.Contains(":produceduration:")).Distinct().Count());
        Ui.CloseTop();
        World.WaitUntil(() => !window.Object.Active, 2);
        Restart();
        Arrive();
        Assert.False(CurrentScene.Find(Buildings.SecondWashingMachine).buildingUpgradePopup!.Object.Active);

        (string, string, int) ReadWindow() => (window.levelText.Text, window.upgradeButton.tmpText!.Text,
            window.popup.Object.FindAllInChildren<UiRect>().Count(part => part.Object.Name == "Star" && part.Object.Child(1).Active));
    }

    [Fact]
    public void A_padlock_pops_up_for_whoever_stands_on_what_is_not_for_sale_yet()
    {
        Enter();
        var sign = CurrentScene.Find(Buildings.LaundryExpansion).dropZone!.zoneUI;
        var padlock = sign.lockGroup!.Find<MotionClipPlayer>()!.Target as SceneObject;
        Assert.Equal(Buildings.LaundryExpansion.title, sign.lockText!.Text);
        var hall = PlayerMovement.Current.Position;
        for (int visit = 0; visit < 2; visit++)
        {
            WalkUntil(sign.lockGroup.Position, () => padlock!.Active, 20);
            WalkUntil(hall, () => !padlock!.Active, 20);
        }
        CurrentScene.Find(Buildings.LaundryExpansion).persistData.available = true;
        CurrentScene.Find(Buildings.LaundryExpansion).SetAvailable();
        Assert.Equal((false, true), (sign.lockGroup.Active, sign.contentGroup!.Active));
    }
}
