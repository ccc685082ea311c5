/*
 * Fills one RewardOfferManager with the passing offers of the laundry: money bag, super worker,
 * gloves and three rides. Each adder gets a host from the manager, puts something on its stand,
 * builds a window, links the window's onRewardComplete to what is given, and registers the host
 * with its timing or conditions. The LaundryManager must already have its worker manager, player
 * and rideables, as they are read while building.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds what stands about in the laundry for a while and can be had for an ad or a ticket.</summary>
static class LaundryOfferBuilder
{
    public static RewardOfferManager Add(SceneObject laundry, LaundryManager manager)
    {
        var offers = RewardOfferProps.AddManager(laundry, LaundryPlan.OfferPlaces, ShoePlan.OfferPlaces);
        manager.rewardOfferManager = offers;
        AddMoneyBag(offers);
        AddSuperWorker(offers, manager.workerManager);
        AddGloves(offers, manager.shoeRoom);
        AddRide(offers, manager, RewardOfferType.Hoverboard, "HOVERBOARD", manager.HoverboardRewardedButtonClick);
        AddRide(offers, manager, RewardOfferType.Broom, "BROOM", manager.BroomRewardedButtonClick);
        AddRide(offers, manager, RewardOfferType.FlyingCarpet, "FLYING CARPET", manager.FlyingCarpetRewardedButtonClick);
        return offers;
    }

    static RewardPopupZone AddZone(SceneObject host, RewardOfferWords offer) => RewardOfferWindows.Add(host.AddEmpty("Offer", default), offer);

    static void AddMoneyBag(RewardOfferManager offers)
    {
        var host = offers.AddHost("Money bag");
        var zone = AddZone(host, new(RewardedPopupKeys.FreeCash, "moneybag", "MONEY BAG", "Somebody left this for you!", "", Icons.Money))
            .EnlargeAmount();
        var stand = host.AddEmpty("Stand", RewardOfferProps.StandPlace, RewardOfferProps.StandAngles);
        var bag = host.Add<MoneyBag>(it =>
        {
            it.cameras = offers.cameras;
            it.smallBag = stand.Put(MoneyBagModels.MoneyBag, scale: 0.8f, name: "Small bag");
            it.bigBag = stand.Put(MoneyBagModels.MoneyBag, scale: 1.25f, name: "Big bag");
            // Both bags stand on the same spot, the big one 1.25 / 0.8, or about 1.56, times the
            // size of the small one, so one has to begin hidden.
            it.bigBag.Active = false;
            it.moneyText = zone.detailText;
            it.icon = zone.popup.foreGround!;
            it.lvl1Sprite = Icons.Money;
            it.lvl2Sprite = Icons.MoneyPile;
            it.rewardPopupZone = zone;
        });
        zone.onRewardComplete.Add(bag.EarnCurrency);
        // The lambda reads the config that is current when it is called, so times loaded after
        // building still count.
        offers.Register(RewardOfferType.MoneyBag, host, zone, Icons.MoneyPile,
            static () => (LaundryRemoteConfig.Current.moneyBagShowDelay, LaundryRemoteConfig.Current.moneyBagRepeatTime));
    }

    static void AddSuperWorker(RewardOfferManager offers, WorkerManager workers)
    {
        var host = offers.AddHost("Super worker");
        var worker = LaundrySpecialPeopleTemplates.SuperWorker.Create(host.AddEmpty("Stand", RewardOfferProps.StandPlace));
        workers.superWorker = worker;
        // The room controller is taken over now, so the worker manager must have it before the
        // offers are added.
        worker.roomController = workers.roomController;
        worker.timerUI = BoostTimerBuilder.Add("Super worker", Icons.SuperWorker, BoostTimerBuilder.TopDistances[1], offers.Object);
        var zone = AddZone(host, new(
            RewardedPopupKeys.SuperWorker, "super_worker", "SUPER WORKER", "Faster than anybody!",
            "Carries everything here for a while.", Icons.SuperWorker));
        zone.onRewardComplete.Add(worker.OnUnlock);
        // Restarting hangs on the end of the work rather than on the claim, so the offer is not
        // restarted from here while he is still working.
        worker.onWorkFinished += () => offers.RestartOfferBy(RewardOfferType.SuperWorker);
        // He can come once the worker count reaches the configured number: with 2, one worker
        // keeps him away and two let him in. Both numbers are looked up at each check.
        offers.Register(RewardOfferType.SuperWorker, host, zone, Icons.SuperWorker,
            static () => (LaundryRemoteConfig.Current.superWorkerShowDelay, LaundryRemoteConfig.Current.superWorkerRepeatTime))
            .canCome = static () => IdleInventory.WorkerCount >= LaundryRemoteConfig.Current.superWorkerShowAfterWorker;
    }

    static void AddGloves(RewardOfferManager offers, Building? shoeRoom)
    {
        var host = offers.AddHost("Gloves");
        host.AddEmpty("Stand", RewardOfferProps.StandPlace, RewardOfferProps.StandAngles).Put(GloveModels.Pair).Tint(Palette.Rose).Add<Hovering>();
        var zone = AddZone(host, new(RewardedPopupKeys.CapacityHand, "gloves", "GRIPPY GLOVES", "Carry more at once!", "", Icons.Hand))
            .EnlargeAmount();
        var gloves = host.Add<CapacityGloves>(it => it.detailText = zone.detailText);
        zone.onRewardComplete.Add(gloves.OnRewardClaimed);
        // The show delay is fixed at 0, so the config steers the gloves by their repeat time and
        // by hasGloves.
        var offer = offers.Register(RewardOfferType.CapacityHand, host, zone, Icons.Hand,
            static () => (0, LaundryRemoteConfig.Current.glovesRepeatTime));
        offer.canCome = static () => LaundryRemoteConfig.Current.hasGloves;
        offer.requiredRoom = shoeRoom;
    }

    /// <summary>Adds an offer of one of the things that the player can ride.</summary>
    static void AddRide(RewardOfferManager offers, LaundryManager manager, RewardOfferType type, string title, Action<SceneObject> mount)
    {
        var host = offers.AddHost(title);
        // The type must already be among the player's rideables, whose entry supplies both the
        // picture and the kind of ride to model.
        var rideable = manager.player.characterRideableSystem!.rideables[type];
        var ride = Rides.Of(rideable.rideableRewardedType);
        var icon = rideable.icon!;
        Rides.Put(host.AddEmpty("Stand", RewardOfferProps.StandPlace + new Vector3(0, ride.LiftHeight, 0), new(0, 70, 0)), ride);
        // Only the duration is used, for the window's text. It is read now and its fraction cut
        // off, so 90.8 seconds are announced as 90, and a later change does not reach the text.
        LaundryPlayerBrain.TryGetSpeedAndDuration(type, out _, out float seconds);
        var zone = AddZone(host, new(
            RewardedPopupKeys.Rideable, type.GetEnumMemberValue(), title, "Faster than on foot!",
            $"Ride it for {((int)seconds).ToSpokenTime()}.", icon));
        zone.onRewardComplete.Add(() => mount(host));
        offers.Register(type, host, zone, icon).isRideable = true;
        manager.rideAbleRewards.Add(host);
    }
}
