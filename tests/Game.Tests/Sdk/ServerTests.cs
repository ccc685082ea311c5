using System.Diagnostics;
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The game against a real server, well and unwell.</summary>
public sealed class ServerTests : GameRun, IDisposable
{
    const string Hold = "hold", Machine = "washing_machine_1";

    readonly Backend _backend = new();
    int _starts;

    static int DearestLevel => GameManager.configs.buildings[Machine].Values.SelectMany(levels => levels.Values).Max(level => (int)(level.Cost ?? 0));

    /// <summary>Plays until its owner kills it, with events that the server holds back.</summary>
    internal static void PlayUntilKilled(string folder)
    {
        using var world = new HeadlessWorld(folder: folder);
        Quenvar.Places.GameProgram.Start();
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
        Action<LogLine> note = line => lines.Add(line.Text);
        Log.OnLine += note;
        Play();
        int shipped = DearestLevel, others = GameManager.configs.buildings.Count;
        Assert.Equal(("player-7", "DE", true), (Zandrel.ZandrelId, Zandrel.CountryCode, Zandrel.IsFirstOpen));
        ZandrelCore.Instance.devicePushToken = "whisper";
        Zandrel.Event("first", parameters: Params.New().Set("word", "a \"b\" ü").Set("number", 59.5f));
        Zandrel.Event("second");
        World.Run(1);
        Assert.Equal(["session_start", "app_open", "first", "second"], _backend.Events);
        Log.OnLine -= note;
        Assert.Contains(lines, line => line.Contains("payload: ") && line.Contains("second"));
        Assert.DoesNotContain(lines, line => line.Contains("whisper") || line.Contains(Backend.Secret) || line.Contains(_backend.Signature));

        _backend.Prices = $$$"""{ "building_{{{Machine}}}_produce_duration": { "lvl_2": { "cost": {{{shipped + 1}}} } }, "rail_speed": null }""";
        Restart();
        Assert.Equal((shipped + 1, others, false), (DearestLevel, GameManager.configs.buildings.Count, Zandrel.IsFirstOpen));
        Assert.Equal(_backend.Stamps.Count, _backend.Stamps.Distinct().Count());
        Assert.Equal(0, _backend.Forgeries);
    }

    [Fact]
    public void Values_of_a_wrong_kind_leave_themselves_alone_as_they_ship()
    {
        _backend.Prices = $$$"""
            { "inter_freq": "often", "item_prices": "null", "building_{{{Machine}}}_buy": 7, "remove_banner": false,
              "premium_users": [{ "Key": "me", "Value": "id-1" }] }
            """;
        Begin();
        WalkTheFirstStep();
        var configs = GameManager.configs;
        Assert.Equal((600, 3, false, "id-1"),
            (configs.InterstitialFrequency, configs.itemPrices["shoe_1_clean"], configs.removeBanner, configs.PremiumUsers!["me"]));
        Assert.True(configs.buildings[Machine].ContainsKey(IdleRemotePropertyType.Buy));
    }

    [Theory]
    [InlineData(Hold)]
    [InlineData("<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 19\r\n\r\n<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 20\r\n\r\n{ \"zandrelId\": \"p\", ")]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n")]
    public void A_server_that_is_unwell_costs_some_seconds_at_most(string answer)
    {
        _backend.Trouble = _ => answer == Hold ? null : answer;
        Play();
        Assert.Equal((Zandrel.ClientId, 26), (Zandrel.ZandrelId, Zandrel.ClientId.Length));
        Assert.True(DearestLevel > 0);

        _backend.Trouble = _ => "";
        Restart();
        Assert.Equal("player-7", Zandrel.ZandrelId);
    }

