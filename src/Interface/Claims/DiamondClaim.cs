namespace Quenvar.Interface;

/// <summary>What claim popups have in common: one diamond for each showing, and its report.</summary>
sealed class DiamondClaim
{
    const int RestingSortingOrder = 1;

    bool _isGranted;

    public void Unlock() => _isGranted = false;

    /// <summary>Lets the diamond fly to its counter. The wallet gets it when its icon lands.</summary>
    public void Grant(SceneObject from, UiCanvas canvas)
    {
        if (_isGranted) return;
        _isGranted = true;
        var floater = MenuManager.Instance.DiamondFloater;
        floater.StartRoutine(floater.EarnCurrencies(from.Position, 1, 1, 0));
        canvas.SortingOrder = RestingSortingOrder;
    }

    public static void Report(ref bool isWanted)
    {
        if (!isWanted) return;
        isWanted = false;
        var analytics = AnalyticsManager.Instance;
        analytics.SendEvent($"{analytics.playerLocation.NameInEvents}:claim_popup:offer:other:no_level");
    }
}
