namespace _Game.Scripts;

/// <summary>
/// Potions from the store. Each adds its time to what is left, which also outlasts visits elsewhere and restarts. Takes over the rest of a potion
/// that was found, and keeps others away meanwhile. Resolved by the handler of the boosts.
/// </summary>
public sealed class ConsumablePotion : Component, IUniqueKeyContainer, IHasRewardedTimer
{
    /// <summary>The effect ends with this much on the clock.</summary>
    const float LastSecond = 1;

    public PotionPurchaseListener[] potionPurchaseListeners = [];
    public PotionEffect potionEffect = null!;
    public SceneObject timerParentRect = null!;
    public Template<RewardedTimer> timerPrefab = null!;
    public PotionRewarded potionRewarded = null!;

    public float leftPotionDuration;

    /// <summary>Under which the rest is saved.</summary>
    public string uniqueID = "carwash_potion";

    RewardedTimer? _potionRewardedTimer;
    int _savedSecond;

    public event Action? OnTimerTick;

    public string UniqueID => uniqueID;
    public float LeftTime => leftPotionDuration;
    public float RewardTime { get; private set; }
    public bool IsEffectActive { get; private set; }

    public void Resolve()
    {
        leftPotionDuration = ActivityTracker.Current.Load(uniqueID, 0f);
        foreach (var listener in potionPurchaseListeners) listener.Resolve(this);
        if (leftPotionDuration <= LastSecond) return;
        RewardTime = leftPotionDuration;
        ActivateEffect();
    }

    public void OnPotionBought(float duration)
    {
        leftPotionDuration += duration;
        RewardTime = leftPotionDuration;
        ActivateEffect();
        SaveRest();
        ActivityTracker.Current.Save();
    }

    public void SetEffectDuration(float duration) => leftPotionDuration = duration;

    public void FinishEffect()
    {
        if (!IsEffectActive) return;
        IsEffectActive = false;
        StopAllRoutines();
        SaveRest();
        potionRewarded.ActivityHandler.SetEnabled(InstanceId);
        potionEffect.Stop();
        if (_potionRewardedTimer) _potionRewardedTimer.DeactivateTimer();
        if (potionRewarded.ZoneRevealer.CanBeRevealed) potionRewarded.ZoneRevealer.StartZoneRevealTimer();
    }

    protected override void OnDisable()
    {
        foreach (var listener in potionPurchaseListeners) listener.InAppPurchaseHandler.StopListeningPurchases();
    }

    void ActivateEffect()
    {
        if (IsEffectActive) return;
        if (potionRewarded.IsEffectActive)
        {
            potionRewarded.FinishEffect();
            potionRewarded.StopRewardedTimerCoroutine();
            leftPotionDuration += potionRewarded.LeftTime;
        }
        potionRewarded.ActivityHandler.SetDisabled(InstanceId);
        potionRewarded.DeactivateZone();
        IsEffectActive = true;
        potionEffect.Start(InstanceId);
        _potionRewardedTimer = RewardedTimer.Spawn(timerPrefab, this, timerParentRect);
        StartRoutine(CountDown());
    }

    IEnumerator CountDown()
    {
        yield return null;
        while (leftPotionDuration > LastSecond)
        {
            leftPotionDuration -= Clock.Delta;
            OnTimerTick.Raise();
            if ((int)leftPotionDuration != _savedSecond) SaveRest();
            yield return null;
        }
        FinishEffect();
    }

    void SaveRest()
    {
        _savedSecond = (int)leftPotionDuration;
        ActivityTracker.Current.Save(uniqueID, leftPotionDuration);
    }
}
