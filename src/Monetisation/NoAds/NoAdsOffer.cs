using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>
/// The card in the window that sells the end of all ad breaks. What it sells takes effect through the ads manager, which hears of every purchase.
/// </summary>
public sealed class NoAdsOffer : Component
{
    public NoAdsOffers noAdsOffers = null!;
    public UiText priceText = null!;

    /// <summary>Shown in place of the price while the store is asked.</summary>
    public SceneObject activity = null!;

    public void OnButtonClick() => IAPManager.Instance.PurchaseNoAds("offer", SetWaiting);

    protected override void OnEnable()
    {
        priceText.Text = IAPManager.Instance.GetProduct(IAPProducts.NoAds)?.PriceString ?? "";
        IAPManager.Instance.OnPurchaseCompleted += Close;
    }

    protected override void OnDisable()
    {
        IAPManager.Instance.OnPurchaseCompleted -= Close;
    }

    void Close(IAPProduct product) => noAdsOffers.Close();

    void SetWaiting(bool isWaiting)
    {
        activity.Active = isWaiting;
        priceText.Object.Active = !isWaiting;
    }
}
