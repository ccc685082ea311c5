namespace Quenvar.Monetisation;

/// <summary>
/// Offers one ride after the other until one is taken. The manager of the offers starts it, and again each time the player has got off.
/// </summary>
sealed class RideOffers(RewardOfferManager offers)
{
    static readonly Wait RetryWait = Wait.Seconds(3);

    Routine? _offerRoutine;
    int _offeredRideCount;
    bool _isOfferingRides, _hasOfferedRide;

    public void Start(bool isAfterRide)
    {
        _isOfferingRides = true;
        _offerRoutine?.Stop();
        foreach (var offer in offers._rewardOffers.Values)
            if (offer.isRideable) offer.Show(false);
        _offerRoutine = offers.StartRoutine(OfferRides(isAfterRide));
    }

    /// <summary>Ends the turns once the present ride has had its time.</summary>
    public void Stop() => _isOfferingRides = false;

    IEnumerator OfferRides(bool isAfterRide)
    {
        var configs = LaundryRemoteConfig.Current;
        var rides = configs.rideableOrders.FindAll(offers._rewardOffers.ContainsKey);
        if (rides.Count == 0) yield break;
        var pause = Wait.Seconds(configs.rideableRepeatTime);
        if (isAfterRide) yield return pause;
        while (_isOfferingRides)
        {
            if (!_hasOfferedRide) yield return Wait.Seconds(configs.rideableSpawnTime);
            _hasOfferedRide = true;
            var offer = offers._rewardOffers[rides[_offeredRideCount % rides.Count]];
            bool isRiding = offers.rider.IsOnRideable || PersistManager.Instance.PlayerOnInfiniteRideable;
            if (isRiding || !offers.TryShow(offer))
            {
                yield return RetryWait;
                continue;
            }
            _offeredRideCount++;
            yield return RewardOfferManager.StayAndGo(offer);
            yield return pause;
        }
    }
}
