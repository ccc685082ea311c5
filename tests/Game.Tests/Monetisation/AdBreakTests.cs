/*
 * Checks when ad breaks come, what they pay and that the player gets his controls back. Many tests
 * ask for a break through AdsManager, wait until its window rests, and then take the present with
 * TakePresent or refuse it with Ui.CloseTop; others let the configured frequency bring it on. The
 * configuration is changed inside the running game, so each change has to come before the step
 * that depends on it. IsPlayUninterrupted tells whether he is free, time runs and no window is
 * open.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>Breaks, and the presents that come with them.</summary>
public sealed class AdBreakTests : AdBreakRun
{
    /// <summary>
    /// The four rows are an ad that was watched, one that could not be shown, one that hangs and a
    /// service that is absent. Each must end with the same 250 and a free player.
    /// </summary>
    [Theory]
    [InlineData("watched", false)]
    [InlineData("display_failed", false)]
    [InlineData("watched", true)]
    [InlineData(NoAdService, false)]
    public void The_present_of_an_ad_break_is_paid_and_the_controls_come_back_whatever_the_ad_does(string answer, bool hangs)
    {
        StartWithAds(answer);
        AdsManager.Instance.TryShowingInterstitialAds();
        World.RunUntilWindowsRest();
        Assert.False(IsPlayUninterrupted);
        // Hanging is set once the window stands and before the present is taken, so that it meets
        // the ad that follows.
        Settings.Current.Services.Ads.Hanging = hangs;
        TakePresent();
        Assert.Equal((250, true), (IdleInventory.TotalMoney, IsPlayUninterrupted));
    }

    [Fact]
    public void Presents_of_ad_breaks_are_money_and_diamonds_in_turn_as_their_windows_say()
    {
        StartWithAds();
        // The sums are totals after each round, not single gifts: 250, then 2 diamonds more, then
        // 250 again, which makes 500.
        foreach (var (said, money, diamonds) in new[] { ("$250", 250, 0), ("2", 250, 2), ("$250", 500, 2) })
        {
            AdsManager.Instance.TryShowingInterstitialAds();
            World.RunUntilWindowsRest();
            Assert.Equal($"GET  {said}", GameManager.Instance.interPopupController.currencyText.Text);
            TakePresent();
            Assert.Equal((money, diamonds), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond));
        }
    }

    [Fact]
    public void Without_money_to_give_a_break_comes_without_a_present_and_the_next_one_has_its()
    {
        StartWithAds();
        // The first break would give money. With an empty list there is nothing to give, but the
        // turn must still be used up.
        LaundryRemoteConfig.Current.InterContainer.currencyGroupsPerLevel[CurrencyType.Money] = [];
        AdsManager.Instance.TryShowingInterstitialAds();
        // No window comes that could be waited for, so a finite time of the last break serves as
        // the sign that it is over.
        World.WaitUntil(() => double.IsFinite(AdsManager.Instance.LastBreakTime), 13, "the end of the break");
        Assert.Equal((1, true), (GameManager.Instance.activityTracker.InterstitialGrantAmount, IsPlayUninterrupted));
        AdsManager.Instance.TryShowingInterstitialAds();
        World.RunUntilWindowsRest();
        TakePresent();
        // The count stood at 1 after the empty break, so it is the turn of the diamonds: 2 of them
        // and no money.
        Assert.Equal((0, 2), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond));
    }

    /// <summary>Time stands still once nobody has answered for a while.</summary>
    [Fact]
    public void A_player_who_was_away_during_an_ad_break_can_refuse_it_and_go_on()
    {
        StartWithAds();
        LaundryRemoteConfig.Current.InterContainer.maxAfkDuration = 2;
        AdsManager.Instance.TryShowingInterstitialAds();
        // Two seconds without an answer stop the clock. Refusing must set the time scale back to
        // 1, which IsPlayUninterrupted includes.
        World.WaitUntil(() => Clock.TimeScale == 0, 3);
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.True(IsPlayUninterrupted);
    }

    [Fact]
    public void A_refused_ad_break_pays_nothing_and_the_next_one_comes_in_its_time()
    {
        StartWithAds();
        AdsManager.Instance.TryShowingInterstitialAds();
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        // Gives a payment time to arrive, so that the zeros don't merely mean that it was read too
        // early.
        World.RunUntilPaid();
        Assert.Equal((0, 0), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond));
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 1);
    }

    [Theory]
    [InlineData(ButtonType.Quest)]
    [InlineData(ButtonType.DailyReward)]
    [InlineData(ButtonType.Shop)]
    [InlineData(ButtonType.Clothes)]
    public void A_window_holds_ad_breaks_off_until_it_is_closed(ButtonType window)
    {
        StartInLaundry();
        PressAtRim(window);
        World.RunUntilWindowsRest();
        Assert.False(InterstitialHandler.ActivityHandler.IsActive);
        // CloseTop is tried again until it succeeds, as a window may not let itself be closed at
        // once.
        World.WaitUntil(() => Ui.CloseTop(), 5);
        World.WaitUntil(() => InterstitialHandler.ActivityHandler.IsActive, 5);
    }

    [Fact]
    public void Ad_breaks_come_also_where_a_server_has_ended_all_proposals()
    {
        Start();
        // The change must wait for the fetched configuration, or the fetched values could take its
        // place.
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.purchaseProposalConfigs.isActive = false;
        WalkTheFirstStep();
        PersistManager.Instance.CanShowInter = true;
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 1);
    }

    [Fact]
    public void Ad_breaks_begin_with_the_purchase_that_the_configuration_names()
    {
        // StartWithAds would set CanShowInter by hand. This test leaves it alone, because the
        // purchase has to be what lets the breaks begin.
        StartInLaundry();
        Initialize.AppOpenCount = 2;
        LaundryLesson.Remember();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        // 45 seconds are longer than the frequency of 30, so time alone would have brought a break
        // by now.
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 45);
        CurrentScene.Unlock(Buildings.ThirdWashingMachine);
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 30);
    }

    /// <summary>Or there would never be any.</summary>
    [Fact]
    public void A_building_that_nobody_can_buy_holds_no_ad_breaks_back()
    {
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.interstitialTriggerBuilding = "moon";
        // The unknown name must be reported, and the error has to be expected before the first
        // step is taken. The break must come in spite of it.
        World.ExpectError("There is no building");
        WalkTheFirstStep();
        WaitForDoors();
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 1);
    }

    [Fact]
    public void Whoever_has_bought_what_ad_breaks_begin_with_has_them_the_next_day_too()
    {
        StartInLaundry();
        LaundryLesson.Remember();
        CurrentScene.Unlock(Buildings.ThirdWashingMachine);
        // The purchase has to be saved before the restart, or the next day would know nothing of
        // it.
        World.RunUntilSaved();
        RestartAndWalk();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 45);
    }

    /// <summary>A break that is due waits until nothing else has been open for a while, and nobody is met by one at a door.</summary>
    [Fact]
    public void An_ad_break_waits_for_a_quiet_moment()
    {
        StartWithAds();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        InterstitialHandler.ActivityHandler.SetDisabled(id: 1); // whoever did this stays behind at the door
        Visit(SceneType.SceneSelection);
        MenuManager.Instance.ClaimPopup.Show();
        // 60 seconds are twice the frequency, so the break is long due and only the open window
        // keeps it back.
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 60);
        MenuManager.Instance.ClaimPopup.Claim();
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 5);
        // Another announcement after five quiet seconds starts the wait afresh: five more must
        // pass without a break, and then it has 20 seconds in which to come.
        BusinessPurchases.Announce(100);
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 5);
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 20);
    }

    [Fact]
    public void No_ad_break_comes_soon_after_an_ad_that_the_player_wanted()
    {
        const int frequency = 40;
        StartWithAds();
        LaundryRemoteConfig.Current.interstitialFrequency = frequency;
        Visit(SceneType.SceneSelection);
        World.Run(15); // a part of the pause until the next one
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        // Of the 40 seconds 15 had passed, so without the wanted ad a break would come after 25
        // more. It must stay away for 35, which shows that the pause began anew, and then come
        // within the next 10.
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, frequency - 5);
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 10);
    }

    /// <summary>
    /// Needs the window of the break to be open. It returns once the ad is over or given up, so
    /// that callers can read the purse and the controls at once.
    /// </summary>
    void TakePresent()
    {
        var take = Scenes.FindByName("TakeBreak")!.Find<UiButton>()!;
        Press(take);
        take.TryPress(); // twice is once
        World.Run(13); // one that hangs is given up after ten seconds
    }
}
