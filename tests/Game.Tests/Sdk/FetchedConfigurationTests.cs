/*
 * Lets a server send configuration values and checks what the running game makes of them.
 * Server.Prices has to be set before WalkWithServer or RestartWithServer, because the values are
 * fetched while the game starts. The tests then look either at the configuration itself or at what
 * depends on it: windows, ads, the banner, tournaments and the notice of a lost connection.
 */
namespace Quenvar.Tests;

/// <summary>Prices and switches that a server sends at the start.</summary>
public sealed class FetchedConfigurationTests : ServerRun
{
    const string MachineId = "washing_machine_1";

    static bool HasBanner => Scenes.FindByName("Banner");

    /// <summary>
    /// The highest cost among all levels of all properties of this machine. A level without a cost
    /// counts as 0.
    /// </summary>
    static int DearestLevel =>
        LaundryRemoteConfig.Current.buildings[MachineId].Values.SelectMany(levels => levels.Values).Max(level => (int)(level.Cost ?? 0));

    [Fact]
    public void A_fetched_price_replaces_its_own_alone()
    {
        WalkWithServer();
        // A first run tells what is shipped. One more than the dearest level is then sure to be
        // the highest, so DearestLevel shows whether the fetched price has arrived.
        int shipped = DearestLevel, others = LaundryRemoteConfig.Current.buildings.Count;
        Server.Prices = $$$"""
            { "building_{{{MachineId}}}_produce_duration": { "lvl_1": { "cost": {{{shipped + 1}}} } }, "rail_speed": null }
            """;
        RestartWithServer();
        // An equal number of buildings shows that the fetched one did not push out the rest of the
        // table.
        Assert.Equal((shipped + 1, others), (DearestLevel, LaundryRemoteConfig.Current.buildings.Count));
    }

    [Fact]
    public void A_fetched_value_of_a_wrong_kind_is_left_as_it_ships_and_the_others_count()
    {
        // The texts for a number and for a table, and the 7 where a table belongs, are of the
        // wrong kind. The banner's switch and the premium user are well formed and have to arrive
        // all the same.
        Server.Prices = $$$"""
            { "inter_freq": "often", "item_prices": "null", "building_{{{MachineId}}}_buy": 7, "remove_banner": false,
              "character_worker_dirty_hire": 7,
              "premium_users": [{ "Key": "me", "Value": "id-1" }] }
            """;
        WalkWithServer();
        var configs = LaundryRemoteConfig.Current;
        Assert.Equal((600, 3, false, "id-1"),
            (configs.InterstitialFrequency, configs.itemPrices["shoe_1_clean"], configs.removeBanner, configs.PremiumUsers!["me"]));
        // The 7 must not have removed or replaced the shipped entries for buying and hiring.
        Assert.True(configs.buildings[MachineId].ContainsKey(IdleRemotePropertyType.Buy));
        Assert.True(configs.characters["worker_dirty"].ContainsKey(IdleRemotePropertyType.Hire));
    }

    [Fact]
    public void Windows_that_propose_an_offer_promise_what_is_fetched()
    {
        // The table is sent whole, with only the one offer changed.
        var offers = Products.Offers.ToDictionary(static offer => offer.Key, static offer => offer.RemoteItem);
        offers["diamond_1"].Value = 42;
        Server.Prices = $$"""{ "shop_offers": {{ConfigurationJson.Write(offers)}} }""";
        WalkWithServer();
        var windows = GameManager.Instance.laundryPurchaseProposer.proposePopUpSettings.proposalContainer;
        // The text is looked for in all windows, so the test doesn't depend on which of them
        // proposes the diamonds.
        Assert.Contains("42 diamonds", windows.SelectMany(static window => window.descriptions).Select(static line => line.text));
    }

