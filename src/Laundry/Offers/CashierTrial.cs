namespace Quenvar.Laundry;

/// <summary>The laundry's cashier can be tried for free once, if the configuration says so.</summary>
public static class CashierTrial
{
    public static bool IsActive => LaundryRemoteConfig.Current.hasCashierDemo;

    /// <summary>Whether the player still has his trial.</summary>
    public static bool IsLeft => IsActive && !PersistManager.Instance.HasCashierDemoUsed;
}
