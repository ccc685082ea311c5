namespace _Game.Scripts;

/// <summary>How long a boost still works, with a timer at the rim that shows it. Owned by the boost, on which it runs.</summary>
public sealed class BoostCountdown
{
    /// <summary>A boost ends with this much on the clock.</summary>
    const float LastSecond = 1;

    /// <summary>Holds the timer.</summary>
    public SceneObject timerParentRect = null!;

    public Template<RewardedTimer> timerPrefab = null!;

    RewardedTimer? _timer;
    Routine? _routine;

    /// <summary>Every frame while it counts.</summary>
    public event Action? OnTick;

    /// <summary>Seconds on the clock.</summary>
    public float Left { get; set; }

    public bool IsOver => Left <= LastSecond;

    public void Start<T>(T boost, Action onOver) where T : Component, IHasRewardedTimer
    {
        _timer = RewardedTimer.Spawn(timerPrefab, boost, timerParentRect);
        _routine = boost.StartRoutine(Run(onOver));
    }

    /// <summary>The rest stays on the clock.</summary>
    public void Stop() => _routine?.Stop();

    public void HideTimer()
    {
        if (_timer) _timer.DeactivateTimer();
        _timer = null;
    }

    IEnumerator Run(Action onOver)
    {
        yield return null;
        while (!IsOver)
        {
            Left -= Clock.Delta;
            OnTick.Raise();
            yield return null;
        }
        onOver();
    }
}
