/*
 * Runs one long session to check that milestones are sent once, even across a restart, and that
 * the carpet shop counts as finished only when its buildings are complete too. The steps build on
 * each other: sentTokens collects everything from both sessions, and the buildings unlocked for
 * the half-way milestone are the start for the full set.
 */
namespace Quenvar.Tests;

public sealed class MilestoneTests : GameRun
{
    [Fact]
    public void Milestones_are_reported_once_and_the_carpet_shop_ends_with_its_last_building()
    {
        // Only two milestones have tokens here, so the list can grow by no others.
        const string tokens = """{"attributionTokens":{"Rewarded3":"abcdef","CarpetHalf":"ghijkl"}}""";
        Start(tokens);
        WalkTheFirstStep();
        var sentTokens = new List<string>();
        AnalyticsManager.Instance.EventPusher.onAdjustEventPushed += sentTokens.Add;
        EarnRewards(2);
        Restart(tokens);
        WalkTheFirstStep();
        // The new session needs its own subscription but fills the same list, so a milestone sent
        // again would show as a second entry.
        AnalyticsManager.Instance.EventPusher.onAdjustEventPushed += sentTokens.Add;
        // Two rewards before the restart and one after it reach the third. The last two go beyond
        // it and must send nothing.
        EarnRewards(3);
        Assert.Equal(["abcdef"], sentTokens);
        Assert.Contains(((SimulatedEventSink)OutsideServices.Current.Attribution!).Events,
            sent => sent.Name == "abcdef" && sent.Parameters!.ContainsKey("game_version"));

        Visit(SceneType.Carpet);
        var groups = Scenes.FindFirst<AdjustEventSenderByBuildingGroup>()!.eventBuildingGroups;
        Assert.Equal(["CarpetHalf", "CarpetAll"], groups.Select(group => group.eventIdDrd));
        var buildings = groups[0].buildings.ConvertAll(building => (Building)building);
        // One building more than needed, to show that going past the threshold does not send the
        // token again.
        foreach (var building in buildings.Take(groups[0].countToFire + 1)) building.UnlockBuildingWithSave();
        Assert.Equal(["abcdef", "ghijkl"], sentTokens);

        var ends = GameEndController.Instance;
        // The other three conditions are met first, so that only the missing buildings keep the
        // end away.
        ends.SetComplete(LevelEndTypes.CarpetUpgradesCompleted);
        ends.SetComplete(LevelEndTypes.CarpetMaxWorkerBought);
        ends.SetComplete(LevelEndTypes.CarpetWorkerUpgradesCompleted);
        Assert.False(ends.IsCarpetEnd);
        foreach (var building in buildings.Where(building => !building.IsUnlocked)) building.UnlockBuildingWithSave();
        Assert.True(ends.IsCarpetEnd);

        static void EarnRewards(int steps)
        {
            for (int i = 0; i < steps; i++) Scenes.FindFirst<ProgressEventHandler>()!.IncreaseProgress(ProgressEventType.Rewarded);
        }
    }
}
