namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>
/// A few places on the floor that a service pays into, or on which a present lies. Money beyond the places only counts. Works when it is paid
/// into or collected; what lies there waits while the player is elsewhere, and a quit pays it.
/// </summary>
public class CurrencyStorage : Component, ICurrencyStorage
{
    const int PiecesOneByOne = 30;
    const float JumpHeight = 1, JumpSeconds = 0.5f;
    const int PiecesToCounterAtOnce = 9, PiecesToTargetAtOnce = 3;
    const float SpriteSeconds = 0.35f, PieceSeconds = 0.5f;

    /// <summary>Where pieces of money land, in this order.</summary>
    public SceneObject[] points = [];

    /// <summary>Makes a piece of the spot's own money, which is worth 1.</summary>
    public Template<ResourceItem> storageCurrency = null!;

    /// <summary>Key under which the spot's money is remembered while the scene is away; empty if it isn't remembered.</summary>
    public string keepKey = "";

    public int moneyAmount;

    public bool isCollecting;

    /// <summary>Pieces of money that stand on the spot, in the order in which they landed.</summary>
    readonly List<MoneyPiece> _standingPieces = [];

    /// <summary>Pieces of money in the air: those that will stand, and those that will only count.</summary>
    readonly List<MoneyPiece> _landingPieces = [], _passingPieces = [];

    MoneyPiece? _samplePiece;

    /// <summary>Money that was announced, but isn't counted yet.</summary>
    int _promisedMoney;
    Routine? _collect;
    BoostedIncome _income;

    /// <summary>Money that has left the spot and isn't in the wallet yet. What lies here has the wardrobe's bonus already.</summary>
    Payout _payout = null!;

    /// <summary>Raised when a piece of money was counted, and when somebody begins to collect.</summary>
    public event Action? onMoneyAdded, onMoneyCollected;

    public event Action? OnCurrencyAdded;
    public event Action? OnCurrencyStorageActivated;

    public bool IsActivated { get; private set; }
    public bool HasMoney => moneyAmount > 0;
    public SceneObject Transform => Object;

    public MoneyPiece StorageCurrency
    {
        get
        {
            if (_samplePiece == null)
            {
                _samplePiece = TakePiece(storageCurrency, Object);
                Pool.Return(_samplePiece);
            }
            return _samplePiece;
        }
    }

    public void Activate()
    {
        IsActivated = true;
        OnCurrencyStorageActivated.Raise();
    }

    public void AddMoney(SceneObject spawnPosition, int moneyCount)
    {
        OnCurrencyAdded.Raise();
        AddMoneySilently(spawnPosition, moneyCount);
    }

    public void AddMoneySilently(SceneObject spawnPosition, int moneyCount)
    {
        int count = _income.Boost(moneyCount);
        _promisedMoney += count;
        if (IsActiveAndEnabled) StartRoutine(Spawn(spawnPosition, count));
        else LandPromisedMoney();
    }

    public void AddMoneyOnInstant(int moneyCount)
    {
        OnCurrencyAdded.Raise();
        PutDown(_income.Boost(moneyCount));
    }

    public void AddSingleMoney(MoneyPiece piece)
    {
        _promisedMoney += piece.value;
        Fly(piece);
    }

    public virtual bool CollectMoney()
    {
        if (!HasMoney || isCollecting) return false;
        _collect = StartRoutine(CollectMoneyCoroutine());
        return true;
    }

    /// <summary>Lets the money fly to somebody who may move. Calls back only if there is nothing to collect.</summary>
    public virtual void CollectMoneyToTransform(SceneObject transform, Action? onComplete = null)
    {
        if (HasMoney && !isCollecting) _collect = StartRoutine(CollectMoneyToTarget(transform));
        else onComplete?.Invoke();
    }

    public virtual IEnumerator CollectMoneyToTarget(SceneObject transform) =>
        Collect(PiecesToTargetAtOnce, piece => SendPiece(piece, transform), money => _payout.Pay(money));

    public virtual IEnumerator CollectMoneyCoroutine() => Collect(PiecesToCounterAtOnce, piece =>
    {
        SendSprite(piece.Position, piece, 1);
        Pool.Return(piece);
    }, money => SendSprite(Position, StorageCurrency, money));

    /// <summary>Takes a sample of the spot's money now: there may be no time for it when the scene goes.</summary>
    protected override void OnCreate()
    {
        _payout = new(0, StorageCurrency.currency, hasBonus: false);
        App.OnQuit += PayAll;
        IdleInventory.onCounting += AddOwedMoney;
    }

    protected override void OnDisable()
    {
        PayCollected();
        LandPromisedMoney();
    }

    protected override void OnStart()
    {
        int money = KeptMoney.ReleaseClaim(keepKey);
        if (money > 0) PutDown(money);
    }

    protected override void OnDestroy()
    {
        App.OnQuit -= PayAll;
        IdleInventory.onCounting -= AddOwedMoney;
        if (keepKey.Length > 0 && HasMoney) KeptMoney.Keep(keepKey, moneyAmount, _samplePiece!.currency, hasBonus: false);
    }

    static MoneyPiece TakePiece(Template<ResourceItem> template, SceneObject parent) => Pool.Take(template, parent).Find<MoneyPiece>()!;

