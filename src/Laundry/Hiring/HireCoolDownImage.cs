namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>Covers the buttons of a hire row and counts down until hiring goes on. Shown by the row; looks at the time every frame.</summary>
public sealed class HireCoolDownImage : Component
{
    public UiText text = null!;

    DateTime _end;
    int _shownSeconds;

    /// <summary>The time left as text. Goes by the hours, minutes and seconds of the clock face: whole days don't show.</summary>
    public static string FormatTimeLeft(TimeSpan left) => (left.Hours, left.Minutes) switch
    {
        ( > 0, _) => $"{left.Hours} {"HOUR".Plural(left.Hours)}\n{left.Minutes} {"MIN".Plural(left.Minutes)}",
        (_, > 0) => $"{left.Minutes} {"MIN".Plural(left.Minutes)}\n{left.Seconds} {"SEC".Plural(left.Seconds)}",
        _ => $"{left.Seconds} {"SEC".Plural(left.Seconds)}",
    };

    public void Show(DateTime end)
    {
        _end = end;
        _shownSeconds = -1;
        Object.Active = true;
        ShowTimeLeft();
    }

    protected override void OnFrame() => ShowTimeLeft();

    void ShowTimeLeft()
    {
        var left = _end - Clock.Now;
        int seconds = (int)left.TotalSeconds;
        if (left <= TimeSpan.Zero) Object.Active = false;
        else if (seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            text.Text = FormatTimeLeft(left);
        }
    }
}
