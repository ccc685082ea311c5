namespace Quenvar.Services;

/// <summary>A reminder of the game.</summary>
public sealed record Reminder(string Channel, string Title, string Body, DateTime Time);

/// <summary>Reminds the player of the game while he does something else.</summary>
public interface INotifications : IService
{
    void Schedule(Reminder reminder);

    void Cancel(Reminder reminder);

    void CancelAll();
}
