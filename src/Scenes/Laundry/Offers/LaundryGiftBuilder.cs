/*
 * Sets up two giveaways. The mystery box is registered with the reward offer manager and then tied
 * to the countdown button kept by MenuManager, so the menu must exist first and the offer must be
 * made before the button can open it. The window's show and hide events drive the lid. The gift of
 * the day bypasses that manager: its zone on the pavement works with a DailyRewardController found
 * in the scene.
 */
namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds what the laundry gives away: the mystery box, whose countdown is a button that all businesses share, and the gift of the day.
/// </summary>
static class LaundryGiftBuilder
{
    static readonly MeshData Present = ModelPlacing.MakeFineAndCoarse(static detail => IconModels.MakeGift(detail).Build());

    public static void AddMysteryBox(RewardOfferManager offers)
    {
        var timer = MenuManager.Instance.mysteryTimer;
        offers.mysteryTimer = timer;
        var offer = AddMysteryBoxOffer(offers);
        // Assigning replaces whatever the shared button opened before, so it leads to the offer
        // built last.
        timer.open = () => offers.OpenFromScreen(offer);
        EventListenerProps.Listen(offers.Object, BusinessBuilder.Shared.onOnboardingDone, timer.OnOnboardingDone);
    }

    /// <summary>Adds the gift of the day, on the pavement.</summary>
    public static void AddDailyReward(SceneObject pavement) => Scenes.Create("Daily present", pavement, host =>
    {
        const float size = 0.9f;
        host.LocalPosition = LaundryPlan.PresentPlace;
        var present = host.AddEmpty("Present", default).BlockGround(size, size);
        var lift = present.AddEmpty("Lift", default);
        lift.Put(Present, 0, size * 0.55f, 0, 170, size, "Box");
        present.AddEmpty("Gleam", new(0, size, 0)).AddStream(ParticleLooks.Gleam with { Size = 0.26f }, 2, flows: true);
        ZoneProps.AddTrigger(host, 1.8f, 1.8f);
        host.Add<DailyRewardZone>(it =>
        {
            it.animController = present.Add<DailyRewardAnimController>(anim => anim.model = lift);
            // The controller has to be in the scene by now, though it may be inactive: the search
            // runs once, while building.
            it.dailyRewardController = Scenes.FindFirst<DailyRewardController>(includesInactive: true)!;
        });
        host.Add<DailyRewardShowingStateController>(it => it.rewardShowingState = RewardShowingStates.World);
    });

    static RewardOffer AddMysteryBoxOffer(RewardOfferManager offers)
    {
        var host = offers.AddHost("Mystery box");
        var stand = host.AddEmpty("Stand", RewardOfferProps.StandPlace, RewardOfferProps.StandAngles);
        var model = MysteryBoxView.Build(stand);
        var lid = stand.Add<MysteryBoxAnimatorController>(it => it.model = model);
        // The list starts with the stand alone because the window needs the box first; the wait
        // zone joins it below, once the window is built.
        var box = host.Add<MysteryBox>(it => it.worldObjects = [stand]);
        var zone = GiftWindows.AddMysteryBox(host.AddEmpty("Offer", default), box, offers).rewardPopupZone;
        zone.popup.onWillShow += lid.OpenBox;
        zone.popup.onDidHide += lid.CloseBox;
        var offer = offers.Register(RewardOfferType.MysteryBox, host, zone, Icons.Mystery,
            static () => (LaundryRemoteConfig.Current.mysteryBoxShowDelay, LaundryRemoteConfig.Current.mysteryBoxRepeatTime));
        offer.isAnnounced = true;
        box.worldObjects.Add(zone.FindInChildren<WaitZone>(includesInactive: true)!.Object);
        return offer;
    }
}
