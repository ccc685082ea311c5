/*
 * Runs the ad adapter against simulated ads whose script decides whether loading and showing
 * succeed. Each test calls StartAds, which sets up the outside services, initializes the adapter
 * and starts it with a configuration. Then it moves the world's clock and looks at three things:
 * the count of interstitials shown, the answers given to callbacks, and what the presenter was
 * told about banner and rectangle. Since an ad on this presenter closes at once, the waiting times
 * measured are the adapter's own.
 */
using ZandrelApplovinMax;
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The service layer's ads without the game.</summary>
public sealed class AdServiceTests : WorldWithSaves
{
    /// <summary>
    /// Interstitials by the clock, one every 60 seconds. Tests vary it with "with", which copies
    /// the record and leaves this one as it is.
    /// </summary>
    static readonly AdConfig EveryMinute = new() { IsInterstitialAdsEnabled = true, IsInterstitialTimeBased = true, InterstitialFrequency = 60 };

    readonly ServiceScript _script = new();
    readonly AdScreen _screen = new();
    /// <summary>
    /// Counts interstitials only, whether they came by the clock or were asked for. StartAds hooks
    /// it up.
    /// </summary>
    int _shownCount;

    static ApplovinMaxAdapter Adapter => ApplovinMaxAdapter.Instance;

    [Fact]
    public void Ads_that_come_by_themselves_keep_their_pause()
    {
        StartAds(EveryMinute);
        World.AssertStays(() => _shownCount == 0, 60);
        World.WaitUntil(() => _shownCount == 1, 11); // none was loaded, so it looks again after ten seconds
        // Two seconds short of the pause nothing may come, and the next three seconds have to
        // bring the second ad.
        World.AssertStays(() => _shownCount == 1, 58);
        World.WaitUntil(() => _shownCount == 2, 3);
    }

    [Fact]
    public void While_ads_are_held_back_none_comes_and_their_pause_does_not_run()
    {
        StartAds(EveryMinute with { IsLoadAdsOnStart = true });
        World.Run(30);
        // 30 of the 60 seconds have passed here. The 100 seconds held back don't count, so 29 more
        // make 59 and still bring nothing. The ad is due one second later.
        Adapter.PauseInterstitialTimer();
        World.AssertStays(() => _shownCount == 0, 100);
        Adapter.ResumeInterstitialTimer();
        World.AssertStays(() => _shownCount == 0, 29);
        World.WaitUntil(() => _shownCount == 1, 2);
    }

    [Fact]
    public void An_ad_that_the_game_shows_begins_the_pause_anew()
    {
        StartAds(EveryMinute with { IsLoadAdsOnStart = true });
        World.Run(40);
        bool? isShown = null;
        // Shown 40 seconds into the pause. Had the pause run on, the next ad would come after some
        // 20 seconds, well within the 58 that have to stay quiet.
        Adapter.ShowInterstitialAd(shown => isShown = shown);
        World.WaitUntil(() => isShown == true, 1);
        World.AssertStays(() => _shownCount == 1, 58);
    }

    [Fact]
    public void Whoever_has_bought_ads_off_sees_none()
    {
        StartAds(EveryMinute with { IsLoadAdsOnStart = true });
        World.Step(5); // by then one is loaded
        // Started a second time, now with ads off, so the ad already loaded must not be offered
        // any more either.
        Adapter.StartWith(EveryMinute with { IsAdsOff = true });
        World.AssertStays(() => _shownCount == 0 && !Adapter.IsInterstitialAdReady, 100);
        bool? isShown = null;
        Adapter.ShowInterstitialAd(shown => isShown = shown);
        // A null would fail here too, so the callback has to have answered by the time the call
        // returns.
        Assert.False(isShown);
    }

    [Fact]
    public void Ads_that_cannot_be_loaded_are_asked_for_ever_more_rarely()
    {
        int refusals = 0;
        _script.Failing = true;
        StartAds(new() { IsRewardedAdsEnabled = true });
        // Hooked up after StartAds, which creates the ads object, and before the first request, so
        // that no refusal is missed.
        OutsideServices.Current.Ads!.Rewarded.LoadFailed += _ => refusals++;
        Adapter.LoadRewardedAd();
        // Added up, the requests fall at 0, 2, 6, 14 and 30 seconds, which makes five within 31.
        World.Run(31); // at once and after 2, 4, 8 and 16 seconds more
        Assert.Equal(5, refusals);
    }

