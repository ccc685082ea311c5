namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>The definitions that the economy knows. Filled by whoever creates the wallet beside it; has no hooks.</summary>
public sealed class IdleReferences : Component
{
    /// <summary>Dirty carpets of VIPs, of which only one at a time is carried.</summary>
    public Currency vipDirtyCarpet = null!;

    public Currency moneyCurrency = null!, diamondCurrency = null!, ticketCurrency = null!, carpetMoneyCurrency = null!, carwashMoney = null!;

    /// <summary>All currencies that the wallet holds.</summary>
    public List<Currency> currencies = [];

    /// <summary>Kinds of workers that can be hired; others address them by their place.</summary>
    public List<WorkerShopItem> workerShopItems = [];

    /// <summary>Every kind of character, also those that can't be hired.</summary>
    public List<CharacterItem> characters = [];

    public WorkerShopItem? GetWorkerShopItem(CharacterItem characterItem)
    {
        foreach (var entry in workerShopItems)
            if (entry.item == characterItem) return entry;
        return null;
    }

    public void SetWorkerShopItemBoughtCount(CharacterItem characterItem, int count)
    {
        if (GetWorkerShopItem(characterItem) is { } entry) entry.boughtCount = count;
    }
}
