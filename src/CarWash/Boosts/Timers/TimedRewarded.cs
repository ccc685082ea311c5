namespace _Game.Scripts;

/// <summary>A boost that works for a while, with a timer at the rim.</summary>
public abstract class TimedRewarded : CarwashRewarded, IHasRewardedTimer
{
    public readonly BoostCountdown countdown = new();

    public event Action? OnTimerTick
    {
        add => countdown.OnTick += value;
        remove => countdown.OnTick -= value;
    }

    public float LeftTime => countdown.Left;
    public float RewardTime => rewardedContainer.EffectLenght;
    public bool IsEffectActive { get; private set; }
    protected override bool IsWorking => IsEffectActive;

    /// <summary>Begins to count. The boost's own work starts around it.</summary>
    protected void StartEffect(string rewardedKey)
    {
        IsEffectActive = true;
        ActivityTracker.Current.RecordRewarded(rewardedKey, 1);
        countdown.Left = RewardTime;
        countdown.Start(this, FinishEffect);
    }

    /// <summary>The boost comes again after its pause.</summary>
    protected void EndEffect()
    {
        IsEffectActive = false;
        countdown.HideTimer();
        ZoneRevealer.StartZoneRevealTimer();
    }
}
