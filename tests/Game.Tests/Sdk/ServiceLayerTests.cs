/*
 * Checks how the game gets on with the services around it: network, advertisements, purchases,
 * consent, analytics and a disk that refuses writes. Tests choose the services either in the JSON
 * given to the start or, once the game runs, by replacing OutsideServices.Current.
 * LoseRequiredConnection and RestoreConnection form a pair, the second relying on the simulated
 * network that the first has set up.
 */
using ZandrelSDK;

namespace Quenvar.Tests;

public sealed class ServiceLayerTests : GameRun
{
    static bool IsOfflineScreenShown => ZandrelUI.Instance.OfflineView.panel.Active;

    [Fact]
    public void If_a_connection_is_required_a_screen_covers_the_game_until_it_is_back()
    {
        LoseRequiredConnection();
        World.Tap("TryAgain");
        // The network is still gone, so trying again must end with the screen shown. The wait
        // allows for a moment in which it is hidden.
        World.WaitUntil(() => IsOfflineScreenShown, 5);
        RestoreConnection();
        Assert.False(IsOfflineScreenShown);
    }

    [Fact]
    public void A_required_connection_is_told_once_when_it_goes_and_when_it_comes()
    {
        var heard = new List<bool>();
        LoseRequiredConnection(heard.Add);
        RestoreConnection();
        World.Run(5); // it would say so again by then
        Assert.Equal([false, true], heard);
    }

    [Fact]
    public void Without_its_key_a_service_is_gone_and_the_game_goes_on()
    {
        Start("""
            { "zandrel": { "applovinMaxSdkKey": "", "adjustAndroidAppToken": "", "facebookAppId": "", "address": "http://example.com" },
              "configurationAddress": "http://example.com", "services": { "store": { "answers": ["done"] } } }
            """);
        // Both errors are announced before the walk, during which they are expected to be logged.
        World.ExpectError("There is no key for advertisements");
        World.ExpectError("There is no app token for attribution");
        WalkTheFirstStep();
        World.AssertStays(() => !Zandrel.ApplovinMaxAdapter.IsAlive(), 10);
        // Both settings above name an http address on example.com, and both count as no address at
        // all.
        Assert.Equal((false, ""), (Zandrel.Settings.HasServer, Settings.Current.ConfigurationAddress));
        IAPManager.Instance.Purchase(IAPProducts.NoAds, "shop", IAPTriggerEventKeys.Offer, null);
        // The purchase is scripted to succeed, which shows that the shop works though
        // advertisements and attribution are missing.
        World.WaitUntil(() => AdsManager.Instance.IsAdsOff && !Zandrel.IAPAdapter!.HasOngoingPurchaseProcess, 2);
    }

    /// <summary>
    /// The system is asked only in the first case: the second has a scripted network, and the
    /// address of the third is the machine itself.
    /// </summary>
    [Theory]
    [InlineData("https://laundry.invalid", "false", true)]
    [InlineData("https://laundry.invalid", "true", false)]
    [InlineData("http://127.0.0.1:9", "false", false)]
    public void Only_where_a_server_is_far_away_the_system_is_asked_about_the_network(string address, string isScriptedAsLost, bool isAsked)
    {
        Start($$"""{ "configurationAddress": "{{address}}", "services": { "reachability": { "failing": {{isScriptedAsLost}} } } }""");
        Assert.Equal(isAsked, OutsideServices.Current.Reachability is SystemReachability);
    }

