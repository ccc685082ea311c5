namespace _Game.Scripts;

/// <summary>Keys under which the grants of boosts are counted.</summary>
public static class RewardedKeys
{
    public const string PotionKey = "cw_potion", MoneyCaseKey = "cw_moneycase", DroneKey = "cw_drone_rw", DoubleIncomeKey = "cw_double_income",
        BarrierWorkerKey = "cw_barrier_worker";
}
