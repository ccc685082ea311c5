using System.Collections;
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>
/// A few places on the floor that one service of the car wash pays into. Money beyond the places only counts. Works when it is paid into or
/// collected; what lies there waits while the player is elsewhere, but not for the next start of the program.
/// </summary>
public partial class CurrencyStorage : Component, ICurrencyStorage
{
    const int OneByOne = 30;
    const float JumpHeight = 1, JumpSeconds = 0.5f;

    /// <summary>Where pieces land, in this order.</summary>
    public SceneObject[] points = [];

    /// <summary>The spot's own money, of value 1.</summary>
    public Template<ResourceItem> storageCurrency = null!;

    /// <summary>Under which the money is remembered while the scene is away; empty if it isn't.</summary>
    public string keepKey = "";

    public int moneyAmount;

    /// <summary>A piece was counted, and a collect starts.</summary>
    public Action? onMoneyAdded, onMoneyCollected;

    static readonly Dictionary<string, int> Kept = [];

    /// <summary>Pieces that stand, in the order in which they landed.</summary>
    readonly List<MoneyPiece> _addedMoneys = [];

    /// <summary>Pieces in the air that will stand, and those that will only count.</summary>
    readonly List<MoneyPiece> _addQueue = [], _passing = [];

    MoneyPiece? _storageCurrency;

    /// <summary>Announced, but not counted yet.</summary>
    int _promised;

    static CurrencyStorage() => Statics.OnReset(Kept.Clear);

    public event Action? OnCurrencyAdded;
    public event Action? OnCurrencyStorageActivated;

    public bool IsActivated { get; private set; }
    public bool HasMoney => moneyAmount > 0;
    public SceneObject Transform => Object;

    public MoneyPiece StorageCurrency
    {
        get
        {
            if (_storageCurrency == null) Pool.Return(_storageCurrency = TakePiece(storageCurrency, Object));
            return _storageCurrency;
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
        int count = IdleInventory.GetBoostedIncomeAmount(moneyCount);
        _promised += count;
        if (IsOn) StartRoutine(Spawn(spawnPosition, count));
        else CountPromised();
    }

    public void AddMoneyOnInstant(int moneyCount)
    {
        OnCurrencyAdded.Raise();
        PutDown(IdleInventory.GetBoostedIncomeAmount(moneyCount));
    }

    public void AddSingleMoney(MoneyPiece piece)
    {
        _promised += piece.value;
        Fly(piece);
    }

    /// <summary>Takes the sample now: there may be no time for it when the scene goes.</summary>
    protected override void OnCreate() => _ = StorageCurrency;

    protected override void OnEnable()
    {
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        App.OnQuit += PayCollected;
    }

    protected override void OnDisable()
    {
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        App.OnQuit -= PayCollected;
        PayCollected();
        CountPromised();
    }

    protected override void OnStart()
    {
        if (Kept.Remove(keepKey, out int money)) PutDown(money);
    }

    protected override void OnDestroy()
    {
        if (keepKey.Length > 0 && HasMoney) Kept[keepKey] = moneyAmount;
    }

    static MoneyPiece TakePiece(Template<ResourceItem> template, SceneObject place) => Pool.Take(template, place).Find<MoneyPiece>()!;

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
            if (i < OneByOne) yield return null;
        }
    }

    void Fly(MoneyPiece piece)
    {
        int place = _addedMoneys.Count + _addQueue.Count;
        bool stays = place < points.Length;
        (stays ? _addQueue : _passing).Add(piece);
        Tweens.Kill(piece.Object);
        piece.Object.SetParent(points[stays ? place : ^1]);
        piece.Object.LocalRotation = Quaternion.Identity;
        piece.LocalJumpTo(Vector3.Zero, JumpHeight, JumpSeconds).OnComplete(() => Land(piece, stays));
    }

    void Land(MoneyPiece piece, bool stays)
    {
        (stays ? _addQueue : _passing).Remove(piece);
        _promised = Math.Max(0, _promised - piece.value);
        Count(piece, stays);
    }

    void Count(MoneyPiece piece, bool stays)
    {
        moneyAmount += piece.value;
        if (stays) _addedMoneys.Add(piece);
        else Pool.Return(piece);
        onMoneyAdded.Raise();
    }

    /// <summary>Without a flight and without the bonus. One piece for each place is enough to see; the rest only counts.</summary>
    void PutDown(int money)
    {
        while (money > 0 && _addedMoneys.Count + _addQueue.Count < points.Length)
        {
            var piece = TakePiece(storageCurrency, points[_addedMoneys.Count + _addQueue.Count]);
            money -= piece.value;
            Count(piece, stays: true);
        }
        if (money <= 0) return;
        moneyAmount += money;
        onMoneyAdded.Raise();
    }

    /// <summary>Nothing lands while the spot is switched off, so what is in the air counts now.</summary>
    void CountPromised()
    {
        foreach (var piece in _addQueue) Drop(piece);
        foreach (var piece in _passing) Drop(piece);
        _addQueue.Clear();
        _passing.Clear();
        moneyAmount += _promised;
        _promised = 0;

        static void Drop(MoneyPiece piece)
        {
            if (!piece) return;
            Tweens.Kill(piece.Object);
            Pool.Return(piece);
        }
    }

    void OnSceneLeft(SceneType scene) => PayCollected();
}
