/*
 * Sets up the four boosts that can appear in the yard (potion, money bag, drone and tips) and
 * links each with its floor zone and popup. Add makes the "Offers" object with its
 * RewardedHandler, and AddBoosts fills that handler through one method per boost. Each of those
 * methods puts a component on the yard, which then gets its container from a single CarWashBoosts.
 * The order counts: the timer layer and the card pack come first because boosts take them as
 * arguments, and the bought potion and drone come last because they read what the boosts have set.
 */
using Quenvar.Art.CarWash;

namespace Quenvar.SceneBuilders;

/// <summary>Puts the boosts of the car wash into the yard: what lies on the floor, the popups, and the timers at the rim.</summary>
static class CarWashOfferBuilder
{
    /// <summary>
    /// ZoneHeight is added once for the host and taken off again for plate and stand, so changing
    /// it moves the zone without lifting what lies on the ground.
    /// </summary>
    const float ZoneWaitSeconds = 0.5f, ZoneSize = 2, ZoneHeight = 0.15f;

    /// <summary>
    /// Used for the money bag's burst alone. The coins shrink from 0.3 to 0.16 during their 1.1
    /// seconds.
    /// </summary>
    static readonly ParticleLook Coins = new(ParticleShape.Coin)
    {
        Size = 0.3f, EndSize = 0.16f, LifeSeconds = 1.1f, Speed = 4.4f, ScatterSpeed = 1.8f, Radius = 0.2f, Gravity = 9,
    };

    /// <summary>
    /// AddTips hands this template over as doubleIncomeStarPrefab. The tilt of 40 degrees sits on
    /// the child "Lean", so starModel itself begins unrotated, and whoever sets its rotation
    /// doesn't wipe out the tilt.
    /// </summary>
    static readonly Template<DoubleIncomeStar> Star = new("Tips star", made =>
    {
        var model = made.AddEmpty("Star", Vector3.Zero);
        var towardsCamera = new Vector3(40, 0, 0);
        model.AddEmpty("Lean", Vector3.Zero, towardsCamera).Put(CarWashBoostModels.Star, y: -0.7f, yawDegrees: 180, scale: 1.4f);
        var gleam = AddBurst(model, ParticleLooks.Gleam, 10, 0, 0);
        return made.Add<DoubleIncomeStar>(star =>
        {
            star.starModel = model;
            star.starParticle = gleam;
        });
    });

    /// <param name="yard">The car wash, where the boosts appear.</param>
    /// <param name="moneySpots">The money spots that drone and tips care for.</param>
    public static RewardedHandler Add(SceneObject yard, CarwashReferenceContainer moneySpots) =>
        Scenes.Create("Offers", yard, made => made.Add<RewardedHandler>(handler =>
        {
            handler.activityTracker = BusinessBuilder.Shared.activityTracker;
            AddBoosts(yard, made, handler, moneySpots);
            handler.premiumMachineOfferPopup = CarWashPopupBuilder.Add<PremiumMachineOfferPopup>(
                made, "BETTER MACHINE", "Washes without foam", "Twice as fast, and yours for good", Icons.Car);
            // The search waits until the scene is built, so it also finds machine offers that are
            // put into the yard after this method has run. Inactive ones are included because they
            // need the popup as soon as they are switched on.
            yard.Scene.WhenBuilt(() =>
            {
                foreach (var offer in yard.FindAllInChildren<PremiumMachineOffer>(includesInactive: true))
                    offer.popup = handler.premiumMachineOfferPopup;
            });
        }));

