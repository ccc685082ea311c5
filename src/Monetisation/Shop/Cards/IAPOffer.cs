using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>Something that shows an offer of the configuration.</summary>
public interface IRemoteItem
{
    void InitData();

    void InitVisuals();
}

/// <summary>
/// A card of the shop. It shows the offer of its key anew whenever it is switched on, sells it for diamonds or through the store, and pays out.
/// </summary>
public class IAPOffer : Component, IRemoteItem
{
    const string UnknownPrice = "NaN";

    public string offerKey = "";

    /// <summary>The button with the price.</summary>
    public PriceButtonParts price = null!;

    /// <summary>Shown in place of the button while there is nothing to buy.</summary>
    public UiText ownedText = null!;

    /// <summary>The card's large icon, from which the bought things fly.</summary>
    public UiImage bigIcon = null!;

    public UiText? valueText;

    /// <summary>Shown in place of the price while the store is asked.</summary>
    public SceneObject activityIndicator = null!;

    public UIColorDarker? uiColorDarker;

    /// <summary>The whole shop waits while the store is asked for this card.</summary>
    public bool useActivator = true;

    /// <summary>The card can't be pressed, because a purchase from the shop is under way.</summary>
    public bool buttonLock;

    public bool dontChangeIcon, canBuy;

    /// <summary>The product that the store sells for this card now; null for what costs diamonds.</summary>
    public IAPProduct? iapProduct;

    /// <summary>Raised when the player has paid.</summary>
    public readonly WiredEvent onBuySucceed = new();

    public OfferRemoteItem offerRemoteItem { get; private set; } = null!;
    public IAPShop shop { get; private set; } = null!;

    /// <summary>Whether the player has the offer for good. Lasting things can be bought once, in whatever variant.</summary>
    public virtual bool IsOwned => Prize is { IsOwned: true };

    /// <summary>Where the player is. Money is paid in the currency of this business, and shown as such.</summary>
    protected static Business CurrentBusiness => Business.Of(PersistManager.Instance.currentScene);

    /// <summary>What the card's offer holds. Its amounts stand in <see cref="offerRemoteItem"/>.</summary>
    protected OfferPrize? Prize => SharedSettings.Find<OfferPrizeSettings>()?.offerPrizes.Find(prize => prize.offerKey == offerKey);

    public virtual void InitData()
    {
        offerRemoteItem = LaundryRemoteConfig.Current.shopOffers[offerKey];
        shop = IapController.Instance.IAPShop;
        iapProduct = offerRemoteItem is { OfferCostType: OfferCostType.RealMoney, ProductId: { } id } ? IAPManager.Instance.GetProduct(id) : null;
    }

    public virtual void InitVisuals()
    {
        price.ShowAvailability(ownedText, IsOwned, iapProduct is not null && IAPManager.Instance.IsSoldOut(iapProduct.Id));
        if (offerRemoteItem.OfferCostType == OfferCostType.RealMoney)
            price.Show(new PriceTag(Style.Green, null, iapProduct?.PriceString ?? UnknownPrice));
        if (offerRemoteItem.Value is { } value && valueText)
        {
            bool isMoney = offerRemoteItem.OfferValueType == OfferValueType.Money;
            valueText.Text = $"+{(isMoney ? CurrentBusiness.Exchange(value) : value).ToKiloFormat()}";
        }
        if (dontChangeIcon || GetLevelIcons() is not { } icons) return;
        bigIcon.Picture = icons[Math.Clamp(offerRemoteItem.OfferLevel - 1, 0, icons.Count - 1)];
    }

    /// <summary>Shows whether the player can pay. What is too dear leads to more diamonds.</summary>
    public void ControlState()
    {
        if (offerRemoteItem.OfferCostType == OfferCostType.RealMoney) canBuy = true;
        else if (offerRemoteItem is { OfferCostType: OfferCostType.Diamond, Cost: { } cost })
        {
            canBuy = IdleInventory.TotalDiamond >= cost;
            price.Show(PriceTag.Diamonds(cost), isTooDear: !canBuy);
        }
    }

