/*
 * Asks AdsManager for rewarded ads in a running game and checks the answer, its time and the pause
 * that follows. AskForAd clears _hasEarned and passes a callback that fills it, and the tests wait
 * until it is no longer null. Leave walks out of a running ad through the question that Escape
 * brings up.
 */
namespace Quenvar.Tests;

/// <summary>Ads that a player asks for, in the whole game.</summary>
public sealed class RewardedAdTests : GameRun
{
    const float AdSeconds = 5, PauseSeconds = 60;

    /// <summary>
    /// Null until the callback answers; false means left early or refused.
    /// </summary>
    bool? _hasEarned;

    [Fact]
    public void Whoever_watches_an_ad_to_its_end_has_earned_its_reward_and_lost_no_time()
    {
        StartInLaundry();
        double start = Clock.GameTime;
        AskForAd();
        World.AssertStays(() => _hasEarned is null, AdSeconds - 0.1f);
        Assert.InRange(Clock.GameTime - start, 0, 0.1);
        World.WaitUntil(() => _hasEarned is not null, 0.5f);
        Assert.True(_hasEarned);
        Assert.False(Scenes.FindByName("BreakCard"));
    }

    [Fact]
    public void Whoever_leaves_an_ad_is_asked_first_and_has_earned_nothing()
    {
        StartInLaundry();
        AskForAd();
        Leave();
        World.WaitUntil(() => _hasEarned is not null, 0.5f);
        Assert.False(_hasEarned);
        Assert.False(Scenes.FindByName("BreakCard"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_an_ad_there_is_none_for_a_minute(bool isWatched)
    {
        StartInLaundry();
        AskForAd();
        if (!isWatched) Leave();
        World.WaitUntil(() => _hasEarned is not null, AdSeconds + 1);
        AskForAd();
        // The world has not run since the ad was asked for, so the refusal must come within the
        // call itself.
        Assert.False(_hasEarned);
        World.AssertStays(() => !AdsManager.Instance.CanReward, PauseSeconds - 1);
        World.WaitUntil(() => AdsManager.Instance.CanReward, 2);
    }

    void Leave()
    {
        World.RunUntilWindowsRest();
        World.Press(Key.Escape);
        // Escape alone must not end the ad; the answer comes with the tap on LEAVE.
        Assert.Null(_hasEarned);
        World.Tap("LEAVE");
    }

    void AskForAd()
    {
        _hasEarned = null;
        AdsManager.Instance.DisplayRewardedAd(earned => _hasEarned = earned);
    }
}
