using ZandrelSDK;

namespace ZandrelApplovinMax;

/// <summary>One kind of full-screen ad: keeps the next one ready and answers whoever had one shown. Owned by the adapter.</summary>
sealed class FullScreenAdUnit
{
    const int MaxDoublings = 6;

    /// <summary>Real seconds of play in which an ad must have come up. While it shows, the game's clocks stand still.</summary>
    const float MaxWaitSeconds = 10;

    readonly IAdUnit _unit;
    Action<bool>? _onComplete;
    int _failedLoads, _shownCount;

    /// <param name="name">Name for log lines.</param>
    /// <param name="unit">What the service shows.</param>
    /// <param name="hasReward">Showing one only succeeds if it was watched to its end.</param>
    /// <param name="ready">Called each time that one can be shown.</param>
    /// <param name="paid">Called with what each one earned.</param>
    public FullScreenAdUnit(string name, IAdUnit unit, bool hasReward, Action ready, Action<AdIncome> paid)
    {
        _unit = unit;
        unit.RevenuePaid += income =>
        {
            RecordEvent("revenue paid");
            paid(income);
        };
        unit.Loaded += () =>
        {
            RecordEvent("loaded");
            _failedLoads = 0;
            ready();
        };
        unit.LoadFailed += reason =>
        {
            RecordEvent($"failed to load with error code: {reason}");
            Later.InRealTime(MathF.Pow(2, Math.Min(MaxDoublings, ++_failedLoads)), unit.Load);
        };
        unit.RewardReceived += () =>
        {
            RecordEvent("received reward");
            Complete(true);
        };
        unit.Hidden += () =>
        {
            RecordEvent("dismissed");
            CompleteAndLoadNext(!hasReward);
        };
        unit.DisplayFailed += reason =>
        {
            RecordEvent($"failed to display with error code: {reason}");
            CompleteAndLoadNext(false);
        };

        void RecordEvent(string what) => ZandrelLogger.Log($"{name} {what}", "Ads");
    }

    public bool IsReady => _unit.IsReady;

    public void Load() => _unit.Load();

    /// <summary>Shows an ad. Answers once, also if the service never does.</summary>
    public void Show(Action<bool>? onComplete)
    {
        if (!IsReady)
        {
            onComplete.Raise(false);
            return;
        }
        Complete(false);
        _onComplete = onComplete;
        int number = ++_shownCount;
        _unit.Show();
        Later.InRealTime(MaxWaitSeconds, () =>
        {
            if (number == _shownCount) Complete(false);
        });
    }

    void CompleteAndLoadNext(bool isSuccess)
    {
        Complete(isSuccess);
        _unit.Load();
    }

    void Complete(bool isSuccess)
    {
        var waiting = _onComplete;
        _onComplete = null;
        waiting.Raise(isSuccess);
    }
}
