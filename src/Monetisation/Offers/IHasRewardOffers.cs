namespace Quenvar.Monetisation;

/// <summary>A business in which offers for a rewarded ad come and go.</summary>
public interface IHasRewardOffers
{
    /// <summary>Lets the offers of this business come and go; null until the business has opened.</summary>
    RewardOfferManager? Offers { get; }
}
