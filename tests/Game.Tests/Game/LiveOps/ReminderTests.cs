namespace Quenvar.Tests;

/// <summary>Reminders come while the game runs in the background, and only then.</summary>
public sealed class ReminderTests : GameRun
{
    static List<Reminder> Pending => ((DesktopNotifications)OutsideServices.Current.Notifications!).Pending;

    [Fact]
    public void A_player_who_turns_away_is_reminded_and_the_next_start_drops_old_reminders()
    {
        Start();
        var desktop = new RecordingHost();
        App.Host = desktop;
        WalkTheFirstStep();
        for (int i = 0; i < 2; i++)
        {
            App.SetFocus(true);
            App.SetFocus(false);
            World.Step();
        }
        World.WaitUntil(() => desktop.ShownTitles.Count == 1, 11);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 2);
        App.SetFocus(true);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 20);
        // Nothing is due for a player who is here, or was due before.
        Assert.Equal((60, true),
            (Pending.Count(reminder => reminder.Channel is "default" or "daily_quest"), Pending.TrueForAll(reminder => reminder.Time > Clock.Now)));
        var gift = Assert.Single(Pending, reminder => reminder.Channel == "daily_reward");
        Assert.Equal(PersistManager.Instance.NextDailyRewardDate.AddMinutes(1), gift.Time);
        World.Now += TimeSpan.FromDays(2);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 2);
        // Who has played for a while isn't called back at once, but in the evening.
        App.SetFocus(false);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 12);
        World.Now = World.Now.Date.AddHours(20);
        World.WaitUntil(() => desktop.ShownTitles.Count == 2, 2);
        RestartAndWalk();
        Assert.Empty(Pending);
    }

    [Fact]
    public void Of_gifts_only_the_next_one_is_announced_and_none_that_is_shown_nowhere()
    {
        StartAndWalk();
        foreach (int hours in new[] { 5, 7 }) NotificationManager.Instance.ScheduleFor(NotificationChannel.DailyReward, Clock.Now.AddHours(hours));
        Assert.Equal(7, Assert.Single(Pending, reminder => reminder.Channel == "daily_reward").Time.Subtract(Clock.Now).TotalHours, 0.01);
        LaundryRemoteConfig.Current.rewardShowingState = RewardShowingStates.None;
        NotificationManager.Instance.ScheduleFor(NotificationChannel.DailyReward, Clock.Now.AddHours(9));
        Assert.Single(Pending, reminder => reminder.Channel == "daily_reward");
    }

    [Fact]
    public void Texts_of_reminders_take_turns_and_fit_the_channel_and_the_players_level()
    {
        StartAndWalk();
        var manager = NotificationManager.Instance;
        string first = manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title!,
            second = manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title!;
        Assert.NotEqual(first, second);
        Assert.Equal(first, manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title);
        var texts = LaundryRemoteConfig.Current.notificationMessages["daily_quest"]["1"];
        texts.RemoveRange(1, texts.Count - 1);
        for (int i = 0; i < 2; i++) Assert.Equal(texts[0].title, manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title);
        PersistManager.Instance.GameLevel = 3;
        Assert.Contains(manager.GetRandomNotificationMessage(NotificationChannel.Comeback),
            LaundryRemoteConfig.Current.notificationMessages["comeback"]["3"]);
        PersistManager.Instance.GameLevel = 9;
        Assert.Equal("We miss you!", manager.GetRandomNotificationMessage(NotificationChannel.Comeback).title);
    }
}
