namespace _Game.Scripts;

/// <summary>
/// Throws the reward for the golden carpet onto its places, a piece for each, and tells when the player has all of it.
/// Whoever quits before that gets the rest at once.
/// </summary>
public sealed class GoldenCarpetMoneySpawner : Component
{
    const float FlySeconds = 0.35f, JumpHeight = 2;
    const int PiecesPerFrame = 3;

    /// <summary>Where the money lands.</summary>
    public List<SceneObject> slots = [];

    public Template<PickableResourceItem> money = null!;
    public ParticleEmitter fx = null!;

    public event Action? allMoniesCollected;

    int _currentCollectedCount;

    /// <summary>Money that the player was promised, but hasn't picked up yet.</summary>
    readonly Payout _payout = new(0, Currencies.CarpetMoney, hasBonus: false);

    /// <summary>Notes that the player has earned the carpet's money, whatever happens until he has it.</summary>
    public void Promise() => _payout.Add(LaundryRemoteConfig.Current.goldenCarpetMoney - _payout.UnpaidAmount);

    public void Spawn() => StartRoutine(SpawnMoneys());

    protected override void OnDestroy() => _payout.PayRest();

    IEnumerator SpawnMoneys()
    {
        fx.Play();
        var (each, rest) = Math.DivRem(_payout.UnpaidAmount, slots.Count);
        for (int i = 0; i < slots.Count; i++)
        {
            var piece = Pool.Take(money, slots[i]);
            piece.Position = Position;
            piece.Object.RotateTo(slots[i].Rotation, FlySeconds);
            piece.LocalJumpTo(default, JumpHeight, FlySeconds).OnComplete(() => piece.CanTrack = true);
            piece.useCustomValue = true;
            int value = i == 0 ? each + rest : each;
            piece.earnValue = value;
            piece.onItemPicked += () => _payout.ReleaseClaim(value);
            piece.onItemCollected += OnMoneyTaken;
            if (i % PiecesPerFrame == 0) yield return Wait.EndOfFrame;
        }
    }

    void OnMoneyTaken(PickableResourceItem piece)
    {
        _currentCollectedCount++;
        if (_currentCollectedCount < slots.Count) return;
        _currentCollectedCount = 0;
        allMoniesCollected.Raise();
    }
}
