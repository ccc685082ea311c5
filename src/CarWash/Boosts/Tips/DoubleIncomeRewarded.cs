/*
 * Activating the effect takes a star from the pool for each money spot and lists it, so that
 * FinishEffect can dismiss the same stars. StartCountdown sets IsEffectActive and has FinishEffect
 * called when the clock runs down; StartPause clears it. Repeated calls to either method therefore
 * return early.
 */
namespace _Game.Scripts;

/// <summary>Tips: for a while a star above every money spot adds a few notes to each payment, however large that is.</summary>
public sealed class DoubleIncomeRewarded : TimedBoost
{
    public Template<DoubleIncomeStar> doubleIncomeStarPrefab = null!;
    public DoubleIncomeRewardedZone doubleIncomeRewardedZone = null!;
    public DoubleIncomeRewardedPopup doubleIncomeRewardedPopup = null!;
    public CarwashReferenceContainer moneySpots = null!;

    readonly List<DoubleIncomeStar> _doubleIncomeStars = [];

    public override IRewardedZone RewardedZone => doubleIncomeRewardedZone;
    public override RewardedPopup RewardedPopup => doubleIncomeRewardedPopup;

    public override void ActivateEffect()
    {
        if (IsEffectActive) return;
        StartCountdown(RewardedKeys.DoubleIncomeKey);
        foreach (var storage in moneySpots.CurrencyStorages)
        {
            var star = Pool.Take(doubleIncomeStarPrefab, storage.Object);
            star.Activate(storage, CarWashBoosts.TipNoteCount);
            _doubleIncomeStars.Add(star);
        }
        DeactivateZone();
    }

    public override void FinishEffect()
    {
        if (!IsEffectActive) return;
        foreach (var star in _doubleIncomeStars) star.Deactivate();
        // The stars return themselves to the pool, so a reference kept here could end a later use
        // of one.
        _doubleIncomeStars.Clear();
        StartPause();
    }
}