    public void OnBuyButtonClicked()
    {
        if (buttonLock || offerRemoteItem is null || shop.IsTransforming || IsOwned) return;
        if (!canBuy)
        {
            if (offerRemoteItem.OfferCostType == OfferCostType.Diamond)
                shop.Scroll(IapController.ScrollDelay, IapController.ScrollSeconds, ShopOfferType.DiamondOffers);
        }
        else if (offerRemoteItem.OfferCostType == OfferCostType.Diamond) BuyForDiamonds();
        else if (iapProduct is not null && !IAPManager.HasOngoingPurchaseProcess) BuyInStore(iapProduct);
    }

    public void OnPurchaseStarted() => buttonLock = true;

    /// <summary>Draws the card anew after a purchase, which may have changed what it sells.</summary>
    public void OnPurchaseFinished()
    {
        buttonLock = false;
        Refresh();
    }

    protected void Refresh()
    {
        InitData();
        InitVisuals();
        ControlState();
    }

    protected override void OnEnable()
    {
        if (!LaundryRemoteConfig.Current.shopOffers.ContainsKey(offerKey)) return;
        IdleInventory.onMoneyChange += ControlState;
        Refresh();
        IAPManager.Instance.OnPurchaseCompleted += OnPurchaseCompleted;
        if (!useActivator) return;
        shop.onPurchaseStarted += OnPurchaseStarted;
        shop.onPurchaseFinished += OnPurchaseFinished;
    }

    protected override void OnDisable()
    {
        buttonLock = false;
        IdleInventory.onMoneyChange -= ControlState;
        IAPManager.Instance.OnPurchaseCompleted -= OnPurchaseCompleted;
        if (!shop) return;
        shop.onPurchaseStarted -= OnPurchaseStarted;
        shop.onPurchaseFinished -= OnPurchaseFinished;
    }

    /// <summary>Pays out when the store has sold what this card offers.</summary>
    protected virtual void OnBuySucceed(IAPProduct product)
    {
        onBuySucceed.Raise();
        if (offerRemoteItem.Value is not { } value) return;
        var menu = MenuManager.Instance;
        var from = bigIcon.Object.Position;
        if (offerRemoteItem.OfferValueType == OfferValueType.Diamond) menu.DiamondFloater.EarnCurrency(from, value);
        else if (offerRemoteItem.OfferValueType == OfferValueType.Ticket) menu.TicketFloater.EarnCurrency(from, value);
    }

    void OnPurchaseCompleted(IAPProduct product)
    {
        if (product.Equals(iapProduct)) OnBuySucceed(product);
    }

    void BuyInStore(IAPProduct product)
    {
        if (useActivator) shop.SetLockedForPurchase(true);
        buttonLock = true;
        SetWaiting(true);
        IAPManager.Instance.Purchase(product.Id, "shop", IAPTriggerEventKeys.Offer, OnStoreWindowClosed);
    }

    void OnStoreWindowClosed()
    {
        buttonLock = false;
        SetWaiting(false);
        if (useActivator) shop.SetLockedForPurchase(false);
    }

    void SetWaiting(bool isWaiting)
    {
        activityIndicator.Active = isWaiting;
        price.Button.Text.Object.Active = !isWaiting;
        if (uiColorDarker) uiColorDarker.SetDark(isWaiting);
    }

    void BuyForDiamonds()
    {
        onBuySucceed.Raise();
        IdleInventory.SpendMoney(offerRemoteItem.Cost!.Value, IdleInventory.Instance.idleReferences.diamondCurrency);
        MenuManager.Instance.EarnCurrency(bigIcon.Object, offerRemoteItem.Value ?? 0);
        AnalyticsManager.Instance.SendEvent("shop", offerKey, "unlock", CostType.CurrencyDiamond, level: null, result: "success");
        ControlState();
    }

    IReadOnlyList<Picture>? GetLevelIcons() => offerRemoteItem.OfferValueType switch
    {
        OfferValueType.Money => CurrentBusiness.Money.heaps,
        OfferValueType.Diamond => IapController.Instance.diamondLevelSprites,
        OfferValueType.Ticket => IapController.Instance.ticketLevelSprites,
        _ => null,
    };
}
