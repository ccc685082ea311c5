using ZandrelIAP;

namespace Quenvar.SceneBuilders;

/// <summary>All offers, whether one business has them or all.</summary>
static class OfferTable
{
    public static readonly ShopOffer[] All = [.. Products.Offers, .. CarWashOffers.All];

    /// <summary>What the store sells, with a product for each variant of an offer.</summary>
    public static List<ProductIDContainer> StoreProducts =>
    [
        .. All.SelectMany(static offer => new[] { offer.Prize.basicProductContainer, offer.Prize.noAdsProductContainer })
            .OfType<ProductIDContainer>(),
    ];
}
