/*
 * Holds only compile-time strings, without state or logic, so that code can share one spelling of
 * each key.
 */
namespace _Game.Scripts;

/// <summary>Names of the rewarded popups, in the configuration and in events.</summary>
public static class RewardedPopupKeys
{
    /// <summary>
    /// The text must match the configuration exactly, and can't be derived from the constant's
    /// name: CapacityHand is "gloves", ToiletWorker is "carwash_toilet_worker".
    /// </summary>
    public const string
        Rideable = "rideable", FreeCash = "free_cash", SuperWorker = "super_worker", Vip = "vip", Magnet = "magnet", Cashier = "cashier",
        SlapMaster = "slap_master", OnboardMoney = "onboard_money", MysteryBox = "mystery_box", CapacityHand = "gloves",
        CarpetCashier = "carpet_cashier", GoldenCarpet = "golden_carpet", CarpetSpeedBoost = "carpet_speed_boost", CarpetMoney = "carpet_money",
        BarrierWorker = "barrier_worker", ToiletWorker = "carwash_toilet_worker", CarwashEngineer = "carwash_engineer";
}
