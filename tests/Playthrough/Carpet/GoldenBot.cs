using _Game.Scripts;
using _Game.Scripts.Carpet;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;

namespace Quenvar.Playthrough;

/// <summary>Looks at all that is on offer in the carpet shop, and then breaks up the golden carpet.</summary>
sealed class GoldenBot : Bot
{
    const float Look = 5;

    readonly Guide _guide = new();
    double _arrival;
    bool _hasAsked, _hasSeen, _hasGone;

    /// <summary>He has been there and stands in the shop again.</summary>
    public bool IsBack => _hasGone && Room is var room && room && !room.Active;

    static SceneObject? Room => Scenes.FindFirst<GoldenCarpetController>(inactive: true) is var golden && golden ? golden.container : null;

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!GameManager.Instance || !SceneController.Instance || SceneManager.Instance.isSceneChanging) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            if (_hasAsked) return;
            PersistManager.Instance.IsOnboardingDone = true;
            SceneManager.Instance.ChangeScene(SceneType.Carpet);
            _hasAsked = true;
            return;
        }
        var offers = Scenes.FindFirst<RewardOfferManager>(inactive: true)!;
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
        if (_hasGone && Room!.Active && !GameManager.Instance.cameraFader.fadeLock) Collect(hands);
    }

    void Show(RewardOfferManager offers)
    {
        _hasSeen = true;
        GameManager.configs.maximumRewardedCount = 20;
        foreach (var offer in offers._rewardOffers.Values) offer.spawnDuration = 0.5f;
        offers.OnOnboardingDone();
        offers.Object.Parent!.FindInChildren<CarpetSpeedBooster>(inactive: true)!.OnRewardClaimed();
    }

    void Collect(PlayerHands hands)
    {
        var me = GameManager.Instance.PlayerTransform.Position;
        var places = Scenes.FindAll<GoldenCarpetPart>().Where(static part => part.Position.Y < 0.5f).Select(static part => part.Position)
            .Concat(Scenes.FindAll<PickableResourceItem>().Select(static money => money.Position)).ToList();
        if (places.Count > 0) _guide.Lead(hands, places.MinBy(place => (place - me).Length()));
    }
}
