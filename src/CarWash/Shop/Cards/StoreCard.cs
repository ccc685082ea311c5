using ZandrelIAP;

namespace Quenvar.CarWash;

/// <summary>
/// Base of the cards that sell through the store. It listens only while it is asked itself: the same product may be sold by a window, too, and
/// nobody shall be given anything twice.
/// </summary>
public abstract class StoreCard : PurchaseCard, IHasInAppPurchaseHandler
{
    public OfferPrize offerPrize = null!;

    /// <summary>The button with the price.</summary>
    public PriceButtonParts price = null!;

    /// <summary>Shown in place of the button while there is nothing to buy.</summary>
    public UiText ownedText = null!;

    /// <summary>Shown in place of the price while the store is asked.</summary>
    public SceneObject activityIndicator = null!;

    public UIColorDarker uiColorDarker = null!;

    public ProductIDContainer ProductIdContainer { get; set; } = null!;
    public InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();

    protected CarwashIAPShop Shop { get; private set; } = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        Shop = shop;
        activityIndicator.Active = false;
        ownedText.Object.Active = false;
        SelectProduct(offerPrize.basicProductContainer!);
        price.Button.Control.onClick.Add(Buy);
    }

    public void OnPurchaseSequenceStarted()
    {
        SetWaiting(true);
        CarwashIAPShop.PlayHaptic();
    }

    public void OnPurchaseSequenceEnded()
    {
        SetWaiting(false);
        InAppPurchaseHandler.StopListeningPurchases();
        ShowState();
    }

    public void OnPurchaseSucceed()
    {
        SetWaiting(false);
        Grant();
        ShowState();
    }

    protected virtual void Grant() => offerPrize.GrantPrize(Object.Position);

    protected void SelectProduct(ProductIDContainer product)
    {
        ProductIdContainer = product;
        InAppPurchaseHandler.SetProduct(this, isListening: false);
        price.Show(new PriceTag(Style.Green, Icon: null, InAppPurchaseHandler.GetPriceString()));
    }

    protected override void OnRevealed() => ShowState();

    void Buy()
    {
        if (!InAppPurchaseHandler.CanPurchase || offerPrize.IsOwned) return;
        InAppPurchaseHandler.ListenPurchases();
        InAppPurchaseHandler.InitiatePurchase("cw_shop", "offer");
    }

    void ShowState() => price.ShowAvailability(ownedText, offerPrize.IsOwned, IAPManager.Instance.IsSoldOut(ProductIdContainer.productId));

    void SetWaiting(bool isWaiting)
    {
        activityIndicator.Active = isWaiting;
        price.Button.Text.Object.Active = !isWaiting;
        uiColorDarker.SetDark(isWaiting);
    }
}
