namespace _Game.Scripts;

/// <summary>What the player carries in the laundry. He keeps it in his hands while he is elsewhere.</summary>
public sealed class LaundryIdleStack : PlayerIdleStack
{
    protected override SceneType Business => SceneType.Laundry;

    public override void ChangeStack()
    {
        var wardrobe = totalWardrobeItemProperties;
        int capacity = (wardrobe.extraStackCapacityNonPercent ?? 0) + BaseCapacity;
        collectCapacity = (int)(((wardrobe.extraStackCapacity ?? 0) + 100) / 100 * capacity);
        ChangeCollectSpeed();
        RefreshState();
    }

    /// <summary>Whoever brings a storage only what it doesn't take is shown where that belongs.</summary>
    public override void DropResourceItem(Storage storage)
    {
        if (IsHolding && !HoldsAnythingFor(storage)) TellObstacle(storage.currencies[0]);
        else base.DropResourceItem(storage);
    }

    protected override void Refuse(Currency next)
    {
        base.Refuse(next);
        TellObstacle(next);
    }

    bool HoldsAnythingFor(Storage storage)
    {
        foreach (var kind in ownedCurrencies)
            if (storage.HasCurrency(kind)) return true;
        return false;
    }

    /// <summary>Tells what the hands are full of, unless that is mostly the wanted kind: then nothing else is to blame.</summary>
    void TellObstacle(Currency wanted)
    {
        var most = wanted;
        foreach (var held in ownedCurrencies)
            if (RoomOf(held) > RoomOf(most)) most = held;
        if (most != wanted) TellBlocked(most);
    }

    int RoomOf(Currency kind) => resourceItems.TryGetValue(kind, out var pile) ? pile.Count * kind.capacity : 0;
}
