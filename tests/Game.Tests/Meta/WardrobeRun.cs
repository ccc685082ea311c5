namespace Quenvar.Tests;

/// <summary>A whole game in which the player goes to the wardrobe.</summary>
public abstract class WardrobeRun : GameRun
{
    protected static InventoryController Wardrobe => InventoryController.Instance;

    protected static WardrobeScreen Screen => SkinChangeController.Instance.skinChangePanel.screen;

    /// <summary>What the player wears outside.</summary>
    protected static Outfit Outfit => GameManager.Instance.playerCharacter.CharacterSwitcher.figure.Outfit;

    protected static SkinTypes Skin => GameManager.Instance.playerCharacter.CharacterSwitcher.ActiveSkin;

    protected static bool Owns(string id) => Wardrobe.wearingData.HasBought(id);

    protected static void AssertWears(string id, BodySlot slot) => Assert.Same(Costumes.Of(id), Outfit[slot]);

    protected void StartInWardrobe(int diamonds = 0)
    {
        StartAndWalk();
        if (diamonds > 0) IdleInventory.EarnMoney(diamonds, Currencies.Diamond);
        OpenWardrobe();
    }

    protected void OpenWardrobe()
    {
        PressAtRim(ButtonType.Clothes);
        World.Run(3); // until he stands before the mirror
    }

    protected void CloseWardrobe(bool byKey = false)
    {
        if (byKey) World.Press(Key.Escape);
        else Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => !SkinChangeController.Instance.isOpened, 5);
    }

    /// <summary>Chooses something and presses the button below the shelf: buys it, puts it on or takes it off.</summary>
    protected static void Take(string id)
    {
        Choose(id);
        Press(Screen.seller.firstButton);
    }

    /// <summary>Opens the shelf on which something lies, and its part there, and presses its card.</summary>
    protected static void Choose(string id)
    {
        var slot = Screen.slots[id];
        OpenPart(slot.FindInParents<SubTab>()!.subTabType);
        Press(slot.card.Control);
    }

    protected static void OpenPart(SubTabType type)
    {
        var part = Screen.container.inventoryTabs.SelectMany(shelf => shelf.tabs).First(part => part.subTabType == type);
        var shelf = Screen.container.inventoryTabs.Find(shelf => shelf.tabs.Contains(part))!;
        if (shelf != Screen.container.currentTab)
        {
            if (shelf.tabType == TabType.Pet) Press(SkinChangeController.Instance.skinChangePanel.petHeader.Find<UiButton>()!);
            else Press(shelf.header.button.Control);
        }
        Press(shelf.rightTabController.GetButtonFromSubTab(part).button.Control);
    }

    protected static void AssertClothesAreLocked(bool areLocked) =>
        Assert.All(Screen.container.inventoryTabs.Where(shelf => shelf.isWearable), shelf => Assert.Equal(areLocked, shelf.header.padlock.Active));
}
