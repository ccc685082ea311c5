namespace Quenvar.Tests;

/// <summary>Somebody quits and comes back: what was promised is there, once, whatever the clock says.</summary>
public sealed class ReturningPlayerTests : QuestRun
{
    const int FirstGiftMoney = 25, SecondGiftMoney = 50, FirstQuestDayMoney = 250, MoneyPerHourAway = 200;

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
        FinishDailyQuests(DailyQuestController.QuestsForReward);
        ClaimDay();
        World.RunUntilPaid();
        int money = FirstGiftMoney + FirstQuestDayMoney;
        Assert.Equal(money, IdleInventory.TotalMoney);

        var now = World.Now.AddHours(hoursAway);
        RestartAt(now);
        Assert.Equal(paidHours > 0, IsAbsencePaid);
        // Turning away with the offer open doesn't cost it, and quitting pays it.
        App.SetFocus(false);
        World.Run(10);
        RestartAt(now);
        Assert.False(IsAbsencePaid);
        money += paidHours * MoneyPerHourAway;
        Assert.Equal((money, isNewDay), (IdleInventory.TotalMoney, DailyRewardController.IsReady));
        TakeGift();
        OpenAndCloseQuests();
        if (isNewDay) money += SecondGiftMoney;
        Assert.Equal((money, !isNewDay, isNewDay ? 1 : 0),
            (IdleInventory.TotalMoney, DailyQuests.data.isDailyQuestsClaimed, DailyQuests.data.earnedDailyQuestsRewards));

        RestartAt(now);
        Assert.Equal((money, false, false), (IdleInventory.TotalMoney, DailyRewardController.IsReady, IsAbsencePaid));
        World.Now = now.AddHours(25);
        OpenAndCloseQuests();
        Assert.Equal((true, false), (DailyRewardController.IsReady, DailyQuests.data.isDailyQuestsClaimed));
    }

    /// <summary>Twice, if that is possible.</summary>
    void TakeGift()
    {
        var gifts = Scenes.FindFirst<DailyRewardController>()!;
        PressAtRim(ButtonType.DailyReward);
        World.RunUntilWindowsRest();
        for (int press = 0; press < 2; press++) gifts.claimButton.TryPress();
        World.RunUntilPaid();
        gifts.Close();
        World.RunUntilWindowsRest();
    }
}