    IEnumerator Spawn(SceneObject from, int count)
    {
        var template = SceneController.MapCurrency.template!;
        var start = from.Position;
        for (int i = 0; i < count; i++)
        {
            if (from) start = from.Position;
            var piece = TakePiece(template, Object);
            piece.Position = start;
            Fly(piece);
            if (i < PiecesOneByOne) yield return null;
        }
    }

    void Fly(MoneyPiece piece)
    {
        int index = _standingPieces.Count + _landingPieces.Count;
        bool stays = index < points.Length;
        (stays ? _landingPieces : _passingPieces).Add(piece);
        Tweens.Kill(piece.Object);
        piece.Object.SetParent(stays ? points[index] : points[^1]);
        piece.Object.LocalRotation = Quaternion.Identity;
        piece.LocalJumpTo(Vector3.Zero, JumpHeight, JumpSeconds).OnComplete(() => Land(piece, stays));
    }

    void Land(MoneyPiece piece, bool stays)
    {
        (stays ? _landingPieces : _passingPieces).Remove(piece);
        _promisedMoney = Math.Max(0, _promisedMoney - piece.value);
        RecordPiece(piece, stays);
    }

    void RecordPiece(MoneyPiece piece, bool stays)
    {
        moneyAmount += piece.value;
        if (stays) _standingPieces.Add(piece);
        else Pool.Return(piece);
        IdleInventory.Instance.SaveData();
        onMoneyAdded.Raise();
    }

    /// <summary>Puts money down without a flight and without the bonus. One piece for each place is enough to see; the rest only counts.</summary>
    void PutDown(int money)
    {
        while (money > 0 && _standingPieces.Count + _landingPieces.Count < points.Length)
        {
            var piece = TakePiece(storageCurrency, points[_standingPieces.Count + _landingPieces.Count]);
            money -= piece.value;
            RecordPiece(piece, stays: true);
        }
        if (money <= 0) return;
        moneyAmount += money;
        onMoneyAdded.Raise();
    }

    /// <summary>Counts the money in the air at once, because nothing lands while the spot is switched off.</summary>
    void LandPromisedMoney()
    {
        foreach (var piece in _landingPieces) Drop(piece);
        foreach (var piece in _passingPieces) Drop(piece);
        _landingPieces.Clear();
        _passingPieces.Clear();
        moneyAmount += _promisedMoney;
        _promisedMoney = 0;

        static void Drop(MoneyPiece piece)
        {
            if (!piece) return;
            Tweens.Kill(piece.Object);
            Pool.Return(piece);
        }
    }

    IEnumerator Collect(int maxAtOnce, Action<MoneyPiece> send, Action<int> sendRest)
    {
        isCollecting = true;
        IdleInventory.Instance.SaveData();
        onMoneyCollected.Raise();
        while (_standingPieces.Count > 0)
        {
            for (int left = _standingPieces.Count >= maxAtOnce ? maxAtOnce : 1; left > 0; left--)
            {
                var piece = _standingPieces[^1];
                _standingPieces.RemoveAt(_standingPieces.Count - 1);
                Tweens.Kill(piece.Object);
                moneyAmount -= piece.value;
                _payout.Add(1);
                send(piece);
            }
            yield return null;
        }
        int rest = Math.Max(0, moneyAmount);
        moneyAmount = 0;
        isCollecting = false;
        _payout.Add(rest);
        if (rest > 0) sendRest(rest);
    }

    void SendSprite(Vector3 from, MoneyPiece kind, int amount)
    {
        if (kind.PrefabUI is { } icon && CurrencyFlight.Find(SceneController.MapCurrency) is { } way)
            way.Send(icon, way.Canvas.FromWorld(from), SpriteSeconds, _payout, amount);
        else _payout.Pay(amount);
    }

    void SendPiece(MoneyPiece piece, SceneObject target)
    {
        piece.Object.SetParent(target);
        piece.LocalMoveTo(Vector3.Zero, PieceSeconds).Ease(Ease.Linear).OnKill(() =>
        {
            _payout.Pay(1);
            Pool.Return(piece);
        });
    }

    /// <summary>Adds up what a quit would pay of the money that lies here.</summary>
    void AddOwedMoney(IdleState counted)
    {
        int owed = keepKey.Length > 0 ? _promisedMoney : 0;
        if (keepKey.Length > 0 || isCollecting) owed += moneyAmount;
        if (owed > 0) counted.Add(StorageCurrency.currency, owed);
    }

    /// <summary>Pays the spot's money when the player quits. A present without a key lies there again at the next start.</summary>
    void PayAll()
    {
        PayCollected();
        if (keepKey.Length == 0) return;
        LandPromisedMoney();
        _payout.Add(moneyAmount);
        moneyAmount = 0;
        _payout.PayRest();
    }

    /// <summary>Pays all money of a collect that can't go on.</summary>
    void PayCollected()
    {
        if (isCollecting)
        {
            StopRoutine(_collect);
            foreach (var piece in _standingPieces)
                if (piece) Pool.Return(piece);
            _standingPieces.Clear();
            _payout.Add(moneyAmount);
            moneyAmount = 0;
            isCollecting = false;
        }
        _payout.PayRest();
    }
}
