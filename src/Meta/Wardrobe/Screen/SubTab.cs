namespace _Game.Scripts;

/// <summary>One part of a shelf with its slots.</summary>
public sealed class SubTab : Component
{
    public SubTabType subTabType;
    public List<InventorySlot> inventorySlots = [];
    public WardrobeItem[] items = [];

    /// <summary>Lays the items of this part out. Slots beyond them stay empty and are nobody's business here.</summary>
    public void InitItems()
    {
        for (int i = 0; i < inventorySlots.Count; i++) inventorySlots[i].InitWardrobeItem(i < items.Length ? items[i] : null);
        inventorySlots.RemoveRange(items.Length, inventorySlots.Count - items.Length);
    }
}
