namespace Quenvar.Monetisation;

/// <summary>A business where things come and go on offer for a view.</summary>
public interface IHasRewardOffers
{
    /// <summary>Lets the offers of this business come and go; null until the business has opened.</summary>
    RewardOfferManager? Offers { get; }
}
