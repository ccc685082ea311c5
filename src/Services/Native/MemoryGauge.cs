/*
 * Measures the working set at most once per pause and answers both properties from that same
 * measurement, which the first read triggers.
 */
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Memory in use. Asking the system costs too much to be done every frame.</summary>
sealed class MemoryGauge
{
    const double MeasuringPause = 1;

    double _nextMeasuringTime;
    int _megabytes, _percent;

    public int Megabytes
    {
        get
        {
            Refresh();
            return _megabytes;
        }
    }

    public int Percent
    {
        get
        {
            Refresh();
            return _percent;
        }
    }

    void Refresh()
    {
        if (Clock.RealTime < _nextMeasuringTime) return;
        _nextMeasuringTime = Clock.RealTime + MeasuringPause;
        long used = Environment.WorkingSet;
        _megabytes = (int)(used >> 20);
        // Multiplies first, as whole-number division would otherwise give 0: 2 GB of 16 GB gives
        // 12. Max prevents a division by zero.
        _percent = (int)(used * 100 / Math.Max(1, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes));
    }
}
