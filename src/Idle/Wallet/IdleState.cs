using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>What the player owns, as it is saved. Amounts are never below 0.</summary>
public sealed class IdleState
{
    /// <summary>Amounts by the id of their currency, also of currencies that exist no longer.</summary>
    public Dictionary<string, int> currencies = [];

    public Dictionary<string, CharacterPersistData> characters = [];

    /// <summary>Hires by worker kind.</summary>
    public Dictionary<string, CharacterPersistCountData> characterShopItems = [];

    /// <summary>Amounts by currency, for all that read and change them while the game runs. Saved by their ids.</summary>
    [JsonIgnore] public Dictionary<Currency, int> currencyTotals = [];

    /// <summary>Hires of all kinds, counted after loading.</summary>
    [JsonIgnore] public int BoughtWorkersCount;

    /// <summary>A copy with amounts of its own.</summary>
    public IdleState Copy() => new()
    {
        currencies = new(currencies),
        characters = characters,
        characterShopItems = characterShopItems,
        currencyTotals = new(currencyTotals),
        BoughtWorkersCount = BoughtWorkersCount,
    };

    public int GetCurrencyAmountBy(Currency currency) => currencyTotals.GetValueOrDefault(currency);

    /// <summary>Changes the amount of a currency, but not beyond what it can hold, and not below 0.</summary>
    public void Add(Currency currency, int amount)
    {
        long total = Math.Clamp((long)GetCurrencyAmountBy(currency) + amount, 0, int.MaxValue);
        currencies[currency.id] = currencyTotals[currency] = (int)total;
    }

    public CharacterPersistData Find(CharacterItem kind)
    {
        if (characters.TryGetValue(kind.id, out var data)) return data;
        Log.Error($"The wallet doesn't know the character kind {kind}: what it learns would be paid for and forgotten.");
        return new(kind);
    }

    /// <summary>Connects what was loaded with the definitions and adds what a new or older state lacks.</summary>
    public void Link(IdleReferences references)
    {
        foreach (var currency in references.currencies) Add(currency, currencies.GetValueOrDefault(currency.id));
        foreach (var kind in references.characters)
        {
            if (characters.GetValueOrDefault(kind.id) is { } record) record.Link(kind);
            else characters[kind.id] = new(kind);
        }
        BoughtWorkersCount = 0;
        foreach (var entry in references.workerShopItems)
        {
            var record = characterShopItems.GetValueOrDefault(entry.item.id) ?? new();
            characterShopItems[entry.item.id] = record;
            record.Data = Find(entry.item);
            entry.boughtCount = record.count;
            BoughtWorkersCount += record.count;
        }
    }

    /// <summary>Takes over the levels of the configuration. True when a worker kind got its prices.</summary>
    public bool TakeRemoteLevels(IdleReferences references)
    {
        var remote = LaundryRemoteConfig.Current.characters;
        bool hasPrices = false;
        foreach (var entry in references.workerShopItems)
        {
            // Fewer levels end the hiring earlier; whoever is there stays.
            if (!remote.TryGetPropertyLevels(entry.item.id, IdleRemotePropertyType.Hire, out var levels)) continue;
            entry.totalCount = levels.Count;
            entry.levels = levels;
            hasPrices = true;
        }
        foreach (var kind in references.characters)
        {
            var record = characters[kind.id];
            if (remote.TryGetValue(kind.id, out var properties))
                foreach (var (property, levels) in properties)
                    if (property != IdleRemotePropertyType.Hire) record.TakeRemoteLevels(property.ToCharacterLevelUpgradeType(), levels);
            foreach (var other in kind.mutualItems) characters[other.id].upgrades = new(record.upgrades);
        }
        return hasPrices;
    }
}
