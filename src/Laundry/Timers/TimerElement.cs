namespace _Game.Scripts;

/// <summary>Counts game seconds down, every frame while it is enabled. Whoever shows it listens.</summary>
public sealed class TimerElement : Component
{
    /// <summary>The first is raised in every frame while the time runs, the second once when it is over.</summary>
    public readonly WiredEvent onTimerUpdate = new(), onTimerFinished = new();

    float _secondsLeft;

    public void StartTimer(float seconds)
    {
        _secondsLeft = seconds;
        Enabled = true;
    }

    public void StopTimer()
    {
        _secondsLeft = 0;
        Enabled = false;
    }

    public string GetCountdownAsTimeFormat() => _secondsLeft.GetCountdownAsTimeFormat();

    public int GetCountdownAsInt() => (int)_secondsLeft;

    public float GetCountdownAsFloat() => _secondsLeft;

    protected override void OnFrame()
    {
        _secondsLeft -= Clock.Delta;
        bool isOver = _secondsLeft < 0;
        if (isOver) StopTimer();
        onTimerUpdate.Raise();
        if (isOver) onTimerFinished.Raise();
    }
}
