namespace Quenvar.Playthrough;

/// <summary>Carries dirty clothes from the basket to the machine and collects the money on its way. Counts who is there.</summary>
sealed class StreetBot : Bot
{
    const float StaySeconds = 2;

    static readonly Vector3[] Round = [new(-3, 0, 1.2f), new(-4.1f, 0, 4.5f), new(-1.3f, 0, 1.6f)];

    int _next;
    double _leaveAt;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("customers", Scenes.FindAll<LaundryCustomerBrain>().Count), ("workers", Scenes.FindAll<AIWorkerBrain>().Count),
        ("money", IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.Money)),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!GameManager.Instance || !Scenes.FindFirst<CustomerManager>()) return;
        if (!Walk(hands, GameManager.Instance.playerMovement.Object, Round[_next]))
        {
            _leaveAt = Clock.GameTime + StaySeconds;
            return;
        }
        if (Clock.GameTime > _leaveAt) _next = (_next + 1) % Round.Length;
    }
}
