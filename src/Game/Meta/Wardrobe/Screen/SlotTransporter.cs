using Quenvar.Engine;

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

/// <summary>A picture with one look for those who can be dressed and one for all others.</summary>
public sealed record RightPanelIconContainer(UiImage icon1, WardrobeItem sprite1, WardrobeItem sprite2);

/// <summary>Shows on the buttons of the two colours who has them.</summary>
public sealed class RightPanelIconConditioner
{
    public readonly List<RightPanelIconContainer> containers = [];

    public void ChangeRightPanelStates(bool state)
    {
        foreach (var container in containers) container.icon1.Picture = (state ? container.sprite1 : container.sprite2).icon;
    }
}
