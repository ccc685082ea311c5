using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>What the server is told of the game, sooner or later and once.</summary>
public sealed class ServerEventTests : ServerRun
{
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
        // Printed only after the event, a step and the loss of focus, so whoever waits for this
        // word before killing the process leaves time for all three.
        Console.WriteLine("saved");
        // The method never returns, so the world is not disposed and the process has no orderly
        // end.
        Thread.Sleep(Timeout.Infinite);
    }

    [Fact]
    public void Events_arrive_signed_and_in_order()
    {
        WalkWithServer();
        // Quotes, a letter outside ASCII and a fraction are included because a body that is signed
        // in one form and sent in another would count as forged.
        Zandrel.Event("first", parameters: Params.New().Set("word", "a \"b\" ü").Set("number", 59.5f));
        Zandrel.Event("second");
        WaitForEvent("second");
        Assert.Equal(["session_start", "app_open", "first", "second"], Server.EventNames);
        Assert.Equal(0, Server.ForgedRequests);
    }

    [Fact]
    public void Only_the_first_start_is_told_as_an_installation()
    {
        WalkWithServer();
        WaitForEvent("app_open");
        Assert.Equal(("install", true), (Tell("app_open", "activityKind"), Zandrel.IsFirstOpen));
        // Without this the wait below would be content with the app_open of the first start, and
        // Tell would read its old values.
        Server.EventNames.Clear();
        RestartWithServer();
        WaitForEvent("app_open");
        Assert.Equal(("event", false), (Tell("app_open", "activityKind"), Zandrel.IsFirstOpen));
    }

    [Fact]
    public void No_two_events_have_the_same_stamp()
    {
        for (int start = 0; start < 2; start++)
        {
            WalkWithServer();
            for (int i = 0; i < 3; i++) Zandrel.Event("same");
            World.Run(2); // longer than it takes to arrive
            World.Dispose();
        }
        // The loops send only six events themselves, so the lower limit also needs those that the
        // game sends on its own, such as app_open. It keeps the next check from passing on an
        // empty list.
        Assert.InRange(Server.EventStamps.Count, 8, 20);
        Assert.Equal(Server.EventStamps.Count, Server.EventStamps.Distinct().Count());
    }

    [Fact]
    public void The_log_tells_what_is_sent_but_no_secret()
    {
        var lines = new List<string>();
        // Kept in a variable so that the very same handler can be taken off the static event
        // again.
        Action<LogLine> keepLine = line => lines.Add(line.Text);
        Log.OnLine += keepLine;
        WalkWithServer();
        ZandrelCore.Instance.devicePushToken = "whisper";
        Zandrel.Event("harmless");
        WaitForEvent("harmless");
        Log.OnLine -= keepLine;
        // Shows that payloads are logged at all; without it the absence of secrets below would
        // prove nothing.
        Assert.Contains(lines, line => line.Contains("payload: ") && line.Contains("harmless"));
        foreach (string secret in new[] { "whisper", ZandrelServerStandIn.Secret, Server.Signature })
            Assert.DoesNotContain(lines, line => line.Contains(secret));
    }

    [Fact]
    public void What_happens_while_the_server_is_away_arrives_later_and_once()
    {
        WalkWithServer();
        Server.Server.IsDown = true;
        for (int i = 0; i < 20; i++)
        {
            Zandrel.Event($"event_{i}");
            World.Run(2);
            // Focus is given at 0, 3, 6 and so on up to 18 and taken at the other numbers, so
            // events occur both with and without it.
            App.SetFocus(i % 3 == 0); // somebody who looks at other windows now and then
        }
        Server.Server.IsDown = false;
        App.SetFocus(true);
        World.Run(40); // long enough for the last of them to come twice
        // Fewer than 20 would mean a loss and more a repetition. The prefix leaves out session
        // events caused by the changes of focus.
        Assert.Equal(20, Server.EventNames.Count(name => name.StartsWith("event_")));
    }

    [Fact]
    public void What_waits_for_the_server_follows_it_to_its_new_address()
    {
        WalkWithServer();
        TellInVain("from_the_old_address");
        World.Dispose();
        Server.Dispose();
        // The event was saved while the old server was in use, but the next start takes its
        // settings from this one. It arrives only if it is sent to the present address and not to
        // one kept with it.
        Server = new();
        WalkWithServer();
        WaitForEvent("from_the_old_address");
    }

    [Fact]
    public void What_waits_for_the_server_arrives_though_somebody_sets_the_clock_back()
    {
        WalkWithServer();
        TellInVain("from_tomorrow");
        // If the next try were kept as a time on this clock, it would now be a day away and miss
        // the 20 seconds below.
        World.Now = World.Now.AddDays(-1);
        Server.Server.IsDown = false;
        World.WaitUntil(() => Server.EventNames.Contains("from_tomorrow"), 20);
    }

    [Fact]
    public void What_was_not_told_before_the_end_is_told_at_the_next_start()
    {
        WalkWithServer();
        TellInVain("last");
        World.Dispose();
        // The server comes back only after the world is gone, so nothing but the next start can
        // deliver the event.
        Server.Server.IsDown = false;
        WalkWithServer();
        WaitForEvent("last");
    }

    [Fact]
    public void What_happens_at_the_very_end_is_told_once()
    {
        WalkWithServer();
        Zandrel.Event("farewell");
        World.Step();
        // The restart comes one step after the event, when it may already be on its way. The check
        // at the end fails if it is lost as well as if the next start sends it again.
        RestartWithServer();
        World.Run(3); // longer than it takes to arrive
        Assert.Single(Server.EventNames, "farewell");
    }

    [Fact]
    public void A_time_without_the_server_is_told_once_afterwards()
    {
        WalkWithServer();
        TellInVain("last");
        World.Dispose();
        Server.Server.IsDown = false;
        WalkWithServer();
        WaitForEvent("previous_offline_session");
        // One more start, because an offline time that was not forgotten once told would be told
        // again here.
        RestartWithServer();
        World.Run(2); // longer than it takes to arrive
        Assert.Single(Server.EventNames, "previous_offline_session");
    }

    [Fact]
    public void A_killed_process_leaves_its_events_to_the_next_one()
    {
        WalkWithServer();
        World.Dispose();
        // A null holds the answer back, while an empty text leaves the server to its usual answer.
        // This must be set before the process runs, or its event would be delivered and nothing
        // would be left for the next start.
        Server.SpecialAnswer = request => request.Body.Contains("before_the_end") ? null : "";
        Program.RunAndKill(0, Folder, "services");
        Assert.DoesNotContain("before_the_end", Server.EventNames);
        Server.SpecialAnswer = _ => "";
        WalkWithServer();
        WaitForEvent("before_the_end");
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(500, true)]
    public void An_event_that_the_server_refuses_for_good_holds_up_no_others(int status, bool comesBack)
    {
        WalkWithServer();
        int refusals = 0;
        // The counter sits behind the test of the body, so only requests with bad_one raise it;
        // the comparison with 0 is then true. A 400 is final and leaves it at 1, a 500 is tried
        // again and brings it above 1.
        Server.SpecialAnswer = request => request.Body.Contains("bad_one") && ++refusals > 0 ? LoopbackServer.MakeReply("{}", status) : "";
        Zandrel.Event("bad_one");
        Zandrel.Event("good_one");
        World.Run(10); // long enough for a second try
        Assert.Contains("good_one", Server.EventNames);
        Assert.Equal(comesBack, refusals > 1);
    }

    /// <summary>A greeting without content confirms the one before, with its switches.</summary>
    [Theory]
    [InlineData("\"isEventCollectionEnabled\": false", 0)]
    [InlineData("\"isEventCollectionEnabled\": true, \"disabledActivityKinds\": [\"session\"]", 2)]
    public void The_server_hears_only_what_its_greeting_asks_for(string switches, int heardGreetings)
    {
        Server.Greeting = $$"""{ "settings": { {{switches}} } }""";
        for (int start = 0; start < 2; start++)
        {
            WalkWithServer();
            Zandrel.Event("hello");
            World.Run(2); // longer than it takes to arrive
            World.Dispose();
            // From the second start on, the greeting is a 204 without content, so the game has to
            // go by the switches it remembers. With collection off no hello arrives; with it on
            // there is one for each start, which makes 2.
            Server.SpecialAnswer = request => request.Path == "/v2/user/open" ? LoopbackServer.MakeReply("", 204) : "";
        }
        Assert.Equal(heardGreetings, Server.EventNames.Count(name => name == "hello"));
        Assert.DoesNotContain("session_start", Server.EventNames);
    }

    [Fact]
    public void What_waits_for_a_server_that_wants_no_events_is_told_once_it_wants_them_again()
    {
        string usual = Server.Greeting;
        WalkWithServer();
        TellInVain("from_before");
        World.Dispose();
        Server.Server.IsDown = false;
        Server.Greeting = """{ "settings": { "isEventCollectionEnabled": false } }""";
        WalkWithServer();
        // The server is up again but wants no events, so the waiting one must be neither sent nor
        // thrown away; the restart below still has to find it.
        World.AssertStays(() => !Server.EventNames.Contains("from_before"), 3);
        Server.Greeting = usual;
        RestartWithServer();
        WaitForEvent("from_before");
    }

    [Fact]
    public void The_end_of_a_session_tells_how_long_it_was()
    {
        WalkWithServer();
        App.SetFocus(false);
        WaitForEvent("session_end");
        App.SetFocus(true);
        World.Run(3);
        // Otherwise the session_end of the first session would satisfy the next wait, and its
        // duration would be read.
        Server.EventNames.Clear();
        App.SetFocus(false);
        WaitForEvent("session_end");
        // The parameters are a JSON text inside another, hence the backslash before the closing
        // quote. The 3 counts the seconds since focus came back, not since the start.
        Assert.Contains("\"duration\\\":3", Tell("session_end", "parameters"));
    }

    /// <summary>
    /// Leaves the server down, so a caller who wants the event delivered must bring it back or
    /// replace it.
    /// </summary>
    void TellInVain(string name)
    {
        Server.Server.IsDown = true;
        Zandrel.Event(name);
        World.Run(3); // long enough for a try
    }
}
