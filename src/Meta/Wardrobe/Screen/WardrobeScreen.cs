namespace Quenvar.Meta;

/// <summary>
/// What is looked at in the wardrobe: tries it on, tells what it would add, and lets the seller name its price. Draws all that can be seen anew
/// when something was bought or worn. Resolved once when the wardrobe is first entered.
/// </summary>
public sealed class WardrobeScreen : Component
{
    public readonly Dictionary<string, InventorySlot> slots = [];

    public TabController container = null!;
    public WardrobeSeller seller = null!;
    public BasicSkinChanger basicSkinChanger = null!;
    public BasicPetChanger basicPetChanger = null!;
    public WardrobeStatsShower wardrobeStatsShower = null!;
    public WardrobeKingFxController wardrobeKingFxController = null!;
    public readonly RightPanelIconConditioner rightPanelIconConditioner = new();

    /// <summary>Knows for each premium character where it goes once it is owned.</summary>
    public readonly List<SlotTransporter> slotTransporters = [];

    InventorySlot? _selectedSlot;

    public InventorySlot? SelectedSlot
    {
        get => _selectedSlot;
        set
        {
            if (value == _selectedSlot) return;
            string king = PlayerSkins.IdOf(SkinTypes.King);
            bool wasKing = SelectedItem?.id == king;
            _selectedSlot = value;
            bool isKing = SelectedItem?.id == king;
            if (wasKing || isKing) wardrobeKingFxController.SetFx(isKing);
            wardrobeStatsShower.Show(SelectedItem);
        }
    }

    WardrobeItem? SelectedItem => _selectedSlot ? _selectedSlot.wardrobeItem : null;

    /// <summary>Lays all items out and listens to the slots in which they lie.</summary>
    public void ResolveDependencies()
    {
        foreach (var tab in container.inventoryTabs)
            foreach (var subTab in tab.tabs)
            {
                subTab.InitItems();
                foreach (var slot in subTab.inventorySlots)
                    if (slots.TryAdd(slot.wardrobeItem!.id, slot)) slot.onSlotClicked += OnSlotSelected;
            }
        // The slots to which premium characters go lie beyond their shelf's items while they are empty.
        foreach (var transporter in slotTransporters) transporter.to.onSlotClicked += OnSlotSelected;
        InventoryController.Instance.onWardrobeItemsUpdated += Redraw;
    }

    /// <summary>Moves every premium character that is owned to the characters' shelf.</summary>
    public void MoveOwnedCharacters()
    {
        var record = InventoryController.Instance.wearingData;
        foreach (var transporter in slotTransporters)
            if (transporter.from.wardrobeItem is { } item && record.HasBought(item.id)) transporter.Transport(slots);
    }

    public void OnSlotSelected(InventorySlot slot)
    {
        if (slot == SelectedSlot || slot.wardrobeItem is not { } item) return;
        if (_selectedSlot) _selectedSlot.Unselect();
        if (item.IsEmpty)
        {
            SelectedSlot = null;
            InventoryController.Instance.DeEquipItem(item.subTabType);
            ResetPreview();
            return;
        }
        SelectedSlot = slot;
        slot.Select();
        seller.ShowButtonsFor(item);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact);
        TryOn(item);
    }

    /// <summary>Shows again what the player wears, with nothing to buy.</summary>
    public void ResetPreview()
    {
        var skin = PersistManager.Instance.LastSelectedSkinType;
        rightPanelIconConditioner.ChangeRightPanelStates(PlayerSkins.IsDressable(skin));
        basicSkinChanger.ResetClothes();
        basicSkinChanger.ChangeCharacter(skin);
        basicPetChanger.ResetPreviewPet();
        seller.HideButtons();
    }

    /// <summary>Selects the character in its other colour, when the shelf of that is opened.</summary>
    public void SelectInColour(SubTabType colour)
    {
        if (_selectedSlot == null && slots.TryGetValue(InventoryController.Instance.wearingData.GetWornId(SubTabType.MainColor), out var worn))
            OnSlotSelected(worn);
        if (SelectedItem is not { } chosen || chosen.subTabType == colour) return;
        if (WardrobeItems.FindInOtherColour(chosen) is { } other) OnSlotSelected(slots[other.id]);
    }

    /// <summary>Locks the shelves of clothes for a character that has its own, or opens them.</summary>
    public void SetClothesLocked(bool isLocked)
    {
        foreach (var tab in container.inventoryTabs)
            if (tab.isWearable) tab.header.LockHeader(isLocked);
    }

    protected override void OnDestroy()
    {
        InventoryController.Instance.onWardrobeItemsUpdated -= Redraw;
    }

    void TryOn(WardrobeItem item)
    {
        container.ShownStand.FaceViewer();
        if (item.tabType == TabType.Pet) basicPetChanger.ChangePreviewPet(item.id);
        else if (item.tabType == TabType.Character)
        {
            var skin = PlayerSkins.Find(item.id);
            rightPanelIconConditioner.ChangeRightPanelStates(PlayerSkins.IsDressable(skin));
            basicSkinChanger.ChangeCharacter(skin);
        }
        else basicSkinChanger.ChangeCloth(item);
    }

    void Redraw(WardrobeItemProperties totals)
    {
        if (!IsActiveAndEnabled) return;
        SetClothesLocked(!PlayerSkins.IsDressable(PersistManager.Instance.LastSelectedSkinType));
        foreach (var slot in slots.Values)
            if (slot.IsActiveAndEnabled) slot.Refresh();
        if (SelectedItem is { } item) seller.ShowButtonsFor(item);
    }
}
