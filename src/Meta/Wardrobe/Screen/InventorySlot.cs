namespace _Game.Scripts;

public enum InventorySlotType { UnSelected, Selected, Equipped }

/// <summary>One slot of the wardrobe and the card that shows what lies there. Draws itself anew whenever it comes into view.</summary>
public sealed class InventorySlot : Component
{
    static readonly BoxLook HalloweenLook = new(0xE4DAFF, 0xB9A6F2, Rgba.White) { Radius = 26 };

    public GoodsParts card = null!;

    public WardrobeItem? wardrobeItem;
    public InventorySlotType currentSlotType;

    /// <summary>Text on the card while nothing lies here yet.</summary>
    public string emptyText = "";

    public event Action<InventorySlot>? onSlotClicked;

    static WearingData WearingData => InventoryController.Instance.wearingData;

    /// <summary>Puts an item into this slot, or takes it away.</summary>
    public void InitWardrobeItem(WardrobeItem? item)
    {
        wardrobeItem = item;
        Object.Name = $"{item?.id}Slot";
        card.Control.IsInteractable = item is not null;
        if (IsActiveAndEnabled) Refresh();
    }

    public void OnSlotClicked() => onSlotClicked.Raise(this);

    public void Select() => UpdateSlotType(InventorySlotType.Selected);

    /// <summary>Ends the selection of this slot. Analytics hears if the player passes over an item that he doesn't own.</summary>
    public void Unselect()
    {
        if (wardrobeItem is { } item && WearingData.inventoryData.TryGetValue(item.id, out var data) && !data.hasBought)
            Report(item, EventOutcome.Skip);
        UpdateSlotType(InventorySlotType.UnSelected);
    }

    /// <summary>Draws the card as selected or not. What is worn shows that either way.</summary>
    public void UpdateSlotType(InventorySlotType slotType)
    {
        currentSlotType = slotType;
        Refresh();
    }

    public void Refresh()
    {
        card.Icon.Picture = wardrobeItem?.icon ?? Icons.Mystery;
        if (wardrobeItem is not { } item) card.ShowLocked(emptyText);
        else if (item.IsEmpty) card.ShowChoice("NONE", isChosen: WearingData.GetWornId(item.subTabType) == WearingData.Nothing);
        else if (WearingData.HasBought(item.id)) card.ShowOwned(isWorn: WearingData.GetWornId(item.subTabType) == item.id);
        else if (LaundryRemoteConfig.Current.wardrobeItemCosts.TryGetValue(item.id, out var cost))
            ShowPrice(cost, WearingData.inventoryData[item.id].paidAmount);
        else card.ShowLocked("SOON");
        card.SetSelected(currentSlotType == InventorySlotType.Selected);
        if (wardrobeItem is { isHalloween: true }) card.Well.Box = HalloweenLook;
    }

    protected override void OnEnable()
    {
        currentSlotType = InventorySlotType.UnSelected;
        Refresh();
        if (wardrobeItem is not { } item || !WearingData.inventoryData.TryGetValue(item.id, out var data)) return;
        if (data.hasBought) AnalyticsManager.Instance.SendItemInventoryEvent3(item, EventOutcome.Show);
        else Report(item, EventOutcome.Show);
    }

    static void Report(WardrobeItem item, EventOutcome outcome)
    {
        if (InventoryController.IsPremium(item.id)) AnalyticsManager.Instance.SendItemPremiumInventoryEvent(item, outcome);
        else AnalyticsManager.Instance.SendItemInventoryEvent(item.subTabType, item, outcome);
    }

    void ShowPrice(RemoteCost cost, int paid)
    {
        bool isTooDear = SelectButton.CurrencyOf(cost.firstCostType) is { } currency && !IdleInventory.CanBuy(currency, cost.firstCostValue);
        card.ShowPrice(SelectButton.Tag(cost.firstCostType, cost.firstCostValue, paid), isTooDear);
    }
}
