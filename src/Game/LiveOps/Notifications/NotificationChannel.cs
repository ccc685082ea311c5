namespace _Game.Scripts;

/// <summary>What a reminder is about.</summary>
public enum NotificationChannel { Default, Comeback, DailyQuest, DailyReward, News }

/// <summary>What channels are called in the configuration and in the player's record.</summary>
public static class NotificationChannelExtensions
{
    public static string GetChannelId(this NotificationChannel channel) => channel switch
    {
        NotificationChannel.Comeback => "comeback",
        NotificationChannel.DailyQuest => "daily_quest",
        NotificationChannel.DailyReward => "daily_reward",
        NotificationChannel.News => "news",
        _ => "default",
    };
}
