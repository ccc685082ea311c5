using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Services;

namespace _Game.Scripts;

/// <summary>What a reminder is about.</summary>
public enum NotificationChannel { Default, Comeback, DailyQuest, DailyReward, News }

/// <summary>Schedules what reminds the player of the game. Lives in the managers scene.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    const string Title = "We miss you!", Body = "Come and claim your money";

    /// <summary>One reminder, in place of the channel's earlier ones. Rewards that are shown nowhere send none.</summary>
    public void ScheduleFor(NotificationChannel channel, DateTime time)
    {
        if (channel == NotificationChannel.DailyReward && GameManager.configs.rewardShowingState == RewardShowingStates.None) return;
        if (OutsideServices.Current.Notifications is not { } service) return;
        string id = GetChannelId(channel);
        service.Cancel(id);
        service.Schedule(new(id, Title, Body, time));
        PersistManager.Instance.DidSendNotification = true;
    }

    static string GetChannelId(NotificationChannel channel) => channel switch
    {
        NotificationChannel.Comeback => "comeback",
        NotificationChannel.DailyQuest => "daily_quest",
        NotificationChannel.DailyReward => "daily_reward",
        NotificationChannel.News => "news",
        _ => "default",
    };
}
