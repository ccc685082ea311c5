using ZandrelApplovinMax;
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The service layer's ads without the game.</summary>
public sealed class AdServiceTests : WorldWithSaves
{
    readonly ServiceScript _script = new();
    int _shownCount;

    static ApplovinMaxAdapter Adapter => ApplovinMaxAdapter.Instance;

    [Fact]
    public void Ads_that_come_by_themselves_keep_their_pause_and_stay_away_while_they_are_held_or_off()
    {
        var everyMinute = new AdConfig { IsInterstitialAdsEnabled = true, IsInterstitialTimeBased = true, InterstitialFrequency = 60 };
        StartAds(everyMinute);
        World.AssertStays(() => _shownCount == 0, 60);
        World.WaitUntil(() => _shownCount == 1, 11); // none was loaded, so it looks again after ten seconds
        World.AssertStays(() => _shownCount == 1, 58);
        World.WaitUntil(() => _shownCount == 2, 3);

        Adapter.PauseInterstitialTimer();
        World.AssertStays(() => _shownCount == 2, 100);
        Adapter.ResumeInterstitialTimer();
        World.WaitUntil(() => _shownCount == 3, 61);
        bool? isShown = null;
        World.Step(5); // by then the next one is loaded
        World.Run(40);
        Adapter.ShowInterstitialAd(shown => isShown = shown);
        World.WaitUntil(() => isShown == true, 1);
        World.AssertStays(() => _shownCount == 4, 58);

        Adapter.StartWith(everyMinute with { IsAdsOff = true });
        World.AssertStays(() => _shownCount == 4 && !Adapter.IsInterstitialAdReady, 100);
        Adapter.ShowInterstitialAd(shown => isShown = shown);
        Assert.False(isShown);
    }

    [Fact]
    public void Ads_that_cannot_be_loaded_are_asked_for_ever_more_rarely_and_come_back()
    {
        _script.Failing = true;
        int refusals = 0, readyCount = 0;
        var answers = new List<bool>();
        StartAds(new() { IsRewardedAdsEnabled = true });
        Adapter.OnRewardedAdReady += () => readyCount++;
        OutsideServices.Current.Ads!.Rewarded.LoadFailed += _ => refusals++;
        Adapter.LoadRewardedAd();
        World.Run(31); // at once and after 2, 4, 8 and 16 seconds more
        Assert.Equal(5, refusals);
        Adapter.ShowRewardedAd(answers.Add);
        Assert.Equal([false], answers);

        _script.Failing = false;
        World.WaitUntil(() => readyCount == 1, 33);
        Adapter.ShowRewardedAd(answers.Add);
        World.AssertStays(() => answers.Count <= 2, 11); // it would be given up by then
        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void Small_ads_come_and_go_and_once_they_are_destroyed_they_stay_away()
    {
        var screen = new AdScreen();
        StartAds(new() { IsBannerAdsEnabled = true, IsMRecAdsEnabled = true }, screen);
        Show();
        Adapter.HideBannerAd();
        Assert.Equal((false, true), (screen.HasBanner, screen.HasRectangle));
        Adapter.HideMRecAd();
        Assert.False(screen.HasRectangle);
        Show();
        Adapter.DestroyBannerAd();
        Adapter.DestroyMRecAd();
        Assert.Equal((false, false), (screen.HasBanner, screen.HasRectangle));
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        Assert.Equal((false, false), (screen.HasBanner, screen.HasRectangle));

        void Show()
        {
            Adapter.ShowBannerAd();
            Adapter.ShowMRecAd();
            Assert.Equal((true, true), (screen.HasBanner, screen.HasRectangle));
        }
    }

    [Fact]
    public void A_kind_of_ad_that_has_no_id_in_the_settings_never_shows()
    {
        var settings = ZandrelSettings.Instance;
        settings.applovinMaxAndroidInterstitialAdUnitId = settings.applovinMaxAndroidRewardedAdUnitId = "";
        settings.applovinMaxAndroidBannerAdUnitId = settings.applovinMaxAndroidMRecAdUnitId = " ";
        var screen = new AdScreen();
        StartAds(new()
        {
            IsInterstitialAdsEnabled = true, IsRewardedAdsEnabled = true, IsBannerAdsEnabled = true, IsMRecAdsEnabled = true, IsLoadAdsOnStart = true,
        }, screen);
        Adapter.ShowBannerAd();
        Adapter.ShowMRecAd();
        World.AssertStays(() => !Adapter.IsInterstitialAdReady && !Adapter.IsRewardedAdReady && !screen.HasBanner && !screen.HasRectangle, 1);
    }

    void StartAds(AdConfig config, IAdPresenter? presenter = null)
    {
        bool isFailing = _script.Failing;
        _script.Failing = false;
        OutsideServices.Current = new() { Ads = new SimulatedAds(_script) { Presenter = presenter } };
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

        public void Show(float seconds, bool hasReward, Action clicked, Action<bool> closed) => closed(true);

        public void SetBanner(bool isShown, Action clicked) => HasBanner = isShown;

        public void SetRectangle(bool isShown, Action clicked) => HasRectangle = isShown;
    }
}
