using _Game.Scripts;
using ZandrelIAP;
using ZandrelSDK.DataModels;

namespace Quenvar.Content;

/// <summary>What the store sells, and what each offer for it gives. The store's window says that nothing is charged.</summary>
public static class Products
{
    /// <summary>Begins all ids in the store; the rest is the key of the offer.</summary>
    const string Prefix = "com.plovikstudio.quenvar.";

    /// <summary>The way into the car wash, where the configuration sells it in the store.</summary>
    public static readonly OfferPrize CarWash = Offer("nc_carwash", "The car wash", 4.99m, IAPProductType.NonConsumable, new());

    public static readonly OfferPrize[] Offers =
    [
        Offer("nc_adopt_me", "A dog of your own", 1.99m, IAPProductType.NonConsumable, new() { hasPet = true, petId = Pets.Stray.Id }),
        CarWash,
    ];

    public static List<ProductIDContainer> All => [.. Offers.Select(offer => offer.basicProductContainer)];

    static OfferPrize Offer(string key, string title, decimal price, IAPProductType type, OfferPrize prize)
    {
        prize.offerKey = key;
        prize.basicProductContainer = new($"{Prefix}{key}", type, containsNoAds: false, key) 
        {
            Price = price, Title = title, offerPrize = prize,
        };
        return prize;
    }
}
