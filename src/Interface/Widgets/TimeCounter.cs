namespace _Game.Scripts;

/// <summary>Counts down to a moment while it is enabled, twice a second. Whoever shows it listens.</summary>
public sealed class TimeCounter : Component
{
    static readonly Wait HalfSecond = Wait.Seconds(0.5f);

    /// <summary>Raised with the time left, as it is and written in the parts that are chosen below.</summary>
    public readonly WiredEvent<TimeSpan> onTextChangeDt = new();
    public readonly WiredEvent<string> onTextChange = new();

    public readonly WiredEvent onTimerComplete = new();

    /// <summary>The moment to which the time counts down. Set by the owner before the start.</summary>
    public DateTime? targetTime;

    public bool hasDays, hasHours, hasMinutes, hasSeconds;

    Routine? _coroutine;
    bool _isTimerRunning;

    /// <summary>Starts the countdown. While it is hidden nothing runs; it starts by itself once it is shown.</summary>
    public void StartTimer()
    {
        if (_isTimerRunning || targetTime is null || !Object.IsActiveInScene) return;
        _isTimerRunning = true;
        _coroutine = StartRoutine(CountDown());
    }

    public void StopTimer()
    {
        if (!_isTimerRunning) return;
        _isTimerRunning = false;
        _coroutine?.Stop();
    }

    protected override void OnEnable() => StartTimer();

    protected override void OnDisable() => StopTimer();

    IEnumerator CountDown()
    {
        while (targetTime is { } target && Clock.Now < target)
        {
            var left = target - Clock.Now;
            onTextChange.Raise(Write(left));
            onTextChangeDt.Raise(left);
            yield return HalfSecond;
        }
        _isTimerRunning = false;
        onTimerComplete.Raise();
    }

    /// <summary>Writes the time left in the chosen parts: the largest first, and those after it with two digits.</summary>
    string Write(TimeSpan left)
    {
        string text = "";
        Append(hasDays, left.Days);
        Append(hasHours, left.Hours);
        Append(hasMinutes, left.Minutes);
        Append(hasSeconds, left.Seconds);
        return text;

        void Append(bool isChosen, int part)
        {
            if (isChosen) text = text.Length > 0 ? $"{text}:{part:00}" : $"{part}";
        }
    }
}
