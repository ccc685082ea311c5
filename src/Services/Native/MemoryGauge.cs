using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Memory in use. Asking the system costs too much to be done every frame.</summary>
sealed class MemoryGauge
{
    const double LookEvery = 1;

    double _nextLook;
    int _megabytes, _percent;

    public int Megabytes
    {
        get
        {
            Look();
            return _megabytes;
        }
    }

    public int Percent
    {
        get
        {
            Look();
            return _percent;
        }
    }

    void Look()
    {
        if (Clock.RealTime < _nextLook) return;
        _nextLook = Clock.RealTime + LookEvery;
        long used = Environment.WorkingSet;
        _megabytes = (int)(used >> 20);
        _percent = (int)(used * 100 / Math.Max(1, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes));
    }
}
