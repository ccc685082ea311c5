using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>
/// Keeps the reminders in a file and shows on the desktop what falls due while the game runs in the background.
/// A closed game leaves the desktop in peace, so each start begins without any.
/// </summary>
public sealed class DesktopNotifications : SimulatedService, INotifications
{
    const string FileName = "reminders";
    const float WriteDelay = 2, LookPause = 1;

    readonly DelayedSave _write;

    public DesktopNotifications(ServiceScript script) : base(script) =>
        _write = new(() => SaveStore.SaveSafely(FileName, FileName, Pending), WriteDelay);

    public List<Reminder> Pending { get; } = [];

    public override void Start(Action<ServiceAnswer> answered)
    {
        CancelAll();
        App.OnMinimisedTick += ShowDue;
        Later.InRealTime(LookPause, ShowDueRegularly);
        base.Start(answered);
    }

    /// <summary>Notes a reminder, unless its time is over.</summary>
    public void Schedule(Reminder reminder)
    {
        if (reminder.Time <= Clock.Now) return;
        Pending.Add(reminder);
        _write.Request();
    }

    public void Cancel(Reminder reminder)
    {
        if (Pending.Remove(reminder)) _write.Request();
    }

    public void CancelAll()
    {
        Pending.Clear();
        if (SaveStore.HasFile(FileName)) _write.Request();
    }

    void ShowDueRegularly()
    {
        ShowDue();
        Later.InRealTime(LookPause, ShowDueRegularly);
    }

    void ShowDue()
    {
        for (int i = Pending.Count - 1; i >= 0; i--)
        {
            var reminder = Pending[i];
            if (reminder.Time > Clock.Now) continue;
            Cancel(reminder);
            if (!App.HasFocus) App.Host?.Notify(reminder.Title, reminder.Body);
        }
    }
}
