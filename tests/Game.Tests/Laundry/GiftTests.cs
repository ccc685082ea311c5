/*
 * Follows the laundry's gifts through the running game: the mystery box, the daily present and the
 * free workers offered for an ad. Each test starts the laundry, sets the configuration so that
 * chance has no say or the places are known, and then presses and walks as a player would. The
 * tests go beyond the prize itself: they check that nothing is paid twice, that a paid box
 * outlasts a quit, and that the game is back to normal after a window has closed.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>What the laundry gives away, in the whole game: everything that was promised arrives, and once.</summary>
public sealed class GiftTests : GameRun
{
    [Fact]
    public void A_mystery_box_that_is_paid_for_cannot_be_left_without_its_prize_and_comes_again()
    {
        StartInLaundry();
        // With a single prize on the list the outcome is certain, which makes the amounts below
        // exact.
        LaundryRemoteConfig.Current.cheatedMysteryItems = [new() { RewardType = RewardType.Money, Value = 700 }];
        var offers = LaundryManager.Instance.rewardOfferManager!;
        var box = Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!;
        // This gives the box as if it had been paid for, without an ad.
        offers.EarnRewardedForFree(RewardOfferType.MysteryBox);
        World.WaitUntil(() => box.popUp.state == Popup.State.Showing, 2);
        World.RunUntilWindowsRest();
        // Closing must do nothing to a paid box: the Spin button still has to be there for the
        // next line.
        Ui.CloseTop();
        Assert.True(World.Tap("Spin"));
        // While the strip races no picture falls behind, which would leave a gap.
        var places = box.mysteryRewardUiContainers;
        // The distance between two neighbouring places is also the furthest that a picture may
        // move from its own place.
        float step = places[1].Rect.AnchoredPosition.X - places[0].Rect.AnchoredPosition.X;
        World.Run(1);
        // After a second the strip is in full motion. Each picture has to stay between one step to
        // the left of its place and the place itself, give or take 1; with a step of 200 that is
        // from -201 to 1.
        World.Run(0.2f, () =>
            Assert.All(places, slot => Assert.InRange(slot.mysteryRewardUI.Rect.AnchoredPosition.X, -step - 1, 1)));
        World.WaitUntil(() => box.claimPopup.Object.Active, 20);
        Assert.Equal("$700", box.claimPopup.value.Text);
        Press(box.claimPopup.claimButton);
        // The prize is counted only after it has been paid out.
        World.RunUntilPaid();
        Assert.Equal((700, Popup.State.Hidden, 1), (IdleInventory.TotalMoney, box.popUp.state, PlayerRecord.mysteryBoxCheatCount));
        // The collider and the ads' activity handler have to be on again once the window is gone,
        // or the player could walk through the laundry without any zone noticing him.
        Assert.True(PlayerCharacter.Current.collider.Enabled, "Nothing notices the player any more.");
        Assert.True(InterstitialHandler.ActivityHandler.IsActive);
        var slot = offers._rewardOffers[RewardOfferType.MysteryBox].content;
        // The offer has to return by itself after its configured pause; the extra second is
        // leeway.
        World.WaitUntil(() => slot.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxRepeatTime + 1);
        offers.EarnRewardedForFree(RewardOfferType.MysteryBox);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("Spin"));
        World.WaitUntil(() => box.claimPopup.Object.Active, 20);
        World.RunUntilWindowsRest();
        Press(box.claimPopup.claimButton);
        World.RunUntilPaid();
        // The list has one entry, so the second box brings 700 as well, and 1400 shows that
        // neither was paid twice.
        Assert.Equal((2 * 700, Popup.State.Hidden), (IdleInventory.TotalMoney, box.popUp.state));
    }

    [Fact]
    public void A_mystery_box_that_is_paid_for_is_open_again_after_a_quit_until_its_prize_is_taken()
    {
        StartInLaundry();
        LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.MysteryBox);
        World.WaitUntil(() => Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!.popUp.state == Popup.State.Showing, 2);
        // He quits before the spin, so the box is paid for but nothing has been won yet.
        Restart();
        WaitForGame();
        var box = Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!;
        // No offer is taken after the restart; the box has to open by itself.
        World.WaitUntil(() => box.popUp.state == Popup.State.Showing, 5);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("Spin"));
        World.WaitUntil(() => box.claimPopup.Object.Active, 20);
        // He turns away from the ad for another spin, which costs him nothing.
        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(box.claimPopup.tryAgainButton);
        // While the ad is being dealt with, the prize cannot be claimed, or he could have both the
        // prize and another spin.
        Assert.False(box.claimPopup.claimButton.TryPress());
        // A refused ad must cost him nothing: the claim button comes back and the prize stays on
        // offer.
        World.WaitUntil(() => box.claimPopup.claimButton.IsInteractable, 10);
        World.AssertStays(() => box.claimPopup.Object.Active, 1);
        // From here on an ad counts as watched without being shown, so the next press really leads
        // to a new spin.
        AdsManager.isSkippingRewardedAd = true;
        World.WaitUntil(() => box.claimPopup.tryAgainButton.IsInteractable, 70); // the next ad takes a minute
        Press(box.claimPopup.tryAgainButton);
        // The window with the prize goes away for the spin and has to come back with the new one.
        World.WaitUntil(() => !box.claimPopup.Object.Active, 1);
        World.WaitUntil(() => box.claimPopup.Object.Active, 20);
        Press(box.claimPopup.claimButton);
        World.Step();
        // The claim has used up the box, so neither button may answer any more. The second is
        // tried only if the first refuses, and a success of either fails the test.
        Assert.False(box.claimPopup.claimButton.TryPress() || box.claimPopup.tryAgainButton.TryPress());
        World.RunUntilPaid();
        RestartAndWalk();
        Assert.False(PlayerRecord.isMysteryBoxPaid);
        box = Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!;
        // The payment is settled, so unlike after the first restart the box has to stay shut.
        World.AssertStays(() => box.popUp.state == Popup.State.Hidden, 5);
    }

    [Fact]
    public void The_mystery_box_counts_on_while_the_player_is_elsewhere()
    {
        StartInLaundry();
        LaundryLesson.End();
        // Half of the delay goes by here and the other half in another scene. Only if both count
        // is the box due within five seconds of the return.
        World.Run(LaundryRemoteConfig.Current.mysteryBoxShowDelay / 2);
        Assert.False(MenuManager.Instance.MysteryTimer.button.TryPress());
        // The change is made before leaving, so that the laundry is entered anew with the box on
        // the screen only.
        LaundryRemoteConfig.Current.mysteryRewardShowingState = RewardShowingStates.UI;
        Visit(SceneType.SceneSelection);
        World.Run(LaundryRemoteConfig.Current.mysteryBoxShowDelay / 2);
        Visit(SceneType.Laundry);
        World.WaitUntil(() => LaundryManager.Instance.rewardOfferManager!._rewardOffers[RewardOfferType.MysteryBox].content.IsActiveInScene, 5);
        // The offer is ready, but nothing of it may stand in the hall, since the configuration now
        // wants it on the screen.
        Assert.DoesNotContain(Scenes.FindFirst<MysteryBox>()!.worldObjects, static part => part.Active);
        Assert.Equal("GET", MenuManager.Instance.MysteryTimer.durationText.Text);
        Press(MenuManager.Instance.MysteryTimer.button);
        Assert.Equal(Popup.State.Showing, Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!.rewardPopupZone.popup.state);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_mystery_box_holds_no_ride_for_whoever_rides_already(bool isByCostume)
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.rewardQualityLevelChances = new() { [100] = QualityLevel.Moderate, [101] = QualityLevel.Low };
        // Each level holds a single kind, so the kind that is drawn also tells the level: a broom
        // comes from Moderate, money from Low.
        LaundryRemoteConfig.Current.mysteryRewardItems = new()
        {
            [QualityLevel.Low] = [new() { RewardType = RewardType.Money }], [QualityLevel.Moderate] = [new() { RewardType = RewardType.Broom }],
        };
        // This is the counter-check: somebody on foot gets the broom, so the money further down is
        // due to the ride.
        Assert.Equal(RewardType.Broom, MysteryBoxPopup.GetRandomMysteryRewardItem(out _, hasEqualChances: false).RewardType);
        if (isByCostume) PlayerCharacter.Current.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman);
        else IapController.Instance.ClaimReward(new() { RewardType = RewardType.Broom, Value = 1 }, default);
        // The costume brings a ride that this property does not report, which is why both ways are
        // tested.
        Assert.Equal(!isByCostume, GameManager.Instance.IsLaundryPlayerOnRideable);
        Assert.Equal(RewardType.Money, MysteryBoxPopup.GetRandomMysteryRewardItem(out _, hasEqualChances: false).RewardType);
        LaundryRemoteConfig.Current.cheatedMysteryItems = [new() { RewardType = RewardType.Hoverboard }, new() { RewardType = RewardType.Money }];
        // The hoverboard comes first on the list and has to be passed over at each draw, not just
        // at the first.
        for (int i = 0; i < 9; i++) Assert.Equal(RewardType.Money, MysteryBoxPopup.GetCheatedMysteryRewardItem(out _).RewardType);
    }

    [Fact]
    public void The_daily_present_can_be_taken_once_a_day_and_days_without_one_are_left_out()
    {
        StartInLaundry();
        // Day 1 names no kind and is money by default, as its text $10 shows below. Days 2 and 5
        // are left out.
        LaundryRemoteConfig.Current.dailyRewards = new()
        {
            [1] = new() { Value = 10 },
            [3] = new() { RewardType = RewardType.Diamond, Value = 2 },
            [4] = new() { RewardType = RewardType.Ticket, Value = 3 },
            [6] = new() { RewardType = RewardType.SuperWorker, Value = 1 },
        };
        LaundryLesson.End();
        var gifts = Scenes.FindFirst<DailyRewardController>()!;
        var mark = Scenes.FindFirst<DailyRewardExclamationAnimator>()!.questionMark;
        var presents = new (int Day, string Amount)[] { (1, "$10"), (3, "2"), (4, "3"), (6, "1 MIN") };
        // After a clock that was wrong it takes a day, not years.
        PlayerRecord.nextDailyRewardDate = Clock.Now.AddYears(2);
        // Round 0 only meets the wrong date and takes nothing. Rounds 1 to 4 take the presents in
        // turn, so round n belongs to presents[n - 1].
        for (int day = 0; day < 5; day++)
        {
            // An hour more than a day, so that each round is surely past the waiting time.
            World.Now += TimeSpan.FromHours(25);
            World.Run(2); // the mark looks every second
            Assert.Equal(day > 0, mark.Active);
            PressAtRim(ButtonType.DailyReward);
            Assert.Equal(day > 0, gifts.claimText.Text == "Claim");
            // Cards are counted by day, gaps included: in round 2 the present is that of day 3,
            // whose card has index 2. Round 0 looks at the first card, which must bear no check
            // mark.
            var card = gifts.dailyRewards[presents[Math.Max(0, day - 1)].Day - 1].card;
            if (day > 0) Assert.Equal(("TODAY", presents[day - 1].Amount), (card.Title.Text, card.Amount.Text));
            Assert.Equal(day > 0, gifts.claimButton.TryPress());
            Assert.Equal(day is > 0 and < 4, card.Check.Object.Active); // after the last one all of them are to come again
            Assert.False(gifts.claimButton.TryPress());
            // CloseTop tells whether it closed a window, so this tries again until one lets itself
            // be closed.
            World.WaitUntil(() => Ui.CloseTop(), 5);
            World.WaitUntil(() => !mark.Active, 2);
        }
        // The fourth present is a worker and adds nothing to the purses.
        Assert.Equal((10, 2, 3), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        var worker = LaundryManager.Instance.workerManager.superWorker!;
        Assert.Equal((true, 60f), (worker.IsWorking, worker.workDuration));
        World.WaitUntil(() => !worker.IsWorking, 90);
        Assert.Equal(LaundryRemoteConfig.Current.superWorkerTimer, worker.workDuration);
    }

    [Theory]
    [InlineData(RewardShowingStates.Both, true, true)]
    [InlineData(RewardShowingStates.World, true, false)]
    [InlineData(RewardShowingStates.UI, false, true)]
    [InlineData(RewardShowingStates.None, false, false)]
    public void The_daily_present_lies_where_the_configuration_wants_it_and_opens_for_whoever_comes(
        RewardShowingStates places, bool isInWorld, bool isOnScreen)
    {
        Start();
        WaitForConfiguration();
        // Set between the configuration's arrival and the game's start, so that the scene is built
        // with these places.
        LaundryRemoteConfig.Current.rewardShowingState = places;
        WaitForGame();
        WaitForDoors();
        var zone = Scenes.FindFirst<DailyRewardZone>();
        // The zone may be missing where the hall is to have none; if it is there, its present has
        // to hide until the lesson is over.
        Assert.False(zone && zone.animController.Object.Active);
        LaundryLesson.End();
        World.Step(2);
        Assert.Equal((isInWorld, isOnScreen), (zone.IsAlive(), Scenes.FindAll<DailyRewardExclamationAnimator>().Count > 0));
        // Without a present in the hall there is nothing to walk to, so these rows end here.
        if (zone == null) return;
        var present = zone.animController.Object;
        World.WaitUntil(() => present.Active, 2);
        var gifts = Scenes.FindFirst<DailyRewardController>(includesInactive: true)!;
        WalkUntil(zone.Position, () => gifts.claimButton.Object.IsActiveInScene, 20);
        World.RunUntilWindowsRest();
        Press(gifts.claimButton);
        gifts.Close();
        World.WaitUntil(() => !present.Active, 3);
    }

    [Fact]
    public void A_free_worker_is_offered_once_the_laundry_has_grown_and_the_tutorial_is_over()
    {
        StartAndWalk();
        var helpers = Scenes.FindFirst<RewardedButtons>()!;
        EasyTutorial.Instance.IsTutorialCompleted = true;
        // The tutorial is over, but the laundry has not grown; that alone has to keep the offers
        // away.
        World.AssertStays(() => !helpers.rewardedButtons.Exists(button => button.buttonObj.IsActiveInScene), 60);

        // The flag alone tells nobody, so the handler is called by hand as if the room had just
        // been bought.
        helpers.expandRoom!.persistData.unlocked = true;
        helpers.OnBuildingUnlocked(helpers.expandRoom);
        World.WaitUntil(() => helpers.rewardedButtons[0].buttonObj.IsActiveInScene, 31);
        // The first ad is turned away and must bring no worker; the second counts as watched and
        // must.
        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(helpers.rewardedButtons[0].button);
        World.AssertStays(() => IdleInventory.WorkerCount == 0, 3);
        AdsManager.isSkippingRewardedAd = true;
        Press(helpers.rewardedButtons[0].button);
        World.WaitUntil(() => IdleInventory.WorkerCount > 0, 10);
        // The hiring also has to start the waiting time for the next worker of this kind.
        Assert.NotNull(HireCoolDowns.EndOf(Characters.CleanClothesCarrier.id));
        World.Run(1); // until the button is gone
        SkinChangeController.Instance.GoToWardrobe();
        World.AssertStays(() => !helpers.rewardedButtons.Exists(button => button.buttonObj.IsActiveInScene), 40);
        SkinChangeController.Instance.GoBackFromWardrobe();
        // The next turn that anybody can take is that of the other kind.
        World.WaitUntil(() => helpers.rewardedButtons[1].buttonObj.IsActiveInScene, 90);
        // Whoever has hired one himself needs no offer.
        LaundryManager.RaiseWorkerBought(Characters.DirtyClothesCarrier.id);
        World.WaitUntil(() => !helpers.rewardedButtons[1].buttonObj.IsActiveInScene, 1);

        // The third button is for the shoes. It needs both the shoe room and the player's being in
        // it.
        helpers.shoeRoom!.persistData.unlocked = true;
        GameManager.Instance.currentRoom = RoomType.Shoe;
        World.WaitUntil(() => helpers.rewardedButtons[2].buttonObj.IsActiveInScene, 60);
        // Nobody presses this one, so it has to go by itself when its time is up.
        World.WaitUntil(() => !helpers.rewardedButtons[2].buttonObj.IsActiveInScene, LaundryRemoteConfig.Current.workerButtonRevealDuration + 1);

        Visit(SceneType.SceneSelection, SceneType.Laundry);
        EasyTutorial.Instance.IsTutorialCompleted = true;
        // The visit has built the laundry anew, so the buttons are searched again instead of asked
        // through helpers, which belongs to the scene that was left.
        World.WaitUntil(() => Scenes.FindAll<RewardedButton>().Exists(button => button.buttonObj.IsActiveInScene), 70);
    }
}
