using System.Collections;
using System.Diagnostics.CodeAnalysis;
using PlovikStudio.Managers;
using PlovikStudio.UIElements;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Lets the offers of a business come and go, each on a timer of its own that begins anew with every visit. An accepted one comes again after
/// whoever grants it has called <see cref="RestartOfferBy"/>. Its scene brings the offers.
/// </summary>
public sealed class RewardOfferManager : Component
{
    public readonly Dictionary<RewardOfferType, RewardOffer> _rewardOffers = [];

    /// <summary>The mystery box's countdown on the screen.</summary>
    public MysteryTimer? mysteryTimer;

    readonly Dictionary<RewardOfferType, Routine> _timers = [];

    public bool TryGetRewardOffer(RewardOfferType type, [NotNullWhen(true)] out RewardOffer? offer) => _rewardOffers.TryGetValue(type, out offer);

    /// <summary>Takes an offer away and lets it come again after its usual pause.</summary>
    public void RestartOfferBy(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        offer.Show(false);
        StartOfferRoutine(type, offer, offer.repeatDuration);
    }

    /// <summary>Accepts an offer on the player's behalf.</summary>
    public void EarnRewardedForFree(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        offer.Show(true);
        offer.rewardPopupZone.onRewardComplete.Raise();
    }

    protected override void OnStart()
    {
        foreach (var (type, offer) in _rewardOffers)
        {
            offer.rewardPopupZone.onRewardComplete.Add(() => Accept(type, offer));
            offer.Show(false);
            StartOfferRoutine(type, offer, offer.spawnDuration);
        }
    }

    void Accept(RewardOfferType type, RewardOffer offer)
    {
        StopTimer(type);
        offer.sign.Active = false;
    }

    void StartOfferRoutine(RewardOfferType type, RewardOffer offer, float delay)
    {
        StopTimer(type);
        _timers[type] = StartRoutine(SetOfferTimer(type, offer, delay));
    }

    void StopTimer(RewardOfferType type)
    {
        if (_timers.Remove(type, out var running)) running.Stop();
    }

    /// <summary>An offer that is being read stays.</summary>
    IEnumerator SetOfferTimer(RewardOfferType type, RewardOffer offer, float delay)
    {
        var stay = Wait.Seconds(GameManager.configs.rewardOfferHideTime);
        while (true)
        {
            if (type == RewardOfferType.MysteryBox && mysteryTimer) mysteryTimer.StartTimer(delay);
            yield return Wait.Seconds(delay);
            offer.Show(true);
            do yield return stay;
            while (offer.rewardPopupZone.popup.state == Popup.State.Showing);
            offer.Show(false);
            delay = offer.repeatDuration;
        }
    }
}
