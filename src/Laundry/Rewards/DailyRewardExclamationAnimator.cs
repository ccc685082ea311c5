using _Game.Scripts.Carpet;

namespace Quenvar.Laundry;

/// <summary>Marks the entry point on the screen while a gift can be claimed. Looks for itself as long as the button is there.</summary>
public sealed class DailyRewardExclamationAnimator : ExclamationAnimator
{
    readonly Wait _checkWait = Wait.Seconds(1);

    protected override void OnEnable() => StartRoutine(WatchForGift());

    IEnumerator WatchForGift()
    {
        while (true)
        {
            if (DailyRewardController.IsReady) StartAnimate();
            else StopAnimate();
            yield return _checkWait;
        }
    }
}
