namespace Quenvar.Tests;

public sealed class ActivityTrackerTests : GameRun
{
    [Fact]
    public void Flags_and_counters_reach_the_disk_when_the_player_turns_away()
    {
        StartAndWalk();
        var tracker = ActivityTracker.Current;
        var totals = new List<int>();
        tracker.onRewardedGrantRecorded += (_, total) => totals.Add(total);
        tracker.RecordRewarded("vip", 2);
        tracker.RecordRewarded("vip", 3);
        Assert.Equal([2, 5], totals);
        tracker.RecordInterstitial();
        tracker.Save("seen", value: true);
        Assert.Equal(7, tracker.Load("seen", 7));
        string path = Path.Combine(Folders.Saves, "laundry_activities.es3");
        Assert.False(File.Exists(path));
        App.SetFocus(false);
        Assert.True(File.Exists(path));

        RestartAndWalk();
        tracker = ActivityTracker.Current;
        Assert.True(tracker.Load("seen", defaultValue: false));
        Assert.Equal((5, 1), (tracker.grantAmounts["vip"], tracker.InterstitialGrantAmount));
    }
}
