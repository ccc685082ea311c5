namespace PlovikStudio.RemoteConfigs;

/// <summary>Text of a notification that calls the player back.</summary>
public class NotificationMessage
{
    public string? title;
    public string? body;
    public NotificationData? data;
}

public struct NotificationData
{
    public string? channelId;
    public string? messageIndex;
}
