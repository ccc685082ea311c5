using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>How the game starts with a server, well and unwell.</summary>
public sealed class ServerTests : ServerRun
{
    const string NoAnswer = "hold";

    [Fact]
    public void The_server_tells_who_a_player_is_and_where()
    {
        WalkWithServer();
        Assert.Equal(("player-7", "DE"), (Zandrel.ZandrelId, Zandrel.CountryCode));
    }

    /// <summary>
    /// The answers fail in different ways: none at all, text that is not HTTP, one byte where 100
    /// are announced, a whole page that is not JSON, JSON that breaks off though its length of 20
    /// is right, a busy server, and a 204 with no earlier greeting to confirm.
    /// </summary>
    [Theory]
    [InlineData(NoAnswer)]
    [InlineData("<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 19\r\n\r\n<html>Log in</html>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 20\r\n\r\n{ \"zandrelId\": \"p\", ")]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 204 As before\r\n\r\n")]
    public void A_server_that_does_not_answer_properly_delays_the_start_by_some_seconds_at_most(string answer)
    {
        Server.SpecialAnswer = _ => answer == NoAnswer ? null : answer;
        WalkWithServer();
        // Until the server names the player, the game's own id of 26 letters takes its place. The
        // "p" of the broken JSON must not be taken over.
        Assert.Equal((Zandrel.ClientId, 26), (Zandrel.ZandrelId, Zandrel.ClientId.Length));
        Assert.NotEmpty(LaundryRemoteConfig.Current.buildings);

        Server.SpecialAnswer = _ => "";
        RestartWithServer();
        Assert.Equal("player-7", Zandrel.ZandrelId);
    }

    [Fact]
    public void A_server_that_is_busy_at_first_is_asked_again_who_the_player_is()
    {
        int asked = 0;
        // The path is tested first, so other requests do not use up the one refusal.
        Server.SpecialAnswer = request => request.Path == "/v2/user/open" && asked++ == 0 ? LoopbackServer.MakeReply("{}", 503) : "";
        WalkWithServer();
        World.WaitUntil(() => Zandrel.ZandrelId == "player-7", 5);
    }

    [Fact]
    public void A_server_that_was_away_at_the_start_is_greeted_once_when_it_is_back()
    {
        WalkWithServer();
        World.Dispose();
        int greetings = 0;
        Server.SpecialAnswer = request =>
        {
            if (request.Path == "/v2/user/open") greetings++;
            return "";
        };
        Server.Server.IsDown = true;
        WalkWithServer();
        World.Run(60); // all tries of the start and some later ones
        Server.Server.IsDown = false;
        World.WaitUntil(() => greetings == 1, 40);
        // The tries that failed during the outage must not each turn into a greeting once the
        // server is back.
        World.AssertStays(() => greetings == 1, 40);
    }

    [Fact]
    public void The_server_hears_where_a_player_came_from()
    {
        string heard = "";
        Server.SpecialAnswer = request =>
        {
            if (request.Path == "/v2/user/update") heard = request.Body;
            return "";
        };
        StartWithServer("""{ "attribution": { "answers": ["kite"] } }""");
        // Waits for the content and not for the first update, since one without the answer of the
        // attribution service may come earlier.
        World.WaitUntil(() => heard.Contains("kite"), 15);
        Assert.Contains(InstallId.Value, heard);
    }

    [Fact]
    public void Whoever_has_the_version_that_is_asked_for_can_play()
    {
        // The required version equals the running one, so even a hard update must not cover the
        // game.
        Server.Greeting = $$"""{ "settings": { "appUpdate": { "updateType": "hard", "appVersion": "{{App.Version}}" } } }""";
        WalkWithServer();
        Assert.Null(App.Overlay);
    }

    /// <summary>
    /// The three cases are an update to a version far above the running one, a blocked player and
    /// terms to accept. The size tag in the first title must be gone when it is shown, leaving
    /// "New".
    /// </summary>
    [Theory]
    [InlineData("\"settings\": { \"isEventCollectionEnabled\": true, \"appUpdate\": { \"updateType\": \"hard\", \"appVersion\": \"99.1\", "
        + "\"title\": \"<size=900>New</size>\", \"message\": \"Old\" } }", "New", "Old", "Quit")]
    [InlineData("\"compliance\": { \"blocked\": { \"isRequired\": true, \"title\": \"Blocked\", \"content\": \"Sorry\" } }",
        "Blocked", "Sorry", "Quit")]
    [InlineData("\"compliance\": { \"tos\": { \"isRequired\": true, \"title\": \"Terms\", "
        + "\"content\": \"Be kind\", \"textActionButton\": \"Fine\" } }", "Terms", "Be kind", "Fine")]
    public void A_dialog_of_the_server_says_what_it_should_and_has_a_way_out(string greeting, string title, string text, string button)
    {
        Server.Greeting = $$"""{ {{greeting}} }""";
        StartWithServer();
        var host = new RecordingHost();
        // The recording host has to be in place before the button is tapped, as it is what notes
        // the wish to quit.
        App.Host = host;
        World.WaitUntil(() => App.Overlay is not null, 10);
        World.Step(2);
        Assert.Contains(Scenes.FindAll<UiText>(), shown => shown.Text == title);
        Assert.Contains(Scenes.FindAll<UiText>(), shown => shown.Text == text);
        Assert.True(World.Tap(button));
        World.Step(5);
        Assert.Equal(button == "Quit", host.HasQuit);
        Assert.Null(App.Overlay);
        // Only the update dialog is reported to the server.
        Assert.Equal(title == "New", Server.EventNames.Contains("force_update_seen"));
        // After accepting the terms the player must be able to go on, which walking the first step
        // proves.
        if (!host.HasQuit) WalkTheFirstStep();
    }
}
