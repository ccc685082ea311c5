namespace _Game.Scripts;

/// <summary>What the player carries in the laundry. He keeps it in his hands while he is elsewhere.</summary>
public sealed class LaundryIdleStack : PlayerIdleStack
{
    /// <summary>Text on the marker above the load, and the picture there of what has to go before there is room for something else.</summary>
    public UiText maxText = null!;
    public UiImage loadIcon = null!;

    protected override SceneType Business => SceneType.Laundry;

    public override void ChangeStack()
    {
        var wardrobe = totalWardrobeItemProperties;
        int capacity = (wardrobe.extraStackCapacityNonPercent ?? 0) + BaseCapacity;
        collectCapacity = (int)(((wardrobe.extraStackCapacity ?? 0) + 100) / 100 * capacity);
        ChangeCollectSpeed();
        RefreshState();
    }

    /// <summary>Whoever brings a storage only what it doesn't take is told so, too: that belongs elsewhere.</summary>
    public override void DropResourceItem(Storage storage)
    {
        if (IsHolding && !HoldsAnythingFor(storage)) Refuse(storage.currencies[0]);
        else base.DropResourceItem(storage);
    }

    protected override void Refuse(Currency next)
    {
        var load = FindObstacle(next);
        loadIcon.Object.Active = load is not null;
        loadIcon.Picture = load?.icon;
        maxText.Text = load is null ? "MAX" : "FIRST";
        base.Refuse(next);
        if (load is not null) TellBlocked(load);
    }

    bool HoldsAnythingFor(Storage storage)
    {
        foreach (var kind in ownedCurrencies)
            if (storage.HasCurrency(kind)) return true;
        return false;
    }

    /// <summary>What the hands are full of. Null if that is mostly the given kind: then nothing else is to blame.</summary>
    Currency? FindObstacle(Currency kind)
    {
        var most = kind;
        foreach (var held in ownedCurrencies)
            if (RoomOf(held) > RoomOf(most)) most = held;
        return most == kind ? null : most;
    }

    int RoomOf(Currency kind) => resourceItems.TryGetValue(kind, out var pile) ? pile.Count * kind.capacity : 0;
}
