/*
 * Takes the player from the scene he starts in to the carpet shop, shows its offers there and
 * breaks up the golden carpet. Play is called again and again and moves on by one stage at a time,
 * told by three flags and the time of arrival. The breaking itself is left to GoldenCarpetBreaker,
 * whose IsPlayerThere also decides when he is back.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Looks at all that is on offer in the carpet shop, and then breaks up the golden carpet.</summary>
sealed class GoldenCarpetBot : Bot
{
    const float LookSeconds = 5;

    readonly GoldenCarpetBreaker _breaker = new();
    double _arrivalTime;
    bool _hasLeftLaundry, _hasShownOffers, _hasEnteredGoldenRoom;

    /// <summary>He has been there and stands in the shop again.</summary>
    public bool IsBack => _hasEnteredGoldenRoom && !GoldenCarpetBreaker.IsPlayerThere;

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            if (_hasLeftLaundry) return;
            LaundryLesson.Remember();
            SceneManager.Instance.ChangeScene(SceneType.Carpet);
            _hasLeftLaundry = true;
            return;
        }
        var offers = Scenes.FindFirst<RewardOfferManager>(includesInactive: true)!;
        // The first call in the shop only wakes the offers and notes the time; they are shown more
        // than 1 second later, and the golden room follows after more than 5.
        if (_arrivalTime == 0)
        {
            // The tutorial holds them back.
            offers.Object.Active = true;
            _arrivalTime = Clock.GameTime;
        }
        else if (!_hasShownOffers && Clock.GameTime > _arrivalTime + 1) ShowOffers(offers);
        else if (!_hasEnteredGoldenRoom && Clock.GameTime > _arrivalTime + LookSeconds)
        {
            Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
            _hasEnteredGoldenRoom = true;
        }
        if (_hasEnteredGoldenRoom && GoldenCarpetBreaker.IsPlayerThere) _breaker.Work(hands);
    }

    void ShowOffers(RewardOfferManager offers)
    {
        _hasShownOffers = true;
        // The limit and the waits are changed before OnOnboardingDone is called.
        LaundryRemoteConfig.Current.maximumRewardedCount = 20;
        foreach (var offer in offers._rewardOffers.Values) offer.spawnDuration = 0.5f;
        offers.OnOnboardingDone();
        offers.Object.Parent!.FindInChildren<CarpetSpeedBooster>(includesInactive: true)!.OnRewardClaimed();
    }
}
