using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace ZandrelSDK;

/// <summary>The store.</summary>
public interface IIAPAdapter : IAdapter
{
    bool HasOngoingPurchaseProcess { get; set; }

    HashSet<IAPProduct> Products { get; }

    /// <summary>Something was bought, now or by an earlier purchase that is only paid now.</summary>
    event Action<IAPProduct>? OnPurchaseCompleted;

    /// <summary>Bought after all, when whoever asked for it had been told that it failed.</summary>
    event Action<IAPProduct>? OnLatePurchase;

    /// <summary>With the reason; without the product if it isn't on sale.</summary>
    event Action<IAPProduct?, string>? OnPurchaseFailed;

    IAPProduct? GetProduct(string productId);

    /// <summary>A lasting product that was bought, also in an earlier run.</summary>
    bool Owns(string productId);

    /// <summary>It is used up for today, and can be had again tomorrow.</summary>
    bool IsSoldOut(string productId);

    /// <summary>Asks the store. The callback follows when the player is back from it, whatever he did there.</summary>
    void Purchase(string productId, Action? onIAPWindowClosed);

    /// <summary>The same for those who want to know what he did.</summary>
    void Purchase(string productId, Action<IAPPurchaseResult> purchaseResultCallback);

    /// <summary>Comes before the start.</summary>
    void SetProducts(HashSet<IAPProduct>? products);
}
