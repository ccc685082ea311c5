using System.Collections;

namespace _Game.Scripts;

/// <summary>Counts down to a moment while it is enabled, twice a second. Whoever shows it listens.</summary>
public sealed class TimeCounter : Component
{
    static readonly Wait _waitForSeconds = Wait.Seconds(0.5f);

    public readonly WiredEvent<TimeSpan> onTextChangeDt = new();
    public readonly WiredEvent onTimerComplete = new();

    /// <summary>Set by its owner before it starts.</summary>
    public DateTime? targetTime;

    Routine? _coroutine;
    bool _isTimerRunning;

    public void StartTimer()
    {
        if (_isTimerRunning || targetTime is null) return;
        _isTimerRunning = true;
        _coroutine = StartRoutine(Count());
    }

    public void StopTimer()
    {
        if (!_isTimerRunning) return;
        _isTimerRunning = false;
        _coroutine?.Stop();
    }

    protected override void OnEnable() => StartTimer();

    protected override void OnDisable() => StopTimer();

    IEnumerator Count()
    {
        while (targetTime is { } target && Clock.Now < target)
        {
            onTextChangeDt.Raise(target - Clock.Now);
            yield return _waitForSeconds;
        }
        _isTimerRunning = false;
        onTimerComplete.Raise();
    }
}
