namespace Quenvar.CarWash;

/// <summary>A boost that works for a while, with a timer at the rim.</summary>
public abstract class TimedBoost : CarwashRewarded, IHasRewardedTimer
{
    public readonly BoostCountdown countdown = new();

    public event Action? OnTimerTick
    {
        add => countdown.OnTick += value;
        remove => countdown.OnTick -= value;
    }

    public float LeftTime => countdown.SecondsLeft;
    public float RewardTime => rewardedContainer.EffectLenght;
    public bool IsEffectActive { get; private set; }
    protected override bool IsWorking => IsEffectActive;

    /// <summary>Starts the countdown. What the boost does is started by the boost itself.</summary>
    protected void StartCountdown(string rewardedKey)
    {
        IsEffectActive = true;
        RewardedHandler.activityTracker.RecordRewarded(rewardedKey, 1);
        countdown.SecondsLeft = RewardTime;
        countdown.Start(this, FinishEffect);
    }

    /// <summary>Ends the countdown, after which the boost comes again when its pause is over.</summary>
    protected void StartPause()
    {
        IsEffectActive = false;
        countdown.Stop();
        countdown.HideTimer();
        ZoneRevealer.StartZoneRevealTimer();
    }
}
