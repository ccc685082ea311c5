namespace Quenvar.Laundry;

/// <summary>
/// Tells the player that somebody finds no place in the queue: with a sign, once with a look of the camera, and from then on with a mark over the
/// storage that has run out. The queue calls it in each frame for as long as it is so.
/// </summary>
sealed class FullQueueNotice(CustomerManager queue)
{
    const float FocusSeconds = 1.2f;

    static readonly SavedValue<bool> SavedShow = new("full_row_shown", false);

    float _secondsSinceNotice;

    /// <summary>Lets the first attempt to show the full queue come at once.</summary>
    public void Prepare() => _secondsSinceNotice = queue.tooManyCustomersShowTimer;

    public void Show()
    {
        if (queue.usePointMark && queue.pointMark) queue.pointMark.Active = IsSomebodyWaitingInVain();
        _secondsSinceNotice += Clock.Delta;
        if (_secondsSinceNotice >= queue.tooManyCustomersShowTimer)
        {
            _secondsSinceNotice = 0;
            if (queue.showTooManyCustomersWithCamera && queue.virtualCamera) ShowQueueOnce(queue.virtualCamera);
        }
        if (queue.tooManyCustomersText) queue.tooManyCustomersText.Active = true;
    }

    /// <summary>Takes sign and mark away, as the queue moves on.</summary>
    public void Hide()
    {
        _secondsSinceNotice = 0;
        if (queue.tooManyCustomersText) queue.tooManyCustomersText.Active = false;
        if (queue.pointMark) queue.pointMark.Active = queue.usePointMark = false;
    }

    void ShowQueueOnce(CameraShot view)
    {
        if (!PersistManager.Instance.IsOnboardingDone || !QuietMoment.IsNow || SavedShow.Load()) return;
        SavedShow.Save(true);
        queue.usePointMark = true;
        queue.cameras.ShowObject(view, FocusSeconds);
    }

    /// <summary>Whether a customer finds no place while the queue's storage has run out. Whoever waits has handed over all he had.</summary>
    bool IsSomebodyWaitingInVain() =>
        queue.pointMarkTriggerStorage && queue.pointMarkTriggerStorage.currentState == Storage.State.Empty
        && queue.waitingCustomers.Exists(static customer => !customer.IsVip);
}
