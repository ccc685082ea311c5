/*
 * Plays one visit to the carpet shop, spread over many calls of Play: it asks once for the scene,
 * then shows the offers, enters the golden carpet and works for as long as it is there. The flags
 * and the time of arrival remember how far it has come, so each stage begins only once.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Looks at all that is on offer in the carpet shop, and then breaks up the golden carpet.</summary>
sealed class GoldenBot : Bot
{
    const float Look = 5;

    readonly GoldenCarpetBreaker _breaker = new();
    double _arrival;
    bool _hasAsked, _hasSeen, _hasGone;

    /// <summary>He has been there and stands in the shop again.</summary>
    public bool IsBack => _hasGone && !GoldenCarpetBreaker.IsThere;

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            // The change of scene may take several frames, and asking again meanwhile is held back
            // here.
            if (_hasAsked) return;
            PersistManager.Instance.IsOnboardingDone = true;
            SceneManager.Instance.ChangeScene(SceneType.Carpet);
            _hasAsked = true;
            return;
        }
        var offers = Scenes.FindFirst<RewardOfferManager>(includesInactive: true)!;
        // Zero means that he hasn't arrived; with an arrival at 100 the offers are shown after 101
        // and the golden carpet is entered after 105.
        if (_arrival == 0)
        {
            // The lesson holds them back.
            offers.Object.Active = true;
            _arrival = Clock.GameTime;
        }
        else if (!_hasSeen && Clock.GameTime > _arrival + 1) Show(offers);
        else if (!_hasGone && Clock.GameTime > _arrival + Look)
        {
            Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
            _hasGone = true;
        }
        if (_hasGone && GoldenCarpetBreaker.IsThere) _breaker.Work(hands);
    }

    void Show(RewardOfferManager offers)
    {
        _hasSeen = true;
        GameManager.configs.maximumRewardedCount = 20;
        foreach (var offer in offers._rewardOffers.Values) offer.spawnDuration = 0.5f;
        offers.OnOnboardingDone();
        offers.Object.Parent!.FindInChildren<CarpetSpeedBooster>(includesInactive: true)!.OnRewardClaimed();
    }
}
