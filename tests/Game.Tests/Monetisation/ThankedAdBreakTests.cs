/*
 * Runs ad breaks from the announcement to the thanks and checks that speed and control come back
 * to the player. TryShowingInterstitialAds starts a break and says whether it did;
 * StartWithoutPresents sets the style and the ad's answer, and SitThroughBreak carries a break on
 * until the thanks can be pressed. IsAnnounced and Thanks search the scenes at each call, so they
 * can be polled while the world runs. Clock.TimeScale tells the state of the game: below 1 during
 * the ad, 1 in play and 0 when paused.
 */
namespace Quenvar.Tests;

/// <summary>Breaks that come without a present: they are announced, and afterwards whoever sat through them is thanked.</summary>
public sealed class ThankedAdBreakTests : AdBreakRun
{
    static bool IsAnnounced => Scenes.FindAll<FadingAdAnnouncement>().Exists(screen => screen.container.IsActiveInScene);

    /// <summary>
    /// Takes the first popup that is showing, whichever it is, so a test must not have another one
    /// open.
    /// </summary>
    static Popup? Thanks => Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing);

    /// <summary>Half of the players' time would be gone if a silent service kept the game at a hundredth of its pace.</summary>
    [Theory]
    [InlineData("watched", false)]
    [InlineData("watched", true)]
    [InlineData("display_failed", false)]
    public void After_an_ad_break_the_game_runs_at_full_speed_again_whatever_the_ad_does(string answer, bool hangs)
    {
        StartWithoutPresents(AdBreakPopupCondition.NewPicture, answer);
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => Clock.TimeScale < 1, 3);
        // The service falls silent only after the game has slowed down, so the silence hits the
        // middle of the break.
        Settings.Current.Services.Ads.Hanging = hangs;
        // Speed and control must both be back within four seconds, whether the ad answers, fails
        // or hangs.
        World.WaitUntil(() => Clock.TimeScale == 1 && InputManager.Instance.IsPlayerFree, 4);
    }

    [Theory]
    [InlineData(AdBreakPopupCondition.NewPicture)]
    [InlineData(AdBreakPopupCondition.Default)]
    public void Whoever_sits_through_an_ad_break_is_thanked_with_a_diamond_each_time(AdBreakPopupCondition style)
    {
        StartWithoutPresents(style);
        // The second round shows that a finished break leaves nothing behind that blocks another;
        // the diamonds add up to 1 and then 2.
        foreach (int diamonds in new[] { 1, 2 })
        {
            SitThroughBreak();
            Press(Thanks!.Object.FindInChildren<UiButton>()!);
            World.RunUntilPaid();
            Assert.Equal((diamonds, true), (IdleInventory.TotalDiamond, IsPlayUninterrupted));
        }
    }

    [Theory]
    [InlineData(AdBreakPopupCondition.NewPicture, true)]
    [InlineData(AdBreakPopupCondition.Default, true)]
    [InlineData(AdBreakPopupCondition.None, false)]
    public void An_ad_break_is_announced_unless_the_configuration_wants_it_otherwise(AdBreakPopupCondition style, bool isAnnounced)
    {
        StartWithoutPresents(style);
        AdsManager.Instance.TryShowingInterstitialAds();
        // RunUntil returns whether the announcement came within a second, so one line checks its
        // presence and its absence.
        Assert.Equal(isAnnounced, World.RunUntil(() => IsAnnounced, 1));
        // A break without an announcement must end with the thanks as well.
        World.WaitUntil(() => Thanks && !IsAnnounced, 8);
    }

    /// <summary>The announcement would lie on the greeting, which stops time.</summary>
    [Fact]
    public void Whoever_has_touched_nothing_for_long_is_not_greeted_during_a_break()
    {
        StartWithoutPresents(AdBreakPopupCondition.Default);
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(static () => IsAnnounced, 1);
        // The idle limit drops to half a second while the announcement is on the screen, so the
        // greeting would fall due during the break.
        LaundryRemoteConfig.Current.AfkControllerContainer = new() { afkControlDuration = 0.5f, afkControlCondition = AfkControlConditions.EveryOne };
        Scenes.Create("Idling").Add<AfkController>();
        // A greeting that stopped time would keep the break from reaching its thanks within these
        // eight seconds.
        World.WaitUntil(static () => Thanks && !IsAnnounced, 8);
    }

    [Fact]
    public void Ad_breaks_come_one_at_a_time()
    {
        StartWithoutPresents(AdBreakPopupCondition.NewPicture);
        Assert.True(AdsManager.Instance.TryShowingInterstitialAds());
        // The first break is still running, so this one is refused; as soon as the thanks are on
        // the screen, another is accepted.
        Assert.False(AdsManager.Instance.TryShowingInterstitialAds());
        World.WaitUntil(() => Thanks, 8);
        Assert.True(AdsManager.Instance.TryShowingInterstitialAds());
    }

    [Fact]
    public void A_game_that_is_paused_during_an_ad_break_stays_so()
    {
        StartWithoutPresents(AdBreakPopupCondition.None);
        Settings.Current.Services.Ads.Hanging = true;
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => Clock.TimeScale < 1, 3);
        GamePause.Stop();
        // A silent break gives the game its speed back within four seconds, as the first test
        // demands. Five seconds of pause outlast that, and the scale must still be 0.
        World.AssertStays(() => Clock.TimeScale == 0, 5);
    }

    [Fact]
    public void A_break_that_found_no_ad_lets_the_next_one_have_its()
    {
        StartWithoutPresents(AdBreakPopupCondition.None);
        // Even with no ad to show, the break has to run through to its thanks.
        Settings.Current.Services.Ads.Failing = true;
        SitThroughBreak();
        Press(Thanks!.Object.FindInChildren<UiButton>()!);
        World.RunUntilPaid();
        // This try still meets a failing service and leaves no ad ready; the one after the service
        // has recovered must end with an ad ready.
        AdsManager.Instance.TryShowingInterstitialAds();
        Assert.False(AdsManager.Instance.IsInterstitialAdsReady);
        Settings.Current.Services.Ads.Failing = false;
        AdsManager.Instance.TryShowingInterstitialAds();
        World.RunUntilWindowsRest();
        Assert.True(AdsManager.Instance.IsInterstitialAdsReady);
    }

    [Fact]
    public void Where_there_is_no_ad_the_game_goes_on_without_a_break()
    {
        StartWithoutPresents(AdBreakPopupCondition.NewPicture, NoAdService);
        AdsManager.Instance.TryShowingInterstitialAds();
        // Six seconds are watched, so that a break or an announcement that starts late is noticed
        // too.
        World.AssertStays(() => IsPlayUninterrupted && !IsAnnounced, 6);
    }

    /// <summary>
    /// The configuration is changed after the start, so a test must call this before it asks for a
    /// break. NonePlatform is what leaves the presents out.
    /// </summary>
    void StartWithoutPresents(AdBreakPopupCondition style, string answer = "watched")
    {
        StartWithAds(answer);
        LaundryRemoteConfig.Current.adBreakPopupCondition = style;
        LaundryRemoteConfig.Current.InterContainer.interCondition = InterCondition.NonePlatform;
    }

    /// <summary>
    /// A break must be possible at this moment, or the first assertion fails. The thanks are left
    /// open, and pressing them is up to the caller.
    /// </summary>
    void SitThroughBreak()
    {
        Assert.True(AdsManager.Instance.TryShowingInterstitialAds());
        World.WaitUntil(() => Thanks, 8);
        World.Run(3); // until its button can be pressed
    }
}
