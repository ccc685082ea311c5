namespace Quenvar.Laundry;

/// <summary>
/// Tells the player that somebody finds no place in a row of customers: with a sign, once with a look of the camera, and from then on with a mark
/// over the storage that has run out. The row calls it in each frame for as long as it is so.
/// </summary>
sealed class FullRowNotice(CustomerManager row)
{
    const float FocusSeconds = 1.2f;
    const int CameraPriority = 7;
    const string ShownKey = "full_row_shown";

    float _secondsSinceNotice;

    /// <summary>Lets the first attempt to show the full row come at once.</summary>
    public void Prepare() => _secondsSinceNotice = row.tooManyCustomersShowTimer;

    public void Show()
    {
        if (row.usePointMark && row.pointMark) row.pointMark.Active = IsSomebodyWaitingInVain();
        _secondsSinceNotice += Clock.Delta;
        if (_secondsSinceNotice >= row.tooManyCustomersShowTimer)
        {
            _secondsSinceNotice = 0;
            if (row.showTooManyCustomersWithCamera && row.virtualCamera) ShowRowOnce(row.virtualCamera);
        }
        if (row.tooManyCustomersText) row.tooManyCustomersText.Active = true;
    }

    /// <summary>Takes sign and mark away, as the row moves on.</summary>
    public void Hide()
    {
        _secondsSinceNotice = 0;
        if (row.tooManyCustomersText) row.tooManyCustomersText.Active = false;
        if (row.pointMark) row.pointMark.Active = row.usePointMark = false;
    }

    void ShowRowOnce(CameraShot view)
    {
        var saves = ActivityTracker.Current;
        if (!PersistManager.Instance.IsOnboardingDone || !QuietMoment.IsNow || saves.Load(ShownKey, false)) return;
        saves.Save(ShownKey, true);
        row.usePointMark = true;
        CameraHandler.Current.ShowObject(view, FocusSeconds, CameraPriority);
    }

    /// <summary>Whether a customer finds no place while the row's storage has run out. Whoever waits has handed over all he had.</summary>
    bool IsSomebodyWaitingInVain() =>
        row.pointMarkTriggerStorage && row.pointMarkTriggerStorage.currentState == Storage.State.Empty
        && row.waitingCustomers.Exists(static customer => !customer.IsVip);
}
