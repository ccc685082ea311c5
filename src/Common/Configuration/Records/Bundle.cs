namespace _Game.Scripts;

/// <summary>What a bundle holds and how its card is decorated.</summary>
public struct Bundle
{
    public int? money;
    public int? ticket;
    public int? diamond;
    public bool? noAds;
    public bool? character;
    public bool? isSubscription;
    public bool? hasLimitedOffer;
    public float? discountedPriceDifference;
    public List<string>? descriptions;
    public string? noAdsDescription;
    public bool? hasSoldCount;
    public bool? hasCountDown;
}
