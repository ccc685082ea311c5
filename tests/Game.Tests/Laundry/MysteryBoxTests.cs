/*
 * Drives the mystery box from payment through the spin to the prize, and checks the purse, the
 * windows and the offer in the hall after double presses, quits and declined ads. The constructor
 * starts the laundry with a known prize and skipped ads; a usual test then calls PayForBox, Spin
 * and TakePrize in that order, since each waits for the state the next one needs. The
 * configuration is shared through LaundryRemoteConfig.Current, so tests that need other prizes or
 * chances change it before they pay or draw. Two tests leave the windows aside and call the
 * drawing methods directly.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>Whoever has paid for a mystery box in the laundry gets its prize, and once.</summary>
public sealed class MysteryBoxTests : GameRun
{
    const int Prize = 700;

    public MysteryBoxTests()
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.cheatedMysteryItems = [new() { RewardType = RewardType.Money, Value = Prize }]; // for the first two spins
        // With ads skipped, a second spin or a new box is granted without an ad answer. The test
        // about turning away from the ad switches this off again.
        AdsManager.isSkippingRewardedAd = true;
    }

    /// <summary>
    /// Looked up at each use, so it also finds the popup of the game that runs after a restart.
    /// Inactive objects are included because the popup has to be found while it is closed too.
    /// </summary>
    static MysteryBoxPopup Box => Scenes.FindFirst<MysteryBoxPopup>(includesInactive: true)!;

    static MysteryClaimPanel Won => Box.claimPopup;

    static bool IsOpen => Box.popUp.state == Popup.State.Showing;

    static RewardOfferManager Offers => LaundryManager.Instance.rewardOfferManager!;

    static SceneObject BoxInHall => Offers._rewardOffers[RewardOfferType.MysteryBox].content;

    [Fact]
    public void The_prize_in_the_middle_is_paid_once_however_often_it_is_taken()
    {
        PayForBox();
        Spin();
        Assert.Equal($"${Prize}", Won.value.Text);
        Press(Won.claimButton);
        World.Step();
        // One step after the claim both buttons must refuse, although the money is still on its
        // way. The total is then compared with a single prize, which also relies on the purse
        // being empty at the start.
        Assert.False(Won.claimButton.TryPress());
        Assert.False(Won.tryAgainButton.TryPress());
        World.RunUntilPaid();
        Assert.Equal(Prize, IdleInventory.TotalMoney);
    }

    [Fact]
    public void A_paid_box_can_only_be_left_with_its_prize()
    {
        PayForBox();
        // Closing is tried once before the spin and once after it, because the box has to hold the
        // player in both phases. Only when the windows rest does Enter get him out.
        Ui.CloseTop();
        Assert.True(IsOpen, "Closed before the spin.");
        Spin();
        Ui.CloseTop();
        Assert.True(IsOpen, "Closed before the prize was taken.");
        World.RunUntilWindowsRest();
        World.Press(Key.Enter);
        World.WaitUntil(static () => !IsOpen, 5);
    }

    [Fact]
    public void Pressing_spin_again_and_again_does_not_keep_the_prize_from_coming()
    {
        PayForBox();
        var button = Scenes.FindByName("Spin")!.Find<UiButton>()!;
        // The condition itself presses the button, so the press is repeated whenever the wait
        // checks it. The result of TryPress is ignored, as a refusal during the spin is fine; only
        // a prize that fails to appear within 20 fails the test.
        World.WaitUntil(() =>
        {
            button.TryPress();
            return Won.Object.Active;
        }, 20, "the prize");
    }

    [Fact]
    public void A_click_ends_the_spin_with_a_prize_as_good_as_any()
    {
        PayForBox();
        Assert.True(World.Tap("Spin"));
        World.Run(1);
        Assert.True(World.Tap("Anywhere"));
        // The limit of 2 is far below the 20 that Spin allows, so the prize has to come from the
        // click and not from the strip running out by itself.
        World.WaitUntil(() => Won.Object.Active, 2);
        Assert.Equal($"${Prize}", Won.value.Text);
    }

    [Fact]
    public void A_racing_strip_has_no_gaps()
    {
        PayForBox();
        Assert.True(World.Tap("Spin"));
        World.Run(1); // until it races
        var places = Box.mysteryRewardUiContainers;
        // The distance between two neighbouring slots is the furthest a picture may slide from its
        // own slot before another has to fill the place. With a step of 200, for example, offsets
        // from -201 to 1 pass, the extra 1 being tolerance.
        float step = places[1].Rect.AnchoredPosition.X - places[0].Rect.AnchoredPosition.X;
        World.Run(0.2f, () =>
            Assert.All(places, slot => Assert.InRange(slot.mysteryRewardUI.Rect.AnchoredPosition.X, -step - 1, 1)));
    }

    [Fact]
    public void Zones_and_advertisements_leave_the_player_alone_only_while_his_box_is_open()
    {
        PayForBox();
        // The pair holds the player's collider and the interstitial activity. Both must be off
        // while the box is open and both on again once the prize is taken, so a forgotten reset of
        // either one fails.
        Assert.Equal((false, false), (GameManager.Instance.playerCharacter.collider.Enabled, InterstitialHandler.ActivityHandler.IsActive));
        Spin();
        TakePrize();
        Assert.Equal((true, true), (GameManager.Instance.playerCharacter.collider.Enabled, InterstitialHandler.ActivityHandler.IsActive));
    }

    [Fact]
    public void The_next_box_comes_after_its_pause_and_holds_a_prize_as_well()
    {
        PayForBox();
        Spin();
        TakePrize();
        Assert.False(BoxInHall.IsActiveInScene);
        // The wait is bounded by the configured pause plus 1, so the test follows the
        // configuration if that time changes.
        World.WaitUntil(() => BoxInHall.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxRepeatTime + 1);
        PayForBox();
        Spin();
        TakePrize();
        Assert.Equal(2 * Prize, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Luck_ends_with_the_second_spin()
    {
        const int usualPrize = 5;
        // The usual prize differs from the lucky one, so the amount tells which list a spin drew
        // from: 700, 700, then 5.
        LaundryRemoteConfig.Current.mysteryRewardItems = new() { [QualityLevel.Low] = [new() { RewardType = RewardType.Money, Value = usualPrize }] };
        int[] expected = [Prize, Prize, usualPrize];
        foreach (int money in expected)
        {
            // Money adds up over the three rounds, so each prize is measured as the difference to
            // the purse before it.
            int before = IdleInventory.TotalMoney;
            PayForBox();
            Spin();
            TakePrize();
            Assert.Equal(money, IdleInventory.TotalMoney - before);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_box_holds_something_however_few_prizes_there_are(bool isThereOne)
    {
        var configs = LaundryRemoteConfig.Current;
        configs.cheatedMysteryItems = [];
        foreach (var prizes in configs.mysteryRewardItems.Values) prizes.Clear();
        // The single prize sits in the Best level while the other levels are empty, so the draw
        // has to reach it whatever level it hits first.
        if (isThereOne) configs.mysteryRewardItems[QualityLevel.Best].Add(new() { RewardType = RewardType.Diamond, Value = Prize });
        PayForBox();
        Spin();
        TakePrize();
        // With one prize the purse must hold 700 in its second place. With none at all a single
        // unit in the third place has to come instead, so a paid box is never empty.
        Assert.Equal(isThereOne ? (0, Prize, 0) : (0, 0, 1), Purse);
    }

    [Fact]
    public void A_paid_box_is_open_again_after_a_quit()
    {
        PayForBox();
        Restart();
        WaitForGame();
        // Nothing is paid after the restart, so a box that opens here can only be the one
        // remembered from before.
        World.WaitUntil(() => IsOpen, 5);
        World.RunUntilWindowsRest();
        Spin();
    }

    [Fact]
    public void Whoever_asks_for_another_box_gets_the_paid_one_first()
    {
        LaundryLesson.End();
        PayForBox();
        var later = World.Now.AddMinutes(30); // the next box is ready by then
        Restart();
        World.Now = later;
        WaitForGame();
        // The constructor set this for the game before the restart, so it is set again before the
        // new game can ask for an ad.
        AdsManager.isSkippingRewardedAd = true;
        // The first request has to open the box already paid for, without a press on the offer.
        // After that prize is taken, the second request only shows the offer, which is why
        // rewardButton must be pressed before spinning.
        AskForBox();
        Assert.True(IsOpen, "The paid box comes first.");
        Spin();
        TakePrize();
        AskForBox();
        Press(Box.rewardPopupZone.rewardButton);
        World.RunUntilWindowsRest();
        Spin();

        void AskForBox()
        {
            // TryPress is both the condition and the action: the wait ends with the first press
            // that the button accepts.
            World.WaitUntil(static () => MenuManager.Instance.MysteryTimer.button.TryPress(), 5);
            World.RunUntilWindowsRest();
        }
    }

    [Fact]
    public void A_box_whose_prize_was_taken_stays_closed_after_a_quit()
    {
        PayForBox();
        Spin();
        TakePrize();
        RestartAndWalk();
        World.AssertStays(() => !IsOpen, 5);
    }

    [Fact]
    public void Whoever_turns_away_from_the_ad_for_another_spin_keeps_his_prize()
    {
        PayForBox();
        Spin();
        // Ads are real again from here, and the queued answer makes the next one end as closed.
        // The claim button must be locked while that ad is pending and usable afterwards, or the
        // first prize would be lost.
        AdsManager.isSkippingRewardedAd = false;
        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(Won.tryAgainButton);
        Assert.False(Won.claimButton.TryPress());
        World.WaitUntil(() => Won.claimButton.IsInteractable, 10);
        TakePrize();
        Assert.Equal(Prize, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Another_spin_takes_the_place_of_the_first_prize()
    {
        PayForBox();
        Spin();
        Press(Won.tryAgainButton);
        // The panel has to vanish before its return is awaited; otherwise the old panel would
        // satisfy the second wait at once. Both spins give 700, so a total of 700 proves that the
        // first prize was dropped.
        World.WaitUntil(() => !Won.Object.Active, 1);
        World.WaitUntil(() => Won.Object.Active, 20);
        TakePrize();
        Assert.Equal(Prize, IdleInventory.TotalMoney);
    }

    [Fact]
    public void A_box_that_was_ready_is_ready_after_a_restart()
    {
        LaundryLesson.End();
        var button = MenuManager.Instance.MysteryTimer.button;
        World.WaitUntil(() => button.IsInteractable, LaundryRemoteConfig.Current.mysteryBoxShowDelay + 2);
        RestartAndWalk();
        Assert.Equal("GET", MenuManager.Instance.MysteryTimer.durationText.Text);
    }

    [Fact]
    public void The_countdown_to_the_box_runs_on_while_the_player_is_elsewhere()
    {
        LaundryLesson.End();
        // Half of the delay passes in the laundry and half in the other scene. If the time
        // elsewhere did not count, half of it would still be left on return.
        float half = LaundryRemoteConfig.Current.mysteryBoxShowDelay / 2;
        World.Run(half);
        Visit(SceneType.SceneSelection);
        World.Run(half);
        Visit(SceneType.Laundry);
        World.WaitUntil(() => BoxInHall.IsActiveInScene, 5);
    }

    [Fact]
    public void A_box_that_is_only_offered_on_the_screen_opens_there_once_its_countdown_is_over()
    {
        // This has to be set before the lesson ends, so that the countdown finishes in the
        // screen-only mode. The offer then counts as active although none of the box's world
        // objects are shown.
        LaundryRemoteConfig.Current.mysteryRewardShowingState = RewardShowingStates.UI;
        LaundryLesson.End();
        var timer = MenuManager.Instance.MysteryTimer;
        World.Step();
        Assert.False(timer.button.TryPress());
        World.WaitUntil(() => BoxInHall.IsActiveInScene, LaundryRemoteConfig.Current.mysteryBoxShowDelay + 1);
        Assert.Equal("GET", timer.durationText.Text);
        Assert.DoesNotContain(Scenes.FindFirst<MysteryBox>()!.worldObjects, static part => part.Active);
        Press(timer.button);
        Assert.Equal(Popup.State.Showing, Box.rewardPopupZone.popup.state);
    }

    [Fact]
    public void Prizes_are_as_rare_as_the_configuration_says()
    {
        const int draws = 1000;
        // The keys are cumulative limits: Low reaches up to 90 and Best from there to 100, which
        // leaves Best a share of 10 in 100.
        LaundryRemoteConfig.Current.rewardQualityLevelChances = new() { [90] = QualityLevel.Low, [100] = QualityLevel.Best };
        LaundryRemoteConfig.Current.mysteryRewardItems = new()
        {
            [QualityLevel.Low] = [new() { RewardType = RewardType.Money }],
            [QualityLevel.Best] = [new() { RewardType = RewardType.Diamond }],
        };
        int rare = Enumerable.Range(0, draws).Count(static _ =>
            MysteryBoxPopup.GetRandomMysteryRewardItem(out var _, hasEqualChances: false).RewardType == RewardType.Diamond);
        // Of 1000 draws about 100 should be rare, and 50 to 200 are accepted. The standard
        // deviation is about 9.5, so the nearer bound lies more than five of them away and chance
        // hardly ever fails the test.
        Assert.InRange(rare, draws / 20, draws / 5); // a tenth
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_box_holds_no_ride_for_whoever_rides_already(bool isByCostume)
    {
        var configs = LaundryRemoteConfig.Current;
        // Moderate covers everything up to 100, so the first draw gives the broom. Low, with its
        // limit of 101, remains as the level to turn to once rides are ruled out.
        configs.rewardQualityLevelChances = new() { [100] = QualityLevel.Moderate, [101] = QualityLevel.Low };
        configs.mysteryRewardItems = new()
        {
            [QualityLevel.Low] = [new() { RewardType = RewardType.Money }],
            [QualityLevel.Moderate] = [new() { RewardType = RewardType.Broom }],
        };
        configs.cheatedMysteryItems = [new() { RewardType = RewardType.Hoverboard }, new() { RewardType = RewardType.Money }];
        Assert.Equal(RewardType.Broom, MysteryBoxPopup.GetRandomMysteryRewardItem(out _, hasEqualChances: false).RewardType);

        if (isByCostume) GameManager.Instance.playerCharacter.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman);
        else IapController.Instance.ClaimReward(new() { RewardType = RewardType.Broom, Value = 1 }, default);
        Assert.Equal(RewardType.Money, MysteryBoxPopup.GetRandomMysteryRewardItem(out _, hasEqualChances: false).RewardType);
        // The cheated list holds one ride and one sum of money, so the draw is repeated to keep a
        // single lucky result from hiding a ride.
        for (int i = 0; i < 9; i++) Assert.Equal(RewardType.Money, MysteryBoxPopup.GetCheatedMysteryRewardItem(out _).RewardType);
    }

    void PayForBox()
    {
        // Grants the offer directly, without the hall or its pause, so a test can pay again right
        // after taking a prize.
        Offers.EarnRewardedForFree(RewardOfferType.MysteryBox);
        World.WaitUntil(() => IsOpen, 2);
        World.RunUntilWindowsRest();
    }

    /// <summary>Until the prize is there to be taken.</summary>
    void Spin()
    {
        Assert.True(World.Tap("Spin"));
        World.WaitUntil(() => Won.Object.Active, 20, "the prize");
        World.RunUntilWindowsRest();
    }

    void TakePrize()
    {
        Press(Won.claimButton);
        // The money arrives some time after the press, so callers may read the purse only after
        // this wait.
        World.RunUntilPaid();
    }
}
