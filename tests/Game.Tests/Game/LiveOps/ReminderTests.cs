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
        App.SetFocus(false);
        World.WaitUntil(() => desktop.ShownTitles.Count == 1, 11);
        App.SetFocus(true);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 20);
        // Nothing is due for a player who is here, or was due before.
        Assert.Equal((60, true),
            (Pending.Count(reminder => reminder.Channel is "default" or "daily_quest"), Pending.TrueForAll(reminder => reminder.Time > Clock.Now)));
        World.Now += TimeSpan.FromDays(2);
        World.AssertStays(() => desktop.ShownTitles.Count == 1, 2);
        RestartAndWalk();
        Assert.Empty(Pending);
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
        PersistManager.Instance.GameLevel = 3;
        Assert.Contains(manager.GetRandomNotificationMessage(NotificationChannel.Comeback),
            LaundryRemoteConfig.Current.notificationMessages["comeback"]["3"]);
        PersistManager.Instance.GameLevel = 9;
        Assert.Equal("We miss you!", manager.GetRandomNotificationMessage(NotificationChannel.Comeback).title);
    }
}
