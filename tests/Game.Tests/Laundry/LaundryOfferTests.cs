using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Tests;

/// <summary>What comes and goes in the laundry, and who stays, in the whole game.</summary>
public sealed class LaundryOfferTests : LaundryOfferRun
{
    static List<RewardOffer> VisibleOffers =>
        [.. Offers._rewardOffers.Values.Where(offer => !offer.isNoneConsumable && offer.content.IsActiveInScene)];

    [Fact]
    public void Offers_come_near_the_player_two_at_a_time_and_never_run_out_of_places()
    {
        StartWithOffers(frameSeconds: LongFrameSeconds);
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

    [Theory]
    [InlineData(RewardOfferType.Hoverboard, 0, -1.2f)]
    [InlineData(RewardOfferType.Hoverboard, 0.5f, 1.3f)]
    [InlineData(RewardOfferType.Cashier, 1.2f, -0.2f)]
    public void An_offer_opens_for_whoever_stands_just_before_it_or_at_what_is_offered(RewardOfferType type, float x, float z)
    {
        StartWithOffers();
        var offer = Offers._rewardOffers[type];
        if (!offer.isNoneConsumable) offer.SetSpawnPoint(Offers.roomSpawnPoint.GetPoints(RoomType.Laundry).ElementAt(1));
        offer.Show(true);
        GameManager.Instance.playerMovement.agent.PlaceAt(offer.content.FindInChildren<ZoneName>()!.Position + new Vector3(x, 0, z));
        World.WaitUntil(() => offer.rewardPopupZone.popup.state == Popup.State.Showing, 2);
    }

    [Fact]
    public void What_is_taken_from_the_screen_is_reported_as_taken_there()
    {
        StartWithOffers();
        var offer = Offers._rewardOffers[RewardOfferType.MysteryBox];
        Offers.OpenFromScreen(offer);
        World.RunUntilWindowsRest();
        Press(offer.rewardPopupZone.rewardButton);
        var taken = ((SimulatedEventSink)OutsideServices.Current.GameAnalytics!).Events.Where(static sent => sent.Name.Contains(":buy:"));
        Assert.StartsWith("screen:", Assert.Single(taken).Name);
    }

    [Fact]
    public void After_an_ad_each_row_of_the_staff_says_when_the_next_one_comes()
    {
        StartWithOffers();
        Scenes.FindAll<Popup>(includesInactive: true).Find(popup => popup.Object.Name == "Staff")!.Show();
        World.RunUntilWindowsRest();
        var buttons = Scenes.FindAll<HireItemView>().ConvertAll(static row => row.rewardButton.Find<UiButton>()!);
        Assert.All(buttons, static button => Assert.True(button.IsUsable));
        AdsManager.isSkippingRewardedAd = false;
        Press(buttons[0]);
        World.WaitUntil(() => buttons.TrueForAll(static button => !button.IsUsable && Says(button, "0:45")), 30);
        World.WaitUntil(() => buttons.TrueForAll(static button => button.IsUsable), 46);

        static bool Says(UiButton button, string words) => button.Object.FindAllInChildren<UiText>().Exists(text => text.Text == words);
    }

    [Fact]
    public void Each_offer_brings_its_own_ad_and_neither_gives_nor_takes_that_for_the_staff()
    {
        StartWithOffers();
        AdsManager.isSkippingRewardedAd = false;
        var ride = TakeOffer(RewardOfferType.Hoverboard);
        World.WaitUntil(() => !ride.content.IsActiveInScene, 10);
        World.WaitUntil(static () => AdsManager.Instance.CanReward, 5);
        bool isOver = false;
        AdsManager.Instance.DisplayRewardedAd(_ => isOver = true);
        World.WaitUntil(() => isOver, 10);
        var bag = TakeOffer(RewardOfferType.MoneyBag);
        Assert.False(AdsManager.Instance.CanReward);
        World.WaitUntil(() => !bag.content.IsActiveInScene, 10);
    }

    [Fact]
    public void Enter_takes_an_offer_that_has_no_green_button()
    {
        StartWithOffers();
        var offer = OpenOffer(RewardOfferType.Hoverboard);
        World.Press(Key.Enter);
        World.WaitUntil(() => !offer.content.IsActiveInScene, 10);
    }

    [Fact]
    public void An_offer_that_finds_no_room_comes_as_soon_as_there_is_some()
    {
        StartWithOffers(frameSeconds: LongFrameSeconds);
        LaundryRemoteConfig.Current.maximumRewardedCount = 0;
        World.Run(LaundryRemoteConfig.Current.moneyBagShowDelay + 1);
        LaundryRemoteConfig.Current.maximumRewardedCount = Offers._rewardOffers.Count;
        World.WaitUntil(() => Offers._rewardOffers[RewardOfferType.MoneyBag].content.IsActiveInScene, 3);
    }

    [Fact]
    public void A_taken_offer_goes_and_comes_again()
    {
        StartWithOffers();
        var bag = TakeOffer(RewardOfferType.MoneyBag);
        Assert.False(bag.content.IsActiveInScene);
        World.WaitUntil(() => IdleInventory.TotalMoney == LaundryRemoteConfig.Current.moneyBagEarnValueLevel1, 5);
        World.WaitUntil(() => bag.content.IsActiveInScene, 300);
    }

    [Fact]
    public void A_super_worker_who_comes_as_a_reward_adds_his_time_to_that_of_another()
    {
        StartWithOffers();
        for (int i = 0; i < 2; i++) SceneController.Instance.TryCallSuperWorker(60);
        Assert.Equal(120, LaundryManager.Instance.workerManager.superWorker!.SecondsLeft, 1f);
    }

    [Fact]
    public void A_super_worker_who_was_called_stays_for_his_time_and_cannot_be_called_meanwhile()
    {
        StartWithOffers();
        var helper = TakeOffer(RewardOfferType.SuperWorker);
        Assert.Equal((true, false), (helper.content.IsActiveInScene, helper.rewardPopupZone.Object.IsActiveInScene));
        World.WaitUntil(() => !helper.content.IsActiveInScene, LaundryRemoteConfig.Current.superWorkerTimer + 20);
    }

    [Theory, InlineData(RewardOfferType.MoneyBag), InlineData(RewardOfferType.Hoverboard)]
    public void An_offer_does_not_go_while_it_is_being_read(RewardOfferType type)
    {
        StartWithOffers();
        var offer = OpenOffer(type);
        World.AssertStays(() => offer.content.IsActiveInScene, 2 * LaundryRemoteConfig.Current.rewardOfferHideTime);
        Press(offer.rewardPopupZone.rewardButton);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_offer_does_not_go_before_somebody_who_walks_up_to_it(bool isThere)
    {
        StartWithOffers();
        var bag = Offers._rewardOffers[RewardOfferType.MoneyBag].content;
        World.WaitUntil(() => bag.IsActiveInScene, 300);
        var player = GameManager.Instance.playerMovement;
        var usualPlace = player.Position;
        if (isThere) player.agent.PlaceAt(bag.Position - Vector3.UnitZ);
        else World.Stick = new(0, 1);
        World.AssertStays(() => bag.IsActiveInScene, LaundryRemoteConfig.Current.rewardOfferHideTime + 5);
        World.Stick = default;
        player.agent.PlaceAt(usualPlace);
        World.WaitUntil(() => !bag.IsActiveInScene, 1);
    }

    [Fact]
    public void An_offer_whose_ad_is_not_watched_to_its_end_gives_nothing()
    {
        StartWithOffers();
        AdsManager.isSkippingRewardedAd = false;
        Settings.Current.Services.Ads.Answers.Add("closed");
        var bag = TakeOffer(RewardOfferType.MoneyBag);
        World.RunUntilPaid();
        Assert.Equal((0, Popup.State.Showing), (IdleInventory.TotalMoney, bag.rewardPopupZone.popup.state));
    }

    [Fact]
    public void The_mystery_box_comes_when_its_countdown_is_over_whatever_else_is_offered()
    {
        StartWithOffers(frameSeconds: LongFrameSeconds);
        LaundryRemoteConfig.Current.maximumRewardedCount = 1;
        var box = Offers._rewardOffers[RewardOfferType.MysteryBox].content;
        for (int turn = 0; turn < 3; turn++)
        {
            World.WaitUntil(() => box.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxRepeatTime + 2);
            Offers.RestartOfferBy(RewardOfferType.MysteryBox);
        }
    }

    [Fact]
    public void The_mystery_box_stays_ready_until_it_is_taken_and_its_countdown_then_begins_anew()
    {
        StartWithOffers(frameSeconds: LongFrameSeconds);
        var box = Offers._rewardOffers[RewardOfferType.MysteryBox];
        var countdown = MenuManager.Instance.MysteryTimer;
        World.WaitUntil(() => box.content.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxShowDelay + 2);
        World.WaitUntil(() => !box.content.IsActiveInScene, LaundryRemoteConfig.Current.rewardOfferHideTime + 2);
        World.AssertStays(() => countdown.durationText.Text == "GET", 30);
        Press(countdown.button);
        World.RunUntilWindowsRest();
        Press(box.rewardPopupZone.rewardButton);
        World.Run(1);
        Assert.StartsWith("04:5", countdown.durationText.Text);
    }

    [Fact]
    public void No_ride_is_offered_during_a_ride_and_the_next_one_is_another()
    {
        StartWithOffers();
        LaundryRemoteConfig.Current.maximumRewardedCount = Offers._rewardOffers.Count; // no other offer takes a ride's place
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

    [Theory]
    [InlineData(RewardOfferType.Hoverboard)]
    [InlineData(RewardOfferType.Broom)]
    [InlineData(RewardOfferType.FlyingCarpet)]
    public void Each_ride_is_the_one_that_was_shown(RewardOfferType type)
    {
        StartWithOffers();
        Offers.EarnRewardedForFree(type);
        Assert.Equal(Brain.characterRideableSystem!.rideables[type], Brain.currentRideable);
        Assert.False(Offers._rewardOffers[type].content.IsActiveInScene);
    }

    [Fact]
    public void The_camera_shows_how_the_money_bag_has_grown_once()
    {
        StartWithOffers();
        World.WaitUntil(static () => !GameManager.Instance.cameraHandler.IsShowing, 10);
        PersistManager.Instance.GameLevel = GameLevelHandler.ShoeRoomLevel;
        var bag = Offers._rewardOffers[RewardOfferType.MoneyBag];
        bag.Show(true);
        World.WaitUntil(static () => GameManager.Instance.cameraHandler.IsShowing, 1);
        World.WaitUntil(static () => !GameManager.Instance.cameraHandler.IsShowing, 10);
        bag.Show(false);
        bag.Show(true);
        World.AssertStays(static () => !GameManager.Instance.cameraHandler.IsShowing, 1);
    }

    [Fact]
    public void The_time_of_a_ride_is_on_the_screen_until_it_ends_but_not_before_the_mirror()
    {
        StartWithOffers();
        WaitForDoors();
        var timer = LaundryManager.Instance.timerUI!;
        float hidden = timer.content.AnchoredPosition.X;
        Offers.EarnRewardedForFree(RewardOfferType.Broom);
        World.WaitUntil(() => timer.content.AnchoredPosition.X == -hidden, 1);
        PressAtRim(ButtonType.Clothes);
        World.WaitUntil(() => timer.content.AnchoredPosition.X == hidden, 3);
        World.Run(3); // until he stands before the mirror
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => timer.content.AnchoredPosition.X == -hidden, 5);
        Brain.BreakActiveRideable();
        World.WaitUntil(() => timer.content.AnchoredPosition.X == hidden, 1);
    }
}
