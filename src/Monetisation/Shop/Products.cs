using ZandrelIAP;

namespace Quenvar.Monetisation;

/// <summary>
/// All offers but those that a business keeps for itself, each in one row: the products of the store, the cards of the shop, the prizes and the
/// windows that propose them are made from it. As nothing is charged, the store gives one thing a day of all that is used up, and what lasts
/// brings little of it along: the whole shop saves no more than a few minutes of play.
/// </summary>
public static class Products
{
    /// <summary>Key of the offer that sells the stray dog.</summary>
    public const string AdoptionKey = "nc_adopt_me";

    public static readonly ShopOffer[] Offers =
    [
        Exchange("money_1", 10, 200, 1),
        Exchange("money_2", 25, 525, 2),
        Exchange("money_3", 60, 1300, 3),
        Sell("diamond_1", TailOf(IAPProductType.DiamondPack1), 0.99m, "A few diamonds", () => new() { diamonds = 3 }),
        Sell("diamond_2", TailOf(IAPProductType.DiamondPack2), 1.99m, "Bag of diamonds", () => new() { diamonds = 7 }) with { Level = 2 },
        Sell("diamond_3", TailOf(IAPProductType.DiamondPack3), 3.99m, "Chest of diamonds", () => new() { diamonds = 15 }) with { Level = 3 },
        Sell("ticket_1", TailOf(IAPProductType.TicketPack1), 0.99m, "Two tickets", () => new() { tickets = 2 })
            with { Words = new("NO WAITING", Icons.Tickets, (LineIcons.Ticket, "Tickets pay for offers at once")) },
        Sell("ticket_2", TailOf(IAPProductType.TicketPack2), 1.99m, "Three tickets", () => new() { tickets = 3 }) with { Level = 2 },
        Sell("ticket_3", TailOf(IAPProductType.TicketPack3), 2.99m, "Five tickets", () => new() { tickets = 5 }) with { Level = 3 },
        Sell("premium_pack_2", TailOf(IAPProductType.PremiumPack2), 2.99m, "Big box",
            () => new() { bundleType = BundleType.Pack2, laundryMoney = 150, diamonds = 5, tickets = 2 }, priceWithoutBreaks: 4.99m)
            with { HasNoAdsVariant = true },
        SellCostume("premium_pack", TailOf(IAPProductType.PremiumPack), 3.99m, "Flying carpet", ShopOfferType.AladdinOffer,
            () => MakeCostumePrize(BundleType.Pack1, SkinTypes.Ottoman, diamonds: 3), priceWithoutBreaks: 5.99m)
            with { HasNoAdsVariant = true },
        SellCostume("fairy_pack", TailOf(IAPProductType.FairyPack), 3.99m, "Fairy", ShopOfferType.FairyOffer,
            () => MakeCostumePrize(BundleType.FairyPack, SkinTypes.Fairy, diamonds: 3, tickets: 1))
            with { IsDaily = true },
        SellCostume("barbie_pack", TailOf(IAPProductType.BarbiePack), 3.99m, "Disco star", ShopOfferType.BarbieOffer,
            () => MakeCostumePrize(BundleType.BarbiePack, SkinTypes.Barbie, diamonds: 3, petId: Pets.Disco.Id),
            priceWithoutBreaks: 5.99m),
        SellCostume("barbie_and_ken_pack", TailOf(IAPProductType.BarbieAndKenPack), 4.99m, "Disco duo", ShopOfferType.BarbieAndKenOffer,
            () => MakeCostumePrize(
                BundleType.BarbieKenPack, SkinTypes.Ken, diamonds: 3, petId: Pets.Disco.Id, partnerSkin: SkinTypes.Barbie),
            priceWithoutBreaks: 6.99m)
            with { HasNoAdsVariant = true },
        Sell("c_extra_worker", TailOf(IAPProductType.WorkerPack1), 1.99m, "Two more hands", () => new() { isAddingWorker = true }) with
        {
            Words = new("TWO MORE HANDS", Icons.Helpers,
                (LineIcons.Worker, "One for dirty clothes, one for clean"), (LineIcons.Gift, "Beyond the limit")),
            Conditions = [new TargetMapCondition(SceneType.Laundry), new LaundryWorkerCondition()],
        },
        Sell("nc_worker_speed", TailOf(IAPProductType.WorkerBoost), 2.99m, "Quick crew",
            () => new() { bundleType = BundleType.WorkerBoost, isBoostingWorker = true }),
        Sell("no_ads", TailOf(IAPProductType.NoAds), 2.99m, "No breaks", () => new()) with
        {
            Words = new("NO BREAKS", Icons.Clock, (LineIcons.Time, "No more breaks, for good"), (LineIcons.Gift, "Free offers stay")),
        },
        Sell(AdoptionKey, "nc_adopt_me", 1.99m, "A friend for life", () => new() { hasPet = true, petId = Pets.Stray.Id })
            with { ProposalWindow = ProposePopUpSettings.ProposalType.Pet },
        Sell("nc_carwash", "nc_carwash", 4.99m, "The car wash", () => new()) with
        {
            Words = new("THE CAR WASH", Icons.Car, (LineIcons.Gift, "A business of your own"), (LineIcons.Worker, "Wash, repair and hire")),
            ProposalWindow = ProposePopUpSettings.ProposalType.Carwash,
        },
    ];