    [Fact]
    public void Whatever_happens_while_the_server_is_away_arrives_later_once_also_after_a_restart()
    {
        Play();
        _backend.Server.IsDown = true;
        for (int i = 0; i < 20; i++)
        {
            Zandrel.Event($"event_{i}");
            World.Run(2);
            // Somebody who looks at other windows now and then.
            App.SetFocus(i % 3 == 0);
        }
        _backend.Server.IsDown = false;
        App.SetFocus(true);
        World.Run(40);
        Assert.Equal(20, _backend.Events.Count(name => name.StartsWith("event_")));

        _backend.Server.IsDown = true;
        Zandrel.Event("event_last");
        World.Run(3);
        World.Dispose();
        _backend.Server.IsDown = false;
        Play();
        World.Run(5);
        Assert.Contains("event_last", _backend.Events);
        Assert.Contains("previous_offline_session", _backend.Events);
        Assert.Equal(_backend.Stamps.Count, _backend.Stamps.Distinct().Count());
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(500, true)]
    public void An_event_that_the_server_refuses_for_good_holds_up_no_others(int status, bool comesBack)
    {
        Play();
        int refusals = 0;
        _backend.Trouble = request => request.Body.Contains("bad_one") && ++refusals > 0 ? LoopbackServer.Reply("{}", status) : "";
        Zandrel.Event("bad_one");
        Zandrel.Event("good_one");
        World.Run(10);
        Assert.Contains("good_one", _backend.Events);
        Assert.Equal(comesBack, refusals > 1);
    }

    [Fact]
    public void A_killed_process_leaves_its_events_to_the_next_one()
    {
        Play();
        World.Dispose();
        _backend.Trouble = request => request.Body.Contains("before_the_end") ? null : "";
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(ServerTests).Assembly.Location, Folder, "services"])
            { RedirectStandardOutput = true };
        using (var process = Process.Start(start)!)
        {
            while (process.StandardOutput.ReadLine() is { } line && line != "saved") { }
            process.Kill();
            process.WaitForExit();
        }
        Assert.DoesNotContain("before_the_end", _backend.Events);
        _backend.Trouble = _ => "";
        Play();
        World.Run(5);
        Assert.Contains("before_the_end", _backend.Events);
    }

    [Theory]
    [InlineData("\"settings\": { \"appUpdate\": { \"updateType\": \"hard\", \"appVersion\": \"99.1\", "
        + "\"title\": \"<size=900>New</size>\", \"message\": \"Old\" } }", "New", "Quit")]
    [InlineData("\"compliance\": { \"blocked\": { \"isRequired\": true, \"title\": \"Blocked\", \"content\": \"Sorry\" } }", "Blocked", "Quit")]
    [InlineData("\"compliance\": { \"tos\": { \"isRequired\": true, \"title\": \"Terms\", "
        + "\"content\": \"Be kind\", \"textActionButton\": \"Fine\" } }", "Terms", "Fine")]
    public void A_dialog_of_the_server_has_a_way_out(string greeting, string title, string button)
    {
        _backend.Greeting = $$"""{ {{greeting}} }""";
        Begin();
        var host = new RecordingHost();
        App.Host = host;
        Assert.True(World.RunUntil(() => App.Overlay is not null, 10));
        World.Step(2);
        Assert.Contains(Scenes.FindAll<UiText>(), text => text.Text == title);
        Assert.True(World.Tap(button));
        World.Step(5);
        Assert.Equal(button == "Quit", host.HasQuit);
        Assert.Null(App.Overlay);
        if (!host.HasQuit) WalkTheFirstStep();
    }

    void IDisposable.Dispose()
    {
        Dispose();
        _backend.Dispose();
    }

    void Restart()
    {
        World.Dispose();
        Play();
    }

    void Play()
    {
        Begin();
        Assert.InRange(WalkTheFirstStep(), 0, 15);
    }

    void Begin()
    {
        Start(_backend.Settings);
        World.Server = _backend.Server;
        World.Now = World.Now.AddMinutes(4 * _starts++); // too short to be greeted
        if (ConsentManager.IsTermsOfServiceAccepted) return;
        ReadPrivacyPage();
        Assert.Empty(_backend.Signature);
        Assert.True(World.Tap("Close"));
    }
}
