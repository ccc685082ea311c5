namespace Quenvar.Laundry;

/// <summary>
/// Tells the player that somebody finds no place in the queue: with a sign, and once with a look of the camera. If customers wait and nothing comes,
/// a mark hangs where the pieces pile up, and both show who would help. The queue calls it in each frame.
/// </summary>
sealed class FullQueueNotice(CustomerManager queue)
{
    /// <summary>How long customers wait in vain until the mark comes, and are served again until it goes: there are gaps in any day's work.</summary>
    const float PatienceSeconds = 8;

    const float LookPause = 10;

    /// <summary>How far the mark hangs before the middle of a pile. Over that it would cover the price of whatever is sold behind it.</summary>
    const float MarkDistance = 0.5f;

    static readonly SavedValue<bool> SavedShow = new("full_row_shown", false);

    float _secondsSinceNotice, _secondsInVain, _secondsSinceLook = LookPause;

    /// <summary>Lets the first attempt to show the full queue come at once.</summary>
    public void Prepare() => _secondsSinceNotice = queue.tooManyCustomersShowTimer;

    public void Update()
    {
        if (queue.IsTooManyCustomers) Show();
        if (!queue.usePointMark || !queue.pointMark) return;
        _secondsInVain = Math.Clamp(_secondsInVain + (IsSomebodyWaitingInVain() ? Clock.Delta : -Clock.Delta), 0, PatienceSeconds);
        if (_secondsInVain == 0) HideHoldUp(queue.pointMark);
        else if (_secondsInVain == PatienceSeconds) PointAtHoldUp(queue.pointMark);
    }

    /// <summary>Takes the sign away, as the queue moves on.</summary>
    public void Hide()
    {
        _secondsSinceNotice = 0;
        if (queue.tooManyCustomersText) queue.tooManyCustomersText.Active = false;
    }

    void Show()
    {
        _secondsSinceNotice += Clock.Delta;
        if (_secondsSinceNotice >= queue.tooManyCustomersShowTimer && QuietMoment.IsNow)
        {
            _secondsSinceNotice = 0;
            if (queue.showTooManyCustomersWithCamera && queue.virtualCamera) ShowQueueOnce(queue.virtualCamera);
        }
        if (queue.tooManyCustomersText) queue.tooManyCustomersText.Active = true;
    }

    void ShowQueueOnce(CameraShot view)
    {
        if (!PersistManager.Instance.IsOnboardingDone || SavedShow.Load()) return;
        SavedShow.Save(true);
        queue.cameras.ShowObject(view);
    }

    void PointAtHoldUp(SceneObject mark)
    {
        _secondsSinceLook += Clock.Delta;
        if (_secondsSinceLook < LookPause) return;
        _secondsSinceLook = 0;
        var holdUp = queue.roomController ? HoldUp.Find(queue, queue.roomController) : null;
        if (holdUp is not null) mark.Position = (holdUp.Pile.Position - Vector3.UnitZ * MarkDistance) with { Y = mark.Position.Y };
        ShowHelp(mark, holdUp?.Help);
    }

    void HideHoldUp(SceneObject mark)
    {
        _secondsSinceLook = LookPause; // the next one is pointed at without delay
        if (mark.Active) ShowHelp(mark, null);
    }

    /// <summary>Lets mark and sign say who or what would help. If nobody does, the mark goes and the sign asks for patience.</summary>
    void ShowHelp(SceneObject mark, Picture? help)
    {
        mark.Active = help is not null;
        foreach (var picture in queue.helpPictures) picture.Picture = help ?? Icons.Clock;
    }

    /// <summary>Whether a customer finds no place while the queue's storage has run out. Whoever waits has handed over all he had.</summary>
    bool IsSomebodyWaitingInVain() =>
        queue.IsTooManyCustomers && PersistManager.Instance.IsOnboardingDone
        && queue.pointMarkTriggerStorage && queue.pointMarkTriggerStorage.currentState == Storage.State.Empty
        && queue.waitingCustomers.Exists(static customer => !customer.IsVip);
}
