namespace Quenvar.CarWash;

/// <summary>
/// Lets money burst out of the bag and fly to the player, who gets each piece's share when it arrives. Prepared when the bag is claimed and started
/// by its boost. Whoever leaves earlier gets the rest at once.
/// </summary>
public sealed class MoneybagBurst : Component
{
    const int BatchCount = 4, PiecesPerBatch = 5, PieceCount = BatchCount * PiecesPerBatch;
    const float OpenSeconds = 0.2f, ThrowSeconds = 0.35f, FlySeconds = 0.3f, MinThrowDistance = 1.7f, MaxThrowDistance = 2.5f, ThrowHeight = 2,
        TurnSeconds = 1.5f, RemainderTurnSeconds = 1;
    const float ShakeSeconds = 1.3f, ShakeDegrees = 10;

    public ParticleEmitter explosionGlitter = null!;

    /// <summary>The bag as it is seen, which swells before it opens.</summary>
    public SceneObject bag = null!;

    public PlayerMovement player = null!;

    readonly List<(ResourceItem Piece, int Value)> _pieces = [];
    Currency _currency = null!;

    /// <summary>Money that was claimed and isn't in the wallet yet.</summary>
    Payout? _payout;

    int _value;

    public bool IsExploding { get; private set; }

    public void Promise(int value)
    {
        IsExploding = true;
        _currency = SceneController.MapCurrency;
        _value = value;
        _payout = new(value, _currency);
    }

    public void Explode(Action onOver) => StartRoutine(ExplodeMoneybag(onOver));

    protected override void OnDestroy() => _payout?.PayRest();

    IEnumerator ExplodeMoneybag(Action onOver)
    {
        Tweens.Kill(bag);
        bag.PunchScale(new Vector3(0.25f, -0.25f, 0.25f), OpenSeconds * 2, 2);
        yield return Wait.Seconds(OpenSeconds);
        explosionGlitter.Play();
        SoundManager.Instance.PlaySound(SoundType.CarpetCash);
        bag.ShakeRotation(new(ShakeDegrees), ShakeSeconds).Ease(Ease.InBack);
        yield return ThrowPieces();
        yield return Wait.Seconds(ThrowSeconds);
        for (int i = _pieces.Count - 1; i >= 0; i--)
        {
            Send(_pieces[i]);
            yield return null;
        }
        explosionGlitter.Stop();
        IsExploding = false;
        onOver();
    }

    IEnumerator ThrowPieces()
    {
        for (int batch = 0; batch < BatchCount; batch++)
        {
            for (int i = 0; i < PiecesPerBatch; i++)
            {
                Throw(_value / PieceCount, TurnSeconds);
                yield return null;
            }
            yield return null;
        }
        Throw(_value % PieceCount, RemainderTurnSeconds);
    }

    void Throw(int value, float turnSeconds)
    {
        var piece = Pool.Take(_currency.template!, Position, Quaternion.Identity);
        piece.MoveTo(Object.GetRandomPointAroundSphere(MinThrowDistance, MaxThrowDistance) + new Vector3(0, ThrowHeight, 0), ThrowSeconds);
        piece.RotateTo(GameRandom.Cosmetic.InUnitSphere() * 360, turnSeconds, makesFullTurns: true).Ease(Ease.Linear)
            .Loops(Tween.EndlessLoops, LoopKind.Incremental);
        _pieces.Add((piece, value));
    }

    void Send((ResourceItem Piece, int Value) sent)
    {
        var piece = sent.Piece;
        Tweens.Kill(piece.Object);
        piece.Object.SetParent(player.Object);
        piece.LocalMoveTo(Vector3.UnitY, FlySeconds).OnComplete(() =>
        {
            _pieces.Remove(sent);
            _payout!.Pay(sent.Value);
            Pool.Return(piece);
        });
    }
}
