namespace _Game.Scripts;

/// <summary>Counts game seconds down, every frame while it is enabled. Whoever shows it listens.</summary>
public sealed class TimerElement : Component
{
    /// <summary>The first is raised in every frame while the time runs, the second once when it is over.</summary>
    public readonly WiredEvent onTimerUpdate = new(), onTimerFinished = new();

    float _countdown;

    public void StartTimer(float seconds)
    {
        _countdown = seconds;
        Enabled = true;
    }

    public void StopTimer()
    {
        _countdown = 0;
        Enabled = false;
    }

    public string GetCountdownAsTimeFormat() => _countdown.GetCountdownAsTimeFormat();

    public int GetCountdownAsInt() => (int)_countdown;

    public float GetCountdownAsFloat() => _countdown;

    protected override void OnFrame()
    {
        _countdown -= Clock.Delta;
        bool isOver = _countdown < 0;
        if (isOver) StopTimer();
        onTimerUpdate.Raise();
        if (isOver) onTimerFinished.Raise();
    }
}
