namespace _Game.Scripts;

/// <summary>
/// Counts what the player picks up in levels, each kind for itself. Belongs into scenes that are made of levels; whoever wants the counts to
/// outlast the run saves and loads them.
/// </summary>
public sealed class CollectibleManager : Singleton<CollectibleManager>, ISaveData
{
    public List<CurrencyItem>? currencies;

    /// <summary>The kinds of things, each at the number of its type.</summary>
    public List<CollectibleItem?> allCollectableItems = [];

    public VoidEvent onCurrencyChange = new();

    public string DataKey => "CollectibleData";

    IEnumerable<CurrencyItem> Counted => currencies!.Where(static counter => counter.type != CollectibleItem.Type.None);

    public void SaveData() => SaveStore.SaveSafely(DataKey, DataKey, currencies);

    public void LoadData() => currencies = SaveStore.LoadSafely(DataKey, DataKey, currencies);

    /// <summary>Begins to count every kind, unless something is counted already.</summary>
    public void InitCurrencies()
    {
        if (currencies is { Count: > 0 }) return;
        var kinds = Enum.GetValues<CollectibleItem.Type>().Where(static type => type != CollectibleItem.Type.None);
        currencies = [.. kinds.Select(static type => new CurrencyItem(type))];
    }

    public CurrencyItem GetCurrencyAddIfNotExists(CollectibleItem.Type type)
    {
        if (currencies is null) InitCurrencies();
        var counter = currencies!.Find(counter => counter.type == type);
        if (counter is null)
        {
            counter = new(type);
            currencies.Add(counter);
        }
        return counter;
    }

    public void AddAmount(int amount, CollectibleItem.Type type)
    {
        GetCurrencyAddIfNotExists(type).amount += amount;
        onCurrencyChange.Raise();
    }

    /// <summary>Takes things away from the player, who never has less than none.</summary>
    public void RemoveAmount(int amount, CollectibleItem.Type type)
    {
        var counter = GetCurrencyAddIfNotExists(type);
        counter.amount = Math.Max(0, counter.amount - amount);
        onCurrencyChange.Raise();
    }

    public float GetCollectibleType1Amount() => GetCurrencyAddIfNotExists(CollectibleItem.Type.CollectibleType1).amount;

    public CurrencyItem MaxCurrencyItem() => Counted.MaxElement(static counter => counter.amount);

    public CurrencyItem MinCurrencyItem() => Counted.MinElement(static counter => counter.amount);

    protected override void OnStart() => InitCurrencies();
}

/// <summary>How many things of one kind the player has.</summary>
public sealed class CurrencyItem(CollectibleItem.Type type)
{
    public CollectibleItem.Type type = type;
    public int amount;
}
