namespace Quenvar.Interface;

/// <summary>
/// Base of the popups that give a diamond as a small thank-you, one for each showing. The claim is their only way out, as time may stand still.
/// </summary>
public abstract class DiamondPopup : Popup
{
    const int RestingSortingOrder = 1;

    /// <summary>Where the diamond sets out for its counter.</summary>
    public SceneObject diamondPos = null!;

    /// <summary>The canvas of the popup. Whoever shows it may raise it above other windows; a claim puts it back.</summary>
    public UiCanvas canvas = null!;

    /// <summary>The next claim is reported to analytics.</summary>
    public bool sendEvent;

    bool _isGranted;

    public event Action? onClaimed;

    public override void Show()
    {
        base.Show();
        _isGranted = false;
    }

    public void Claim()
    {
        if (!_isGranted) Grant();
        if (sendEvent) Report();
        Hide(MenuManager.Instance.DiamondFloater.totalDuration);
        GamePause.GoOn(); // somebody may have stopped time for the popup
        onClaimed.Raise();
    }

    /// <summary>Lets the diamond fly to its counter. The wallet gets it when its icon lands.</summary>
    void Grant()
    {
        _isGranted = true;
        var floater = MenuManager.Instance.DiamondFloater;
        floater.StartRoutine(floater.EarnCurrencies(diamondPos.Position, 1, 1, 0));
        canvas.SortingOrder = RestingSortingOrder;
    }

    void Report()
    {
        sendEvent = false;
        var analytics = AnalyticsManager.Instance;
        analytics.SendEvent($"{analytics.playerLocation.NameInEvents}:claim_popup:offer:other:no_level");
    }
}
