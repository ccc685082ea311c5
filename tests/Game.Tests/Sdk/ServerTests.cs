using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The game against a real server, well and unwell.</summary>
public sealed class ServerTests : GameRun, IDisposable
{
    const string NoAnswer = "hold", MachineId = "washing_machine_1";

    readonly ZandrelServerStandIn _zandrelServer = new();
    int _starts;

    static int DearestLevel =>
        LaundryRemoteConfig.Current.buildings[MachineId].Values.SelectMany(levels => levels.Values).Max(level => (int)(level.Cost ?? 0));

    /// <summary>Plays until its owner kills it, with events that the server holds back.</summary>
    internal static void PlayUntilKilled(string folder)
    {
        using var world = new HeadlessWorld(folder: folder);
        Quenvar.SceneBuilders.GameProgram.Start();
        bool isReady = false;
        ZandrelCallbacks.OnSDKInitialized += () => isReady = true;
        while (!isReady)
        {
            world.Step();
            Thread.Sleep(1);
        }
        Zandrel.Event("before_the_end");
        world.Step();
        App.SetFocus(false);
        Console.WriteLine("saved");
        Thread.Sleep(Timeout.Infinite);
    }

    [Fact]
    public void Events_arrive_signed_and_in_order_and_a_fetched_price_replaces_its_own_alone()
    {
        var lines = new List<string>();
        Action<LogLine> keepLine = line => lines.Add(line.Text);
        Log.OnLine += keepLine;
        WalkWithServer();
        int shipped = DearestLevel, others = LaundryRemoteConfig.Current.buildings.Count;
        Assert.Equal(("player-7", "DE", true), (Zandrel.ZandrelId, Zandrel.CountryCode, Zandrel.IsFirstOpen));
        ZandrelCore.Instance.devicePushToken = "whisper";
        Zandrel.Event("first", parameters: Params.New().Set("word", "a \"b\" ü").Set("number", 59.5f));
        Zandrel.Event("second");
        WaitForEvent("second");
        Assert.Equal(["session_start", "app_open", "first", "second"], _zandrelServer.EventNames);
        Assert.Equal("install", Tell("app_open", "activityKind"));
        Log.OnLine -= keepLine;
        Assert.Contains(lines, line => line.Contains("payload: ") && line.Contains("second"));
        Assert.DoesNotContain(lines,
            line => line.Contains("whisper") || line.Contains(ZandrelServerStandIn.Secret) || line.Contains(_zandrelServer.Signature));

        _zandrelServer.Prices =
            $$$"""{ "building_{{{MachineId}}}_produce_duration": { "lvl_2": { "cost": {{{shipped + 1}}} } }, "rail_speed": null }""";
        RestartWithServer();
        Assert.Equal((shipped + 1, others, false), (DearestLevel, LaundryRemoteConfig.Current.buildings.Count, Zandrel.IsFirstOpen));
        Assert.Equal("event", Tell("app_open", "activityKind"));
        Assert.Equal(_zandrelServer.EventStamps.Count, _zandrelServer.EventStamps.Distinct().Count());
        Assert.Equal(0, _zandrelServer.ForgedRequests);
    }

