using System.Diagnostics.CodeAnalysis;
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

/// <summary>All that is on sale.</summary>
public sealed class IAPSettings
{
    public List<ProductIDContainer> productList = [];

    /// <summary>A product by its id. One that nobody knows is an error.</summary>
    public bool GetProductContainer(string productID, [NotNullWhen(true)] out ProductIDContainer? container)
    {
        container = productList.Find(product => product.productId == productID);
        if (container is null) Log.Error($"ProductIDContainer not found for product ID: {productID}");
        return container is not null;
    }
}
