/*
 * Wanders between the businesses, driven by two deadlines. Each call answers the store first and
 * then does just one thing: leave when the stay is over, else claim when a claim is due, else let
 * the bot for the current scene work.
 */
namespace Quenvar.Playthrough;

/// <summary>Has a purse for each business, works, buys and claims a little in one, and soon leaves for another.</summary>
sealed class WandererBot(int seed) : Bot
{
    const int StartMoney = 400;
    const float MinStaySeconds = 2, MaxStaySeconds = 40, ClaimPause = 4;

    readonly Random _random = new(seed);
    /// <summary>
    /// Has its own generator, so the claims do not shift the draws for stays and destinations.
    /// </summary>
    readonly RandomClaims _claims = new(new(seed));
    readonly Dictionary<SceneType, Bot> _work = new()
    {
        [SceneType.Laundry] = new LaundryBot(takesFreeOffers: true),
        [SceneType.Carpet] = new CarpetBot(),
        [SceneType.Carwash] = new CarWashBot(usesEveryAd: true),
    };
    double _leaveAt, _nextClaim;

    public override void Play(PlayerHands hands)
    {
        RandomClaims.AgreeToStore(hands);
        if (!CanPlay) return;
        // Zero means that no stay has begun; the purses are filled before the first deadline is
        // set.
        if (_leaveAt == 0)
            foreach (var business in Businesses.All) IdleInventory.EarnMoney(StartMoney, business.Money);
        if (Clock.RealTime > _leaveAt)
        {
            bool isFirst = _leaveAt == 0;
            // A draw of 0.5 gives a stay of 2 + 0.5 * 38 = 21 seconds.
            _leaveAt = Clock.RealTime + MinStaySeconds + _random.NextSingle() * (MaxStaySeconds - MinStaySeconds);
            if (!isFirst) SceneManager.Instance.ChangeScene(_random.GetItems(Businesses.All, 1)[0].Type);
        }
        else if (Clock.RealTime > _nextClaim)
        {
            _nextClaim = Clock.RealTime + ClaimPause;
            _claims.ClaimSomething();
        }
        else if (_work.TryGetValue(SceneController.activeSceneType, out var work)) work.Play(hands);
    }
}
