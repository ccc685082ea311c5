namespace Quenvar.Tests;

public sealed class MilestoneTests : GameRun
{
    const string Tokens = """{"attributionTokens":{"Rewarded3":"abcdef","Interstitial3":"stuvwx","CarpetHalf":"ghijkl","Played10":"mnopqr"}}""";

    static readonly LevelEndTypes[] Goals = Enum.GetValues<LevelEndTypes>();

    readonly List<string> _sentTokens = [], _ends = [];

    /// <summary>Rewards, ad breaks and minutes of all starts count.</summary>
    [Fact]
    public void A_milestone_is_reported_as_soon_as_it_is_reached()
    {
        StartAndWalk(Tokens);
        Count(ProgressEventType.Rewarded, 2);
        Count(ProgressEventType.Interstitial, 2);
        Count(ProgressEventType.TimeSpent, 9);
        RestartAndWalk(Tokens);
        ListenForTokens();
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        World.WaitUntil(() => _sentTokens.SequenceEqual(["abcdef"]), 7);
        AdsManager.Instance.DisplayInterstitialAd(null);
        World.WaitUntil(() => _sentTokens.SequenceEqual(["abcdef", "stuvwx"]), 7);
        World.WaitUntil(() => _sentTokens.SequenceEqual(["abcdef", "stuvwx", "mnopqr"]), 61);
        Assert.Contains(((SimulatedEventSink)OutsideServices.Current.Attribution!).Events,
            sent => sent.Name == "abcdef" && sent.Parameters!.ContainsKey("game_version"));
    }

    [Fact]
    public void A_milestone_is_reported_once_for_an_installation()
    {
        StartAndWalk(Tokens);
        ListenForTokens();
        Count(ProgressEventType.Rewarded, 4);
        RestartAndWalk(Tokens);
        ListenForTokens();
        Count(ProgressEventType.Rewarded, 4);
        Assert.Equal(["abcdef"], _sentTokens);
    }

    [Fact]
    public void Buying_half_of_the_carpet_shop_reports_its_milestone()
    {
        StartAndWalk(Tokens);
        ListenForTokens();
        Assert.Equal(["LaundryHalf", "LaundryAll", "ShoeHalf", "ShoeAll"], FindGroups().Select(group => group.eventIdDrd));
        Visit(SceneType.Carpet);
        var groups = FindGroups();
        Assert.Equal(["CarpetHalf", "CarpetAll"], groups.Select(group => group.eventIdDrd));
        foreach (Building building in groups[0].buildings.Take(groups[0].countToFire + 1)) building.UnlockBuildingWithSave();
        Assert.Equal(["ghijkl"], _sentTokens);

        static List<EventBuildingGroup> FindGroups() => Scenes.FindFirst<AdjustEventSenderByBuildingGroup>()!.eventBuildingGroups;
    }

    [Fact]
    public void How_far_the_dearest_room_is_paid_is_reported_in_steps_each_once()
    {
        const string settings =
            """{"attributionTokens":{"NextRoom10K":"paid10","NextRoom30K":"paid30","NextRoom50K":"paid50","NextRoom70K":"paid70"}}""";
        StartAndWalk(settings);
        ListenForTokens();
        foreach (int paid in new[] { 9_999, 10_000, 10_000, 30_000 }) BuildingReports.SendPaidMilestone(paid);
        RestartAndWalk(settings);
        ListenForTokens();
        foreach (int paid in new[] { 30_000, 50_000, 70_000, 70_000 }) BuildingReports.SendPaidMilestone(paid);
        Assert.Equal(["paid10", "paid30", "paid50", "paid70"], _sentTokens);
    }

    [Fact]
    public void The_carpet_shop_is_finished_only_with_its_last_building()
    {
        StartAndWalk();
        Visit(SceneType.Carpet);
        var ends = GameEndController.Instance;
        ends.SetComplete(LevelEndTypes.CarpetUpgradesCompleted);
        ends.SetComplete(LevelEndTypes.CarpetMaxWorkerBought);
        ends.SetComplete(LevelEndTypes.CarpetWorkerUpgradesCompleted);
        foreach (Building building in Scenes.FindFirst<AdjustEventSenderByBuildingGroup>()!.eventBuildingGroups[0].buildings)
        {
            Assert.False(ends.IsCarpetEnd);
            if (!building.IsUnlocked) building.UnlockBuildingWithSave();
        }
        Assert.True(ends.IsCarpetEnd);
    }

    [Fact]
    public void Each_business_is_reported_as_finished_with_its_last_goal_and_after_them_the_whole_game()
    {
        StartAndWalk();
        ListenForEnds();
        ReachGoals(Goals[..7]);
        Assert.Equal(["laundry"], _ends);
        RestartAndWalk();
        ListenForEnds();
        ReachGoals(Goals[7..]);
        Assert.Equal(["laundry", "shoe", "carpet", "global"], _ends);
    }

    [Fact]
    public void What_is_finished_is_not_reported_again_the_next_day()
    {
        StartAndWalk();
        ReachGoals(Goals);
        RestartAndWalk();
        ListenForEnds();
        ReachGoals(Goals);
        Assert.Empty(_ends);
    }

    [Theory]
    [InlineData(LevelEndTypes.LaundryUpgradesCompleted)]
    [InlineData(LevelEndTypes.ShoeBuildingsCompleted)]
    [InlineData(LevelEndTypes.CarpetUpgradesCompleted)]
    public void The_whole_game_is_only_finished_with_its_last_business(LevelEndTypes last)
    {
        StartAndWalk();
        foreach (var goal in Enum.GetValues<LevelEndTypes>().Except([last])) GameEndController.Instance.SetComplete(goal);
        Assert.False(GameEndController.Instance.IsGameEnd);
        GameEndController.Instance.SetComplete(last);
        Assert.True(GameEndController.Instance.IsGameEnd);
    }

    void ListenForTokens() => AnalyticsManager.Instance.EventPusher.onAdjustEventPushed += _sentTokens.Add;

    void ListenForEnds()
    {
        const string finished = "global:other:other:game_finish:";
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name =>
        {
            if (name.StartsWith(finished)) _ends.Add(name[finished.Length..]);
        };
    }

    static void Count(ProgressEventType type, int steps)
    {
        for (int i = 0; i < steps; i++) Scenes.FindFirst<ProgressEventHandler>()!.IncreaseProgress(type);
    }

    static void ReachGoals(LevelEndTypes[] reached)
    {
        foreach (var goal in reached) GameEndController.Instance.SetComplete(goal);
    }
}