    [Fact]
    public void Fetched_switches_decide_which_ads_there_are()
    {
        Server.Prices = """
            { "inter_time_based": true, "inter_freq": 77, "inter_enabled": false, "rewarded_enabled": false, "mrec_enabled": true,
              "load_ads_start": false }
            """;
        WalkWithServer();
        // The configuration with which the game started the adapter, so the switches are checked
        // where they take effect.
        var ads = ZandrelApplovinMax.ApplovinMaxAdapter.Instance.StarterConfig;
        Assert.Equal((true, 77, false, false, true, false), (ads.IsInterstitialTimeBased, ads.InterstitialFrequency,
            ads.IsInterstitialAdsEnabled, ads.IsRewardedAdsEnabled, ads.IsMRecAdsEnabled, ads.IsLoadAdsOnStart));
    }

    /// <summary>Real services take some seconds to start, as the game does.</summary>
    [Theory, InlineData(0), InlineData(2)]
    public void Ads_that_are_not_loaded_while_the_game_starts_can_be_watched_in_it(int delaySeconds)
    {
        Server.Prices = """{ "load_ads_start": false }""";
        WalkWithServer($$"""{ "ads": { "delaySeconds": {{delaySeconds}} } }""");
        // Nobody asks for an ad here: with loading at the start switched off, the game has to load
        // one later by itself, even if the service is late.
        World.WaitUntil(() => AdsManager.Instance.IsRewardedAdsReady, 5);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_banner_shows_unless_a_switch_removes_it(bool isWanted)
    {
        OpenWithBanner(isWanted);
        Assert.Equal(isWanted, HasBanner);
    }

    [Fact]
    public void The_banners_button_is_out_of_the_way_while_the_shop_is_open()
    {
        OpenWithBanner();
        var shop = IapController.Instance.IAPShop;
        shop.Open();
        World.RunUntilWindowsRest();
        // The banner's button has to be gone only for as long as the shop is open. Pressing it at
        // the end shows that it is back.
        Assert.False(AdsManager.Instance.bannerButton.button.Object.IsActiveInScene);
        shop.Close();
        World.RunUntilWindowsRest();
        Press(AdsManager.Instance.bannerButton.button);
    }

    [Fact]
    public void A_banner_that_was_bought_off_is_gone_for_good()
    {
        OpenWithBanner();
        var button = AdsManager.Instance.bannerButton.button;
        Press(button);
        // Tap is tried again until it finds the button, as the window needs a moment to appear.
        World.WaitUntil(() => World.Tap("TAKE IT"), 2);
        World.WaitUntil(() => AdsManager.Instance.IsAdsOff && !HasBanner, 3);
        Assert.False(button.IsUsable);
        RestartWithServer();
        // OpenWithBanner gives a banner 7 seconds to appear, so as long a wait shows that none
        // comes after the restart.
        World.AssertStays(() => !HasBanner, 7);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Tournaments_are_there_if_a_switch_allows_them(bool areWanted)
    {
        Server.Prices = $$"""{ "is_vistrel_active": {{JsonOf(areWanted)}} }""";
        // The tournament service is present in both cases, so the switch alone decides.
        WalkWithServer("""{ "tournament": { "present": true } }""");
        Assert.Equal(areWanted, GameManager.Instance.hasTournament);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lost_connection_is_told_if_a_switch_wants_that(bool isTold)
    {
        Server.Prices = $$"""{ "noInternetPopup": {{JsonOf(isTold)}} }""";
        WalkWithServer();
        ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = NetworkKind.None;
        // Two seconds are sure to contain one such look.
        World.Run(2); // the network is looked for every second
        // The window has to be showing, as one that merely exists in the scene proves nothing.
        Assert.Equal(isTold, Scenes.FindAll<Popup>().Exists(popup => popup.Object.Name == "Offline" && popup.state == Popup.State.Showing));
    }

    /// <summary>
    /// Starts the game with banners enabled and waits until one has had time to appear. The switch
    /// on the server says "remove", so it is sent as the opposite of isWanted.
    /// </summary>
    void OpenWithBanner(bool isWanted = true)
    {
        Server.Prices = $$"""{ "banner_enabled": true, "remove_banner": {{JsonOf(!isWanted)}} }""";
        WalkWithServer();
        World.Run(7); // the first banner lets the player settle in
    }

    /// <summary>
    /// C# would write True and False with a capital, which JSON doesn't accept.
    /// </summary>
    static string JsonOf(bool value) => value ? "true" : "false";
}
