namespace Quenvar.Playthrough;

/// <summary>Buys clothes and pets in the wardrobe, and puts them on, as long as there are diamonds or money to spare.</summary>
/// <param name="note">Hears of each thing that is bought, and how.</param>
sealed class WardrobeShopper(Action<string, string> note)
{
    const float SecondsBetweenTaps = 1, PatienceSeconds = 15;

    readonly HashSet<string> _givenUp = [];
    WardrobeItem? _item;
    double _nextTapTime, _openingTime;

    /// <summary>He has picked something, or has still to close the wardrobe.</summary>
    public bool IsWanted => SkinChangeController.Instance.isOpened || _item is not null && !PopupShopper.OpenWindow;

    /// <summary>What he still has to earn for the next thing; null when he has all.</summary>
    public int? MissingMoney => OnSale().Min(static thing =>
        IdleInventory.CanBuy(thing.Currency, thing.Price) ? 0
        : thing.Currency == Currencies.Money ? thing.Price - IdleInventory.TotalMoney
        : (int?)null);

    /// <summary>Looks for the cheapest thing that can be paid, unless he is buying already.</summary>
    /// <param name="spareMoney">What he doesn't need soon for the laundry.</param>
    public void Choose(int spareMoney) => _item = SkinChangeController.Instance.isOpened ? _item : (
        from thing in OnSale()
        where IdleInventory.CanBuy(thing.Currency, thing.Price) && (thing.Currency != Currencies.Money || thing.Price <= spareMoney)
        orderby thing.Price
        select thing.Item).FirstOrDefault();

    IEnumerable<(WardrobeItem Item, Currency Currency, int Price)> OnSale() =>
        from item in WardrobeItems.All
        where !_givenUp.Contains(item.id) && !InventoryController.Instance.wearingData.HasBought(item.id)
            && item.subTabType is not (SubTabType.MainColor or SubTabType.SecondColor or SubTabType.Premium)
            && LaundryRemoteConfig.Current.wardrobeItemCosts.ContainsKey(item.id)
        let cost = LaundryRemoteConfig.Current.wardrobeItemCosts[item.id]
        let currency = SelectButton.CurrencyOf(cost.firstCostType)
        where currency is not null
        select (item, currency, cost.firstCostValue);

    /// <summary>Goes there, taps the shelf, the part, the thing and its price, and comes back.</summary>
    public void Buy(PlayerHands hands)
    {
        hands.Stick = default;
        if (Clock.RealTime < _nextTapTime) return;
        _nextTapTime = Clock.RealTime + SecondsBetweenTaps;
        if (!SkinChangeController.Instance.isOpened)
        {
            hands.Tap("ClothesButton");
            _openingTime = Clock.RealTime;
            return;
        }
        if (_item is { } item && InventoryController.Instance.wearingData.HasBought(item.id)) note(item.id, "dressed");
        else if (_item is not null && Clock.RealTime < _openingTime + PatienceSeconds)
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
        if (!shelf.scrollRect.Active) hands.Tap(shelf.header.button.Control.Rect.ScreenCentre);
        else if (!part.Object.Active) hands.Tap(shelf.rightTabController.GetButtonFromSubTab(part).button.Control.Rect.ScreenCentre);
        else if (slot && slot.currentSlotType != InventorySlotType.Selected) hands.Tap(slot.card.Control.Rect.ScreenCentre);
        else hands.Tap("FirstPrice");
    }
}
