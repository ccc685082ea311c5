using ZandrelIAP;
using ZandrelSDK.DataModels;

namespace Quenvar.Content;

/// <summary>What the store sells. Its window says that nothing is charged.</summary>
public static class Products
{
    /// <summary>Begins all ids in the store; the rest is the key of the offer.</summary>
    const string Prefix = "com.plovikstudio.quenvar.";

    public static readonly ProductIDContainer AdoptMe =
        new($"{Prefix}nc_adopt_me", IAPProductType.NonConsumable, containsNoAds: false, "adopt_me") { Price = 1.99m, Title = "A dog of your own" };

    public static readonly ProductIDContainer[] All = [AdoptMe];

    /// <summary>None for an offer that isn't there.</summary>
    public static ProductIDContainer? Find(string offerKey) => Array.Find(All, product => product.productId == Prefix + offerKey);
}
