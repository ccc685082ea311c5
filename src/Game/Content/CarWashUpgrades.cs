using _Game.Scripts;
using Quenvar.Engine;

namespace Quenvar.Content;

/// <summary>
/// What the car wash's services earn and its people can do, by the level of the upgrade that each hangs on. The configuration can replace the
/// numbers under the names given here.
/// </summary>
public static class CarWashUpgrades
{
    public static readonly UpgradeContainer
        PlayerSpeed = new() { upgradeKey = "player_speed" },
        WashPower = new() { upgradeKey = "wash_power" },
        RepairPower = new() { upgradeKey = "repair_power" },
        Carry = new() { upgradeKey = "carry" },
        ServiceIncome = new() { upgradeKey = "service_income" },
        RepairIncome = new() { upgradeKey = "repair_income" };

    public static readonly UpgradeContainer[] All = [PlayerSpeed, WashPower, RepairPower, Carry, ServiceIncome, RepairIncome];

    /// <summary>What the player can do.</summary>
    public static readonly UpgradeValues
        Speeds = Values("player_speed", PlayerSpeed, 7.5f, 8.2f, 9, 9.8f, 10.6f),
        WashPowers = Values("wash_power", WashPower, 5, 6, 7.2f, 8.6f, 10),
        RepairPowers = Values("repair_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        FixPowers = Values("fix_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        Rolls = Values("carry", Carry, 1, 2, 3);

    /// <summary>What one service earns.</summary>
    public static readonly UpgradeValues
        BarrierFee = Values("barrier", ServiceIncome, 4, 5, 6, 7, 8, 10),
        WashingFee = Values("washing", ServiceIncome, 18, 20, 23, 26, 30, 35),
        SelfServiceFee = Values("self_service", ServiceIncome, 12, 13, 15, 17, 19, 22),
        ToiletFee = Values("toilet", ServiceIncome, 16, 18, 20, 23, 26, 30),
        PaintFee = Values("paint", RepairIncome, 24, 27, 31, 36, 42),
        TyreFee = Values("tyres", RepairIncome, 18, 20, 23, 27, 32),
        BodyFee = Values("body", RepairIncome, 26, 30, 34, 40, 47);

    public static readonly UpgradeValues[]
        OfPlayer = [Speeds, WashPowers, RepairPowers, FixPowers, Rolls],
        OfServices = [BarrierFee, WashingFee, SelfServiceFee, ToiletFee, PaintFee, TyreFee, BodyFee];

    static CarWashUpgrades() => Statics.OnReset(() =>
    {
        foreach (var upgrade in All) upgrade.Level = 0;
    });

    static UpgradeValues Values(string key, UpgradeContainer upgrade, params float[] byLevel) =>
        new() { remoteKey = key, upgradeContainer = upgrade, values = byLevel };
}
