using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>
/// Schedules what reminds the player of the game: of the next gift, every evening and every noon, and at once if he leaves it right after its start.
/// Lives in the managers scene for the whole run.
/// </summary>
public sealed class NotificationManager : PlovikStudio.Utilities.Singleton<NotificationManager>
{
    const float SchedulerDelay = 20;
    const int DaysAhead = 30, EveningHour = 20, NoonHour = 12;

    static readonly TimeSpan ComebackDelay = TimeSpan.FromSeconds(10), GiftDelay = TimeSpan.FromMinutes(1);

    static readonly NotificationMessage DefaultNotificationMessage = new()
    {
        title = "We miss you!", body = "Come and claim your money 🤑🤑🤑", data = new() { channelId = "default", messageIndex = "0" },
    };

    /// <summary>Seconds after the start: a player who leaves the game sooner is called back.</summary>
    public float minTimeComebackNotifies = 30;

    readonly Dictionary<NotificationChannel, List<Reminder>> _scheduledNotifications = [];

    static INotifications? Service => OutsideServices.Current.Notifications;

    /// <summary>Schedules the standing reminders, a little later.</summary>
    public void Init()
    {
        ForgetSentReminders();
        StartRoutine(ScheduleLater());
    }

    /// <summary>Schedules one reminder, in place of the channel's earlier ones. Gifts that are shown nowhere are no news.</summary>
    public void ScheduleFor(NotificationChannel channel, DateTime time)
    {
        if (channel == NotificationChannel.DailyReward && LaundryRemoteConfig.Current.rewardShowingState == RewardShowingStates.None) return;
        CancelFor(channel);
        ScheduleReminder(channel, time.Kind == DateTimeKind.Utc ? time.ToLocalTime() : time);
    }

    /// <summary>Schedules one reminder for each of the coming days, from tomorrow on.</summary>
    public IEnumerator ScheduleDaily(NotificationChannel channel, int forDays, int atHour, int atMinute)
    {
        for (int day = 1; day <= forDays; day++)
        {
            ScheduleReminder(channel, CreateDateWithOffset(day, atHour, atMinute));
            yield return null;
        }
    }

    public void ScheduleChannels()
    {
        ScheduleFor(NotificationChannel.DailyReward, PersistManager.Instance.NextDailyRewardDate + GiftDelay);
        StartRoutine(ScheduleDaily(NotificationChannel.Default, DaysAhead, EveningHour, 0));
        if (QuestTracker.Instance.HasDailyQuestsLeft()) StartRoutine(ScheduleDaily(NotificationChannel.DailyQuest, DaysAhead, NoonHour, 0));
    }

    public void SetReminder(DateTime time, string title, string body, NotificationChannel channel)
    {
        if (Service is not { } service) return;
        var reminder = new Reminder(channel.GetChannelId(), title, body, time);
        service.Schedule(reminder);
        if (!_scheduledNotifications.TryGetValue(channel, out var scheduled)) _scheduledNotifications[channel] = scheduled = [];
        scheduled.Add(reminder);
        PersistManager.Instance.DidSendNotification = true;
    }

    public void CancelFor(NotificationChannel channel)
    {
        if (!_scheduledNotifications.Remove(channel, out var scheduled) || Service is not { } service) return;
        foreach (var reminder in scheduled) service.Cancel(reminder);
    }

    public void CancelAll()
    {
        Service?.CancelAll();
        _scheduledNotifications.Clear();
        PersistManager.Instance.DidSendNotification = false;
    }

    /// <summary>
    /// Picks a text for a reminder: never the same twice in a row where there are several.
    /// How a player is called back depends on how far he has come.
    /// </summary>
    public NotificationMessage GetRandomNotificationMessage(NotificationChannel channel)
    {
        string id = channel.GetChannelId();
        int level = channel == NotificationChannel.Comeback ? PersistManager.Instance.GameLevel : 1;
        if (!LaundryRemoteConfig.Current.notificationMessages.TryGetValue(id, out var levels)
            || !levels.TryGetValue($"{level}", out var messages) || messages.Count == 0)
            return DefaultNotificationMessage;
        int last = PersistManager.Instance.GetLastNotificationIndexBy(id);
        bool canAvoidLast = last != -1 && messages.Count > 1;
        List<int> indices = [.. Enumerable.Range(0, messages.Count)];
        int index = canAvoidLast ? indices.RandomElement(last) : indices.RandomElement();
        messages[index].data = new() { channelId = id, messageIndex = $"{index}" };
        PersistManager.Instance.SetLastNotificationIndexBy(id, index);
        return messages[index];
    }

    public static DateTime CreateDateWithOffset(int daysAhead, int atHour, int atMinute) =>
        Clock.Now.Date.AddDays(daysAhead).AddHours(atHour).AddMinutes(atMinute);

    protected override void OnEnable() => ApplicationBehaviour.OnApplicationStateChangeEvent += OnApplicationStateChanged;

    protected override void OnDisable() => ApplicationBehaviour.OnApplicationStateChangeEvent -= OnApplicationStateChanged;

    protected override void OnStart() => Service?.Start(_ => Init());

    /// <summary>Forgets that reminders were sent. None has brought the player here: they never start a game that is closed.</summary>
    void ForgetSentReminders()
    {
        if (Service is { IsInitialized: true } && PersistManager.Instance.DidSendNotification) PersistManager.Instance.DidSendNotification = false;
    }

    void OnApplicationStateChanged(ApplicationBehaviour.State state)
    {
        if (state == ApplicationBehaviour.State.Foreground || Clock.RealTime > minTimeComebackNotifies) return;
        if (Zandrel.FirebaseAdapter.IsAlive() && Zandrel.FirebaseAdapter.IsInitialized)
            ScheduleFor(NotificationChannel.Comeback, Clock.Now + ComebackDelay);
    }

    void ScheduleReminder(NotificationChannel channel, DateTime time)
    {
        var message = GetRandomNotificationMessage(channel);
        SetReminder(time, message.title ?? "", message.body ?? "", channel);
    }

    IEnumerator ScheduleLater()
    {
        yield return Wait.Seconds(SchedulerDelay);
        ScheduleChannels();
    }
}
