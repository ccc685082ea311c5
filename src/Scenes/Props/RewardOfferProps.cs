namespace Quenvar.SceneBuilders;

/// <summary>Prepares a business for what stands about there for a while and can be had for an ad or a ticket.</summary>
static class RewardOfferProps
{
    /// <summary>Place and turn of what is offered: it stands behind its sign and looks at whoever reads that.</summary>
    public static readonly Vector3 StandPlace = new(0, 0, 1.1f), StandAngles = new(0, 180, 0);

    /// <summary>Adds the manager of a business's offers, without any yet. They come once the player knows how everything works.</summary>
    /// <param name="business">Root of the business, with all buildings.</param>
    /// <param name="places">Where offers appear; some only once a building is there.</param>
    /// <param name="shoePlaces">Where offers appear in the shoe room.</param>
    public static RewardOfferManager AddManager(
        SceneObject business, (Vector3 Place, BuildingItem? With)[] places, params (Vector3 Place, BuildingItem? With)[] shoePlaces)
    {
        var offers = Scenes.Create("Offers", business, made =>
        {
            var points = made.Add<RoomSpawnPoint>(it =>
            {
                it.laundrySpawnPoints = [.. places.Select(at => AddSpawnPoint(business, at.Place, at.With))];
                it.shoeSpawnPoints = [.. shoePlaces.Select(at => AddSpawnPoint(business, at.Place, at.With))];
            });
            return made.Add<RewardOfferManager>(it =>
            {
                it.cameras = BusinessBuilder.Shared.cameraHandler;
                it.roomSpawnPoint = points;
                it.rider = PlayerBuilder.LaundryBrain;
                it.playerLocation = BusinessBuilder.Shared.playerLocation;
                it.activityTracker = BusinessBuilder.Shared.activityTracker;
            });
        });
        EventListenerProps.Listen(offers.Object, BusinessBuilder.Shared.onOnboardingDone, offers.OnOnboardingDone);
        // All offers report on one channel, which they find here.
        offers.Object.Add<IntEventListener>(it => it.gameEvent = new()).eventResponse.Add(offers.OnRewardShowed);
        return offers;
    }

    /// <summary>Hands an offer over to the manager, which shows and hides its host. The popup doesn't go with it: it may still be closing.</summary>
    /// <param name="offers">The manager of the business's offers.</param>
    /// <param name="host">Parent of all that is to be seen of the offer.</param>
    /// <param name="zone">Zone of the offer, on an object of its own below the host.</param>
    /// <param name="icon">Icon on the sign.</param>
    /// <param name="getPauses">Seconds until the offer comes, and until it comes again, unless it lasts or takes turns with others.</param>
    public static RewardOffer Register(this RewardOfferManager offers, RewardOfferType type, SceneObject host, RewardPopupZone zone, Picture icon,
        Func<(float First, float Later)>? getPauses = null)
    {
        zone.AddSign(icon);
        zone.popup.Object.SetParent(offers.Object);
        zone.onRewardShowed = offers.Find<IntEventListener>()!.gameEvent;
        return offers._rewardOffers[type] = new()
        {
            content = host,
            rewardPopupZone = zone,
            getPauses = getPauses,
        };
    }

    /// <summary>Adds the sign at which an offer opens.</summary>
    /// <param name="place">Place of the sign, seen from the zone.</param>
    public static WaitZone AddSign(this RewardPopupZone zone, Picture icon, Vector3 place = default) =>
        ZoneProps.AddOpenerZone(zone.Object.AddEmpty("Sign", place), zone.title, icon, zone.popup.Show);

    /// <summary>Where what is offered stands, seen from the sign. Helpers stand on their host, and their sign aside of it.</summary>
    public static Vector3 FindStandPlace(RewardPopupZone? zone) =>
        !zone ? default : zone.Object.LocalPosition == default ? StandPlace : -zone.Object.LocalPosition;

    /// <summary>Adds the host of an offer, which the manager moves about.</summary>
    public static SceneObject AddHost(this RewardOfferManager offers, string name)
    {
        var host = offers.Object.AddEmpty(name, default);
        host.Position = offers.roomSpawnPoint.laundrySpawnPoints[0].Position;
        return host;
    }

    /// <summary>Adds a place where offers may appear. It is there as long as what the building opens.</summary>
    static SceneObject AddSpawnPoint(SceneObject business, Vector3 at, BuildingItem? with)
    {
        var owner = with is null ? business : BuildingProps.ContentOf(business.FindBuilding<Building>(with));
        var host = owner.AddEmpty("Place for an offer", default);
        host.Position = business.ToWorld(at);
        return host;
    }
}
