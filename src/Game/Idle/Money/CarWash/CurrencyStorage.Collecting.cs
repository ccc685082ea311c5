/*
 * Empties a money spot into the wallet, with sprites flying to the counter on screen or pieces
 * flying to a target. Collect takes pieces off the end of _addedMoneys and shifts their money from
 * moneyAmount to _underWay. Pay then moves it from _underWay to IdleInventory on arrival.
 * PayCollected cuts this short and pays everything at once.
 */
using System.Collections;
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

// Collecting: the newest pieces leave first, a few in each frame, and each pays when it arrives. What only counts follows in one sum.
public partial class CurrencyStorage
{
    const int ToCounterAtOnce = 9, ToTargetAtOnce = 3;
    const float SpriteSeconds = 0.35f, PieceSeconds = 0.5f;

    public bool isCollecting;

    /// <summary>
    /// Kept so that PayCollected can stop it halfway.
    /// </summary>
    Routine? _collect;

    /// <summary>Has left the spot and isn't in the wallet yet.</summary>
    int _underWay;

    public virtual bool CollectMoney()
    {
        if (!HasMoney || isCollecting) return false;
        _collect = StartRoutine(CollectMoneyCoroutine());
        return true;
    }

    /// <summary>Lets the money fly to somebody who may move. Calls back only if there is nothing to collect.</summary>
    public virtual void CollectMoneyToTransform(SceneObject transform, Action? onComplete = null)
    {
        // A call during another collect also gets its callback at once, while a collect started
        // here doesn't use it.
        if (HasMoney && !isCollecting) _collect = StartRoutine(CollectMoneyToTarget(transform));
        else onComplete?.Invoke();
    }

    public virtual IEnumerator CollectMoneyToTarget(SceneObject transform) =>
        Collect(ToTargetAtOnce, piece => SendPiece(piece, transform), money => Pay(money));

    public virtual IEnumerator CollectMoneyCoroutine() => Collect(ToCounterAtOnce, piece =>
    {
        // Reads the position before the piece goes back to the pool.
        SendSprite(piece.Position, piece, 1);
        Pool.Return(piece);
    }, money => SendSprite(Position, StorageCurrency, money));

    IEnumerator Collect(int mostAtOnce, Action<MoneyPiece> send, Action<int> sendRest)
    {
        isCollecting = true;
        onMoneyCollected.Raise();
        while (_addedMoneys.Count > 0)
        {
            // Full batches while there are enough pieces, then one per frame: 20 pieces with 9 at
            // once leave as 9, 9, 1 and 1.
            for (int left = _addedMoneys.Count >= mostAtOnce ? mostAtOnce : 1; left > 0; left--)
            {
                var piece = _addedMoneys[^1];
                _addedMoneys.RemoveAt(_addedMoneys.Count - 1);
                // Ends any motion still running, so that it can't pull against the flight.
                Tweens.Kill(piece.Object);
                moneyAmount -= piece.value;
                _underWay++;
                send(piece);
            }
            yield return null;
        }
        // Money that had no piece of its own: 50 with 20 pieces of value 1 leaves 30.
        int rest = Math.Max(0, moneyAmount);
        (moneyAmount, isCollecting) = (0, false);
        // Must come before sendRest, as Pay gives out no more than _underWay holds.
        _underWay += rest;
        if (rest > 0) sendRest(rest);
    }

    void SendSprite(Vector3 from, MoneyPiece kind, int amount)
    {
        var menu = MenuManager.Instance;
        var counters = CurrencyUIController.Instance;
        // Without an icon, a menu or a counter to fly to, the money is paid at once rather than
        // lost.
        if (kind.PrefabUI is not { } icon || !menu || !counters || !counters.currencyPoints.TryGetValue(SceneController.MapCurrency, out var goal))
        {
            Pay(amount);
            return;
        }
        var canvas = menu.IAPCanvas.Find<UiCanvas>()!;
        var sprite = Pool.Take(icon, canvas.Object);
        sprite.Rect.AnchoredPosition = canvas.FromWorld(from);
        // Payment hangs on OnKill, so a flight that is cut short pays too.
        sprite.Object.MoveTo(goal, SpriteSeconds).Ease(Ease.Linear).OnKill(() =>
        {
            Pay(amount);
            Pool.Return(sprite);
        });
    }

    void SendPiece(MoneyPiece piece, SceneObject target)
    {
        // As a child of the target the piece flies to local zero, and so follows a target that
        // walks.
        piece.Object.SetParent(target);
        piece.LocalMoveTo(Vector3.Zero, PieceSeconds).Ease(Ease.Linear).OnKill(() =>
        {
            Pay(1);
            Pool.Return(piece);
        });
    }

    /// <summary>What was paid early isn't paid again when it arrives.</summary>
    void Pay(int amount)
    {
        // After PayCollected has emptied _underWay, a late arrival of 1 becomes 0 and ends here.
        amount = Math.Min(amount, _underWay);
        if (amount <= 0) return;
        _underWay -= amount;
        IdleInventory.EarnMoney(amount, StorageCurrency.currency);
    }

    /// <summary>A collect that can't go on pays all of its money at once.</summary>
    void PayCollected()
    {
        if (isCollecting)
        {
            StopRoutine(_collect);
            foreach (var piece in _addedMoneys)
                if (piece) Pool.Return(piece);
            _addedMoneys.Clear();
            // Covers the pieces just returned and the money without pieces in one sum.
            _underWay += moneyAmount;
            (moneyAmount, isCollecting) = (0, false);
        }
        // Also runs when no collect is active, for money still in flight.
        Pay(_underWay);
    }
}
