/*
 * Follows one RewardedAdPause through four rounds, each measured to within about a second: 60,
 * then 90 seconds, and after 600 idle seconds 90 again before 120.
 */
namespace Quenvar.Tests;

public sealed class RewardedAdPauseTests : WorldWithSaves
{
    [Fact]
    public void Pauses_between_ads_grow_until_nobody_has_wanted_one_for_a_while()
    {
        var pause = new RewardedAdPause();
        foreach (var (seconds, idleSeconds) in new[] { (60, 0), (90, 600), (90, 0), (120, 0) })
        {
            pause.Begin();
            World.AssertStays(() => pause.SecondsLeft > 0, seconds - 1);
            World.WaitUntil(() => pause.SecondsLeft == 0, 2);
            World.Run(idleSeconds);
        }
    }
}
