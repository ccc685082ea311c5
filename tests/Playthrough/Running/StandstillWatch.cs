using CarWashPile = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Playthrough;

/// <summary>Logs an error, which makes the run fail, once nothing happens any more: no step, no money, no event.</summary>
sealed class StandstillWatch
{
    const double SecondsBetweenLooks = 10, LongestRestSeconds = 5 * 60;

    (Vector3 Place, long Money, int Events) _last;
    double _lastChangeTime, _nextLookTime;
    int _events;
    bool _isHearing;

    static long MoneyAbout =>
        IdleInventory.Instance.state.currencyTotals.Values.Sum(static amount => (long)amount)
        + Scenes.FindAll<CurrencyStorage>().Sum(static pile => (long)pile.totalMoneyInside)
        + Scenes.FindAll<CarWashPile>().Sum(static pile => (long)pile.moneyAmount);

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (Clock.RealTime < _nextLookTime) return;
        if (GameManager.Instance && !GameManager.Instance.playerMovement) return; // the levels have a player of their own
        _nextLookTime = Clock.RealTime + SecondsBetweenLooks;
        var now = _last;
        if (GameManager.Instance)
        {
            if (!_isHearing) AnalyticsManager.Instance.EventPusher.onGAEventPushed += _ => _events++;
            _isHearing = true;
            now = (GameManager.Instance.playerMovement.Position, MoneyAbout, _events);
        }
        if (now != _last) (_last, _lastChangeTime) = (now, Clock.RealTime);
        if (Clock.RealTime < _lastChangeTime + LongestRestSeconds) return;
        Log.Error($"Nothing has happened for {LongestRestSeconds / 60} minutes, at {now}.");
        _lastChangeTime = Clock.RealTime;
    }
}
