using ZandrelSDK.DataModels;

namespace ZandrelIAP;

/// <summary>A product of the store, by its full id there.</summary>
public sealed record ProductIDContainer(string productId, IAPProductType iapProductType, bool containsNoAds, string eventID);

/// <summary>All that is on sale.</summary>
public sealed class IAPSettings
{
    public List<ProductIDContainer> productList = [];
}
