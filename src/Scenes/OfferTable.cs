namespace Quenvar.SceneBuilders;

/// <summary>All offers, whether one business has them or all.</summary>
static class OfferTable
{
    public static readonly ShopOffer[] All = [.. Products.Offers, .. CarWashOffers.All];
}
