namespace Quenvar.Tests;

/// <summary>Somebody quits and comes back: what was promised is there, once, whatever the clock says.</summary>
public sealed class ReturningPlayerTests : GameRun
{
    const int FirstGiftMoney = 25, SecondGiftMoney = 50, FirstQuestDayMoney = 250, MoneyPerHourAway = 200;

    static DailyQuestController DailyQuests => QuestTracker.Instance.dailyQuestController;

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(25, 3, true)]
    [InlineData(24 * 2, 3, true)]
    [InlineData(24 * 30, 3, true)]
    [InlineData(-48, 0, false)]
    public void Gifts_quest_rewards_and_money_for_time_away_are_paid_once_whatever_the_clock_says(int hoursAway, int paidHours, bool isNewDay)
    {
        StartAndWalk();
        TakeGift();
        foreach (var row in DailyQuests.questUis.Take(DailyQuestController.QuestsForReward))
            QuestTracker.Instance.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, row.activeQuestItem.itemId!, "");
        OpenAndCloseQuests();
        DailyQuests.ClaimValue();
        World.Run(3);
        int money = FirstGiftMoney + FirstQuestDayMoney;
        Assert.Equal(money, IdleInventory.TotalMoney);

        var now = World.Now.AddHours(hoursAway);
        RestartAt(now, isOffered: paidHours > 0);
        // Turning away with the offer open doesn't cost it, and quitting pays it.
        App.SetFocus(false);
        World.Run(10);
        RestartAt(now, isOffered: false);
        money += paidHours * MoneyPerHourAway;
        Assert.Equal((money, isNewDay), (IdleInventory.TotalMoney, DailyRewardController.IsReady));
        TakeGift();
        OpenAndCloseQuests();
        if (isNewDay) money += SecondGiftMoney;
        Assert.Equal((money, !isNewDay, isNewDay ? 1 : 0),
            (IdleInventory.TotalMoney, DailyQuests.data.isDailyQuestsClaimed, DailyQuests.data.earnedDailyQuestsRewards));

        RestartAt(now, isOffered: false);
        Assert.Equal((money, false), (IdleInventory.TotalMoney, DailyRewardController.IsReady));
        World.Now = now.AddHours(25);
        OpenAndCloseQuests();
        Assert.Equal((true, false), (DailyRewardController.IsReady, DailyQuests.data.isDailyQuestsClaimed));
    }

    void RestartAt(DateTime now, bool isOffered)
    {
        Restart();
        World.Now = now;
        World.WaitUntil(() => Scenes.FindFirst<OfflineEarning>(), 20);
        World.Run(2);
        Assert.Equal(isOffered, Scenes.FindFirst<OfflineEarning>()!.rewardPopupZone.popup.state == Popup.State.Showing);
    }

    /// <summary>Twice, if that is possible.</summary>
    void TakeGift()
    {
        var gifts = Scenes.FindFirst<DailyRewardController>()!;
        gifts.Open();
        World.Run(1);
        gifts.OnClaimButtonClicked();
        gifts.OnClaimButtonClicked();
        World.Run(3);
        gifts.Close();
        World.Run(1);
    }

    void OpenAndCloseQuests()
    {
        var window = Scenes.FindFirst<QuestController>()!;
        window.OpenPanel();
        World.Run(2.5f);
        window.ClosePanel();
        World.Run(1);
    }
}