    [Fact]
    public void The_service_layer_starts_on_a_full_disk()
    {
        Start();
        bool hasStarted = false;
        ZandrelCallbacks.OnSDKInitialized += () => hasStarted = true;
        // Fails each write step below the data folder only, so files elsewhere can still be
        // written.
        AtomicFiles.OnWriteStep = (path, _) =>
        {
            if (path.StartsWith(FileUtils.DataFolder)) throw new IOException("The disk is full");
        };
        World.WaitUntil(() => hasStarted, 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_settings_wait_for_the_consent_form_and_go_on_however_it_ends(bool isFilledIn)
    {
        StartInLaundry();
        var form = OfferConsentForm();
        Press(MenuManager.Instance.GamePanel.settingsButton);
        World.RunUntilWindowsRest();
        var settings = MenuManager.Instance.SettingsPanel;
        Press(settings.revokeConsentButton.Find<UiButton>()!);
        // The form answers only when the test calls Close, so the panel must stay for as long as
        // that takes.
        World.AssertStays(() => settings.loadingPanel.closingObj.Active, 3);
        // The panel has to catch the pointer, or the settings beneath could be pressed while the
        // form is open.
        Assert.Equal((true, true), (settings.loadingPanel.canvasGroup.TakesPointer, settings.loadingPanel.canvasGroup.IsInteractable));
        // Close is set only once ShowForm was called, so this line also relies on the button
        // having opened the form.
        form.Close!(new(isFilledIn));
        World.WaitUntil(() => !settings.loadingPanel.closingObj.Active, 2);
    }

    [Fact]
    public void Why_the_consent_form_did_not_come_is_told()
    {
        StartAndWalk();
        var form = OfferConsentForm();
        CmpError? error = null;
        CmpService.Instance.ShowCmp(told => error = told);
        // A failed form is reported as FormUnavailable, with the text of the service passed on
        // unchanged.
        form.Close!(new(IsSuccess: false, "It is away"));
        World.WaitUntil(() => error is not null, 1);
        Assert.Equal((CmpError.ErrorCode.FormUnavailable, "It is away"), (error!.Code, error.Message));
    }

    [Theory]
    [InlineData(true, "granted")]
    [InlineData(false, "denied")]
    public void Analytics_hear_whether_the_player_lets_them_count(bool isAllowed, string told)
    {
        StartAndWalk();
        // Must be set before the properties are updated, because the update is what passes the
        // choice on to the analytics.
        OfferConsentForm().AllowsAnalytics = isAllowed;
        ZandrelFirebase.FirebaseAdapter.Instance.UpdateUserProperties();
        Assert.Equal(told, ((SimulatedEventSink)OutsideServices.Current.Analytics!).Properties["analytics_storage"]);
    }

    static ConsentForm OfferConsentForm()
    {
        var form = new ConsentForm();
        var usual = OutsideServices.Current;
        // The services are replaced as a whole, so those still needed are copied from the set in
        // use. The game must therefore have started before this is called.
        OutsideServices.Current = new() { Ads = usual.Ads, Analytics = usual.Analytics, NativeSide = usual.NativeSide, Consent = form };
        return form;
    }

    void LoseRequiredConnection(Action<bool>? hear = null)
    {
        StartAndWalk("""{ "services": { "reachability": { "failing": true } } }""");
        // Added before StartWith so that the first report of the loss is heard. Adding null does
        // nothing, so callers may leave the listener out.
        OfflinePlay.OnNetworkStatusChanged += hear;
        OfflinePlay.Instance.StartWith(new(IsOfflinePlayEnabled: false, 2, "NO CONNECTION", ""));
        World.Step(2);
        Assert.True(IsOfflineScreenShown);
    }

    /// <summary>
    /// The cast needs the simulated network of LoseRequiredConnection. The tap makes the game look
    /// again, and the steps give the screen time to go.
    /// </summary>
    void RestoreConnection()
    {
        ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = NetworkKind.LocalNetwork;
        World.Tap("TryAgain");
        World.Step(5);
    }

    sealed class ConsentForm : IConsent
    {
        public Action<ServiceAnswer>? Close { get; private set; }

        public bool IsApplicable => true;

        public bool AllowsAds => true;

        public bool AllowsPersonalAds => true;

        public bool AllowsAnalytics { get; set; } = true;

        public void ShowForm(Action<ServiceAnswer> closed) => Close = closed;
    }
}
