using System.Diagnostics.CodeAnalysis;

namespace ZandrelIAP;

/// <summary>All products that the store sells.</summary>
public sealed class IAPSettings
{
    public List<ProductIDContainer> productList = [];

    /// <summary>Finds a product by its id. One that nobody knows is an error.</summary>
    public bool GetProductContainer(string productID, [NotNullWhen(true)] out ProductIDContainer? container)
    {
        container = productList.Find(product => product.productId == productID);
        if (container is null) Log.Error($"ProductIDContainer not found for product ID: {productID}");
        return container is not null;
    }
}
