namespace ZandrelSDK.DataModels;

/// <summary>Something on sale as the service layer knows it. Equal ids mean equal products.</summary>
public sealed class IAPProduct(string id, IAPProductType type, bool containsNoAds = false) : IEquatable<IAPProduct>
{
    public string Id => id;
    public IAPProductType Type => type;

    /// <summary>Whoever owns this product sees no ads.</summary>
    public bool ContainsNoAds => containsNoAds;

    public decimal Price { get; set; }

    /// <summary>Price as the store writes it; known once the store is open.</summary>
    public string PriceString { get; set; } = "";

    public string CurrencyCode { get; set; } = "USD";
    public string Title { get; set; } = "";

    /// <summary>Id that the store gave the last purchase.</summary>
    public string TransactionId { get; set; } = "";

    public bool Equals(IAPProduct? other) => other?.Id == Id;

    public override bool Equals(object? other) => Equals(other as IAPProduct);

    public override int GetHashCode() => Id.GetHashCode();
}