    [Fact]
    public void An_ad_that_is_there_again_after_a_while_can_be_watched()
    {
        var answers = new List<bool>();
        _script.Failing = true;
        StartAds(new() { IsRewardedAdsEnabled = true });
        Adapter.LoadRewardedAd();
        Adapter.ShowRewardedAd(answers.Add);
        // With nothing loaded the answer is no, and it comes at once rather than after a later
        // load.
        Assert.Equal([false], answers);

        _script.Failing = false;
        // The failed request is repeated by itself after two seconds, so the test doesn't ask
        // again.
        World.WaitUntil(() => Adapter.IsRewardedAdReady, 3);
        Adapter.ShowRewardedAd(answers.Add);
        // Stays on past the time at which a waiting ad is given up, to see that no callback is
        // answered twice.
        World.AssertStays(() => answers.Count <= 2, 11); // it would be given up by then
        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void After_an_ad_that_could_not_be_shown_there_is_another_one()
    {
        StartAds(new() { IsRewardedAdsEnabled = true, IsLoadAdsOnStart = true });
        World.WaitUntil(() => Adapter.IsRewardedAdReady, 1);
        _script.Answers = ["display_failed"];
        bool? isShown = null;
        Adapter.ShowRewardedAd(shown => isShown = shown);
        // Both have to hold: the caller hears that nothing was shown, and a new ad is loaded
        // without anybody asking.
        World.WaitUntil(() => isShown == false && Adapter.IsRewardedAdReady, 5);
    }

    [Fact]
    public void Small_ads_come_and_go_each_for_itself()
    {
        StartAds(new() { IsBannerAdsEnabled = true, IsMRecAdsEnabled = true });
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        Assert.Equal((true, true), (_screen.HasBanner, _screen.HasRectangle));
        Adapter.HideBannerAd();
        Assert.Equal((false, true), (_screen.HasBanner, _screen.HasRectangle));
        Adapter.HideMRecAd();
        Assert.False(_screen.HasRectangle);
        // Hiding is not final: the banner comes back when it is shown again, unlike after
        // DestroyBannerAd.
        Adapter.ShowBannerAd();
        Assert.True(_screen.HasBanner);
    }

    [Fact]
    public void Small_ads_that_were_destroyed_stay_away()
    {
        StartAds(new() { IsBannerAdsEnabled = true, IsMRecAdsEnabled = true });
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        Adapter.DestroyBannerAd();
        Adapter.DestroyMRecAd();
        Assert.Equal((false, false), (_screen.HasBanner, _screen.HasRectangle));
        // Asking again after the destruction must bring neither back.
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        Assert.Equal((false, false), (_screen.HasBanner, _screen.HasRectangle));
    }

    [Fact]
    public void A_kind_of_ad_that_has_no_id_in_the_settings_never_shows()
    {
        var settings = ZandrelSettings.Instance;
        settings.applovinMaxAndroidInterstitialAdUnitId = settings.applovinMaxAndroidRewardedAdUnitId = "";
        settings.applovinMaxAndroidBannerAdUnitId = settings.applovinMaxAndroidMRecAdUnitId = " ";
        // All kinds are switched on and loaded at the start, so that only the ids can be what
        // keeps them away.
        StartAds(new()
        {
            IsInterstitialAdsEnabled = true, IsRewardedAdsEnabled = true, IsBannerAdsEnabled = true, IsMRecAdsEnabled = true, IsLoadAdsOnStart = true,
        });
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        World.AssertStays(() => !Adapter.IsInterstitialAdReady && !Adapter.IsRewardedAdReady && !_screen.HasBanner && !_screen.HasRectangle, 1);
    }

    /// <summary>
    /// Replaces the outside services and waits until the adapter is ready. Failing is lifted
    /// meanwhile, so that the start itself succeeds, and put back at the end. A test that wants
    /// failing loads therefore sets it before the call and asks for its ad afterwards.
    /// </summary>
    void StartAds(AdConfig config)
    {
        bool isFailing = _script.Failing;
        _script.Failing = false;
        OutsideServices.Current = new() { Ads = new SimulatedAds(_script) { Presenter = _screen } };
        OutsideServices.Current.Ads.Interstitial.Displayed += () => _shownCount++;
        Adapter.Initialize(null, null);
        Adapter.StartWith(config);
        World.WaitUntil(() => Adapter.IsInitialized, 1);
        _script.Failing = isFailing;
    }

    sealed class AdScreen : IAdPresenter
    {
        public bool HasBanner { get; private set; }

        public bool HasRectangle { get; private set; }

        /// <summary>
        /// Closes at once with true, whatever the length, so an ad takes no time on the test's
        /// clock.
        /// </summary>
        public void Show(float seconds, bool hasReward, Action clicked, Action<bool> closed) => closed(true);

        public void SetBanner(bool isShown, Action clicked) => HasBanner = isShown;

        public void SetRectangle(bool isShown, Action clicked) => HasRectangle = isShown;
    }
}
