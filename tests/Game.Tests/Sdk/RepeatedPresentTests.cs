/*
 * Checks when the repeatable reward can be claimed, by moving either its date or the clock of the
 * world. After a Restart the adapter is initialized again through StartPresents before it is
 * asked.
 */
using Quenvar.Sdk;

namespace Quenvar.Tests;

public sealed class RepeatedPresentTests : WorldWithSaves
{
    [Fact]
    public void A_present_can_be_taken_once_when_its_time_has_come()
    {
        int claimed = 0;
        var presents = StartPresents();
        presents.OnRepeatableRewardClaimed += () => claimed++;
        Assert.False(presents.TryClaimRepeatableReward());
        presents.NextRewardDate = World.Now;
        World.Step();
        // The tuple is evaluated from left to right: the first claim succeeds, the second is
        // refused, and the counter is read after both.
        Assert.Equal((true, false, 1), (presents.TryClaimRepeatableReward(), presents.TryClaimRepeatableReward(), claimed));
    }

    [Fact]
    public void A_present_is_there_again_from_midnight_on_also_after_a_restart()
    {
        var presents = StartPresents();
        presents.SetRepeatableRewardCooldown(TimeSpan.FromDays(2));
        presents.NextRewardDate = World.Now;
        World.Step();
        Assert.True(presents.TryClaimRepeatableReward());
        // The time of day is dropped: a claim at 15:00 on the 1st opens again at 0:00 on the 3rd.
        var midnight = World.Now.Date.AddDays(2);

        Restart();
        presents = StartPresents();
        World.Now = midnight.AddMinutes(-1);
        Assert.False(presents.TryClaimRepeatableReward());
        World.Now = midnight.AddMinutes(1);
        Assert.True(presents.TryClaimRepeatableReward());
    }

    static SubscriptionAdapter StartPresents()
    {
        SubscriptionAdapter.Instance.Initialize(null, null);
        return SubscriptionAdapter.Instance;
    }
}