    static void AddBoosts(SceneObject yard, SceneObject offers, RewardedHandler handler, CarwashReferenceContainer moneySpots)
    {
        // One layer carries the countdowns of potion, drone and tips, and also that of the bought
        // potion.
        var timers = Elements.AddLayer("Boost timers", Windows.HudSortingOrder, offers).Object;
        // Pack and boosts need each other: the popups of potion and tips take the pack while they
        // are built, and the pack takes the finished boosts. So it is made here with those two
        // fields empty, and they are filled further down.
        var cards = CarWashPackBuilder.AddFulfilment<BoosterCardPack>(offers, "booster_card_pack");
        // The same instance has to serve both sides: the spawn points get the whole list, and each
        // boost gets its own container from it.
        var boosts = new CarWashBoosts();
        handler.cameras = BusinessBuilder.Shared.cameraHandler;
        handler.rewardedSpawner = AddBoostPlaces(yard, boosts.All);
        handler.potionRewarded = AddPotion(yard, offers, timers, cards);
        handler.potionRewarded.rewardedContainer = boosts.Potion;
        handler.moneybagRewarded = AddMoneyBag(yard, offers);
        handler.moneybagRewarded.rewardedContainer = boosts.MoneyBag;
        handler.droneRewarded = AddDrone(yard, offers, timers, moneySpots);
        handler.droneRewarded.rewardedContainer = boosts.Drone;
        handler.doubleIncomeRewarded = AddTips(yard, offers, timers, cards, moneySpots);
        handler.doubleIncomeRewarded.rewardedContainer = boosts.Tips;
        cards.potionRewarded = handler.potionRewarded;
        cards.doubleMoneyRewarded = handler.doubleIncomeRewarded;
        // Must stay behind the boosts, since it reads the potion's timer template and the drone
        // from the handler.
        AddBoughtBoosts(offers, timers, handler);
    }

    /// <summary>Adds what can be had for good or for longer from the shop.</summary>
    static void AddBoughtBoosts(SceneObject offers, SceneObject timers, RewardedHandler handler)
    {
        handler.consumablePotion = offers.Add<ConsumablePotion>(it =>
        {
            // Gives the keys potion_pack_1 to potion_pack_3, the same that the shop's potion shelf
            // uses. FindPrize casts what it finds, so a key whose prize is of another type fails
            // here, while building.
            it.potionPurchaseListeners = [.. Enumerable.Range(1, 3).Select(size =>
                new PotionPurchaseListener { offerPrize = CarWashPackBuilder.FindPrize($"potion_pack_{size}") })];
            it.potionEffect = PotionProps.MakeEffect();
            it.countdown.timerParentRect = timers;
            // Takes the template of the potion from the yard, so both countdowns look alike and
            // have the same place.
            it.countdown.timerPrefab = handler.potionRewarded.countdown.timerPrefab;
            it.potionRewarded = handler.potionRewarded;
        });
        // AddFulfilment sets prize and cameras before it calls this function. The bought drone
        // shares the Drone object of the boost, so no second one is built for it.
        handler.nonconsumableDrone = CarWashPackBuilder.AddFulfilment<NonconsumableDrone>(offers, "drone", it =>
        {
            it.droneRewarded = handler.droneRewarded;
            it.drone = handler.droneRewarded.drone;
            it.player = BusinessBuilder.Shared.playerMovement;
        });
    }

    static RewardedSpawner AddBoostPlaces(SceneObject yard, List<CarwashRewardedContainer> boosts) => Scenes.Create("Boost places", yard, made =>
    {
        // This is a lazy query: the places come into being only when AddRange below walks through
        // it. Walking through it a second time, for a count for example, would build them all
        // again; add ToList before using it twice.
        var points = CarWashPlan.BoostPlaces.Select(place =>
            made.AddEmpty("Place", place).Add<RewardedSpawnPoint>(point => point.availableRewardedTypes.AddRange(boosts)));
        return made.Add<RewardedSpawner>(it =>
        {
            it.rewardedLocationHandler.rewardedPoints.AddRange(points);
            it.player = CarWashPlayerBuilder.Player;
        });
    });

