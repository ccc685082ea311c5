namespace Quenvar.Services;

/// <summary>A reminder that the player gets while the game isn't running.</summary>
public readonly record struct Reminder(string Channel, string Title, string Body, DateTime Time);

/// <summary>Reminds the player of the game.</summary>
public interface INotifications
{
    void Schedule(Reminder reminder);

    /// <summary>Drops all reminders of a channel that haven't come yet.</summary>
    void Cancel(string channel);
}

/// <summary>Keeps the reminders and shows none: a closed game leaves the desktop in peace.</summary>
public sealed class SimulatedNotifications(ServiceScript script) : SimulatedService(script), INotifications
{
    public List<Reminder> Pending { get; } = [];

    public void Schedule(Reminder reminder) => Pending.Add(reminder);

    public void Cancel(string channel) => Pending.RemoveAll(reminder => reminder.Channel == channel);
}
