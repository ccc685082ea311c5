namespace Quenvar.DevTools;

/// <summary>Counts how often each kind of ad was shown and failed. Made with the testers' tools, so that it misses little.</summary>
public sealed class AdMonitor
{
    readonly string _name;
    readonly IAdUnit _unit;
    int _shownCount, _failedCount;

    AdMonitor(string name, IAdUnit unit)
    {
        _name = name;
        _unit = unit;
        unit.Displayed += () => _shownCount++;
        unit.DisplayFailed += _ => _failedCount++;
    }

    public static List<AdMonitor> WatchAll() => OutsideServices.Current.Ads is { } ads
        ? [new("Rewarded", ads.Rewarded), new("Interstitial", ads.Interstitial)] : [];

    public string ReportText =>
        $"{_name}\n{(_unit.IsReady ? "ready" : "not ready")}\nshown {_shownCount}, failed {_failedCount}";
}

/// <summary>Shows the present report of one kind as long as its sheet is open.</summary>
public sealed class AdMonitorText : Component
{
    const double ReportPause = 0.5;

    public AdMonitor monitor = null!;
    public UiText text = null!;

    double _nextReportTime;

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextReportTime) return;
        _nextReportTime = Clock.RealTime + ReportPause;
        text.Text = monitor.ReportText;
    }
}