    /// <summary>
    /// Links zone, popup, effect and countdown, but leaves rewardedContainer to AddBoosts. The
    /// popup also gets the card button, so there is a third way to pay besides ad and ticket.
    /// </summary>
    static PotionRewarded AddPotion(SceneObject yard, SceneObject offers, SceneObject timers, BoosterCardPack cards)
    {
        var (zone, stand) = AddZone<PotionRewardedZone, PotionRewarded>(yard, "Potion", 0xFFC2DE);
        AddTurning(stand.Put(CarWashBoostModels.Potion, scale: 1.45f, name: "Potion"), 50);
        zone.particleSystem = AddBurst(stand, PotionProps.Fizz, 4, 5);
        var popup = CarWashPopupBuilder.Add<PotionRewardedPopup>(
            offers, "POTION", "Fast feet, strong arms!", $"You run, wash and repair {PotionProps.MinGainPercent}% faster", Icons.Potion,
            (it, parts) => AddCardButton(it, parts, cards));
        return yard.Add<PotionRewarded>(it =>
        {
            it.potionRewardedZone = zone;
            it.potionRewardedPopup = popup;
            it.potionEffect = PotionProps.MakeEffect();
            it.countdown.timerParentRect = timers;
            // Potion, drone and tips take the distances 0, 1 and 2, so that timers which run at
            // the same time don't share a place. A further timer needs an index of its own.
            it.countdown.timerPrefab =
                BoostTimerBuilder.MakeTemplate<PotionRewardedTimer>("Potion timer", Icons.Potion, BoostTimerBuilder.TopDistances[0]);
        });
    }

    /// <summary>
    /// Takes neither timer layer nor cards: the money bag has no countdown, and its popup keeps
    /// just the two usual buttons.
    /// </summary>
    static MoneybagRewarded AddMoneyBag(SceneObject yard, SceneObject offers)
    {
        var (zone, stand) = AddZone<MoneybagRewardedZone, MoneybagRewarded>(yard, "Money bag", 0xBCEFC0);
        zone.bag = stand.Put(MoneyBagModels.MoneyBag, yawDegrees: 180, scale: 1.35f, name: "Bag");
        var popup = CarWashPopupBuilder.Add<MoneybagRewardedPopup>(
            offers, "MONEY BAG", "", "Take it before somebody else does", Icons.MoneyBag, (it, parts) =>
            {
                // The headline is built empty, because the popup gets it as the text for the sum.
                // Its type grows from 44 to 66, for which the row's usual height of 60 is too
                // little.
                parts.Headline.Rect.Height = 90;
                parts.Headline.TypeSize = 66;
                it.moneyText = parts.Headline;
            });
        var glitter = AddBurst(stand, Coins, 24, 14, 1);
        // Reads zone.bag, so the bag has to be put on the stand before this.
        var burst = zone.Object.Add<MoneybagBurst>(it =>
        {
            it.bag = zone.bag;
            it.explosionGlitter = glitter;
            it.player = BusinessBuilder.Shared.playerMovement;
        });
        return yard.Add<MoneybagRewarded>(it =>
        {
            it.moneybagRewardedZone = zone;
            it.moneybagRewardedPopup = popup;
            it.burst = burst;
        });
    }

