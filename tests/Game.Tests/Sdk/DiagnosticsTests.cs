/*
 * Plays against a server whose greeting switches on events, diagnostics and memory usage, and
 * checks what it is then told. Each test starts the game with WalkWithServer, causes something,
 * waits for the event to arrive and reads its fields as text with Tell.
 */
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>What a server hears that asks for more than events.</summary>
public sealed class DiagnosticsTests : ServerRun
{
    /// <summary>
    /// Set in the constructor because the greeting has to be ready before a test connects to the
    /// server.
    /// </summary>
    public DiagnosticsTests() => Server.Greeting = """
        { "settings": { "isEventCollectionEnabled": true, "isDiagnosticsEnabled": true, "isMemoryUsageEnabled": true } }
        """;

    [Fact]
    public void A_level_is_told_with_its_name_and_how_long_it_took()
    {
        WalkWithServer();
        Zandrel.LevelStarted(3, "attic");
        World.Run(5);
        Zandrel.LevelSucceeded(3, "attic");
        // The start was sent earlier, so once the success has arrived both can be read.
        WaitForEvent("success");
        Assert.Equal(("attic", "3", "0"), (Tell("start", "levelName"), Tell("start", "level"), Tell("start", "levelTime")));
        Assert.Equal(("attic", "3"), (Tell("success", "levelName"), Tell("success", "level")));
        // The time is told in milliseconds: 5 seconds make 5000, give or take 100.
        Assert.Equal(5000, int.Parse(Tell("success", "levelTime")), 100.0);
    }

    [Fact]
    public void A_payment_is_told_with_its_level_its_amount_and_what_is_left()
    {
        WalkWithServer();
        Zandrel.LevelStarted(3, "attic");
        Zandrel.Transaction("paid", 3, "shop", 20, 80);
        WaitForEvent("paid");
        Assert.Equal(("attic", "shop", "20", "80"),
            (Tell("paid", "levelName"), Tell("paid", "source"), Tell("paid", "amount"), Tell("paid", "remainAmount")));
    }

    [Fact]
    public void The_games_speed_and_memory_are_told_when_the_player_looks_away()
    {
        WalkWithServer();
        World.Run(5); // speed is measured every second
        App.SetFocus(false);
        WaitForEvent("diagnostic");
        string health = Tell("diagnostic", "parameters");
        // The parameters are JSON written as a string inside JSON, hence the backslash before the
        // closing quote of each key.
        Assert.Contains("\"fps\\\":60", health);
        Assert.DoesNotContain("\"memory_usage\\\":0", health);
    }
}
