namespace Quenvar.Monetisation;

/// <summary>A row of the table of offers: what it is called, what it costs and what it gives.</summary>
/// <param name="Title">Name of the offer, as the player reads it.</param>
/// <param name="MakePrize">
/// Makes what the offer gives, with the amounts that it ships with. What a game hands out stands in its <see cref="OfferPrizeSettings"/>.
/// </param>
public sealed record ShopOffer(string Title, Func<OfferPrize> MakePrize)
{
    /// <summary>Price in diamonds; null for what the store sells.</summary>
    public int? DiamondPrice { get; init; }

    /// <summary>How much the offer gives, from little to much, counted from 1; picks the icon.</summary>
    public int Level { get; init; } = 1;

    /// <summary>Whether there is a variant that also ends all ad breaks. It is sold for as long as there are any.</summary>
    public bool HasNoAdsVariant { get; init; }

    /// <summary>Whether the offer is given once more every day.</summary>
    public bool IsDaily { get; init; }

    /// <summary>The section of the shop that a costume has to itself.</summary>
    public ShopOfferType? Section { get; init; }

    /// <summary>What the window says that proposes the offer; null if it says what the offer gives.</summary>
    public ProposalWords? Words { get; init; }

    /// <summary>The window that proposes the offer.</summary>
    public ProposePopUpSettings.ProposalType ProposalWindow { get; init; }

    /// <summary>What must hold where the player is for the offer to be of any use to him.</summary>
    public ProposalRequestCondition[] Conditions { get; init; } = [];

    public bool IsOfUse => Array.TrueForAll(Conditions, static condition => condition.ProcessRequest());

    public string Key => Prize.offerKey;

    /// <summary>The pack of the shop that the offer is; null for what is no pack.</summary>
    public BundleType? Pack => Prize.bundleType;

    public bool IsSoldByStore => DiamondPrice is null;

    /// <summary>The offer as the configuration knows it. A single currency is an amount, all else a bundle.</summary>
    public OfferRemoteItem RemoteItem
    {
        get
        {
            var kind = (Prize.laundryMoney, Prize.diamonds, Prize.tickets, Prize.bundleType) switch
            {
                ( > 0, 0, 0, null) => OfferValueType.Money,
                (0, > 0, 0, null) => OfferValueType.Diamond,
                (0, 0, > 0, null) => OfferValueType.Ticket,
                _ => OfferValueType.Bundle,
            };
            bool isBundle = kind == OfferValueType.Bundle;
            return new()
            {
                OfferKey = Key,
                ProductId = Prize.basicProductContainer?.productId,
                Cost = DiamondPrice,
                OfferCostType = IsSoldByStore ? OfferCostType.RealMoney : OfferCostType.Diamond,
                Value = isBundle ? null : Prize.laundryMoney + Prize.diamonds + Prize.tickets,
                OfferValueType = kind,
                OfferLevel = Level,
                Bundle = isBundle ? Contents : null,
            };
        }
    }

    OfferPrize Prize { get; } = MakePrize();

    Bundle Contents => new()
    {
        money = NullIfNone(Prize.laundryMoney),
        diamond = NullIfNone(Prize.diamonds),
        ticket = NullIfNone(Prize.tickets),
        noAds = HasNoAdsVariant ? true : null,
        character = Prize.isGrantingCostume ? true : null,
        isSubscription = IsDaily ? true : null,
    };

    /// <summary>Whether this offer sells an item of the wardrobe: the costume that is put on at once, or the pet that comes along.</summary>
    public bool SellsWardrobeItem(string id) =>
        Prize.isGrantingCostume && (PlayerSkins.IdOf(Prize.skinType) == id || Prize.hasPet && Prize.petId == id);

    static int? NullIfNone(int amount) => amount > 0 ? amount : null;
}
