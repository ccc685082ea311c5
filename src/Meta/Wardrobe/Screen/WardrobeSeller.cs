namespace Quenvar.Meta;

/// <summary>
/// The two buttons below the shelf: says what the chosen item costs or what can be done with it, and does that. The screen tells which item it is.
/// </summary>
public sealed class WardrobeSeller : Component
{
    const float ScrollDelay = 0.3f;
    const string OpenOffer = "OPEN OFFER", ComingSoon = "COMING SOON";

    public SelectButton firstButton = null!;

    /// <summary>Button for the second way to pay.</summary>
    public SelectButton secondButton = null!;

    public SkinChangePanel panel = null!;
    public ShopOfferShower shopOfferShower = null!;
    public LaundryPurchaseProposer proposer = null!;

    WardrobeItem? _item;

    static InventoryController Inventory => InventoryController.Instance;

    static bool HasSimpleShop => LaundryRemoteConfig.Current.hasSimpleShop;

    /// <summary>The section of the shop that sells a premium item.</summary>
    public static ShopOfferType FindShopSection(string id) => Products.OfWardrobeItem(id)?.Section ?? ShopOfferType.MoneyOffers;

    public void HideButtons()
    {
        _item = null;
        firstButton.Object.Active = false;
        secondButton.Object.Active = false;
    }

    public void ShowButtonsFor(WardrobeItem item)
    {
        HideButtons();
        if (!LaundryRemoteConfig.Current.wardrobeItemCosts.TryGetValue(item.id, out var cost)) return;
        if (!Inventory.wearingData.inventoryData.TryGetValue(item.id, out var data)) return;
        _item = item;
        if (data.hasBought)
        {
            OfferWearing(item);
            return;
        }
        if (cost.secondCostType is { } second) secondButton.ShowCost(second, cost.secondCostValue ?? 0, data.paidAmount);
        firstButton.ShowCost(cost.firstCostType, cost.firstCostValue, data.paidAmount);
        if (cost.firstCostType == CostType.NotForSale) firstButton.ShowAction(ComingSoon, SelectButtonState.Buy);
        if (cost.firstCostType == CostType.Iap) firstButton.ShowAction(HasSimpleShop ? OpenOffer : "OPEN SHOP", SelectButtonState.Shop);
    }

    public void OnSelectButtonClicked(SelectButton button)
    {
        if (_item is not { } item) return;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Selection);
        switch (button.selectButtonState)
        {
            case SelectButtonState.Shop:
                OpenShop(item);
                break;
            case SelectButtonState.Progress:
                WatchAd(item, button.costType);
                break;
            case SelectButtonState.DeEquip:
                Inventory.DeEquipItem(item.subTabType);
                break;
            case SelectButtonState.Equip:
                PutOn(item);
                break;
            case SelectButtonState.Buy when SelectButton.CanPay(button.costType, button.value):
                BuyItem(item, button.costType, button.value);
                PutOn(item);
                break;
            case SelectButtonState.Buy:
                // The wallet has changed since the price was shown.
                ShowButtonsFor(item);
                break;
        }
    }

    /// <summary>Takes an item's price. Wearing the item then makes it the player's.</summary>
    public void BuyItem(WardrobeItem item, CostType type, int price)
    {
        panel.hasAnythingBought = true;
        AnalyticsManager.Instance.SendInventoryPurchase(panel.container.currentTab!.tabType, item, type);
        SoundManager.Instance.PlaySound(SoundType.ButtonBuy);
        if (SelectButton.CurrencyOf(type) is { } currency) IdleInventory.SpendMoney(price, currency);
    }

    /// <summary>
    /// Offers to put an item on or take it off. A worn character can't be taken off; there is always somebody.
    /// What an offer gives every day is claimed there.
    /// </summary>
    void OfferWearing(WardrobeItem item)
    {
        bool hasDailyOffer = HasSimpleShop && Products.OfWardrobeItem(item.id) is { IsDaily: true };
        if (Inventory.wearingData.GetWornId(item.subTabType) != item.id)
        {
            firstButton.ShowAction("SELECT", SelectButtonState.Equip);
            if (hasDailyOffer) secondButton.ShowAction(OpenOffer, SelectButtonState.Shop);
        }
        else if (item.tabType != TabType.Character) firstButton.ShowAction("TAKE OFF", SelectButtonState.DeEquip);
        else if (hasDailyOffer) firstButton.ShowAction(OpenOffer, SelectButtonState.Shop);
    }

    static void PutOn(WardrobeItem item)
    {
        AnalyticsManager.Instance.SendItemInventoryEvent3(item, EventOutcome.No_Level);
        Inventory.EquipItem(item);
    }

    void OpenShop(WardrobeItem item)
    {
        AnalyticsManager.Instance.SendItemPremiumInventoryEvent(item, EventOutcome.No_Level);
        // The king comes with a subscription, and there is none yet.
        if (item.offerKey == "" && PlayerSkins.IsPremium(item.id)) firstButton.ShowAction(ComingSoon, SelectButtonState.Buy);
        else if (item.id == Pets.Stray.Id) proposer.ForceShowingProposal(Products.AdoptionKey, IAPTriggerEventKeys.Inventory);
        else if (HasSimpleShop) shopOfferShower.ShowOffer(item.offerKey);
        else
        {
            var shop = IapController.Instance.IAPShop;
            shop.Open();
            shop.wardrobeBundle = item.id;
            shop.Scroll(ScrollDelay, IapController.ScrollSeconds, FindShopSection(item.id));
        }
    }

    /// <summary>Shows a rewarded ad that counts towards an item's price. The last one pays it, whatever else was chosen meanwhile.</summary>
    void WatchAd(WardrobeItem item, CostType type)
    {
        AdsManager.Instance.DisplayRewardedAd(isGranted =>
        {
            if (isGranted) RecordWatchedAd(item, type);
            if (_item is { } shown) ShowButtonsFor(shown);
        });
    }

    void RecordWatchedAd(WardrobeItem item, CostType type)
    {
        AnalyticsManager.Instance.SendInventoryRwREvent();
        var data = Inventory.wearingData.inventoryData[item.id];
        data.paidAmount++;
        var cost = LaundryRemoteConfig.Current.wardrobeItemCosts[item.id];
        int? price = cost.firstCostType == CostType.Rewarded ? cost.firstCostValue : cost.secondCostValue;
        if (data.paidAmount >= price)
        {
            BuyItem(item, type, 0);
            Inventory.EquipItem(item);
        }
        Inventory.SaveData();
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
    }
}
