namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>One kind of worker for hire: how many, how many already, and what the next one costs.</summary>
public sealed class WorkerShopItem
{
    /// <summary>How many of this kind can be hired; the number of levels in the configuration, if it has any.</summary>
    public int totalCount;

    /// <summary>How many of this kind are hired. Kept up to date by the wallet.</summary>
    public int boughtCount;

    public CharacterItem item = null!;

    /// <summary>Prices from the configuration, by number of hire.</summary>
    public OrderedDictionary<int, IdleRemoteItem>? levels;

    /// <summary>The room is open that this kind needs beyond its first hires. Its record says so, as packs are bought elsewhere, too.</summary>
    public bool isConditionProvided =>
        item is not WorkerItem { moreFloor: { } floor } || IdleInventory.persistentBuildings.GetValueOrDefault(floor.id) is { unlocked: true };

    public bool ComesInPacks => item is WorkerItem { comesInPacks: true };

    /// <summary>Price of the next hire. Workers that came with a pack don't make it dearer.</summary>
    public int Price
    {
        get
        {
            int hired = ComesInPacks ? boughtCount - AdditionalWorkerHandler.PurchaseCount : boughtCount;
            return levels?.GetValueOrDefault(hired + 1)?.Cost ?? FibonacciPrice;
        }
    }

    /// <summary>The price where the configuration has none. It can rise with each hire, always by the same step.</summary>
    public int FibonacciPrice => item.cost.isFibonacciIncrement ? Cost.Fib(item.cost.amount, boughtCount) : item.cost.amount;

    public bool CanBuy => IdleInventory.CanBuy(Price);

    /// <summary>No more of this kind can be hired until further rooms are open.</summary>
    public bool IsLimitReached => boughtCount >= MaxHires + ExtraHires;

    /// <summary>All workers of this kind are hired.</summary>
    public bool IsReallyMax => boughtCount >= totalCount + ExtraHires;

    /// <summary>Nobody of this kind can be hired now.</summary>
    public bool IsMax => (IsLimitReached && !isConditionProvided) || IsReallyMax;

    int MaxHires => item is WorkerItem worker ? worker.getMaxHires(LaundryRemoteConfig.Current) : 0;

    static int ExtraHires => AdditionalWorkerHandler.IsAnyAdditionalWorkerPurchased ? 1 : 0;
}
