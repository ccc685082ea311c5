/*
 * Plays the daily quests through finishing, claiming, restarts and changes of day.
 * FinishDailyQuests moves the count, OpenQuests shows the window whose button and texts are
 * checked, and ClaimDay takes the reward. The state that matters lies in DailyQuests.data and the
 * tracker's progressions, and it must survive a restart. Days are changed by moving World.Now,
 * usually by 25 hours to be surely past one day.
 */
namespace Quenvar.Tests;

/// <summary>The quests of the day in the whole game, of which two earn a common reward.</summary>
public sealed class DailyQuestTests : QuestRun
{
    /// <summary>
    /// The reward for the first day earned. It reads the first entry on each use, so it cannot be
    /// used once a test has emptied that list.
    /// </summary>
    static int Reward => LaundryRemoteConfig.Current.dailyQuestsRewards[0].Value;

    [Fact]
    public void Two_daily_quests_earn_the_reward_of_the_day()
    {
        StartAndWalk();
        FinishDailyQuests(1);
        OpenAndCloseQuests();
        Assert.False(DailyQuests.claimButton.IsEnabled);
        FinishDailyQuests(1);
        ClaimDay();
        World.RunUntilPaid();
        Assert.Equal(Reward, IdleInventory.TotalMoney);
        AssertAreClaimed();
    }

    [Fact]
    public void One_daily_quest_counts_once_however_often_the_game_is_started()
    {
        StartAndWalk();
        FinishDailyQuests(1);
        // Two restarts with one finished quest. If each start counted it again, the button would
        // already be enabled in the first round.
        for (int start = 0; start < 2; start++)
        {
            RestartAndWalk();
            OpenAndCloseQuests();
            Assert.False(DailyQuests.claimButton.IsEnabled);
        }
        FinishDailyQuests(1);
        OpenAndCloseQuests();
        Assert.True(DailyQuests.claimButton.IsEnabled);
    }

    [Fact]
    public void The_reward_of_the_day_is_not_paid_again_after_a_restart()
    {
        StartAndWalk();
        FinishDailyQuests(2);
        ClaimDay();
        World.RunUntilPaid();
        RestartAndWalk();
        OpenQuests();
        Assert.Equal((false, true), (DailyQuests.claimButton.IsEnabled, DailyQuests.claimUI.Active));
        AssertAreClaimed();
        // Called directly, past the disabled button, to show that the claim itself refuses a
        // second payment.
        DailyQuests.ClaimValue();
        World.RunUntilPaid();
        Assert.Equal(Reward, IdleInventory.TotalMoney);
    }

    [Fact]
    public void The_reward_of_the_day_is_not_paid_again_though_the_game_dies_soon_after()
    {
        StartAndWalk();
        FinishDailyQuests(2);
        ClaimDay();
        // Crashes without waiting for the payout, so the claim must already be saved by the time
        // the money is on its way.
        CrashAndRestart();
        WalkTheFirstStep();
        OpenQuests();
        Assert.False(DailyQuests.claimButton.IsEnabled);
    }

    [Fact]
    public void After_the_last_reward_of_the_day_the_first_one_comes_again()
    {
        StartAndWalk();
        // As many rewards earned as the list holds: one past its last index, so the choice has to
        // wrap round to the first.
        DailyQuests.data.earnedDailyQuestsRewards = LaundryRemoteConfig.Current.dailyQuestsRewards.Count;
        OpenQuests();
        Assert.Equal($"{Reward}", DailyQuests.rewardValue.Text);
    }

    [Fact]
    public void A_mark_on_the_button_says_that_the_reward_of_the_day_can_be_claimed()
    {
        StartAndWalk();
        Tracker.normalQuestController.questUis.Clear(); // whose rewards it marks, too
        FinishDailyQuests(1);
        Assert.False(Tracker.questionMarkGo.Active);
        FinishDailyQuests(1);
        Assert.True(Tracker.questionMarkGo.Active);
        ClaimDay();
        Assert.False(Tracker.questionMarkGo.Active);
    }

    [Fact]
    public void The_quests_of_the_day_and_their_reward_stay_until_tomorrow()
    {
        StartAndWalk();
        OpenAndCloseQuests();
        // Kept as texts, because the restart loads the quests anew and only their content can be
        // compared.
        string[] today = ReadToday();
        RestartAndWalk();
        OpenQuests();
        Assert.Equal(today.Order(), ReadToday().Order());
        // The first 15 characters end after the hours. The day has only just begun, so a little
        // under 24 hours are left and the text says 23.
        Assert.Equal(($"{Reward}", "REFRESHES IN 23"), (DailyQuests.rewardValue.Text, DailyQuests.timer.Text[..15]));

        static string[] ReadToday() => [.. DailyQuests.questUis.Select(row => row.activeQuestItem!.questDescription!)];
    }

