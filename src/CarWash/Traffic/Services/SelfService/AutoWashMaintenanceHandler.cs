namespace _Game.Scripts;

/// <summary>Counts the cars of all self-service machines together: after so many of them, the one that served the last breaks down.</summary>
public sealed class AutoWashMaintenanceHandler
{
    const string BrokenAutoServiceCountKey = "broken_auto_service_count";
    const int ShownBreakdownCount = 3;

    static readonly SavedValue<int> SavedBreakdownCount = new(BrokenAutoServiceCountKey, 0);

    int _carsUntilBreakdown, _carsPerBreakdown = 1;

    /// <summary>How many breakdowns there have been since the game began.</summary>
    public int BrokenAutoServiceCount { get; private set; }

    /// <summary>Whether the camera shows the next breakdown, as the first ones are news.</summary>
    public bool IsShowingWithCamera => BrokenAutoServiceCount < ShownBreakdownCount;

    public void ResolveDependencies()
    {
        _carsUntilBreakdown = _carsPerBreakdown = LaundryRemoteConfig.Current.carWashConfigs.autoWashRepairAmount;
        BrokenAutoServiceCount = SavedBreakdownCount.Load();
    }

    public void UsedByCar() => _carsUntilBreakdown--;

    public void Fixed() => _carsUntilBreakdown++;

    /// <summary>Whether a machine breaks down now. If so, notes and saves the breakdown, and the count begins anew.</summary>
    public bool IsBroken()
    {
        if (_carsUntilBreakdown > 0) return false;
        _carsUntilBreakdown = _carsPerBreakdown;
        BrokenAutoServiceCount++;
        SavedBreakdownCount.Save(BrokenAutoServiceCount);
        return true;
    }
}
