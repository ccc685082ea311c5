/*
 * Moves items between the carried column and the storage that the character touches.
 * HandleStorages filters the contact and Trade picks the direction, which ends in TakeFrom or
 * GiveTo. Both close a gate for that storage for StackDuration after a successful move, which
 * paces the trading. They keep column, used capacity and wallet in step, so the order of their
 * steps matters.
 */
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace _Game.Scripts;

// Taking from storages and giving to them.
public partial class IdleStack
{
    public override void HandleStorages(Collider other)
    {
        if (checkLock) return;
        if (IsCharacterMoving)
        {
            HideMaxMarker();
            return;
        }
        var storage = other.FindInParents<Storage>();
        if (storage && Character && Serves(storage)) Trade(storage);
    }

    /// <summary>Takes at most one item. The storage is asked first what would come.</summary>
    public virtual void CollectResourceItem(Storage storage)
    {
        if (IsPlayer && (storage.isCashDesk || storage.isSelfMachine)) return;
        // Only the player gets the sign; other characters go straight on to the checks in
        // TakeFrom.
        if (IsPlayer && IsTooMuch(storage))
        {
            ShowMaxMarker();
            return;
        }
        TakeFrom(storage);
    }

    /// <summary>Gives at most one item of each kind that the storage accepts.</summary>
    public virtual void DropResourceItem(Storage storage)
    {
        if (storage.isSelfMachine && IsPlayer) return;
        GiveTo(storage, beyondCapacity: false);
    }

    /// <summary>Whether this stack deals with the storage at all.</summary>
    protected virtual bool Serves(Storage storage) =>
        storage.isAvailable1
        && !storage.unAcceptableCharacterTypes.Contains(Character!.characterType)
        && !storage.unAcceptableAIBrainTypesTypes.Contains(Character.aiBrainType);

    protected virtual void Trade(Storage storage)
    {
        if (storage is OutputStorage && gates.CanTake(storage)) CollectResourceItem(storage);
        else if (storage is InputStorage { isFullPotentially: false } && gates.CanGive(storage)) DropResourceItem(storage);
    }

    /// <summary>Whether the next item of a storage would not fit any more.</summary>
    protected bool IsTooMuch(Storage storage) =>
        !storage.bypassUserCapacity && storage.LastItem is var next && next && CollectCapacity < currentCapacity + next.currency.capacity;

    protected void TakeFrom(Storage storage)
    {
        if (stackLock || (CurrentStackState == StackStates.Full && !storage.bypassUserCapacity)) return;
        bool isOwnOnly = Character!.aiBrainType is AIBrainType.VipCustomer or AIBrainType.ShoeCustomer;
        var next = isOwnOnly ? null : storage.LastItem;
        // Others may have put something on top that only they deal in.
        bool isOnTop = next && column.Piles.ContainsKey(next.currency);
        if (!isOnTop) next = storage.LastCollectible(collectibleCurrencies);
        // Asked while the item still lies in the storage, because AddOneItem silently ignores what
        // it can't accept and the item would be lost in between.
        if (next == null || !CanAccept(next, storage.bypassUserCapacity)) return;
        var item = isOnTop ? storage.TakeLastItem() : storage.GetLastCollectible(collectibleCurrencies);
        // A money pile starts its payout in TakeLastItem and returns null, so no gate closes and
        // nothing is stacked or counted for a quest.
        if (item == null) return;
        gates.Take(storage, StackDuration);
        Count(QuestType.CollectItem, item.currency);
        AddOneItem(item, true, storage.bypassUserCapacity);
    }

    protected void GiveTo(Storage storage, bool beyondCapacity)
    {
        if (stackLock) return;
        foreach (var kind in storage.currencies)
        {
            // Checked again for each kind, since the item given just before may have filled the
            // storage.
            if (!beyondCapacity && (storage.IsFull || storage.isFullPotentially)) return;
            var item = column.Top(kind);
            // The item leaves the column only once the storage has accepted it; a refusal moves on
            // to the next kind.
            if (item == null || !storage.TryAdd(item, StackDuration, beyondCapacity: beyondCapacity)) continue;
            gates.Give(storage, StackDuration);
            Count(QuestType.DropItem, kind);
            column.Remove(item);
            // The setter rebuilds ownedCurrencies from the column, so the item must be removed
            // first.
            CurrentCapacity -= SizeOf(item);
            OnStacked.Raise();
            // Counterpart of the base CountMoney, which credits map currency when it is picked up.
            if (kind == SceneController.MapCurrency) IdleInventory.SpendMoney(item.value);
            HideMaxMarker();
        }
    }

    protected override bool IsPartner(Collider other) => other.FindInParents<Storage>();

    protected override void OnDisable()
    {
        base.OnDisable();
        gates.OpenAll();
    }

    void Count(QuestType type, Currency kind)
    {
        if (!IsPlayer) return;
        if (QuestTracker.Instance) QuestTracker.Instance.UpdateQuest(type, 1, kind.id, "");
        PlayFeedbacks();
    }
}
