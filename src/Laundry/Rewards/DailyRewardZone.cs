namespace Quenvar.Laundry;

/// <summary>
/// The zone before the present in the world, where the daily rewards open. The present stands there while a gift can be claimed, and not before the
/// player has learnt the laundry; the zone looks once a second.
/// </summary>
public sealed class DailyRewardZone : ColliderStateBehaviour
{
    public DailyRewardAnimController animController = null!;
    public DailyRewardController dailyRewardController = null!;

    readonly Wait _checkWait = Wait.Seconds(1);
    Routine? _opening;

    protected override void OnStateChange(State state)
    {
        StopRoutine(_opening);
        if (state == State.TriggerEnter && animController.model.IsActiveInScene)
        {
            animController.Open();
            _opening = StartRoutine(dailyRewardController.OpenWithDelay());
        }
        else animController.Close();
    }

    protected override void OnEnable() => StartRoutine(WatchForGift());

    IEnumerator WatchForGift()
    {
        while (true)
        {
            animController.Object.Active = PersistManager.Instance.IsOnboardingDone && DailyRewardController.IsReady;
            yield return _checkWait;
        }
    }
}
