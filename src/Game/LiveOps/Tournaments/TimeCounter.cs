using System.Collections;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Counts down to a moment while it is enabled, twice a second. Whoever wants to show it chooses the parts of the text or takes the time.</summary>
public sealed class TimeCounter : Component
{
    static readonly Wait _waitForSeconds = Wait.Seconds(0.5f);

    public readonly WiredEvent<TimeSpan> onTextChangeDt = new();
    public readonly WiredEvent<string> onTextChange = new();
    public readonly WiredEvent onTimerComplete = new();

    /// <summary>Set by its owner before it starts.</summary>
    public DateTime? targetTime;

    public bool hasDays, hasHours, hasMinutes, hasSeconds;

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
            var left = target - Clock.Now;
            onTextChange.Raise(Format(left));
            onTextChangeDt.Raise(left);
            yield return _waitForSeconds;
        }
        _isTimerRunning = false;
        onTimerComplete.Raise();
    }

    string Format(TimeSpan left)
    {
        var parts = new List<int>();
        if (hasDays) parts.Add(left.Days);
        if (hasHours) parts.Add(left.Hours);
        if (hasMinutes) parts.Add(left.Minutes);
        if (hasSeconds) parts.Add(left.Seconds);
        return string.Join(':', parts);
    }
}
