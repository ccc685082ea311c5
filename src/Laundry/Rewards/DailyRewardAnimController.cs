namespace _Game.Scripts;

/// <summary>Lets the present that stands in the world jump up when somebody comes, and sit down again. Called by its zone.</summary>
public sealed class DailyRewardAnimController : Component
{
    const float Raised = 0.5f, Seconds = 0.5f;

    public SceneObject model = null!;

    bool _isOpened;

    public void Open() => Move(true);

    public void Close() => Move(false);

    void Move(bool isOpened)
    {
        if (_isOpened == isOpened) return;
        _isOpened = isOpened;
        Tweens.Kill(model);
        model.LocalMoveYTo(isOpened ? Raised : 0, Seconds).Ease(isOpened ? Ease.OutBack : Ease.OutBounce);
    }
}

/// <summary>
/// The place before that present, where the daily rewards open. The present stands there while a gift can be claimed, and not before the player
/// has learnt the laundry; the zone looks once a second.
/// </summary>
public sealed class DailyRewardZone : ColliderStateBehaviour
{
    public DailyRewardAnimController animController = null!;
    public DailyRewardController dailyRewardController = null!;

    readonly Wait _pause = Wait.Seconds(1);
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

    protected override void OnEnable() => StartRoutine(Look());

    IEnumerator Look()
    {
        while (true)
        {
            animController.Object.Active = PersistManager.Instance.IsOnboardingDone && DailyRewardController.IsReady;
            yield return _pause;
        }
    }
}
