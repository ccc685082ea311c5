namespace Quenvar.DevTools;

/// <summary>Counts how often each kind of advertisement was shown and failed. Made with the testers' tools, so that it misses little.</summary>
public sealed class AdMonitor
{
    readonly string _name;
    readonly IAdUnit _unit;
    int _shown, _failed;

    AdMonitor(string name, IAdUnit unit)
    {
        _name = name;
        _unit = unit;
        unit.Displayed += () => _shown++;
        unit.DisplayFailed += _ => _failed++;
    }

    public static List<AdMonitor> WatchAll() => OutsideServices.Current.Ads is { } ads
        ? [new("Rewarded", ads.Rewarded), new("Interstitial", ads.Interstitial)] : [];

    public string Report => $"{_name}\n{(_unit.IsReady ? "ready" : $"not ready, {_unit.Wait:0} s to go")}\nshown {_shown}, failed {_failed}";
}

/// <summary>Shows the present report of one kind as long as its sheet is open.</summary>
public sealed class AdReport : Component
{
    const double Pause = 0.5;

    public AdMonitor monitor = null!;
    public UiText text = null!;

    double _next;

    protected override void OnFrame()
    {
        if (Clock.RealTime < _next) return;
        _next = Clock.RealTime + Pause;
        text.Text = monitor.Report;
    }
}
