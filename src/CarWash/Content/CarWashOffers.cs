/*
 * Builds the car wash's own offers once, when the class is first used, and finds offers by key.
 * Each entry passes through Sell, which adds what they share, and a lookup tries this table before
 * it falls back to Products, so an own offer wins over a shared one with the same key.
 */
namespace Quenvar.CarWash;

/// <summary>Offers that are only for sale in the car wash. The amounts stand in the configuration.</summary>
public static class CarWashOffers
{
    /// <summary>
    /// Keys have to differ, since the lookup stops at the first match. Only the gang's offer sets
    /// Conditions here, on a further copy.
    /// </summary>
    public static readonly ShopOffer[] All =
    [
        Sell("starter_pack", "nc_starter_pack", 2.99m, "Starter pack", new("STARTER PACK", Icons.Cashier,
            (LineIcons.Worker, "Somebody at every barrier"))),
        Sell("auto_gang", "c_auto_gang", 3.99m, "The gang", new("THE GANG", Icons.Helpers, (LineIcons.Worker, "One more worker where there is room")))
            with { Conditions = [new CarwashWorkerCondition()] },
        Sell("drone", "nc_carwash_drone", 3.99m, "Money drone", new("MONEY DRONE", Icons.Drone, (LineIcons.Drone, "Fetches your money, for good"))),
        Sell("potion_pack_1", "c_potion_pack_1", 0.99m, "Small potion", DescribePotion("SMALL POTION")),
        Sell("potion_pack_2", "c_potion_pack_2", 1.99m, "Potion", DescribePotion("POTION")),
        Sell("potion_pack_3", "c_potion_pack_3", 2.99m, "Big potion", DescribePotion("BIG POTION")),
        Sell("booster_card_pack", "c_booster_cards", 1.99m, "Potion and tip cards", new("POTION AND TIP CARDS", Icons.Star,
            (LineIcons.Potion, "A potion whenever you like"), (LineIcons.Star, "Or tips from every driver"))),
    ];

    /// <summary>An offer of the car wash's shop: one of its own, or one that other shops have, too.</summary>
    public static ShopOffer Of(string offerKey) => Array.Find(All, offer => offer.Key == offerKey) ?? Products.Of(offerKey);

    /// <summary>
    /// The table holds the copy that "with" makes, not the object that Products.Sell returns. The
    /// prize factory captures nothing, so it passes on neither key nor amount.
    /// </summary>
    static ShopOffer Sell(string offerKey, string product, decimal price, string title, ProposalWords words) =>
        Products.Sell(offerKey, product, price, title, static () => new CarwashOfferPrize()) with
        {
            Words = words,
            ProposalWindow = ProposePopUpSettings.ProposalType.InsideCarwash,
        };

    /// <summary>
    /// The three potion sizes differ only in their header, so a change to these lines shows in all
    /// of them.
    /// </summary>
    static ProposalWords DescribePotion(string header) => new(header, Icons.Potion,
        (LineIcons.Potion, "Run, wash and repair faster"), (LineIcons.Time, "Works on when you come back"));
}
