/*
 * Walks the player to a stuck customer, one unit in front of him, until two have been helped. From
 * then on it uses the slapper's offer and sends the player to a fixed place out of the way.
 */
namespace Quenvar.Playthrough;

/// <summary>Wakes a few, and then hires somebody to do it.</summary>
sealed class SleeperBot : Bot
{
    const int MaxWokenByPlayer = 2;

    int _wokenCount;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("woken", _wokenCount), ("asleep", Scenes.FindAll<LaundrySelfCustomerBrain>().Count(customer => customer.isStuck))];

    public override void Play(PlayerHands hands)
    {
        var manager = Scenes.FindFirst<LaundrySelfServiceRoadManager>();
        if (!GameManager.Instance || !manager) return;
        if (_wokenCount == 0)
        {
            // This runs in every call until the first customer is helped; removing the handler
            // first keeps it from being added twice and counting double.
            LaundrySelfCustomerBrain.onHelped -= Count;
            LaundrySelfCustomerBrain.onHelped += Count;
        }
        var sleeper = manager.activeCustomers.Find(static customer => customer.isStuck);
        if (_wokenCount >= MaxWokenByPlayer) manager.slapperRewardOffer!.Reward();
        bool wakes = _wokenCount < MaxWokenByPlayer && sleeper;
        Walk(hands, GameManager.Instance.playerMovement.Object, wakes ? sleeper!.Position - Vector3.UnitZ : new(4, 0, -4));
    }

    void Count(LaundrySelfCustomerBrain customer) => _wokenCount++;
}
