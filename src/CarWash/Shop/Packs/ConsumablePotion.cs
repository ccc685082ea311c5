namespace _Game.Scripts;

/// <summary>
/// Potions from the store. Each adds its time to what is left, which also outlasts visits elsewhere and restarts. Takes over the rest of a potion
/// that was found, and keeps others away meanwhile. Resolved by the handler of the boosts.
/// </summary>
public sealed class ConsumablePotion : Component, IUniqueKeyContainer, IHasRewardedTimer
{
    public PotionPurchaseListener[] potionPurchaseListeners = [];
    public PotionEffect potionEffect = null!;
    public readonly BoostCountdown countdown = new();
    public PotionRewarded potionRewarded = null!;

    /// <summary>Key under which the rest of the potion's time is saved.</summary>
    public string uniqueID = "carwash_potion";

    int _savedSecond;

    public ConsumablePotion() => countdown.OnTick += SaveEachSecond;

    public event Action? OnTimerTick
    {
        add => countdown.OnTick += value;
        remove => countdown.OnTick -= value;
    }

    public string UniqueID => uniqueID;
    public float LeftTime => countdown.SecondsLeft;
    public float RewardTime { get; private set; }
    public bool IsEffectActive { get; private set; }

    SavedValue<float> SavedRest => new(uniqueID, 0);

    public void Resolve()
    {
        countdown.SecondsLeft = SavedRest.Load();
        foreach (var listener in potionPurchaseListeners) listener.Resolve(this);
        if (!countdown.IsOver) ActivateEffect();
    }

    public void OnPotionBought(float seconds)
    {
        countdown.SecondsLeft += seconds;
        ActivateEffect();
        SavedRest.SaveAtOnce(LeftTime);
    }

    public void SetEffectDuration(float seconds) => countdown.SecondsLeft = seconds;

    public void FinishEffect()
    {
        if (!IsEffectActive) return;
        IsEffectActive = false;
        countdown.Stop();
        SaveRest();
        potionRewarded.ActivityHandler.SetEnabled(InstanceId);
        potionEffect.Stop();
        countdown.HideTimer();
        if (potionRewarded.ZoneRevealer.CanBeRevealed) potionRewarded.ZoneRevealer.StartZoneRevealTimer();
    }

    void ActivateEffect()
    {
        if (potionRewarded.IsEffectActive)
        {
            potionRewarded.FinishEffect();
            countdown.SecondsLeft += potionRewarded.LeftTime;
        }
        RewardTime = LeftTime;
        if (IsEffectActive) return;
        potionRewarded.ActivityHandler.SetDisabled(InstanceId);
        potionRewarded.DeactivateZone();
        IsEffectActive = true;
        potionEffect.Start(InstanceId);
        countdown.Start(this, FinishEffect);
    }

    void SaveEachSecond()
    {
        if ((int)LeftTime != _savedSecond) SaveRest();
    }

    void SaveRest()
    {
        _savedSecond = (int)LeftTime;
        SavedRest.Save(LeftTime);
    }
}
