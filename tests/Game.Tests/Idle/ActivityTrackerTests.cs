/*
 * Checks how the tracker of the running game sums gifts per kind, answers a question of the wrong
 * type, and writes its file once the app loses focus. Each test starts the game and walks a step
 * first, because Tracker needs a GameManager.
 */
namespace Quenvar.Tests;

/// <summary>Small things that the game remembers of its player.</summary>
public sealed class ActivityTrackerTests : GameRun
{
    static ActivityTracker Tracker => GameManager.Instance.activityTracker;

    [Fact]
    public void Gifts_for_ads_are_counted_for_each_kind()
    {
        StartAndWalk();
        var totals = new List<int>();
        Tracker.onRewardedGrantRecorded += (_, total) => totals.Add(total);
        Tracker.RecordRewarded("vip", 2);
        Tracker.RecordRewarded("vip", 3);
        Tracker.RecordRewarded("bag", 1);
        // Each call reports the sum for its own kind: 2, then 2 + 3 = 5 for "vip", and 1 for
        // "bag".
        Assert.Equal([2, 5, 1], totals);
    }

    [Fact]
    public void What_was_remembered_as_something_else_counts_as_unknown()
    {
        StartAndWalk();
        Tracker.Save("seen", value: true);
        // A bool was saved, so asking for an int gives the default, 7.
        Assert.Equal(7, Tracker.Load("seen", 7));
    }

    /// <summary>And not at each change, as there are many.</summary>
    [Fact]
    public void All_is_written_when_the_player_turns_away()
    {
        StartAndWalk();
        Tracker.RecordRewarded("vip", 5);
        Tracker.RecordInterstitial();
        Tracker.Save("seen", value: true);
        string path = Path.Combine(Folders.Saves, "laundry_activities.es3");
        Assert.False(File.Exists(path));
        App.SetFocus(false);
        Assert.True(File.Exists(path));

        RestartAndWalk();
        Assert.True(Tracker.Load("seen", defaultValue: false));
        Assert.Equal((5, 1), (Tracker.grantAmounts["vip"], Tracker.InterstitialGrantAmount));
    }
}
