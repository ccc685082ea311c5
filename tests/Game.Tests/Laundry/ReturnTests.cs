/*
 * Follows one player through a gift, a finished day of quests and several returns, keeping a
 * running total of the money he should own. ComeBack restarts at a given clock time and checks
 * whether pay for the absence is offered, while TakeGift and LookAtQuests use the daily windows.
 * The order matters, because each return checks what the previous visit saved.
 */
namespace Quenvar.Tests;

/// <summary>Somebody quits and comes back: what was promised is there, once, whatever the clock says.</summary>
public sealed class ReturnTests : GameRun
{
    const int FirstGift = 25, SecondGift = 50, FirstDay = 250, AnHour = 200;

    static DailyQuestController Day => QuestTracker.Instance.dailyQuestController;

    /// <summary>
    /// Hours away, hours paid and whether a new day begins. Pay stops at 3 hours, and a clock set
    /// back gives neither pay nor a new day.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(25, 3, true)]
    [InlineData(24 * 2, 3, true)]
    [InlineData(24 * 30, 3, true)]
    [InlineData(-48, 0, false)]
    public void All_that_was_promised_is_there_once(int hours, int paidHours, bool isNewDay)
    {
        Start();
        WalkTheFirstStep();
        TakeGift();
        // Reports each quest's full target value, so all wanted quests are complete before the
        // day's reward is claimed.
        foreach (var row in Day.questUis.Take(DailyQuestController.WantedQuests))
            QuestTracker.Instance.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, row.activeQuestItem.itemId!, "");
        LookAtQuests();
        Day.ClaimValue();
        World.Run(3);
        int money = FirstGift + FirstDay;
        Assert.Equal(money, IdleInventory.TotalMoney);

        var now = World.Now.AddHours(hours);
        ComeBack(now, isOffered: paidHours > 0);
        // Turning away with the offer open doesn't cost it, and quitting pays it.
        App.SetFocus(false);
        World.Run(10);
        ComeBack(now, isOffered: false);
        // For 25 hours: 275 + 3 * 200 = 875, and the second gift makes 925.
        money += paidHours * AnHour;
        Assert.Equal((money, isNewDay), (IdleInventory.TotalMoney, DailyRewardController.IsReady));
        TakeGift();
        LookAtQuests();
        if (isNewDay) money += SecondGift;
        Assert.Equal((money, !isNewDay, isNewDay ? 1 : 0),
            (IdleInventory.TotalMoney, Day.data.isDailyQuestsClaimed, Day.data.earnedDailyQuestsRewards));

        // The same moment once more: nothing may be paid or offered again.
        ComeBack(now, isOffered: false);
        Assert.Equal((money, false), (IdleInventory.TotalMoney, DailyRewardController.IsReady));
        World.Now = now.AddHours(25);
        LookAtQuests();
        Assert.Equal((true, false), (DailyRewardController.IsReady, Day.data.isDailyQuestsClaimed));
    }

    void ComeBack(DateTime now, bool isOffered)
    {
        Restart();
        World.Now = now;
        Assert.True(World.RunUntil(() => Scenes.FindFirst<OfflineEarning>(), 20));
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

    void LookAtQuests()
    {
        var window = Scenes.FindFirst<QuestController>()!;
        window.OpenPanel();
        World.Run(2.5f);
        window.ClosePanel();
        World.Run(1);
    }
}
