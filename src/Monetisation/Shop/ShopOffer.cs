namespace Quenvar.Content;

/// <summary>A row of the table of offers: what it is called, what it costs and what it gives.</summary>
public sealed record ShopOffer(string Title, OfferPrize Prize)
{
    /// <summary>The price of what isn't sold in the store.</summary>
    public int? Diamonds { get; init; }

    /// <summary>From little to much, counted from 1; picks the icon.</summary>
    public int Level { get; init; } = 1;

    /// <summary>While there are breaks, the variant that ends them is sold.</summary>
    public bool EndsBreaks { get; init; }

    /// <summary>Given once more every day.</summary>
    public bool IsDaily { get; init; }

    /// <summary>Of the shop, which each costume has to itself.</summary>
    public ShopOfferType? Section { get; init; }

    public string Key => Prize.offerKey;

    /// <summary>As the configuration knows it. A single currency is an amount, all else a bundle.</summary>
    public OfferRemoteItem Record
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
                Cost = Diamonds,
                OfferCostType = Diamonds is null ? OfferCostType.RealMoney : OfferCostType.Diamond,
                Value = isBundle ? null : Prize.laundryMoney + Prize.diamonds + Prize.tickets,
                OfferValueType = kind,
                OfferLevel = Level,
                Bundle = isBundle ? Contents : null,
            };
        }
    }

    Bundle Contents => new()
    {
        money = Some(Prize.laundryMoney),
        diamond = Some(Prize.diamonds),
        ticket = Some(Prize.tickets),
        noAds = EndsBreaks ? true : null,
        character = Prize.isGrantingCostume ? true : null,
        isSubscription = IsDaily ? true : null,
    };

    /// <summary>Whether somebody who wants this of the wardrobe is led here: for the costume that is put on at once, and for the pet.</summary>
    public bool Dresses(string id) =>
        Prize.isGrantingCostume && (SkinIds.Of(Prize.skinType) == id || Prize.hasPet && Prize.petId == id);

    static int? Some(int amount) => amount > 0 ? amount : null;
}
