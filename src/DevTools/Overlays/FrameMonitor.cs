namespace Quenvar.DevTools;

/// <summary>Says twice a second how many frames there are, how long they take, and how much memory each asks for.</summary>
public sealed class FrameMonitor : Component
{
    const double Pause = 0.5;

    public UiText text = null!;

    double _since;
    long _bytes;
    int _frame;

    protected override void OnEnable() => Begin();

    protected override void OnFrame()
    {
        double passed = Clock.RealTime - _since;
        int frames = Clock.Frame - _frame;
        if (passed < Pause || frames <= 0) return;
        long bytes = GC.GetAllocatedBytesForCurrentThread() - _bytes;
        text.Text = $"{frames / passed:0} fps\n{passed / frames * 1000:0.0} ms\n{bytes / frames} bytes";
        Begin();
    }

    void Begin()
    {
        _since = Clock.RealTime;
        _frame = Clock.Frame;
        _bytes = GC.GetAllocatedBytesForCurrentThread();
    }
}
