/*
 * Builds two helpers for hire, the cashier at the desk and the slapper in the self-service, along
 * the same path. A host gets an offer window, AddOffer joins the window to a
 * NonConsumableRewardOffer, a template makes the person and hands the offer to his brain, and the
 * manager registers the host. That order matters because the person needs the offer and the offer
 * needs the window. The money pile and the road manager of the self-service must be there before.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Adds helpers who offer themselves for good: they wave beside a sign until they are hired.</summary>
static class LaundryHelperBuilder
{
    static readonly Picture
        CashierPicture = Portraits.MakeBust("cashierPerson", Townspeople.Cashier),
        SlapperPicture = Portraits.MakeBust("slapper", SpecialPeopleOutfits.Slapper);

    /// <summary>Turn of the helpers, and places of their signs: before the helper, or beside him where a counter would hide it.</summary>
    static readonly Vector3 HelperAngles = new(0, 180, 0), SignBeforeHelper = new(0, 0, -1.25f), SignBesideHelper = new(-1.35f, 0, -0.3f);

    /// <summary>Adds the cashier, who collects the money of the desk. He can be tried first.</summary>
    public static void AddCashier(SceneObject laundry, RewardOfferManager offers, CurrencyStorage pile)
    {
        var host = laundry.AddEmpty("Cashier", LaundryPlan.CashierWaitingPlace);
        var post = laundry.AddEmpty("Cashier's post", LaundryPlan.CashierPost, HelperAngles);
        // The hand lies under the pile, not under the cashier, so the money is collected without
        // his touching it. It starts inactive and is switched on and off with the cashier below.
        var hand = Scenes.CreateInactive("Cashier's hand", pile.Object, made =>
        {
            made.Add<PhysicsBody>();
            made.Add<SphereCollider>(it => it.IsTrigger = true);
            made.Add<MoneyStorageTriggerer>();
        });
        var zone = RewardOfferWindows.Add<CashierRewardPopupZone>(host.AddEmpty("Offer", SignBesideHelper), new(
            RewardedPopupKeys.Cashier, "cashier", "CASHIER", "Collects your money at the desk!", "", CashierPicture, "HIRE"));
        var offer = AddOffer(host, zone, Characters.Cashier);
        offer.hasTrial = true;
        // The free button calls the same Reward as a finished window does through AddOffer, so
        // trying and hiring enter by one method.
        zone.demoButton = RewardOfferWindows.AddFreeButton(zone, "TRY FOR FREE", offer.Reward);
        LaundrySpecialPeopleTemplates.Cashier.Create(host, cashier =>
        {
            cashier.Object.LocalEulerAngles = HelperAngles;
            cashier.rewardOffer = offer;
            cashier.offers = offers;
            cashier.startPos = host.AddEmpty("Start", default, HelperAngles);
            cashier.checkOut = post;
            cashier.onEnable.Add(() => (hand.Active, pile.soundPause) = (true, LaundryRules.CashierSoundPause));
            // Puts back the constant of CurrencyStorage, not the pause that the pile had before,
            // so a pile given its own pause would not get it back.
            cashier.onDisable.Add(() => (hand.Active, pile.soundPause) = (false, CurrencyStorage.SoundPause));
        });
        var registeredOffer = offers.Register(RewardOfferType.Cashier, host, zone, CashierPicture);
        registeredOffer.isNoneConsumable = true;
        // Read once while building, so a trial that starts later does not change the flag.
        registeredOffer.skipsCameraIntroduction = CashierTrial.IsActive;
    }

    /// <summary>Adds the helper who wakes people in the self-service, and is there when that is open.</summary>
    public static void AddSlapper(SceneObject laundry, Building selfService, RewardOfferManager offers)
    {
        var room = BuildingProps.ContentOf(selfService);
        var host = room.AddEmpty("Slapper", default);
        // The plan gives the place as seen from the laundry while the host hangs in the room, so
        // it is turned into a world position; as a local place it would be shifted by the room's
        // own offset.
        host.Position = laundry.ToWorld(LaundrySelfServicePlan.SlapperPlace);
        var zone = RewardOfferWindows.Add(host.AddEmpty("Offer", SignBeforeHelper), new(
            RewardedPopupKeys.SlapMaster, "helper_slapper", "WAKE-UP CALL", "Nobody sleeps at a machine any more!", "",
            SlapperPicture));
        var offer = AddOffer(host, zone, Characters.Slapper);
        var roads = room.FindInChildren<LaundrySelfServiceRoadManager>(includesInactive: true)!;
        roads.slapperRewardOffer = offer;
        LaundrySelfServicePeopleTemplates.Slapper.Create(host, slapper =>
        {
            slapper.Object.LocalEulerAngles = HelperAngles;
            slapper.rewardOffer = offer;
            slapper.selfServiceRoadManager = roads;
        });
        var registeredOffer = offers.Register(RewardOfferType.Slapper, host, zone, SlapperPicture);
        registeredOffer.isNoneConsumable = registeredOffer.skipsCameraIntroduction = true;
    }

    static NonConsumableRewardOffer AddOffer(SceneObject host, RewardPopupZone zone, CharacterItem kind)
    {
        // The id comes from the kind, so two helpers of one kind would share it.
        host.Add<UniqueMonoBehaviour>(it => it.uniqueId = kind.id);
        zone.changeRewardedCount = false;
        var offer = host.Add<NonConsumableRewardOffer>(it =>
        {
            it.ui = zone.Object;
            it.idleItem = kind;
            it.onRewardOffer = new ObjectEvent();
        });
        zone.onRewardComplete.Add(offer.Reward);
        return offer;
    }
}
