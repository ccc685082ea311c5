namespace Quenvar.DevTools;

/// <summary>Says twice a second how many frames there are, how long they take, and how much memory each asks for.</summary>
public sealed class FrameMonitor : Component
{
    const double ReportPause = 0.5;

    public UiText text = null!;

    double _beginTime;
    long _beginBytes;
    int _beginFrame;

    protected override void OnEnable() => Begin();

    protected override void OnFrame()
    {
        double passed = Clock.RealTime - _beginTime;
        int frames = Clock.Frame - _beginFrame;
        if (passed < ReportPause || frames <= 0) return;
        long bytes = GC.GetAllocatedBytesForCurrentThread() - _beginBytes;
        text.Text = $"{frames / passed:0} fps\n{passed / frames * 1000:0.0} ms\n{bytes / frames} bytes";
        Begin();
    }

    void Begin()
    {
        _beginTime = Clock.RealTime;
        _beginFrame = Clock.Frame;
        _beginBytes = GC.GetAllocatedBytesForCurrentThread();
    }
}
