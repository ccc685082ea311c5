using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace ZandrelSDK;

/// <summary>The store in which the player buys things.</summary>
public interface IIAPAdapter : IAdapter
{
    /// <summary>Raised when something was bought, now or by an earlier purchase that is only paid now.</summary>
    event Action<IAPProduct>? OnPurchaseCompleted;

    /// <summary>Raised when something was bought after all, and whoever asked for it had been told that it failed.</summary>
    event Action<IAPProduct>? OnLatePurchase;

    /// <summary>Raised when a purchase failed, with the reason; without the product if it isn't on sale.</summary>
    event Action<IAPProduct?, string>? OnPurchaseFailed;

    bool HasOngoingPurchaseProcess { get; set; }

    HashSet<IAPProduct> Products { get; }

    IAPProduct? GetProduct(string productId);

    /// <summary>Whether a lasting product was bought, also in an earlier run.</summary>
    bool Owns(string productId);

    /// <summary>Whether a product is used up for today, and can be had again tomorrow.</summary>
    bool IsSoldOut(string productId);

    /// <summary>Asks the store for a product. The callback follows when the player is back from it, whatever he did there.</summary>
    void Purchase(string productId, Action? onIAPWindowClosed);

    /// <summary>Asks the store for a product, for those who want to know how the purchase ended.</summary>
    void Purchase(string productId, Action<IAPPurchaseResult> purchaseResultCallback);

    /// <summary>Names the products on sale. To be called before the start.</summary>
    void SetProducts(HashSet<IAPProduct>? products);
}
