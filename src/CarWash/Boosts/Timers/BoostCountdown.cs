namespace Quenvar.CarWash;

/// <summary>How long a boost still works, with a timer at the rim that shows it. Owned by the boost, on which it runs.</summary>
public sealed class BoostCountdown
{
    /// <summary>Seconds left on the clock at which a boost ends.</summary>
    const float EndingSeconds = 1;

    /// <summary>Parent of the timer on the screen.</summary>
    public SceneObject timerParentRect = null!;

    public Template<RewardedTimer> timerPrefab = null!;

    RewardedTimer? _timer;
    Routine? _routine;

    /// <summary>Raised in every frame while the countdown runs.</summary>
    public event Action? OnTick;

    /// <summary>Seconds that are left on the clock.</summary>
    public float SecondsLeft { get; set; }

    public bool IsOver => SecondsLeft <= EndingSeconds;

    public void Start<T>(T boost, Action onOver) where T : Component, IHasRewardedTimer
    {
        _timer = RewardedTimer.Spawn(timerPrefab, boost, timerParentRect);
        _routine = boost.StartRoutine(Run(onOver));
    }

    /// <summary>Stops the countdown; the rest stays on the clock.</summary>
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
            SecondsLeft -= Clock.Delta;
            OnTick.Raise();
            yield return null;
        }
        onOver();
    }
}