    public static ShopOffer Of(string offerKey) => Offers.First(offer => offer.Key == offerKey);

    /// <summary>The first offer that sells the costume or the pet with this id of the wardrobe; null if none does.</summary>
    public static ShopOffer? OfWardrobeItem(string id) => Array.Find(Offers, offer => offer.SellsWardrobeItem(id));

    /// <summary>Makes an offer of a product of the store.</summary>
    /// <param name="offerKey">Key of the offer in proposals and in the configuration.</param>
    /// <param name="product">The end of the product's id in the store, which tells whether it can be had more than once.</param>
    /// <param name="price">Price in dollars.</param>
    /// <param name="title">Name of the offer, as the player reads it.</param>
    /// <param name="makePrize">Makes what the offer gives.</param>
    /// <param name="priceWithoutBreaks">Price in dollars together with the end of all ad breaks, if that can be had.</param>
    public static ShopOffer Sell(string offerKey, string product, decimal price, string title, Func<OfferPrize> makePrize,
        decimal? priceWithoutBreaks = null) => new(title, () =>
    {
        var prize = makePrize();
        prize.offerKey = offerKey;
        prize.basicProductContainer = MakeContainer(product, price, title, prize);
        if (priceWithoutBreaks is { } higher)
            prize.noAdsProductContainer = MakeContainer($"{product}_no_ads", higher, $"{title} without breaks", prize);
        return prize;
    });

    /// <summary>Makes an offer of money for diamonds, for which the store isn't asked.</summary>
    static ShopOffer Exchange(string offerKey, int diamonds, int money, int level) =>
        new("", () => new() { offerKey = offerKey, laundryMoney = money }) { DiamondPrice = diamonds, Level = level };

    /// <summary>Makes an offer of a costume, which has a section of the shop to itself.</summary>
    static ShopOffer SellCostume(
        string offerKey, string product, decimal price, string title, ShopOfferType section, Func<OfferPrize> makePrize,
        decimal? priceWithoutBreaks = null) =>
        Sell(offerKey, product, price, title, makePrize, priceWithoutBreaks) with { Section = section };

    /// <summary>The end of the id of a product that the game knows by name.</summary>
    static string TailOf(IAPProductType product) => IAPProducts.Products[product].Tail;

    static ProductIDContainer MakeContainer(string tail, decimal price, string title, OfferPrize prize)
    {
        var product = IAPProducts.Of(tail);
        return new(product.ProductId, product.ProductType, containsNoAds: tail.EndsWith("no_ads", StringComparison.Ordinal), tail)
        {
            Price = price,
            Title = title,
            offerPrize = prize,
        };
    }

    static OfferPrize MakeCostumePrize(
        BundleType bundle, SkinTypes skin, int diamonds = 0, int tickets = 0,
        string petId = "", SkinTypes? partnerSkin = null) => new()
    {
        bundleType = bundle,
        isGrantingCostume = true,
        skinType = skin,
        openedSkins = partnerSkin is { } other ? [other, skin] : [skin],
        diamonds = diamonds,
        tickets = tickets,
        hasPet = petId != "",
        petId = petId,
    };
}