    [Fact]
    public void A_fetched_value_of_a_wrong_kind_is_left_as_it_ships_and_the_others_count()
    {
        _zandrelServer.Prices = $$$"""
            { "inter_freq": "often", "item_prices": "null", "building_{{{MachineId}}}_buy": 7, "remove_banner": false,
              "premium_users": [{ "Key": "me", "Value": "id-1" }] }
            """;
        StartWithServer();
        WalkTheFirstStep();
        var configs = LaundryRemoteConfig.Current;
        Assert.Equal((600, 3, false, "id-1"),
            (configs.InterstitialFrequency, configs.itemPrices["shoe_1_clean"], configs.removeBanner, configs.PremiumUsers!["me"]));
        Assert.True(configs.buildings[MachineId].ContainsKey(IdleRemotePropertyType.Buy));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Fetched_switches_decide_about_banner_tournament_and_the_word_of_a_lost_connection(bool areWanted)
    {
        var (yes, no) = areWanted ? ("true", "false") : ("false", "true");
        _zandrelServer.Prices = $$"""
            { "banner_enabled": true, "remove_banner": {{no}}, "is_vistrel_active": {{yes}}, "noInternetPopup": {{yes}} }
            """;
        StartWithServer("""{ "tournament": { "present": true } }""");
        WalkTheFirstStep();
        World.Run(7); // the first banner lets the player settle in
        Assert.Equal((areWanted, areWanted), ((bool)Scenes.FindByName("Banner"), GameManager.Instance.hasTournament));
        if (areWanted)
        {
            var button = AdsManager.Instance.bannerButton.button;
            var shop = IapController.Instance.IAPShop;
            shop.Open();
            World.RunUntilWindowsRest();
            Assert.False(button.Object.IsActiveInScene); // it would lie on the cards
            shop.Close();
            World.RunUntilWindowsRest();
            Press(button);
            World.WaitUntil(() => World.Tap("TAKE IT"), 2);
            World.WaitUntil(() => AdsManager.Instance.IsAdsOff, 3);
            Assert.False(button.IsUsable);
        }
        ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = NetworkKind.None;
        World.Run(2); // the network is looked for every second
        bool isLossTold = Scenes.FindAll<Popup>().Exists(popup => popup.Object.Name == "Offline" && popup.state == Popup.State.Showing);
        Assert.Equal((false, areWanted), ((bool)Scenes.FindByName("Banner"), isLossTold));
        if (!areWanted) return;
        RestartWithServer();
        World.AssertStays(() => !Scenes.FindByName("Banner"), 7); // it is bought off for good
    }

    [Theory]
    [InlineData(NoAnswer)]
    [InlineData("<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 19\r\n\r\n<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 20\r\n\r\n{ \"zandrelId\": \"p\", ")]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n")]
    public void A_server_that_does_not_answer_properly_delays_the_start_by_some_seconds_at_most(string answer)
    {
        _zandrelServer.SpecialAnswer = _ => answer == NoAnswer ? null : answer;
        WalkWithServer();
        Assert.Equal((Zandrel.ClientId, 26), (Zandrel.ZandrelId, Zandrel.ClientId.Length));
        Assert.True(DearestLevel > 0);

        _zandrelServer.SpecialAnswer = _ => "";
        RestartWithServer();
        Assert.Equal("player-7", Zandrel.ZandrelId);
    }

    [Fact]
    public void Whatever_happens_while_the_server_is_away_arrives_later_once_also_after_a_restart()
    {
        WalkWithServer();
        _zandrelServer.Server.IsDown = true;
        for (int i = 0; i < 20; i++)
        {
            Zandrel.Event($"event_{i}");
            World.Run(2);
            // Somebody who looks at other windows now and then.
            App.SetFocus(i % 3 == 0);
        }
        _zandrelServer.Server.IsDown = false;
        App.SetFocus(true);
        World.Run(40); // long enough for the last of them to come twice
        Assert.Equal(20, _zandrelServer.EventNames.Count(name => name.StartsWith("event_")));

        _zandrelServer.Server.IsDown = true;
        Zandrel.Event("event_of_the_next_time");
        World.Run(3);
        _zandrelServer.Server.IsDown = false;
        World.WaitUntil(() => _zandrelServer.EventNames.Contains("event_of_the_next_time"), 20);

        _zandrelServer.Server.IsDown = true;
        Zandrel.Event("event_last");
        World.Run(3);
        World.Dispose();
        _zandrelServer.Server.IsDown = false;
        WalkWithServer();
        WaitForEvent("event_last");
        WaitForEvent("previous_offline_session");
        RestartWithServer();
        World.Run(2); // longer than it takes to arrive
        Assert.Single(_zandrelServer.EventNames, "previous_offline_session");
        Assert.Equal(_zandrelServer.EventStamps.Count, _zandrelServer.EventStamps.Distinct().Count());
    }

    [Fact]
    public void A_server_that_was_away_at_the_start_is_greeted_once_when_it_is_back()
    {
        WalkWithServer();
        World.Dispose();
        int greetings = 0;
        _zandrelServer.SpecialAnswer = request =>
        {
            if (request.Path == "/v2/user/open") greetings++;
            return "";
        };
        _zandrelServer.Server.IsDown = true;
        WalkWithServer();
        World.Run(60); // all tries of the start and some later ones
        _zandrelServer.Server.IsDown = false;
        World.WaitUntil(() => greetings == 1, 40);
        World.AssertStays(() => greetings == 1, 40);
    }

    [Fact]
    public void Levels_payments_and_the_games_health_are_told_with_their_figures()
    {
        _zandrelServer.Greeting = """
            { "settings": { "isEventCollectionEnabled": true, "isDiagnosticsEnabled": true, "isMemoryUsageEnabled": true } }
            """;
        WalkWithServer();
        Zandrel.LevelStarted(3, "attic");
        World.Run(5);
        Zandrel.Transaction("paid", 3, "shop", 20, 80);
        Zandrel.LevelSucceeded(3, "attic");
        WaitForEvent("success");
        Assert.Equal("attic 3 0", $"{Tell("start", "levelName")} {Tell("start", "level")} {Tell("start", "levelTime")}");
        Assert.Equal("attic 3", $"{Tell("success", "levelName")} {Tell("success", "level")}");
        Assert.Equal(5000, int.Parse(Tell("success", "levelTime")), 100.0);
        Assert.Equal("attic shop 20 80",
            $"{Tell("paid", "levelName")} {Tell("paid", "source")} {Tell("paid", "amount")} {Tell("paid", "remainAmount")}");

        App.SetFocus(false);
        WaitForEvent("diagnostic");
        string health = Tell("diagnostic", "parameters");
        Assert.Contains("\"fps\\\":60", health);
        Assert.DoesNotContain("\"memory_usage\\\":0", health);

        App.SetFocus(true);
        World.Run(3);
        _zandrelServer.Events.Remove("session_end");
        App.SetFocus(false);
        World.WaitUntil(() => _zandrelServer.Events.ContainsKey("session_end"), 5);
        Assert.Contains("\"duration\\\":3", Tell("session_end", "parameters"));
    }

    [Fact]
    public void The_server_hears_where_a_player_came_from()
    {
        string heard = "";
        _zandrelServer.SpecialAnswer = request =>
        {
            if (request.Path == "/v2/user/update") heard = request.Body;
            return "";
        };
        StartWithServer("""{ "attribution": { "answers": ["kite"] } }""");
        World.WaitUntil(() => heard.Contains("kite"), 15);
        Assert.Contains(InstallId.Value, heard);
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(500, true)]
    public void An_event_that_the_server_refuses_for_good_holds_up_no_others(int status, bool comesBack)
    {
        WalkWithServer();
        int refusals = 0;
        _zandrelServer.SpecialAnswer = request => request.Body.Contains("bad_one") && ++refusals > 0 ? LoopbackServer.MakeReply("{}", status) : "";
        Zandrel.Event("bad_one");
        Zandrel.Event("good_one");
        World.Run(10); // long enough for a second try
        Assert.Contains("good_one", _zandrelServer.EventNames);
        Assert.Equal(comesBack, refusals > 1);
    }

    /// <summary>A greeting without content confirms the one before, with its switches.</summary>
    [Theory]
    [InlineData("\"isEventCollectionEnabled\": false", 0)]
    [InlineData("\"isEventCollectionEnabled\": true, \"disabledActivityKinds\": [\"session\"]", 2)]
    public void The_server_hears_only_what_its_greeting_asks_for(string switches, int heardGreetings)
    {
        _zandrelServer.Greeting = $$"""{ "settings": { {{switches}} } }""";
        for (int start = 0; start < 2; start++)
        {
            WalkWithServer();
            Zandrel.Event("hello");
            World.Run(2); // longer than it takes to arrive
            World.Dispose();
            _zandrelServer.SpecialAnswer = request => request.Path == "/v2/user/open" ? LoopbackServer.MakeReply("", 204) : "";
        }
        Assert.Equal(heardGreetings, _zandrelServer.EventNames.Count(name => name == "hello"));
        Assert.DoesNotContain("session_start", _zandrelServer.EventNames);
    }

    [Fact]
    public void A_killed_process_leaves_its_events_to_the_next_one()
    {
        WalkWithServer();
        World.Dispose();
        _zandrelServer.SpecialAnswer = request => request.Body.Contains("before_the_end") ? null : "";
        Program.RunAndKill(0, Folder, "services");
        Assert.DoesNotContain("before_the_end", _zandrelServer.EventNames);
        _zandrelServer.SpecialAnswer = _ => "";
        WalkWithServer();
        WaitForEvent("before_the_end");
    }

    [Theory]
    [InlineData("\"settings\": { \"isEventCollectionEnabled\": true, \"appUpdate\": { \"updateType\": \"hard\", \"appVersion\": \"99.1\", "
        + "\"title\": \"<size=900>New</size>\", \"message\": \"Old\" } }", "New", "Old", "Quit")]
    [InlineData("\"compliance\": { \"blocked\": { \"isRequired\": true, \"title\": \"Blocked\", \"content\": \"Sorry\" } }",
        "Blocked", "Sorry", "Quit")]
    [InlineData("\"compliance\": { \"tos\": { \"isRequired\": true, \"title\": \"Terms\", "
        + "\"content\": \"Be kind\", \"textActionButton\": \"Fine\" } }", "Terms", "Be kind", "Fine")]
    public void A_dialog_of_the_server_says_what_it_should_and_has_a_way_out(string greeting, string title, string text, string button)
    {
        _zandrelServer.Greeting = $$"""{ {{greeting}} }""";
        StartWithServer();
        var host = new RecordingHost();
        App.Host = host;
        World.WaitUntil(() => App.Overlay is not null, 10);
        World.Step(2);
        Assert.Contains(Scenes.FindAll<UiText>(), shown => shown.Text == title);
        Assert.Contains(Scenes.FindAll<UiText>(), shown => shown.Text == text);
        Assert.True(World.Tap(button));
        World.Step(5);
        Assert.Equal(button == "Quit", host.HasQuit);
        Assert.Null(App.Overlay);
        Assert.Equal(title == "New", _zandrelServer.EventNames.Contains("force_update_seen"));
        if (!host.HasQuit) WalkTheFirstStep();
    }

    void IDisposable.Dispose()
    {
        Dispose();
        _zandrelServer.Dispose();
    }

    /// <summary>What the latest event of a name has told under a key.</summary>
    string Tell(string name, string key) => _zandrelServer.Events[name].GetProperty(key).ToString();

    void WaitForEvent(string name) => World.WaitUntil(() => _zandrelServer.EventNames.Contains(name), 5, $"the event {name}");

    void RestartWithServer()
    {
        World.Dispose();
        WalkWithServer();
    }

    void WalkWithServer()
    {
        StartWithServer();
        Assert.InRange(WalkTheFirstStep(), 0, 15);
    }

    void StartWithServer(string services = "{}")
    {
        Start(_zandrelServer.Settings.Insert(1, $"\"services\": {services},"));
        World.Server = _zandrelServer.Server;
        World.Now = World.Now.AddMinutes(4 * _starts++); // too short to be greeted
        if (ConsentManager.IsTermsOfServiceAccepted) return;
        WaitForPrivacyPage();
        Assert.Empty(_zandrelServer.Signature);
        Assert.True(World.Tap("Close"));
    }
}
