namespace _Game.Scripts;

/// <summary>What the player owns and wears, as it is saved.</summary>
public sealed class WearingData
{
    /// <summary>Stands in the record for a tab of which nothing is worn.</summary>
    public const string Nothing = "none";

    /// <summary>How far each item is bought, by its id. Holds at least all that have a price.</summary>
    public Dictionary<string, InventoryData> inventoryData = [];

    /// <summary>What is worn of each tab: an item's id or <see cref="Nothing"/>.</summary>
    public Dictionary<SubTabType, string> wornItems = [];

    /// <summary>The id of what is worn of a tab, or <see cref="Nothing"/>.</summary>
    public string GetWornId(SubTabType tab) => wornItems.GetValueOrDefault(tab, Nothing);

    public bool HasBought(string id) => inventoryData.TryGetValue(id, out var item) && item.hasBought;

    /// <summary>Notes that the player owns an item. Those without a price can be owned too, such as those of offers.</summary>
    public void MarkBought(string id)
    {
        if (!inventoryData.TryGetValue(id, out var item)) inventoryData[id] = item = new();
        item.hasBought = true;
    }
}

public sealed class InventoryData
{
    public bool hasBought;

    /// <summary>Rewarded ads that the player has paid towards the item's price.</summary>
    public int paidAmount;
}
