/*
 * Checks the daily present, the daily quest reward and the pay for an absence after returns at
 * different clock times, including one set back by two days. The tests take or earn something,
 * restart with RestartAt and compare what is on offer; a further restart at an unchanged time
 * shows whether the taking was saved.
 */
namespace Quenvar.Tests;

/// <summary>Somebody quits and comes back, whatever his clock says by then.</summary>
public sealed class ReturningPlayerTests : QuestRun
{
    const int PaidForAnHour = 1150;

    [Theory]
    [InlineData(1, false)]
    [InlineData(25, true)]
    [InlineData(24 * 30, true)]
    [InlineData(-48, false)]
    public void He_finds_one_present_a_day(int hoursAway, bool isNewDay)
    {
        StartAndWalk();
        TakePresent();
        RestartAt(World.Now.AddHours(hoursAway));
        Assert.Equal(isNewDay, DailyRewardController.IsReady);
        if (isNewDay) TakePresent();
        RestartAt(World.Now);
        Assert.False(DailyRewardController.IsReady);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(25, true)]
    [InlineData(24 * 30, true)]
    [InlineData(-48, false)]
    public void He_can_earn_the_reward_for_daily_quests_once_a_day(int hoursAway, bool isNewDay)
    {
        StartAndWalk();
        FinishDailyQuests(DailyQuestController.QuestsForReward);
        ClaimDay();
        RestartAt(World.Now.AddHours(hoursAway));
        OpenAndCloseQuests();
        Assert.Equal(!isNewDay, DailyQuests.data.isDailyQuestsClaimed);
        // On a new day the finished quests must be gone from the rows as well, or the reward could
        // be claimed without playing.
        Assert.Equal(!isNewDay, DailyQuests.questUis.Exists(static row => Tracker.HasQuestCompeted(row.activeQuestItem)));
    }

    /// <summary>
    /// Pay is capped at ten hours: 720 hours away give 10 * 1150 = 11500, while negative time gives
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(1, PaidForAnHour)]
    [InlineData(24 * 30, 10 * PaidForAnHour)]
    [InlineData(-48, 0)]
    public void He_is_paid_once_for_his_absence_though_he_turns_away_and_quits_again(int hoursAway, int money)
    {
        StartAndWalk();
        RestartAt(World.Now.AddHours(hoursAway));
        App.SetFocus(false);
        World.Run(10);
        // The first restart pays the offer left open, and the second must find the same sum.
        for (int start = 0; start < 2; start++)
        {
            RestartAt(World.Now);
            Assert.Equal((money, false), (IdleInventory.TotalMoney, IsAbsencePaid));
        }
    }

    void TakePresent()
    {
        var presents = Scenes.FindFirst<DailyRewardController>()!;
        PressAtRim(ButtonType.DailyReward);
        World.RunUntilWindowsRest();
        Press(presents.claimButton);
        presents.Close();
        World.RunUntilWindowsRest();
    }
}