    static DroneRewarded AddDrone(SceneObject yard, SceneObject offers, SceneObject timers, CarwashReferenceContainer moneySpots)
    {
        // The stand stays empty, as the drone is an object of its own. It hangs on the yard and
        // not on the zone, so it doesn't move or vanish along with the zone.
        var (zone, _) = AddZone<DroneRewardedZone, DroneRewarded>(yard, "Drone", 0xB4ECF2);
        var popup = CarWashPopupBuilder.Add<DroneRewardedPopup>(
            offers, "DRONE", "Fetches your money!", "It flies from tray to tray and brings you everything", Icons.Drone,
            (it, parts) => it.timerText = AddTimeText(parts));
        var drone = Scenes.Create("Drone", yard, made =>
        {
            var body = made.AddEmpty("Body", Vector3.Zero);
            // Half turn and scale belong to this child only. Sparks and sound hang on the body and
            // therefore keep their own size and direction.
            var droneModel = body.AddEmpty("Looks", Vector3.Zero, new(0, 180, 0));
            droneModel.LocalScale = new(1.4f);
            var screws = CarWashBoostModels.AddDrone(droneModel);
            var (gleam, trail) = (AddBurst(body, ParticleLooks.Gleam, 6, 5), AddBurst(body, ParticleLooks.Gleam, 10, 9));
            var sound = body.Add<SoundSource>(source =>
            {
                source.Clip = SoundTable.FindLoop("drone");
                source.IsLoop = true;
            });
            return made.Add<Drone>(it =>
            {
                it.moneySpots = moneySpots;
                it.droneModel.droneTransform = body;
                it.droneModel.airScrews = screws;
                it.droneModel.zoneParticles = gleam;
                it.droneModel.particles = trail;
                it.droneModel.sound = sound;
            });
        });
        return yard.Add<DroneRewarded>(it =>
        {
            it.droneRewardedZone = zone;
            it.droneRewardedPopup = popup;
            it.drone = drone;
            it.countdown.timerParentRect = timers;
            it.countdown.timerPrefab = BoostTimerBuilder.MakeTemplate<DroneTimer>("Drone timer", Icons.Drone, BoostTimerBuilder.TopDistances[1]);
        });
    }

    static DoubleIncomeRewarded AddTips(
        SceneObject yard, SceneObject offers, SceneObject timers, BoosterCardPack cards, CarwashReferenceContainer moneySpots)
    {
        var (zone, stand) = AddZone<DoubleIncomeRewardedZone, DoubleIncomeRewarded>(yard, "Tips", 0xFFE9A8);
        zone.starTransform = stand.AddEmpty("Star", new(0, 0.25f, 0));
        // The lean is on a child here too, which leaves starTransform itself unrotated.
        zone.starTransform.AddEmpty("Lean", Vector3.Zero, new(30, 0, 0)).Put(CarWashBoostModels.Star, yawDegrees: 180, scale: 1.7f);
        zone.starParticle = AddBurst(stand, ParticleLooks.Gleam, 10, 6);
        var popup = CarWashPopupBuilder.Add<DoubleIncomeRewardedPopup>(
            offers, "TIPS", "Happy drivers pay more!", CarWashBoosts.TipPromise, Icons.Star,
            (it, parts) => AddCardButton(it, parts, cards));
        return yard.Add<DoubleIncomeRewarded>(it =>
        {
            it.doubleIncomeRewardedZone = zone;
            it.doubleIncomeRewardedPopup = popup;
            it.doubleIncomeStarPrefab = Star;
            it.moneySpots = moneySpots;
            it.countdown.timerParentRect = timers;
            it.countdown.timerPrefab = BoostTimerBuilder.MakeTemplate<DoubleIncomeTimer>("Tips timer", Icons.Star, BoostTimerBuilder.TopDistances[2]);
        });
    }

    /// <summary>Adds a zone that waits to be put somewhere, with a stand for the boost on it.</summary>
    static (T Zone, SceneObject Stand) AddZone<T, TBoost>(SceneObject yard, string title, Rgba colour)
        where T : SnapZone<TBoost>, new() where TBoost : CarwashRewarded
    {
        // The host stands 0.15 above the ground, and the stand goes down by the same 0.15, so the
        // boost rests at height 0. Whoever moves the host later has to keep its height for that to
        // hold.
        var host = yard.AddEmpty(typeof(TBoost).Name, new(0, ZoneHeight, 0));
        var zone = PaymentProps.AddSnapZone<T, TBoost>(host, title, icon: null, ZoneWaitSeconds, ZoneSize);
        // Relies on AddSnapZone having made a FloorMark; without one, the next line throws. The
        // search includes inactive objects, so it doesn't matter whether the zone is switched on
        // yet.
        var plate = zone.FindInChildren<FloorMark>(includesInactive: true)!;
        plate.PlateColour = colour.WithOpacity(0.92f);
        plate.Object.LocalPosition = new(0, -ZoneHeight, 0); // the zone itself floats a little
        return (zone, host.AddEmpty("Stand", new(0, -ZoneHeight, 0.15f)));
    }

