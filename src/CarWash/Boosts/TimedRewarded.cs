namespace _Game.Scripts;

/// <summary>A boost that works for a while, with a timer at the rim.</summary>
public abstract class TimedRewarded : CarwashRewarded, IHasRewardedTimer
{
    /// <summary>The effect ends with this much on the clock.</summary>
    const float LastSecond = 1;

    /// <summary>Holds the timer.</summary>
    public SceneObject timerParentRect = null!;

    public Template<RewardedTimer> timerPrefab = null!;

    RewardedTimer? _timer;
    Routine? _countdown;

    public event Action? OnTimerTick;

    public float LeftTime { get; private set; }
    public float RewardTime => rewardedContainer.EffectLenght;
    public bool IsEffectActive { get; private set; }

    protected override bool IsWorking => IsEffectActive;

    /// <summary>Begins to count. The boost's own work starts around it.</summary>
    protected void StartEffect(string rewardedKey)
    {
        IsEffectActive = true;
        ActivityTracker.Current.RecordRewarded(rewardedKey, 1);
        _timer = RewardedTimer.Spawn(timerPrefab, this, timerParentRect);
        LeftTime = RewardTime;
        _countdown = StartRoutine(CountDown());
    }

    /// <summary>The boost comes again after its pause.</summary>
    protected void EndEffect()
    {
        IsEffectActive = false;
        HideTimer();
        ZoneRevealer.StartZoneRevealTimer();
    }

    protected void HideTimer()
    {
        if (_timer) _timer.DeactivateTimer();
        _timer = null;
    }

    protected void StopCountdown() => StopRoutine(_countdown);

    IEnumerator CountDown()
    {
        yield return null;
        while (LeftTime > LastSecond)
        {
            LeftTime -= Clock.Delta;
            OnTimerTick.Raise();
            yield return null;
        }
        FinishEffect();
    }
}
