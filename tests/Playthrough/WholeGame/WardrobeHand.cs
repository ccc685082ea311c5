using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using Quenvar.Content;

namespace Quenvar.Playthrough;

/// <summary>Buys clothes and pets in the wardrobe, and puts them on, as long as there are diamonds or money to spare.</summary>
/// <param name="note">Hears of each thing that is bought, and how.</param>
sealed class WardrobeHand(Action<string, string> note)
{
    const float Pause = 1, Patience = 15;

    readonly HashSet<string> _givenUp = [];
    WardrobeItem? _item;
    double _next, _since;

    /// <summary>He has picked something, or has still to close the wardrobe.</summary>
    public bool IsWanted => SkinChangeController.Instance.isOpened || _item is not null && !Shopper.OpenWindow;

    /// <summary>Looks for the cheapest thing that can be paid.</summary>
    /// <param name="spareMoney">What he doesn't need for the laundry.</param>
    public void Choose(int spareMoney) => _item = (
        from item in WardrobeItems.All
        where !_givenUp.Contains(item.id) && !InventoryController.Instance.wearingData.HasBought(item.id)
            && item.subTabType is not (SubTabType.MainColor or SubTabType.SecondColor or SubTabType.Premium)
            && GameManager.configs.wardrobeItemCosts.ContainsKey(item.id)
        let cost = GameManager.configs.wardrobeItemCosts[item.id]
        where SelectButton.CurrencyOf(cost.firstCostType) is { } currency && IdleInventory.CanBuy(currency, cost.firstCostValue)
            && (currency != Currencies.Money || cost.firstCostValue <= spareMoney)
        orderby cost.firstCostValue
        select item).FirstOrDefault();

    /// <summary>Goes there, taps the shelf, the part, the thing and its price, and comes back.</summary>
    public void Buy(PlayerHands hands)
    {
        hands.Stick = default;
        if (Clock.RealTime < _next) return;
        _next = Clock.RealTime + Pause;
        if (!SkinChangeController.Instance.isOpened)
        {
            hands.Tap("ClothesButton");
            _since = Clock.RealTime;
            return;
        }
        if (_item is { } item && InventoryController.Instance.wearingData.HasBought(item.id)) note(item.id, "bought");
        else if (_item is not null && Clock.RealTime < _since + Patience)
        {
            Pick(hands, _item);
            return;
        }
        else if (_item is not null) _givenUp.Add(_item.id);
        _item = null;
        hands.Tap("Close");
    }

    static void Pick(PlayerHands hands, WardrobeItem item)
    {
        var shelf = Scenes.FindAll<InventoryTab>().Find(tab => tab.tabs.Exists(part => part.subTabType == item.subTabType));
        if (!shelf) return;
        var part = shelf.tabs.Find(part => part.subTabType == item.subTabType)!;
        var slot = part.inventorySlots.Find(slot => slot.wardrobeItem == item);
        if (!shelf.scrollRect.Active) hands.Tap(shelf.header.key.Press.Rect.ScreenCentre);
        else if (!part.Object.Active) hands.Tap(shelf.rightTabController.GetButtonFromSubTab(part).key.Press.Rect.ScreenCentre);
        else if (slot && slot.currentSlotType != InventorySlotType.Selected) hands.Tap(slot.card.Press.Rect.ScreenCentre);
        else hands.Tap("FirstPrice");
    }
}
