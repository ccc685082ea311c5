/*
 * Sets up the offers of the carpet shop: money bag, flying boots, golden carpet and, until he is
 * hired, the cashier. Add makes the manager and its listeners, then calls one method for each
 * offer. Each of those builds a place with something to look at and an offer zone, hooks the
 * reward to onRewardComplete, and registers place, zone and picture with the manager. The shop
 * must already hold its tutorial and, while no cashier is hired, its checkout.
 */
using System.Numerics;
using _Game.Scripts;
using _Game.Scripts.Carpet;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Content;
using Quenvar.Engine;
using static Quenvar.Places.CarpetPlan;

namespace Quenvar.Places;

/// <summary>What can be had in the carpet shop for a card or a ticket.</summary>
static class CarpetOffers
{
    /// <summary>
    /// Made once and used twice each, in the offer's window and when it is registered.
    /// </summary>
    static readonly Picture
        Cashier = Portraits.Bust("carpetCashier", Cast.Cashier),
        Boots = Pictures.Add("speedBoots", new ModelSource(0.6f, 0.3f, static () => [SpeedBoots.Pair]));

    /// <summary>Needs the whole shop. They come once the player knows how everything works.</summary>
    public static void Add(SceneObject shop)
    {
        var offers = Scenes.Create("Offers", shop, made =>
        {
            // The spawn points come first because the manager is given them as it is made.
            var places = made.Add<RoomSpawnPoint>(it =>
                it.laundrySpawnPoints = [.. OfferPlaces.Select(place => LaundryOffers.AddSpawnPoint(shop, place.Place, place.With))]);
            return made.Add<RewardOfferManager>(it => it.roomSpawnPoint = places);
        });
        // The event's argument is dropped, as OnOnboardingDone takes none.
        offers.Object.Add<VoidEventListener>(it => it.gameEvent = GameManager.Instance.onOnboardingDone)
            .eventResponse.Add(_ => offers.OnOnboardingDone());
        offers.Object.Add<IntEventListener>(it => it.gameEvent = new()).eventResponse.Add(offers.OnRewardShowed);
        // The search takes in inactive objects, so a tutorial that is switched off is found too.
        // Without one in the shop this line throws.
        shop.FindInChildren<CarpetTutorial>(inactive: true)!.rewardOfferManager = offers;
        AddMoneyBag(offers);
        AddBoots(offers);
        // The golden room is built here as an argument, before its offer, so that claiming the
        // offer has a room to lead to.
        AddGoldenCarpet(offers, GoldenRoom.Add(shop));
        // Once he is hired there is neither a figure nor an offer for him.
        if (!CarpetCheckout.IsCashierHired) AddCashier(offers, shop.Find<CarpetCheckout>(Buildings.CarpetCheckout));
    }

    /// <summary>
    /// These offers all start at the first offer place; only the cashier has a spot of his own.
    /// </summary>
    static SceneObject AddPlace(RewardOfferManager offers, string name) => offers.Object.Marker(name, OfferPlaces[0].Place);

    static SceneObject AddStand(SceneObject place) => place.Marker("Stand", LaundryOffers.Behind, LaundryOffers.ToReader);

    static void AddMoneyBag(RewardOfferManager offers)
    {
        var place = AddPlace(offers, "Money bag");
        AddStand(place).Put(OfferModels.MoneyBag);
        var zone = OfferWindows.Add(place.Marker("Offer", default), new(
            RewardedPopupKeys.CarpetMoney, "carpet_money", "MONEY BAG", "Somebody left this for you!", "", Icons.CarpetMoney)).WithAmount();
        // The bag writes to the zone's own detail text, so the zone has to be made before it.
        zone.onRewardComplete.Add(place.Add<CarpetMoneyBag>(it => it.moneyText = zone.detailText).EarnCurrency);
        offers.Register(RewardOfferType.CarpetMoneyBag, place, zone, Icons.CarpetMoney);
    }

    static void AddBoots(RewardOfferManager offers)
    {
        var place = AddPlace(offers, "Boots");
        AddStand(place).Put(SpeedBoots.Pair, yaw: 55).Add<Hovering>();
        var zone = OfferWindows.Add(place.Marker("Offer", default), new(
            RewardedPopupKeys.CarpetSpeedBoost, "carpet_speed_boost", "FLYING BOOTS", "Your feet have wings!", "Much faster for a minute.", Boots));
        zone.onRewardComplete.Add(place.Add<CarpetSpeedBooster>().OnRewardClaimed);
        offers.Register(RewardOfferType.CarpetSpeedBoost, place, zone, Boots);
    }

    static void AddGoldenCarpet(RewardOfferManager offers, GoldenCarpetController room)
    {
        var place = AddPlace(offers, "Golden carpet");
        var stand = AddStand(place);
        stand.PutRoll(CarpetLook.Golden, isClean: true).Add<Hovering>();
        stand.Marker("Gleam", new(0, 0.5f, 0)).AddStream(Sparks.Gleam with { Radius = 0.9f }, 5, flows: true);
        var zone = OfferWindows.Add(place.Marker("Offer", default), new(
            RewardedPopupKeys.GoldenCarpet, "golden_carpet", "GOLDEN CARPET", "A carpet of pure gold!",
            "Break it up and keep what is in it.", Icons.Crown));
        // The reward is the trip itself: claiming calls the controller of the room built in Add.
        zone.onRewardComplete.Add(room.GoToGoldenCarpet);
        offers.Register(RewardOfferType.GoldenCarpet, place, zone, Icons.Crown);
    }

    /// <summary>He waits until he is hired.</summary>
    static void AddCashier(RewardOfferManager offers, CarpetCheckout checkout)
    {
        var place = offers.Object.Marker("Cashier", CashierWaits);
        Figure.Below(place.Marker("Person", default, LaundryOffers.ToReader), Cast.Cashier);
        // The zone lies 1.25 in front of the waiting figure, while the other offers have theirs
        // right at their place.
        var zone = OfferWindows.Add(place.Marker("Offer", new(0, 0, -1.25f)), new(
            RewardedPopupKeys.CarpetCashier, "carpet_cashier", "CASHIER", "Takes all carpets in for you!", "He stays for good.", Cashier));
        zone.changeRewardedCount = false;
        zone.onRewardComplete.Add(() =>
        {
            // Figure and zone are both below this place, so they vanish together before the
            // checkout takes him on.
            place.Active = false;
            checkout.OnCashierBought(popFx: true);
        });
        offers.Register(RewardOfferType.CarpetCashier, place, zone, Cashier).isNoneConsumable = true;
    }
}
