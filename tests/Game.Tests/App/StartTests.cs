/*
 * Follows the game from its start into the laundry while its services answer in time, hang, fail
 * or come too late. Without an answer the game still has configs to run with, and it keeps them
 * for the whole run. A step that throws inside ExecuteMethodWithCatch is logged and doesn't stop
 * the next.
 */
namespace Quenvar.Tests;

public sealed class StartTests : GameRun
{
    [Fact]
    public void The_first_start_leads_to_the_laundry()
    {
        Start();
        Assert.InRange(WalkTheFirstStep(), 0, 5);
        Assert.Equal(
            ["loaded Managers", "first Laundry", "awake Laundry", "started Laundry", "loaded Laundry", "first done Laundry"], Heard);
        Assert.True(LaundryRemoteConfig.isFetchedConfigs);
        Assert.NotEmpty(GameManager.configs.buildings);
        Assert.True(PersistManager.Instance.IsFirstOpen);
        Assert.Equal(1, Initialize.AppOpenCount);

        Restart();
        WalkTheFirstStep();
        // The count outlives the restart, so 1 becomes 2.
        Assert.Equal(2, Initialize.AppOpenCount);
    }

    [Theory]
    [InlineData("hanging", "There was no answer")]
    [InlineData("failing", "does not start")]
    public void Services_that_hang_or_fail_dont_keep_the_player_waiting(string behaviour, string reason)
    {
        // The behaviour is the name of a switch: "hanging" gives { "hanging": true } for both
        // services.
        Start($$"""{ "services": { "remoteConfiguration": { "{{behaviour}}": true }, "store": { "{{behaviour}}": true } } }""");
        World.Expect($"FirebaseAdapter reason: ");
        World.Expect(reason);
        Assert.InRange(WalkTheFirstStep(), 0, 15);
        Assert.False(LaundryRemoteConfig.isFetchedConfigs);
        Assert.NotEmpty(GameManager.configs.buildings);
    }

    [Fact]
    public void An_answer_after_the_start_changes_nothing()
    {
        Start("""{ "services": { "remoteConfiguration": { "delaySeconds": 8 } } }""");
        World.Expect("There was no answer");
        WalkTheFirstStep();
        var record = GameManager.configs;
        // Runs well past the answer, which comes after 8 seconds.
        World.Run(20);
        // Asks for the same object, as equal contents could also come from a replacement.
        Assert.Same(record, GameManager.configs);
    }

    [Fact]
    public void A_step_that_fails_is_logged_and_the_next_one_runs()
    {
        Start();
        World.Expect("An error occurred: broken");
        // The log must also name the method around the failing step, as the message alone doesn't
        // tell where it broke.
        World.Expect(nameof(A_step_that_fails_is_logged_and_the_next_one_runs));
        bool next = false;
        Initialize.ExecuteMethodWithCatch(() => throw new InvalidOperationException("broken"));
        Initialize.ExecuteMethodWithCatch(() => next = true);
        Assert.True(next);
    }
}
