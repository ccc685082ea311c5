/*
 * Runs the game and checks that the player's consent answers reach the ad service, the consent
 * dialog and the settings window. The tests start the game through helpers inherited from GameRun,
 * answer through the dialog's toggle, and read the effect from OutsideServices.Current.
 * AllowPersonalAds builds on AskAboutPersonalAds, which leaves the dialog open so that its toggle
 * can be read as well as set. NeededConsent stands in for the platform's consent where the
 * questions must be asked.
 */
namespace Quenvar.Tests;

/// <summary>A player decides what others learn of him.</summary>
public sealed class ConsentTests : GameRun
{
    static bool AreAdsPersonal => OutsideServices.Current.Ads!.ArePersonal;

    [Theory]
    [InlineData("zandrel")]
    [InlineData("tournament")]
    public void The_first_start_with_a_server_says_what_it_is_told_and_Escape_closes_that(string server)
    {
        // Two dollar signs keep single braces as JSON, while {{server}} is filled in: "zandrel"
        // gives { "zandrel": { "address": ... } }.
        Start($$"""{ "{{server}}": { "address": "http://localhost:9" } }""");
        WaitForPrivacyPage();
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
        Assert.False(ConsentManager.Instance.IsShowing);
    }

    [Fact]
    public void Ads_are_personal_for_as_long_as_the_player_allows_it()
    {
        StartInLaundry();
        Assert.True(AreAdsPersonal);
        AllowPersonalAds(false);
        Assert.False(AreAdsPersonal);
        AllowPersonalAds(true);
        Assert.True(AreAdsPersonal);
    }

    [Fact]
    public void Who_has_forbidden_personal_ads_gets_none_the_next_day_either()
    {
        StartInLaundry();
        AllowPersonalAds(false);
        Restart();
        WaitForGame();
        // The refusal must outlive the restart in two places: in the ad service before any dialog
        // opens, and in the toggle once it does.
        Assert.False(AreAdsPersonal);
        AskAboutPersonalAds();
        Assert.False(ConsentManager.Instance.personalAdsToggle.IsOn);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_settings_lead_to_the_questions_of_consent_only_where_they_must_be_asked(bool isNeeded)
    {
        StartInLaundry();
        // NativeSide is carried over from the running services, and the exchange comes before the
        // settings open, because they decide then which buttons to show.
        if (isNeeded) OutsideServices.Current = new() { NativeSide = OutsideServices.Current.NativeSide, Consent = new NeededConsent() };
        Press(MenuManager.Instance.GamePanel.settingsButton);
        World.RunUntilWindowsRest();
        var settings = MenuManager.Instance.SettingsPanel;
        Assert.Equal((isNeeded, isNeeded), (settings.consentButton.Active, settings.revokeConsentButton.Active));
        if (!isNeeded) return;
        Press(settings.revokeConsentButton.Find<UiButton>()!);
        World.WaitUntil(() => !settings.loadingPanel.closingObj.Active, 3); // the form's own answer
        Press(settings.consentButton.Find<UiButton>()!);
        Assert.True(ConsentManager.Instance.IsShowing);
    }

    void AllowPersonalAds(bool isAllowed)
    {
        AskAboutPersonalAds();
        ConsentManager.Instance.personalAdsToggle.IsOn = isAllowed;
        // The toggle is set while the dialog is open; Escape then closes it, so that callers can
        // check the ads with no window left.
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
    }

    void AskAboutPersonalAds()
    {
        ConsentManager.Instance.OnSettingsClick((int)ConsentDialogType.Gdpr);
        World.RunUntilWindowsRest();
    }

    /// <summary>Players must be asked here, so the settings lead to the question.</summary>
    sealed class NeededConsent : IConsent
    {
        public bool IsApplicable => true;

        public bool AllowsAds => true;

        public bool AllowsPersonalAds => true;

        public bool AllowsAnalytics => true;

        /// <summary>
        /// Answers before it returns, so the wait for the loading panel depends on no real form.
        /// </summary>
        public void ShowForm(Action<ServiceAnswer> closed) => closed(new(IsSuccess: true));
    }
}
