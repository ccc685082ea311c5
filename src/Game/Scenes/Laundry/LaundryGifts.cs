using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>
/// What the laundry gives away: presents by the day, the mystery box and the super worker, with their buttons on the left rim of the screen.
/// </summary>
static class LaundryGifts
{
    const float Rim = 32, Top = 560, TileWidth = 128, Gap = 52;

    /// <summary>Where the offers stand while they can be had: on free floor, so that nobody runs into them by chance.</summary>
    static readonly Vector3 BoxPlace = new(-4.6f, 0, -6.8f), WorkerPlace = new(-5.4f, 0, 6), BagPlace = new(-7.4f, 0, -2.1f);

    /// <summary>Needs the laundry's manager.</summary>
    public static void Add(SceneObject laundry)
    {
        var manager = laundry.FindInChildren<LaundryManager>()!;
        var offers = Scenes.Create("Offers", laundry, made => made.Add<RewardOfferManager>());
        manager.rewardOfferManager = offers;
        AddSuperWorker(offers, manager.workerManager);
        AddMoneyBag(offers);

        var layer = Looks.Layer("Gifts", Windows.HudOrder, laundry).Object;
        var column = Looks.Part<UiColumn>(layer, "Buttons", it =>
        {
            it.Spacing = Gap;
            it.Alignment = Spot.Top;
        });
        column.Rect.Pivot = Spot.TopLeft;
        column.Rect.Place(Spot.TopLeft, Rim, -Top, TileWidth, 600);
        GiftWindows.AddDailyButton(column.Object, GiftWindows.CreateDailyRewards(laundry));
        var timer = offers.mysteryTimer = GiftWindows.AddMysteryTimer(column.Object, AddBox(offers));
        layer.Add<VoidEventListener>(it => it.gameEvent = GameManager.Instance.onOnboardingDone).eventResponse.Add(_ => timer.OnOnboardingDone());
    }

    static RewardPopupZone AddBox(RewardOfferManager offers)
    {
        var place = offers.Object.Marker("Mystery box", BoxPlace);
        var stand = place.Marker("Stand", new(0, 0, 1.3f), new(0, 180, 0));
        var model = MysteryBoxModel.Build(stand);
        var lid = stand.Add<MysteryBoxAnimatorController>(it => it.model = model);
        var box = place.Add<MysteryBox>(it => it.worldObjects = [stand]);
        var zone = GiftWindows.AddMysteryBox(place, box, offers).rewardPopupZone;
        zone.popup.onWillShow += lid.OpenBox;
        zone.popup.onDidHide += lid.CloseBox;
        var configs = GameManager.configs;
        AddOffer(offers, RewardOfferType.MysteryBox, zone, Icons.Mystery, configs.mysteryBoxShowDelay, configs.mysteryBoxRepeatTime);
        box.worldObjects.Add(offers._rewardOffers[RewardOfferType.MysteryBox].sign);
        return zone;
    }

    static void AddSuperWorker(RewardOfferManager offers, WorkerManager workers)
    {
        var place = offers.Object.Marker("Super worker", WorkerPlace);
        var worker = workers.superWorker = GuestProps.SuperWorker.Create(place.Marker("Stand", new(0, 0, 1.2f)));
        var zone = OfferWindows.Add(place, new(
            "super_worker", "super_worker", "SUPER WORKER", "Faster than anybody!", "Carries everything for a while.", Icons.SuperWorker));
        zone.onRewardComplete.Add(worker.OnUnlock);
        worker.onWorkFinished += () => offers.RestartOfferBy(RewardOfferType.SuperWorker);
        var configs = GameManager.configs;
        AddOffer(offers, RewardOfferType.SuperWorker, zone, Icons.SuperWorker, configs.superWorkerShowDelay, configs.superWorkerRepeatTime, worker);
    }

    static void AddMoneyBag(RewardOfferManager offers)
    {
        var place = offers.Object.Marker("Money bag", BagPlace);
        var zone = OfferWindows.Add(place, new(
            RewardedPopupKeys.FreeCash, "moneybag", "MONEY BAG", "Somebody left this for you!", "", Icons.Money)).WithAmount();
        var stand = place.Marker("Stand", new(0, 0, 1), new(0, 160, 0));
        var bag = place.Add<MoneyBag>(it =>
        {
            it.smallBag = stand.Put(OfferModels.MoneyBag, scale: 0.8f, name: "Small bag");
            it.bigBag = stand.Put(OfferModels.MoneyBag, scale: 1.25f, name: "Big bag");
            it.bigBag.Active = false;
            it.moneyText = zone.detailText;
            it.icon = zone.popup.foreGround!;
            it.lvl1Sprite = Icons.Money;
            it.lvl2Sprite = Icons.MoneyPile;
            it.rewardPopupZone = zone;
        });
        bool isTaken = false;
        zone.onRewardComplete.Add(() =>
        {
            isTaken = true;
            bag.EarnCurrency();
        });
        zone.popup.onDidHide += () =>
        {
            if (isTaken) offers.RestartOfferBy(RewardOfferType.MoneyBag);
            isTaken = false;
        };
        var configs = GameManager.configs;
        AddOffer(offers, RewardOfferType.MoneyBag, zone, Icons.MoneyPile, configs.moneyBagShowDelay, configs.moneyBagRepeatTime, bag);
    }

    static void AddOffer(
        RewardOfferManager offers, RewardOfferType type, RewardPopupZone zone, Picture icon, float first, float later, ISpawnedRewarded? spawned = null)
    {
        var sign = ZoneProps.AddOpener(zone.Object.Marker("Sign", Vector3.Zero), icon, zone.popup.Show);
        offers._rewardOffers[type] = new()
        {
            content = zone.Object,
            sign = sign.Object,
            rewardPopupZone = zone,
            spawnDuration = first,
            repeatDuration = later,
            _spawnedRewarded = spawned,
        };
    }
}
