using _Game.Scripts;
using Quenvar.Art;

namespace Quenvar.Content;

/// <summary>
/// What can be improved at the car wash, and what its services earn and its people can do at each level. The configuration can replace the numbers
/// under the names given here.
/// </summary>
public static class CarWashUpgrades
{
    public static readonly UpgradeContainer
        PlayerSpeed = Add("player_speed", Icons.Shoe, "My shoes", "Walk faster", 150, 450, 1300, 3500),
        WashPower = Add("wash_power", Icons.Soap, "Strong water", "Wash cars faster", 120, 350, 1000, 2800),
        RepairPower = Add("repair_power", Icons.Hammer, "Good tools", "Repair faster", 250, 700, 1900, 4500),
        Carry = Add("carry", Icons.Roll, "Paper rolls", "Carry one more", 750, 1500),
        ServiceIncome = Add("service_income", Icons.CarwashMoney, "Wash prices", "Washing earns more", 280, 800, 2000, 4500, 9000),
        RepairIncome = Add("repair_income", Icons.Tyre, "Repair prices", "Repairs earn more", 450, 1300, 3200, 7000);

    public static readonly UpgradeContainer
        WorkerSpeed = Add("worker_speed", Icons.Runner, "Quick feet", "All workers walk faster", 400, 1300, 3400),
        WorkerSkill = Add("worker_skill", Icons.Star, "Training", "All workers work faster", 500, 1600, 4000);

    /// <summary>In the order of their rows.</summary>
    public static readonly UpgradeContainer[]
        ForPlayer = [PlayerSpeed, WashPower, RepairPower, Carry, ServiceIncome, RepairIncome],
        ForWorkers = [WorkerSpeed, WorkerSkill],
        All = [.. ForPlayer, .. ForWorkers];

    /// <summary>What the player can do.</summary>
    public static readonly UpgradeValues
        Speeds = Values("player_speed", PlayerSpeed, 7.5f, 8.2f, 9, 9.8f, 10.6f),
        WashPowers = Values("wash_power", WashPower, 5, 6, 7.2f, 8.6f, 10),
        RepairPowers = Values("repair_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        FixPowers = Values("fix_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        Rolls = Values("carry", Carry, 1, 2, 3);

    /// <summary>What workers can do.</summary>
    public static readonly UpgradeValues
        WorkerSpeeds = Values("worker_speed", WorkerSpeed, 3.5f, 4, 4.6f, 5.4f),
        WorkerWashing = Values("worker_washing", WorkerSkill, 2.5f, 3.1f, 3.9f, 5),
        WorkerRepairing = Values("worker_repairing", WorkerSkill, 0.3f, 0.4f, 0.52f, 0.7f);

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
        OfWorkers = [WorkerSpeeds, WorkerWashing, WorkerRepairing],
        OfServices = [BarrierFee, WashingFee, SelfServiceFee, ToiletFee, PaintFee, TyreFee, BodyFee];

    static CarWashUpgrades() => Statics.OnReset(() =>
    {
        foreach (var upgrade in All) upgrade.Reset();
    });

    /// <param name="key">In saves, configuration and analytics.</param>
    /// <param name="picture">On its row.</param>
    /// <param name="title">What the player reads.</param>
    /// <param name="description">What it is good for.</param>
    /// <param name="costs">Of each level.</param>
    static UpgradeContainer Add(string key, Picture picture, string title, string description, params int[] costs) => new()
    {
        upgradeKey = key, eventKey = key, upgradeSprite = picture, upgradeTitle = title, upgradeDescription = description, costs = costs,
    };

    static UpgradeValues Values(string key, UpgradeContainer upgrade, params float[] byLevel) =>
        new() { remoteKey = key, upgradeContainer = upgrade, values = byLevel };
}
