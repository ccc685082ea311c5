using ZandrelSDK.DataModels;

namespace ZandrelIAP;

/// <summary>A product of the store, by its full id there.</summary>
public sealed record ProductIDContainer(string productId, IAPProductType iapProductType, bool containsNoAds, string eventID)
{
    /// <summary>In dollars.</summary>
    public decimal Price { get; init; }

    /// <summary>What the store calls it.</summary>
    public string Title { get; init; } = "";
}

/// <summary>All that is on sale.</summary>
public sealed class IAPSettings
{
    public List<ProductIDContainer> productList = [];
}