    [Fact]
    public void Finished_quests_can_still_be_claimed_when_the_next_day_has_begun()
    {
        StartAndWalk();
        FinishDailyQuests(2);
        // A new day must not replace quests that are finished but not yet claimed.
        World.Now += TimeSpan.FromHours(25);
        OpenQuests();
        Assert.True(DailyQuests.claimButton.IsEnabled);
    }

    [Fact]
    public void A_day_of_quests_counts_for_the_quest_that_asks_for_one()
    {
        StartAndWalk();
        var quest = new QuestItem { questType = QuestType.CompleteDailyQuest, itemId = "daily_quest", value = 1 };
        // Entered by hand as a selected quest and put into the first normal row, because the
        // game's own choice may not include one of this type.
        Tracker.QuestProgressions.Add(quest, new() { hasSelected = true });
        Tracker.normalQuestController.questUis[0].ResetProps(quest);
        FinishDailyQuests(2);
        // Emptied before the claim, so that the reward falls back to the 250 expected below.
        LaundryRemoteConfig.Current.dailyQuestsRewards.Clear(); // one that names none leaves the usual reward
        ClaimDay();
        Assert.True(Tracker.HasQuestCompeted(quest) && Tracker.questionMarkGo.Active);
        World.RunUntilPaid();
        Assert.Equal(250, IdleInventory.TotalMoney);
    }

    [Fact]
    public void New_daily_quests_come_although_the_clock_was_wrong()
    {
        StartAndWalk();
        FinishDailyQuests(2);
        ClaimDay();
        var today = DailyQuests.questUis.Select(row => row.activeQuestItem).ToList();
        // A date two years ahead is what a wrong clock would leave behind. Taken literally, it
        // would hold back new quests for two years instead of the three days that pass below.
        DailyQuests.data.nextDailyQuestDate = Clock.Now.AddYears(2);
        OpenAndCloseQuests();
        World.Now += TimeSpan.FromDays(3);
        OpenAndCloseQuests();
        Assert.Empty(today.Intersect(DailyQuests.questUis.Select(row => row.activeQuestItem)));
        // One day was claimed, so the count stays at 1 although three days went by, while the
        // claim itself is open again for the new quests.
        Assert.Equal((1, false, false),
            (DailyQuests.data.earnedDailyQuestsRewards, DailyQuests.data.isDailyQuestsClaimed, DailyQuests.claimButton.IsEnabled));
        Assert.Equal(Icons.DiamondChest, DailyQuests.rewardImage.Picture);
        OpenQuests();
        // The window stays open this time, so the picture must change by itself.
        World.Now += TimeSpan.FromHours(25);
        World.WaitUntil(() => DailyQuests.rewardImage.Picture != Icons.DiamondChest, 2);
    }

    [Fact]
    public void The_quests_of_a_new_day_count_before_anybody_has_seen_them()
    {
        StartAndWalk();
        FinishDailyQuests(2);
        ClaimDay();
        World.Now += TimeSpan.FromHours(25);
        World.Run(2); // it looks at the clock once a second
        // Finished before the window is opened, so the new day must have been set up by the clock
        // check alone.
        FinishDailyQuests(2);
        OpenQuests();
        Assert.True(DailyQuests.claimButton.IsEnabled);
    }

    [Fact]
    public void After_the_last_daily_quests_the_window_says_that_all_are_done()
    {
        StartAndWalk();
        // Sets the mark for daily quests only and leaves that of the others as it was, so no daily
        // quest is left for the next day.
        foreach (var (quest, progress) in Tracker.QuestProgressions) progress.hasClaimed |= quest.isDailyQuest;
        World.Now += TimeSpan.FromHours(25);
        OpenAndCloseQuests();
        Assert.True(DailyQuests.allQuestsDoneGo.Active);
        Assert.DoesNotContain(DailyQuests.rewardAndTimer, part => part.Active);
        // Nobody is reminded of them any more.
        NotificationManager.Instance.ScheduleChannels();
        World.Run(1); // until all are set
        var reminders = ((DesktopNotifications)OutsideServices.Current.Notifications!).Pending;
        // An empty list would make the next check meaningless.
        Assert.NotEmpty(reminders);
        Assert.DoesNotContain(reminders, reminder => reminder.Channel == "daily_quest");
    }

    static void AssertAreClaimed() => Assert.All(DailyQuests.questUis.Cast<DailyQuestUI>(), row => Assert.True(row.claimedUI.Active));
}
