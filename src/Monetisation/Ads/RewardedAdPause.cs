namespace Quenvar.Monetisation;

/// <summary>
/// Keeps what is free from replacing play: after a rewarded ad the next one takes a minute, the one after that one and a half, then always two. Every
/// ten minutes without one take a step back.
/// </summary>
public sealed class RewardedAdPause
{
    const double RecoverySeconds = 600;

    static readonly float[] StepSeconds = [60, 90, 120];

    int _step;
    double _beginTime, _endTime;

    public double SecondsLeft => Math.Max(0, _endTime - Clock.RealTime);

    /// <summary>Called when an ad is over.</summary>
    public void Begin()
    {
        double now = Clock.RealTime;
        _step = Math.Max(0, _step - (int)((now - _beginTime) / RecoverySeconds));
        _beginTime = now;
        _endTime = now + StepSeconds[_step];
        _step = Math.Min(_step + 1, StepSeconds.Length - 1);
    }
}
