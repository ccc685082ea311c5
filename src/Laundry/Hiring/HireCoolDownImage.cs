namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>Covers the buttons of a hire row and counts down until hiring goes on. Shown by the row; looks at the time every frame.</summary>
public sealed class HireCoolDownImage : Component
{
    public UiText text = null!;

    DateTime _end;
    int _shown;

    /// <summary>By the hours, minutes and seconds of the clock face: whole days don't show.</summary>
    public static string Write(TimeSpan left) => (left.Hours, left.Minutes) switch
    {
        ( > 0, _) => $"{left.Hours} {"HOUR".For(left.Hours)}\n{left.Minutes} {"MIN".For(left.Minutes)}",
        (_, > 0) => $"{left.Minutes} {"MIN".For(left.Minutes)}\n{left.Seconds} {"SEC".For(left.Seconds)}",
        _ => $"{left.Seconds} {"SEC".For(left.Seconds)}",
    };

    public void Show(DateTime end)
    {
        _end = end;
        _shown = -1;
        Object.Active = true;
        Count();
    }

    protected override void OnFrame() => Count();

    void Count()
    {
        var left = _end - Clock.Now;
        int seconds = (int)left.TotalSeconds;
        if (left <= TimeSpan.Zero) Object.Active = false;
        else if (seconds != _shown)
        {
            _shown = seconds;
            text.Text = Write(left);
        }
    }
}

/// <summary>A small clock whose hands run while it is shown.</summary>
public sealed class ClockAnimator : Component
{
    const int TweenId = 55512, Hours = 11, Steps = 12;
    const float StepSeconds = 0.25f, Pause = 0.35f, StepAngle = -30;

    public UiRect hourHand = null!, minuteHand = null!;

    protected override void OnEnable()
    {
        hourHand.Turn = minuteHand.Turn = 0;
        var round = Tweens.Sequence(this);
        for (int hour = 1; hour <= Hours; hour++)
            for (int step = 1; step <= Steps; step++)
            {
                round.Append(Turn(minuteHand, (step - 1) * StepAngle, step * StepAngle));
                if (step == Steps) round.Join(Turn(hourHand, (hour - 1) * StepAngle, hour * StepAngle));
                round.Interval(Pause);
            }
        round.Loops(Tween.Endless).Id(TweenId);
    }

    protected override void OnDisable() => Tweens.Kill(TweenId);

    static Tween Turn(UiRect hand, float from, float to) =>
        Tween.To(hand, static it => it.Turn, static (it, turn) => it.Turn = turn, to, StepSeconds).From(from).Ease(Ease.Linear);
}
