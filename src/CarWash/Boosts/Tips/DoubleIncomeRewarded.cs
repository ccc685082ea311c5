namespace _Game.Scripts;

/// <summary>Tips: for a while a star above every money spot adds to each payment.</summary>
public sealed class DoubleIncomeRewarded : TimedRewarded
{
    const int Extra = 2;

    public Template<DoubleIncomeStar> doubleIncomeStarPrefab = null!;
    public DoubleIncomeRewardedZone doubleIncomeRewardedZone = null!;
    public DoubleIncomeRewardedPopup doubleIncomeRewardedPopup = null!;

    readonly List<DoubleIncomeStar> _doubleIncomeStars = [];

    static DoubleIncomeRewarded() => Statics.OnReset(() => ExtraAmount = 0);

    /// <summary>What a star adds to one payment at the moment.</summary>
    public static int ExtraAmount { get; set; }

    public override IRewardedZone RewardedZone => doubleIncomeRewardedZone;
    public override RewardedPopup RewardedPopup => doubleIncomeRewardedPopup;

    public override void ActivateEffect()
    {
        if (IsEffectActive) return;
        StartEffect(RewardedKeys.DoubleIncomeKey);
        ExtraAmount = Extra;
        foreach (var storage in CarWashSceneController.Current.CarwashReferenceContainer.CurrencyStorages)
        {
            var star = Pool.Take(doubleIncomeStarPrefab, storage.Object);
            star.Activate(storage, ExtraAmount);
            _doubleIncomeStars.Add(star);
        }
        DeactivateZone();
    }

    public override void FinishEffect()
    {
        if (!IsEffectActive) return;
        ExtraAmount = 0;
        foreach (var star in _doubleIncomeStars) star.Deactivate();
        _doubleIncomeStars.Clear();
        EndEffect();
    }
}

/// <summary>Where the star lies. It swings while it can be had.</summary>
public sealed class DoubleIncomeRewardedZone : BoostZone<DoubleIncomeRewarded>
{
    const float Pace = 3, Swing = 15;

    public SceneObject starTransform = null!;
    public ParticleBurst starParticle = null!;

    public override void TweenOpen()
    {
        base.TweenOpen();
        starParticle.Play();
    }

    public override void TweenClosed()
    {
        base.TweenClosed();
        starParticle.Stop();
    }

    protected override void OnFrame() => starTransform.LocalEulerAngles = new(0, (MathF.Sin(Pace * (float)Clock.GameTime) - 0.5f) * Swing, 0);
}

/// <inheritdoc/>
public sealed class DoubleIncomeRewardedPopup : CardPopup
{
    protected override int OwnedCards => boosterCardPack.ownedDoubleIncomeCount;
    protected override SoundType Sound => SoundType.DoubleIncomePopup;

    protected override void UseCard() => boosterCardPack.UseDoubleIncome();
}
