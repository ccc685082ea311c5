using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>What the player owns, as it is saved. Amounts are never below 0.</summary>
public sealed class IdleState
{
    /// <summary>By id, also of currencies that exist no longer.</summary>
    public Dictionary<string, int> currencies = [];

    public Dictionary<string, CharacterPersistData> characters = [];

    /// <summary>Hires by worker kind.</summary>
    public Dictionary<string, CharacterPersistCountData> characterShopItems = [];

    /// <summary>The same amounts as above, for all that read and change them while the game runs.</summary>
    [JsonIgnore] public Dictionary<Currency, int> currencyTotals = [];

    /// <summary>Hires of all kinds, counted after loading.</summary>
    [JsonIgnore] public int BoughtWorkersCount;

    /// <summary>With amounts of its own.</summary>
    public IdleState Copy() => new()
    {
        currencies = new(currencies),
        characters = characters,
        characterShopItems = characterShopItems,
        currencyTotals = new(currencyTotals),
        BoughtWorkersCount = BoughtWorkersCount,
    };

    public int GetCurrencyAmountBy(Currency currency) => currencyTotals.GetValueOrDefault(currency);

    /// <summary>Adds up to what the amount can hold; takes down to 0.</summary>
    public void Add(Currency currency, int amount)
    {
        long total = Math.Clamp((long)GetCurrencyAmountBy(currency) + amount, 0, int.MaxValue);
        currencies[currency.id] = currencyTotals[currency] = (int)total;
    }
}
