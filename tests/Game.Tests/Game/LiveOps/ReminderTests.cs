/*
 * Checks which reminders the game sets and when the desktop shows them. Showing is observed
 * through a RecordingHost that takes the place of App.Host and lists the titles shown, while
 * planned reminders are read from the list of the DesktopNotifications service. Focus decides
 * between playing and being away, so tests switch it by App.SetFocus and then let seconds run or
 * move World.Now ahead.
 */
namespace Quenvar.Tests;

/// <summary>Reminders come while the game runs in the background, and only then.</summary>
public sealed class ReminderTests : GameRun
{
    readonly RecordingHost _desktop = new();

    /// <summary>
    /// Throws if the notification service is missing or of another kind, so a test can't pass by
    /// reading an empty list instead.
    /// </summary>
    static List<Reminder> Pending => ((DesktopNotifications)OutsideServices.Current.Notifications!).Pending;

    [Fact]
    public void A_new_player_who_turns_away_is_called_back_once()
    {
        StartAndTurnAway();
        World.WaitUntil(() => _desktop.ShownTitles.Count == 1, 11);
        // The player has turned away twice by now, yet a second title within these twelve seconds
        // fails the test.
        World.AssertStays(() => _desktop.ShownTitles.Count == 1, 12);
    }

    [Fact]
    public void Nobody_is_reminded_of_the_game_while_he_plays()
    {
        StartAndTurnAway();
        App.SetFocus(true);
        World.Run(25); // until the reminders of the coming days are set
        // Two days ahead, reminders of the coming days are due, but the game has the focus and
        // must keep quiet.
        World.Now += TimeSpan.FromDays(2);
        World.AssertStays(() => _desktop.ShownTitles.Count == 0, 2);
    }

    [Fact]
    public void Reminders_are_set_for_the_next_gift_and_the_coming_days()
    {
        StartAndWalk();
        // Sixty reminders of the two daily channels and one for the gift make 61.
        World.WaitUntil(() => Pending.Count >= 61, 25);
        Assert.Equal(60, Pending.Count(reminder => reminder.Channel is "default" or "daily_quest"));
        Assert.All(Pending, reminder => Assert.True(reminder.Time > Clock.Now));
        var gift = Assert.Single(Pending, reminder => reminder.Channel == "daily_reward");
        Assert.Equal(PersistManager.Instance.NextDailyRewardDate.AddMinutes(1), gift.Time);
    }

    [Fact]
    public void Who_has_played_for_a_while_is_not_called_back_at_once_but_in_the_evening()
    {
        StartAndWalk();
        App.Host = _desktop;
        // After half a minute of play the quick call that a newcomer gets within eleven seconds
        // must stay away. The next title is due by eight in the evening of the following day.
        World.Run(31);
        App.SetFocus(false);
        World.AssertStays(() => _desktop.ShownTitles.Count == 0, 12);
        World.Now = World.Now.Date.AddDays(1).AddHours(20);
        World.WaitUntil(() => _desktop.ShownTitles.Count > 0, 2);
    }

    [Fact]
    public void A_start_drops_the_reminders_of_earlier_ones()
    {
        StartAndWalk();
        NotificationManager.Instance.ScheduleFor(NotificationChannel.Default, Clock.Now.AddHours(5));
        // Without this wait the restart might find no earlier reminder to drop, and the empty list
        // would prove nothing.
        World.RunUntilSaved();
        RestartAndWalk();
        Assert.Empty(Pending);
    }

    [Fact]
    public void Of_gifts_only_the_next_one_is_announced_and_none_that_is_shown_nowhere()
    {
        StartAndWalk();
        foreach (int hours in new[] { 5, 7 }) NotificationManager.Instance.ScheduleFor(NotificationChannel.DailyReward, Clock.Now.AddHours(hours));
        // Of the gifts in 5 and 7 hours the one set last remains. The tolerance of 0.01 hours, or
        // 36 seconds, allows for time that passes meanwhile.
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
        // The third request returns to the first title, so two texts alternate here.
        Assert.Equal(first, manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title);
        var texts = LaundryRemoteConfig.Current.notificationMessages["daily_quest"]["1"];
        // With one text left there is nothing to take turns with, and it must simply come again.
        texts.RemoveRange(1, texts.Count - 1);
        for (int i = 0; i < 2; i++) Assert.Equal(texts[0].title, manager.GetRandomNotificationMessage(NotificationChannel.DailyQuest).title);
        PersistManager.Instance.GameLevel = 3;
        Assert.Contains(manager.GetRandomNotificationMessage(NotificationChannel.Comeback),
            LaundryRemoteConfig.Current.notificationMessages["comeback"]["3"]);
        PersistManager.Instance.GameLevel = 9;
        Assert.Equal("We miss you!", manager.GetRandomNotificationMessage(NotificationChannel.Comeback).title);
    }

    void StartAndTurnAway()
    {
        Start();
        App.Host = _desktop;
        WalkTheFirstStep();
        // Leaves and returns twice, ending without focus, so callers begin with the game in the
        // background. The recording host is in place before the first change of focus and misses
        // no title.
        for (int i = 0; i < 2; i++)
        {
            App.SetFocus(true);
            App.SetFocus(false);
            World.Step();
        }
    }
}