    /// <summary>
    /// Each call makes a child of its own, so one host can carry several bursts, as the drone's
    /// body does.
    /// </summary>
    static ParticleEmitter AddBurst(SceneObject host, ParticleLook look, int count, float countPerSecond, float height = 0.6f) =>
        host.AddEmpty("Sparks", new(0, height, 0)).AddBurst(look, count, countPerSecond);

    static void AddTurning(SceneObject model, float degreesPerSecond) => model.Add<Turning>(turning =>
    {
        turning.DegreesPerSecond = degreesPerSecond;
        turning.IsWorking = true;
    });

    /// <summary>
    /// Returns a second text laid into the pill, not the pill's own, which stays empty. The popup
    /// gets it as timerText and has to fill it.
    /// </summary>
    static UiText AddTimeText(CarWashOfferParts parts)
    {
        var pill = Labels.AddTimer(parts.PictureGround, "", isOnPicture: true);
        pill.Ground.Place(Anchor.TopRight, -120, -50, 196, 56);
        pill.Text.Alignment = TextAlignment.Left;
        return Elements.AddText(pill.Ground.Object, "", Style.Plain.Sized(31)).Fill(40, 0, 8);
    }

    /// <summary>Adds a green button that takes the place of the other two for as long as the player has cards.</summary>
    static void AddCardButton(BoosterCardPopup popup, CarWashOfferParts parts, BoosterCardPack cards)
    {
        const float detailsY = -490;
        var cardLayout = Elements.AddHolder(parts.Body, "Card");
        cardLayout.Fill();
        var button = Buttons.AddLabelled(cardLayout.Object, Style.Green, "USE A CARD", size: 46);
        // The middle lies 1.2 × 130 = 156 above the bottom edge, between those of the ticket
        // button (65) and the ad button (221) which it replaces.
        button.Ground.Place(
            Anchor.Bottom, 0, CarWashPopupBuilder.ButtonHeight * 1.2f, CarWashPopupBuilder.InnerWidth, CarWashPopupBuilder.ButtonHeight);
        button.Control.Named("FreeButton");
        var count = Labels.AddFlag(button.Ground.Object, "x00", Style.Red, 40);
        // Place also wants a size, so the flag gets its own back and only its position changes.
        count.Ground.Place(Anchor.TopRight, -60, 0, count.Ground.Rect.Width, count.Ground.Rect.Height);
        // Both layouts fill the same body and would overlap, so this one starts hidden and the
        // popup shows the usual buttons first.
        cardLayout.Object.Active = false;
        // The popup moves the details between two fixed places, which lie off the middle.
        var place = BoosterCardPopup.DetailsPlace;
        // Chooses the anchor so that anchor and fixed place together give the wanted spot: the
        // middle across, and 490 below the top. If place.Y were -60, the anchor would be 1 + (-490
        // + 60) / 860 = 0.5, and 0.5 × 860 - 60 = 370 from the bottom, which is 490 from the top.
        // InnerWidth and BodyHeight must therefore match the real body.
        parts.Details.Anchor = new(0.5f - place.X / CarWashPopupBuilder.InnerWidth, 1 + (detailsY - place.Y) / CarWashPopupBuilder.BodyHeight);
        parts.Details.AnchoredPosition = place;
        popup.boosterCardPack = cards;
        popup.timerText = AddTimeText(parts);
        popup.detailsRect = parts.Details;
        popup.defaultLayout = parts.Buttons;
        popup.boosterCardLayout = cardLayout;
        popup.freeButton = button.Control;
        popup.leftUsageText = count.Text;
    }
}
