namespace Nakama;

/// <summary>A page of messages.</summary>
public sealed class NotificationList
{
    public string CacheableCursor { get; set; } = "";
    public List<Notification> Notifications { get; set; } = [];
}
