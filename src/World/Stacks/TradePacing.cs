namespace Quenvar.World;

/// <summary>
/// Paces a carrier: one item for each partner and span of time, and a short rest before it turns from taking to giving or back, so that
/// items never wander to and fro. Only compares times, so nothing has to run while a partner waits.
/// </summary>
sealed class TradePacing
{
    const float TurnPause = 0.3f;

    /// <summary>Seconds by which a partner may be served early: rounding in sums of frame times must not cost a frame.</summary>
    const double ToleranceSeconds = 0.00001;

    /// <summary>When the carrier takes from each partner again, and when it gives to each, in game time.</summary>
    readonly Dictionary<object, double> _nextTakeTimes = [], _nextGiveTimes = [];

    double _takingUntil, _givingUntil, _busyUntil;

    /// <summary>Whether the carrier is at it: it has just taken or given something, and the next piece may follow.</summary>
    public bool IsBusy => !IsPast(_busyUntil);

    bool IsTaking => !IsPast(_takingUntil);

    bool IsGiving => !IsPast(_givingUntil);

    public bool CanTake(object from) => !IsGiving && IsOpen(_nextTakeTimes, from);

    public bool CanGive(object to) => !IsTaking && IsOpen(_nextGiveTimes, to);

    public void RecordTake(object from, float seconds)
    {
        _nextTakeTimes[from] = Clock.GameTime + seconds;
        _takingUntil = Clock.GameTime + TurnPause;
        _busyUntil = _nextTakeTimes[from] + TurnPause;
        if (IsGiving) _givingUntil = _takingUntil;
    }

    public void RecordGive(object to, float seconds)
    {
        _nextGiveTimes[to] = Clock.GameTime + seconds;
        _givingUntil = Clock.GameTime + TurnPause;
        _busyUntil = _nextGiveTimes[to] + TurnPause;
        if (IsTaking) _takingUntil = _givingUntil;
    }

    /// <summary>Lets the carrier deal with every partner again. Who has just given something still rests before taking.</summary>
    public void ClearWaits()
    {
        _nextTakeTimes.Clear();
        _nextGiveTimes.Clear();
        _takingUntil = _busyUntil = 0;
    }

    static bool IsOpen(Dictionary<object, double> waits, object partner) => !waits.TryGetValue(partner, out double until) || IsPast(until);

    static bool IsPast(double time) => Clock.GameTime >= time - ToleranceSeconds;
}
