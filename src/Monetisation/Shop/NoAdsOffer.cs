using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>The card in that window. What it sells takes effect through the ads manager, which hears of every purchase.</summary>
public sealed class NoAdsOffer : Component
{
    public NoAdsOffers noAdsOffers = null!;
    public UiText priceText = null!;

    /// <summary>In place of the price while the store is asked.</summary>
    public SceneObject activity = null!;

    public void OnButtonClick()
    {
        if (IAPManager.HasOngoingPurchaseProcess) return;
        SetWaiting(true);
        IAPManager.Instance.Purchase(IAPProducts.NoAds, "offer", IAPTriggerEventKeys.Offer, () => SetWaiting(false));
    }

    protected override void OnEnable()
    {
        priceText.Text = IAPManager.Instance.GetProduct(IAPProducts.NoAds)?.PriceString ?? "";
        IAPManager.Instance.OnPurchaseCompleted += Close;
    }

    protected override void OnDisable()
    {
        if (IAPManager.Instance) IAPManager.Instance.OnPurchaseCompleted -= Close;
    }

    void Close(IAPProduct product) => noAdsOffers.Close();

    void SetWaiting(bool isWaiting)
    {
        activity.Active = isWaiting;
        priceText.Object.Active = !isWaiting;
    }
}
