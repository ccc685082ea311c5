using IAPProductType = ZandrelSDK.DataModels.IAPProductType;

namespace ZandrelIAP;

/// <summary>A product of the store, by its full id there.</summary>
public sealed record ProductIDContainer(string productId, IAPProductType iapProductType, bool containsNoAds, string eventID)
{
    /// <summary>What its purchase gives; some products are no offer.</summary>
    public OfferPrize? offerPrize;

    /// <summary>In dollars.</summary>
    public decimal Price { get; init; }

    /// <summary>What the store calls it.</summary>
    public string Title { get; init; } = "";
}
