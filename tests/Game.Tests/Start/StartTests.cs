/*
 * Follows the game from its launch through the first step, with services that answer, hang, fail
 * or answer too late. Start takes their behaviour as JSON, and log lines are announced with
 * World.Expect before the action that causes them. Whatever the services do, the building configs
 * must be filled.
 */
using _Game.Scripts;
using PlovikStudio.Managers;
using PlovikStudio.RemoteConfigs;

namespace Quenvar.Tests.Start;

public sealed class StartTests : GameRun
{
    [Fact]
    public void TheFirstStartLeadsToTheLaundry()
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
        Assert.Equal(2, Initialize.AppOpenCount);
    }

    [Theory]
    [InlineData("hanging", "There was no answer")]
    [InlineData("failing", "does not start")]
    public void ServicesThatHangOrFailDontKeepThePlayerWaiting(string behaviour, string reason)
    {
        // In this raw string single braces are plain JSON and doubled ones insert the value, so
        // the first row sets "hanging" to true for both services.
        Start($$"""{ "services": { "remoteConfiguration": { "{{behaviour}}": true }, "store": { "{{behaviour}}": true } } }""");
        World.Expect($"FirebaseAdapter reason: ");
        World.Expect(reason);
        Assert.InRange(WalkTheFirstStep(), 0, 15);
        Assert.False(LaundryRemoteConfig.isFetchedConfigs);
        Assert.NotEmpty(GameManager.configs.buildings);
    }

    [Fact]
    public void AnAnswerAfterTheStartChangesNothing()
    {
        Start("""{ "services": { "remoteConfiguration": { "delaySeconds": 8 } } }""");
        World.Expect("There was no answer");
        WalkTheFirstStep();
        var record = GameManager.configs;
        // Long enough for the answer delayed by eight seconds to arrive. Same compares references,
        // so even an equal but newly made record would fail.
        World.Run(20);
        Assert.Same(record, GameManager.configs);
    }

    [Fact]
    public void AStepThatFailsIsLoggedAndTheNextOneRuns()
    {
        Start();
        World.Expect("An error occurred: broken");
        World.Expect("AStepThatFailsIsLogged");
        bool next = false;
        Initialize.ExecuteMethodWithCatch(() => throw new InvalidOperationException("broken"));
        Initialize.ExecuteMethodWithCatch(() => next = true);
        Assert.True(next);
    }
}
