namespace _Game.Scripts;

/// <summary>Moves a premium character from the shelf where it is sold to the characters, once it is owned.</summary>
public sealed class SlotTransporter(InventorySlot from, InventorySlot to)
{
    public InventorySlot from { get; } = from;
    public InventorySlot to { get; } = to;

    public void Transport(Dictionary<string, InventorySlot> slots)
    {
        if (from.wardrobeItem is not { } item) return;
        slots[item.id] = to;
        to.InitWardrobeItem(item);
        from.InitWardrobeItem(null);
    }
}
