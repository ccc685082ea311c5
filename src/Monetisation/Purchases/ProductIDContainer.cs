using IAPProductType = ZandrelSDK.DataModels.IAPProductType;

namespace ZandrelIAP;

/// <summary>A product of the store, by its full id there.</summary>
public sealed record ProductIDContainer(string productId, IAPProductType iapProductType, bool containsNoAds, string eventID)
{
    /// <summary>What the purchase of the product gives; null for products that are no offer.</summary>
    public OfferPrize? offerPrize;

    /// <summary>Price of the product in dollars.</summary>
    public decimal Price { get; init; }

    /// <summary>What the store calls the product.</summary>
    public string Title { get; init; } = "";
}
