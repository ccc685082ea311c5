/*
 * Sets up the offers of the carpet shop: a money bag, speed boots, a golden carpet and, until he
 * is hired, a cashier. Each offer follows the same path: a host object with something to look at,
 * a zone with the window's texts, a handler in onRewardComplete that hands out the reward, and
 * registration with the shared manager. The manager therefore has to exist first, and a handler's
 * component has to be made before it can be added to the zone.
 */
using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what can be had in the carpet shop for an ad or a ticket.</summary>
static class CarpetOfferBuilder
{
    static readonly Picture
        CashierPortrait = Portraits.MakeBust("carpetCashier", Townspeople.Cashier),
        BootsPicture = Pictures.Add("speedBoots", new PhotographSource(0.6f, 0.3f, static () => [SpeedBootModels.Pair]));

    /// <param name="shop">The carpet shop, with all buildings.</param>
    /// <param name="checkout">The counter for which a cashier offers himself.</param>
    public static RewardOfferManager Add(SceneObject shop, CarpetCheckout checkout)
    {
        var offers = RewardOfferProps.AddManager(shop, OfferPlaces);
        AddMoneyBag(offers);
        AddBoots(offers);
        // The golden room is built first, as its controller is what the offer's reward calls.
        AddGoldenCarpet(offers, GoldenRoomBuilder.Add(shop));
        // Read once, while the shop is built. A cashier hired later is taken away by the offer's
        // own handler instead.
        if (!CarpetCheckout.IsCashierHired) AddCashier(offers, checkout);
        return offers;
    }

    static SceneObject AddStand(SceneObject host) => host.AddEmpty("Stand", RewardOfferProps.StandPlace, RewardOfferProps.StandAngles);

    static void AddMoneyBag(RewardOfferManager offers)
    {
        var host = offers.AddHost("Money bag");
        AddStand(host).Put(MoneyBagModels.MoneyBag);
        var zone = RewardOfferWindows.Add(host.AddEmpty("Offer", default), new(
            RewardedPopupKeys.CarpetMoney, "carpet_money", "MONEY BAG", "Somebody left this for you!", "", Icons.CarpetMoney)).EnlargeAmount();
        // The bag writes its amount into the window's detail text, so the zone must be made before
        // it. That is also why the window is given an empty text above.
        var bag = host.Add<CarpetMoneyBag>(it => it.moneyText = zone.detailText);
        zone.onRewardComplete.Add(bag.EarnCurrency);
        // The delays are passed as a function, so the configuration is read when the manager asks
        // and not fixed here.
        offers.Register(RewardOfferType.CarpetMoneyBag, host, zone, Icons.CarpetMoney,
            static () => (LaundryRemoteConfig.Current.carpetMoneyShowDelay, LaundryRemoteConfig.Current.carpetMoneyRepeatTime));
    }

    static void AddBoots(RewardOfferManager offers)
    {
        var host = offers.AddHost("Boots");
        AddStand(host).Put(SpeedBootModels.Pair, yawDegrees: 55).Add<Hovering>();
        // Unlike the delays below, the duration in this text is read once, when the offer is
        // built. A configuration that changes later would leave the old time in the window.
        var zone = RewardOfferWindows.Add(host.AddEmpty("Offer", default), new(
            RewardedPopupKeys.CarpetSpeedBoost, "carpet_speed_boost", "FLYING BOOTS", "Your feet have wings!",
            $"Much faster for {LaundryRemoteConfig.Current.carpetSpeedBoostDuration.ToSpokenTime()}.", BootsPicture));
        var booster = host.Add<CarpetSpeedBooster>(static it => it.player = CarpetPlayerBuilder.Player);
        zone.onRewardComplete.Add(booster.OnRewardClaimed);
        offers.Register(RewardOfferType.CarpetSpeedBoost, host, zone, BootsPicture,
            static () => (LaundryRemoteConfig.Current.carpetSpeedBoostShowDelay, LaundryRemoteConfig.Current.carpetSpeedBoostRepeatTime));
    }

    static void AddGoldenCarpet(RewardOfferManager offers, GoldenCarpetController room)
    {
        var host = offers.AddHost("Golden carpet");
        var stand = AddStand(host);
        stand.PutRoll(CarpetRoll.Golden, isClean: true).Add<Hovering>();
        // The gleam hangs on the stand and not on the roll, so it does not take part in the roll's
        // hovering.
        stand.AddEmpty("Gleam", new(0, 0.5f, 0)).AddStream(ParticleLooks.Gleam with { Radius = 0.9f }, 5, flows: true);
        var zone = RewardOfferWindows.Add(host.AddEmpty("Offer", default), new(
            RewardedPopupKeys.GoldenCarpet, "golden_carpet", "GOLDEN CARPET", "A carpet of pure gold!",
            "Break it up and keep what is in it.", Icons.GoldenCarpet));
        zone.onRewardComplete.Add(room.GoToGoldenCarpet);
        offers.Register(RewardOfferType.GoldenCarpet, host, zone, Icons.GoldenCarpet,
            static () => (LaundryRemoteConfig.Current.goldenCarpetShowDelay, LaundryRemoteConfig.Current.goldenCarpetRepeatTime));
    }

    /// <summary>Adds the cashier, who waits until he is hired.</summary>
    static void AddCashier(RewardOfferManager offers, CarpetCheckout checkout)
    {
        // He has a place of his own, apart from the OfferPlaces that the manager was given for the
        // others.
        var host = offers.Object.AddEmpty("Cashier", OfferedCashierPlace);
        Figure.BuildBelow(host.AddEmpty("Person", default, RewardOfferProps.StandAngles).BlockGround(0.5f, 0.5f), Townspeople.Cashier);
        // The zone lies 1.25 before him, since his own spot is blocked ground that the player
        // can't step on.
        var zone = RewardOfferWindows.Add(host.AddEmpty("Offer", new(0, 0, -1.25f)), new(
            RewardedPopupKeys.CarpetCashier, "carpet_cashier", "CASHIER", "Takes all carpets in for you!", "And stays for good.", CashierPortrait));
        zone.changeRewardedCount = false;
        // Hides the whole host, person and zone together, so that the offered cashier is gone when
        // the checkout gets its own.
        zone.onRewardComplete.Add(() =>
        {
            host.Active = false;
            checkout.OnCashierBought(popFx: true);
        });
        // Registered without delays, unlike the offers that come back, and marked as not
        // consumable because the hiring lasts.
        offers.Register(RewardOfferType.CarpetCashier, host, zone, CashierPortrait).isNoneConsumable = true;
    }
}
