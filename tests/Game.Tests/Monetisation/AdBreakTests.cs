using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>Breaks, and the presents that come with them.</summary>
public sealed class AdBreakTests : GameRun
{
    /// <summary>In place of an answer: there is no service.</summary>
    const string NoAdService = "absent";

    static Popup PresentPopup => GameManager.Instance.interPopupController.Popup;

    static bool IsPlayUninterrupted => InputManager.Instance.IsPlayerFree && Clock.TimeScale == 1 && !Ui.HasWindow;

    [Theory]
    [InlineData("watched", false)]
    [InlineData("display_failed", false)]
    [InlineData("watched", true)]
    [InlineData(NoAdService, false)]
    public void The_present_of_each_ad_break_is_paid_and_the_controls_come_back_whatever_the_ad_does(string answer, bool hangs)
    {
        StartWithAds(answer);
        LaundryRemoteConfig.Current.InterContainer.maxAfkDuration = 5;
        foreach (int diamonds in new[] { 0, 2 })
        {
            AdsManager.Instance.TryShowingInterstitialAds();
            World.RunUntilWindowsRest();
            Assert.Equal((Popup.State.Showing, false), (PresentPopup.state, IsPlayUninterrupted));
            Assert.EndsWith(diamonds == 0 ? " $250" : " 2", GameManager.Instance.interPopupController.currencyText.Text);
            Settings.Current.Services.Ads.Hanging = hangs;
            var take = Scenes.FindByName("TakeBreak")!.Find<UiButton>()!;
            Press(take);
            take.TryPress(); // twice is once
            World.Run(13); // one that hangs is given up after ten seconds
            Assert.Equal((250, diamonds, true), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IsPlayUninterrupted));
        }
    }

    [Fact]
    public void A_refused_ad_break_pays_nothing_and_the_next_one_comes_in_its_time()
    {
        StartWithAds("watched");
        LaundryRemoteConfig.Current.InterContainer.maxAfkDuration = 2;
        InterstitialHandler.ResetTimer();
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => Clock.TimeScale == 0, 3);
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.Equal((0, true), (IdleInventory.TotalMoney, IsPlayUninterrupted));
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 1);
    }

    /// <summary>Half of the players' time would be gone if a silent service kept the game at a hundredth of its pace.</summary>
    [Theory]
    [InlineData("watched", false, AdBreakPopupCondition.NewPicture)]
    [InlineData("display_failed", false, AdBreakPopupCondition.NewPicture)]
    [InlineData("watched", true, AdBreakPopupCondition.Default)]
    [InlineData(NoAdService, false, AdBreakPopupCondition.None)]
    public void After_an_ad_break_without_a_present_the_game_runs_at_full_speed_again(string answer, bool hangs, AdBreakPopupCondition style)
    {
        StartWithAds(answer);
        LaundryRemoteConfig.Current.adBreakPopupCondition = style;
        LaundryRemoteConfig.Current.InterContainer.interCondition = InterCondition.NonePlatform;
        foreach (int diamonds in new[] { 1, 2 })
        {
            Assert.True(AdsManager.Instance.TryShowingInterstitialAds());
            World.Run(1);
            Assert.Equal(style != AdBreakPopupCondition.None, IsBreakAnnounced());
            Assert.Equal(answer == NoAdService, AdsManager.Instance.TryShowingInterstitialAds()); // one at a time
            Settings.Current.Services.Ads.Hanging = hangs;
            World.Run(5); // longer than it may last
            Assert.Equal((1, true), (Clock.TimeScale, InputManager.Instance.IsPlayerFree));
            var thanks = Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing);
            Assert.Equal(answer != NoAdService, (bool)thanks);
            if (hangs || !thanks) break; // from now on there is none
            Press(thanks.Object.FindInChildren<UiButton>()!);
            World.RunUntilPaid();
            Assert.Equal((diamonds, true), (IdleInventory.TotalDiamond, IsPlayUninterrupted));
            Assert.False(IsBreakAnnounced());
        }
        Assert.True(AdsManager.Instance.TryShowingInterstitialAds());

        static bool IsBreakAnnounced() =>
            Scenes.FindAll<FadingAdAnnouncement>().Exists(screen => screen.container.IsActiveInScene && screen.canvasGroup.Alpha > 0);
    }

    [Fact]
    public void Ad_breaks_come_also_where_a_server_has_ended_all_proposals()
    {
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.purchaseProposalConfigs.isActive = false;
        WalkTheFirstStep();
        PersistManager.Instance.CanShowInter = true;
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 1);
    }

    [Fact]
    public void The_ad_service_hears_whether_the_player_allows_personal_ads()
    {
        StartWithAds("watched");
        Assert.True(OutsideServices.Current.Ads!.ArePersonal);
        var (ads, native) = (OutsideServices.Current.Ads, OutsideServices.Current.NativeSide);
        OutsideServices.Current = new() { Ads = ads, NativeSide = native, Consent = new NeededConsent() };
        Press(MenuManager.Instance.GamePanel.settingsButton);
        World.RunUntilWindowsRest();
        var settings = MenuManager.Instance.SettingsPanel;
        Press(settings.revokeConsentButton.Find<UiButton>()!);
        World.WaitUntil(() => !settings.loadingPanel.closingObj.Active, 3); // the form's own answer
        Press(settings.consentButton.Find<UiButton>()!);
        World.RunUntilWindowsRest();
        ConsentManager.Instance.personalAdsToggle.IsOn = false;
        World.Press(Key.Escape);
        World.WaitUntil(() => !OutsideServices.Current.Ads!.ArePersonal, 1);
        Restart();
        WaitForGame();
        Assert.False(OutsideServices.Current.Ads!.ArePersonal);
        ConsentManager.Instance.OnSettingsClick((int)ConsentDialogType.Gdpr);
        World.RunUntilWindowsRest();
        Assert.False(ConsentManager.Instance.personalAdsToggle.IsOn);
        ConsentManager.Instance.personalAdsToggle.IsOn = true;
        World.Press(Key.Escape);
        World.WaitUntil(() => OutsideServices.Current.Ads!.ArePersonal, 1);
    }

    [Fact]
    public void Ad_breaks_begin_with_the_purchase_that_the_configuration_names()
    {
        StartInLaundry();
        Initialize.AppOpenCount = 2;
        LaundryLesson.Remember();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 45);
        CurrentScene.Unlock(Buildings.ThirdWashingMachine);
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 30);
        RestartAndWalk();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 45);
    }

    /// <summary>
    /// With the button at the screen's rim, which sells it at once, in a window or in a pack, or when it is proposed.
    /// </summary>
    [Theory]
    [InlineData(NoAdsShowingStates.Default)]
    [InlineData(NoAdsShowingStates.Shop, "BuyNoBreaks")]
    [InlineData(NoAdsShowingStates.Bundle, "Buy premium_pack_2")]
    [InlineData(null, "")]
    public void Whoever_has_bought_the_end_of_ad_breaks_sees_none_after_a_restart_either(NoAdsShowingStates? atRim, string button = "")
    {
        StartWithButton();
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        if (atRim is { } way)
        {
            LaundryRemoteConfig.Current.noAdsShowingState = way;
            PressAtRim(ButtonType.NoAds);
            World.RunUntilWindowsRest();
            if (button != "") Press(Scenes.FindByName(button)!.Find<UiButton>()!);
        }
        else
        {
            proposer.ForceShowingProposal("no_ads", "zone");
            Press(proposer.defaultPopup.buyButton);
        }
        World.WaitUntil(() => GameManager.Instance.iapui.popup.state == Popup.State.Showing, 6);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("ThankYou"));
        World.RunUntilWindowsRest();
        AssertAdFree();
        Assert.True(IsPlayUninterrupted);

        World.Dispose();
        StartWithButton();
        AssertAdFree();

        // Usually it comes after ten minutes.
        void StartWithButton()
        {
            Start(GenerousStore);
            World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
            LaundryRemoteConfig.Current.noAdsButtonShowDelay = 0;
            WalkTheFirstStep();
        }

        static void AssertAdFree()
        {
            Assert.False(AdsManager.Instance.TryShowingInterstitialAds());
            Assert.False(GameManager.Instance.iapui.noAdsButton.Active);
        }
    }

    /// <summary>A break may begin with a proposal. Nobody is thanked for a purchase by an ad.</summary>
    [Theory]
    [InlineData(InterCondition.GooglePlay, true)]
    [InlineData(InterCondition.GooglePlay, false)]
    [InlineData(InterCondition.NonePlatform, true)]
    [InlineData(InterCondition.NonePlatform, false)]
    public void Whoever_buys_what_is_proposed_before_an_ad_break_is_spared_that_one(InterCondition presents, bool buys)
    {
        Start(GenerousStore);
        WalkTheFirstStep();
        WaitForDoors();
        Initialize.AppOpenCount = 2;
        PersistManager.Instance.CanShowInter = true;
        var configs = LaundryRemoteConfig.Current;
        configs.InterContainer.interCondition = presents;
        configs.interstitialProposalConfigs.interstitialThreshold = 1;
        configs.interstitialProposalConfigs.prioProposals.Add("ticket_1");
        var window = GameManager.Instance.laundryPurchaseProposer.defaultPopup;
        Assert.True(AdsManager.Instance.TryShowingInterstitialAds());
        World.RunUntilWindowsRest();
        Assert.Equal((Popup.State.Showing, false), (window.state, IsBreak()));
        Press(buys ? window.buyButton : window.closeButton!);
        if (buys)
        {
            World.AssertStays(() => !IsBreak(), 5);
            AdsManager.Instance.TryShowingInterstitialAds();
        }
        World.WaitUntil(IsBreak, 3);

        static bool IsBreak() => PresentPopup.state == Popup.State.Showing || Clock.TimeScale < 1;
    }

    [Fact]
    public void The_button_that_ends_ad_breaks_comes_after_a_while()
    {
        const int delay = 20;
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.noAdsButtonShowDelay = delay;
        WaitForGame();
        var button = GameManager.Instance.iapui.noAdsButton;
        World.AssertStays(() => !button.Active, delay - 5);
        World.WaitUntil(() => button.Active, 6);
    }

    /// <summary>A break that is due waits until nothing else has been open for a while, and nobody is met by one at a door.</summary>
    [Fact]
    public void An_ad_break_waits_for_a_quiet_moment()
    {
        StartWithAds("watched");
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        InterstitialHandler.ActivityHandler.SetDisabled(id: 1); // whoever did this stays behind at the door
        Visit(SceneType.SceneSelection);
        MenuManager.Instance.ClaimPopup.Show();
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 60);
        MenuManager.Instance.ClaimPopup.Claim();
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 5);
        BusinessPurchases.Announce(100);
        World.AssertStays(() => PresentPopup.state == Popup.State.Hidden, 5);
        World.WaitUntil(() => PresentPopup.state == Popup.State.Showing, 20);
    }

    void StartWithAds(string answer)
    {
        string script = answer == NoAdService ? """ "present": false """ : $""" "answers": ["{answer}", "{answer}"] """;
        Start($$"""{ "services": { "ads": { {{script}} } } }""");
        if (answer == NoAdService) World.ExpectError("The service is not there.");
        WalkTheFirstStep();
        WaitForDoors();
        Initialize.AppOpenCount = 2;
        PersistManager.Instance.CanShowInter = true;
    }

    /// <summary>Players must be asked here, so the settings lead to the question.</summary>
    sealed class NeededConsent : IConsent
    {
        public bool IsApplicable => true;

        public bool AllowsAds => true;

        public bool AllowsPersonalAds => true;

        public bool AllowsAnalytics => true;

        public void ShowForm(Action<ServiceAnswer> closed) => closed(new(IsSuccess: true));
    }
}
