namespace _Game.Scripts;

/// <summary>A potion that makes the player run, wash and repair faster for a while.</summary>
public sealed class PotionRewarded : TimedBoost
{
    public PotionRewardedZone potionRewardedZone = null!;
    public PotionRewardedPopup potionRewardedPopup = null!;
    public PotionEffect potionEffect = null!;

    public override IRewardedZone RewardedZone => potionRewardedZone;
    public override RewardedPopup RewardedPopup => potionRewardedPopup;

    public override void ActivateEffect()
    {
        if (IsEffectActive || potionEffect.IsAnyActive) return;
        StartCountdown(RewardedKeys.PotionKey);
        DeactivateZone();
        potionEffect.Start(InstanceId);
    }

    public override void FinishEffect()
    {
        if (!IsEffectActive) return;
        potionEffect.Stop();
        StartPause();
    }

    /// <summary>Stops the countdown, while the potion goes on working.</summary>
    public void StopRewardedTimerCoroutine() => countdown.Stop();
}
