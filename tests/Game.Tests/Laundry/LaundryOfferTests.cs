using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Tests;

/// <summary>What comes and goes in the laundry, and who stays, in the whole game.</summary>
public sealed class LaundryOfferTests : GameRun
{
    static RewardOfferManager Offers => LaundryManager.Instance.rewardOfferManager!;

    static List<RewardOffer> VisibleOffers =>
        [.. Offers._rewardOffers.Values.Where(offer => !offer.isNoneConsumable && offer.content.IsActiveInScene)];

    static LaundryPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);

    [Fact]
    public void Offers_come_near_the_player_two_at_a_time_and_never_run_out_of_places()
    {
        StartAfterTutorial(frameSeconds: LongFrameSeconds);
        var late = new HashSet<RewardOfferType>();
        for (int second = 0; second < 16 * 60; second++)
        {
            World.Run(1);
            Assert.InRange(VisibleOffers.Count, 0, 2);
            Assert.All(VisibleOffers, offer => Assert.InRange(Vector3.Distance(offer.content.Position, Brain.Position), 1, 8));
            if (second > 8 * 60) late.UnionWith(VisibleOffers.Select(offer => offer.type));
        }
        Assert.True(late.Count > 4, string.Join(" ", late));
    }

    [Fact]
    public void An_offer_opens_for_whoever_stands_just_before_it()
    {
        StartAfterTutorial();
        var offer = Offers._rewardOffers[RewardOfferType.Hoverboard];
        offer.SetSpawnPoint(Offers.roomSpawnPoint.GetPoints(RoomType.Laundry).ElementAt(1));
        offer.Show(true);
        PlayerMovement.Current.agent.PlaceAt(offer.content.FindInChildren<ZoneName>()!.FrontEdgeMiddle - Vector3.UnitZ / 2);
        World.WaitUntil(() => offer.rewardPopupZone.popup.state == Popup.State.Showing, 2);
    }

    [Fact]
    public void A_watched_ad_is_no_longer_offered_on_any_row_of_the_staff_window()
    {
        StartAfterTutorial();
        Scenes.FindAll<Popup>(includesInactive: true).Find(popup => popup.Object.Name == "Staff")!.Show();
        World.RunUntilWindowsRest();
        var rows = Scenes.FindAll<HireItemView>();
        Assert.True(rows.Count(row => row.rewardButton.IsEnabled) > 1);
        AdsManager.isSkippingRewardedAd = false;
        Press(rows[0].rewardButton);
        World.WaitUntil(() => !rows.Exists(row => row.rewardButton.IsEnabled), 8);
    }

    [Fact]
    public void A_taken_offer_goes_and_comes_again_but_a_super_worker_stays_for_his_time()
    {
        StartAfterTutorial();
        var bag = TakeOffer(RewardOfferType.MoneyBag);
        Assert.False(bag.content.IsActiveInScene);
        World.WaitUntil(() => IdleInventory.TotalMoney == LaundryRemoteConfig.Current.moneyBagEarnValueLevel1, 5);
        World.WaitUntil(() => bag.content.IsActiveInScene, 300);

        var helper = TakeOffer(RewardOfferType.SuperWorker);
        Assert.Equal((true, false), (helper.content.IsActiveInScene, helper.rewardPopupZone.Object.IsActiveInScene));
        World.WaitUntil(() => !helper.content.IsActiveInScene, LaundryRemoteConfig.Current.superWorkerTimer + 20);
    }

    [Fact]
    public void An_offer_whose_ad_is_not_watched_to_its_end_gives_nothing()
    {
        StartAfterTutorial();
        AdsManager.isSkippingRewardedAd = false;
        Settings.Current.Services.Ads.Answers.Add("closed");
        var bag = TakeOffer(RewardOfferType.MoneyBag);
        World.RunUntilPaid();
        Assert.Equal((0, Popup.State.Showing), (IdleInventory.TotalMoney, bag.rewardPopupZone.popup.state));
    }

    [Fact]
    public void The_mystery_box_comes_when_its_countdown_is_over_whatever_else_is_offered()
    {
        StartAfterTutorial(frameSeconds: LongFrameSeconds);
        LaundryRemoteConfig.Current.maximumRewardedCount = 1;
        var box = Offers._rewardOffers[RewardOfferType.MysteryBox].content;
        for (int turn = 0; turn < 3; turn++)
        {
            World.WaitUntil(() => box.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxRepeatTime + 2);
            World.WaitUntil(() => !box.IsActiveInScene, LaundryRemoteConfig.Current.rewardOfferHideTime + 1);
        }
    }

    [Fact]
    public void No_ride_is_offered_during_a_ride_and_the_next_one_is_another()
    {
        StartAfterTutorial();
        var first = TakeOffer(RewardOfferType.Hoverboard);
        Assert.True(Brain.IsOnRideable);
        while (Brain.IsOnRideable)
        {
            World.Run(1);
            Assert.DoesNotContain(VisibleOffers, offer => offer.isRideable);
        }
        World.WaitUntil(() => VisibleOffers.Exists(offer => offer.isRideable), LaundryRemoteConfig.Current.rideableRepeatTime + 10);
        Assert.NotSame(first, VisibleOffers.Find(offer => offer.isRideable));
    }

    [Fact]
    public void Each_ride_is_the_one_that_was_shown_and_its_time_makes_room_for_the_wardrobe()
    {
        StartAfterTutorial();
        WaitForDoors();
        var timer = LaundryManager.Instance.timerUI!;
        float hidden = timer.content.AnchoredPosition.X;
        foreach (var type in (RewardOfferType[])[RewardOfferType.Hoverboard, RewardOfferType.Broom, RewardOfferType.FlyingCarpet])
        {
            Offers.EarnRewardedForFree(type);
            Assert.Equal((Brain.characterRideableSystem!.rideables[type], false),
                (Brain.currentRideable, Offers._rewardOffers[type].content.IsActiveInScene));
        }
        World.WaitUntil(() => timer.content.AnchoredPosition.X == -hidden, 1);
        PressAtRim(ButtonType.Clothes);
        World.WaitUntil(() => timer.content.AnchoredPosition.X == hidden, 3);
        World.Run(3); // until he stands before the mirror
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => timer.content.AnchoredPosition.X == -hidden, 5);
        Brain.BreakActiveRideable();
        World.WaitUntil(() => timer.content.AnchoredPosition.X == hidden, 1);
    }

    [Fact]
    public void A_cashier_can_be_tried_once_and_hired_for_good()
    {
        StartAfterTutorial();
        var cashier = Scenes.FindFirst<AICashierBrain>()!;
        var pile = Scenes.FindFirst<GetAllMoneyOffer>()!.cStorages[0];
        var window = Offers._rewardOffers[RewardOfferType.Cashier].rewardPopupZone;
        World.WaitUntil(() => !CameraHandler.Current.IsShowing, 10);
        IdleInventory.EarnMoney(201); // enough to afford him
        World.WaitUntil(() => CameraHandler.Current.IsShowing, 2);
        World.WaitUntil(() => !CameraHandler.Current.IsShowing, 10);
        window.popup.Show();
        World.RunUntilWindowsRest();
        Assert.False(window.rewardButton.Object.IsActiveInScene);
        Press(window.demoButton!.FindInChildren<UiButton>()!);
        Assert.True(CollectsFrom(pile));
        World.WaitUntil(() => cashier.rewardOffer.ui!.IsActiveInScene, LaundryRemoteConfig.Current.cashierDemoDuration + 10);
        Assert.False(CollectsFrom(pile));

        TakeOffer(RewardOfferType.Cashier);
        Assert.False(window.demoButton!.Active);
        Assert.True(CollectsFrom(pile));
        // The repair of the file that he stands in keeps him.
        World.FailNextWrite();
        Offers.SaveData();
        RestartAndWalk();
        cashier = Scenes.FindFirst<AICashierBrain>()!;
        Assert.Equal((true, false), (cashier.rewardOffer.IsUnlocked, cashier.rewardOffer.ui!.IsActiveInScene));
        Assert.Equal(0, Vector3.Distance(cashier.checkOut.Position, cashier.Position), 0.3f);
        Assert.True(CollectsFrom(Scenes.FindFirst<GetAllMoneyOffer>()!.cStorages[0]));
        Assert.All(Offers.persistData.Values, seen => Assert.True(seen.didCamTransitionShown));
    }

    [Fact]
    public void A_cashier_who_cannot_be_tried_is_hired_for_good_at_once()
    {
        StartAfterTutorial();
        LaundryRemoteConfig.Current.hasCashierDemo = false;
        var offer = Scenes.FindFirst<AICashierBrain>()!.rewardOffer;
        offer.Reward();
        Assert.Equal((true, false), (offer.IsUnlocked, offer.IsOnTrial));
    }

    bool CollectsFrom(CurrencyStorage pile)
    {
        pile.BuildStorage(1);
        return World.RunUntil(() => pile.items.Count == 0, 11);
    }

    RewardOffer TakeOffer(RewardOfferType type)
    {
        var offer = Offers._rewardOffers[type];
        World.WaitUntil(() => offer.content.IsActiveInScene, 300);
        offer.rewardPopupZone.popup.Show();
        World.RunUntilWindowsRest();
        Press(offer.rewardPopupZone.rewardButton);
        return offer;
    }

    /// <summary>After the first tutorial, with ads that are always ready and skipped.</summary>
    void StartAfterTutorial(float frameSeconds = 1 / 60f)
    {
        StartAndWalk(frameSeconds: frameSeconds);
        AdsManager.isSkippingRewardedAd = true;
        LaundryLesson.End();
    }
}
