namespace _Game.Scripts;

/// <summary>What the player owns and wears, as it is saved.</summary>
public sealed class WearingData
{
    /// <summary>Stands for nothing.</summary>
    public const string Nothing = "none";

    /// <summary>By item, for all that have a price.</summary>
    public Dictionary<string, InventoryData> inventoryData = [];

    /// <summary>An item or <see cref="Nothing"/> for each place.</summary>
    public Dictionary<SubTabType, string> wornItems = [];

    /// <summary>What is worn there, or <see cref="Nothing"/>.</summary>
    public string Worn(SubTabType place) => wornItems.GetValueOrDefault(place, Nothing);

    public bool HasBought(string id) => inventoryData.TryGetValue(id, out var item) && item.hasBought;

    /// <summary>Items without a price can be owned too, such as those of offers.</summary>
    public void MarkBought(string id)
    {
        if (!inventoryData.TryGetValue(id, out var item)) inventoryData[id] = item = new();
        item.hasBought = true;
    }
}

public sealed class InventoryData
{
    public bool hasBought;

    /// <summary>Rewarded views towards its price.</summary>
    public int paidAmount;
}
