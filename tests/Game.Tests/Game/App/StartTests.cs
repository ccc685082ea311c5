namespace Quenvar.Tests;

public sealed class StartTests : GameRun
{
    [Fact]
    public void The_first_start_leads_to_the_laundry()
    {
        Start();
        Assert.InRange(WalkTheFirstStep(), 0, 5);
        Assert.Equal(
            ["loaded Managers", "first Laundry", "awake Laundry", "started Laundry", "loaded Laundry", "first done Laundry"], SceneEvents);
        Assert.True(LaundryRemoteConfig.isFetchedConfigs);
        Assert.NotEmpty(LaundryRemoteConfig.Current.buildings);
        Assert.True(PersistManager.Instance.IsFirstOpen);
        Assert.Equal(1, Initialize.AppOpenCount);

        RestartAndWalk();
        Assert.Equal(2, Initialize.AppOpenCount);
    }

    /// <summary>It may come from a later version.</summary>
    [Fact]
    public void Whoever_was_last_in_a_business_that_there_isnt_starts_in_the_laundry()
    {
        StartAndWalk();
        PersistManager.Instance.currentScene = (SceneType)99;
        RestartAndWalk();
        Assert.Equal((SceneType.Laundry, SceneType.Laundry), (SceneController.activeSceneType, PersistManager.Instance.currentScene));
    }

    [Theory]
    [InlineData("hanging", "There was no answer")]
    [InlineData("failing", "does not start")]
    public void Services_that_hang_or_fail_dont_keep_the_player_waiting(string behaviour, string reason)
    {
        Start($$"""{ "services": { "remoteConfiguration": { "{{behaviour}}": true }, "store": { "{{behaviour}}": true } } }""");
        World.ExpectError("FirebaseAdapter reason: ");
        World.ExpectError(reason);
        Assert.InRange(WalkTheFirstStep(), 0, 15);
        Assert.False(LaundryRemoteConfig.isFetchedConfigs);
        Assert.NotEmpty(LaundryRemoteConfig.Current.buildings);
    }

    [Fact]
    public void A_configuration_that_arrives_after_the_start_changes_nothing()
    {
        Start("""{ "services": { "remoteConfiguration": { "delaySeconds": 8 } } }""");
        World.ExpectError("There was no answer");
        WalkTheFirstStep();
        var configuration = LaundryRemoteConfig.Current;
        World.AssertStays(() => LaundryRemoteConfig.Current == configuration, 20);
    }

    [Fact]
    public void A_step_of_the_start_that_fails_is_logged_and_the_next_one_runs()
    {
        Start();
        World.ExpectError("An error occurred: broken");
        World.ExpectError(nameof(A_step_of_the_start_that_fails_is_logged_and_the_next_one_runs));
        bool hasNextRun = false;
        Initialize.ExecuteMethodWithCatch(() => throw new InvalidOperationException("broken"));
        Initialize.ExecuteMethodWithCatch(() => hasNextRun = true);
        Assert.True(hasNextRun);
    }
}
