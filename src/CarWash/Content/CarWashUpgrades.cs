namespace Quenvar.Content;

/// <summary>
/// What can be improved at the car wash, and what its services earn and its people can do at each level. The configuration can replace the numbers
/// under the names given here.
/// </summary>
public static class CarWashUpgrades
{
    public static readonly UpgradeContainer
        PlayerSpeed = Add("player_speed", Icons.Shoe, "My shoes", "Walk faster", 150, 600, 1900),
        WashPower = Add("wash_power", Icons.Soap, "Strong water", "Wash faster, earn more", 120, 350, 1000, 2400),
        RepairPower = Add("repair_power", Icons.Hammer, "Good tools", "Mend faster, earn more", 250, 700, 1900, 4500),
        Carry = Add("carry", Icons.Roll, "Paper rolls", "Carry more, earn more", 750, 1500),
        ServiceIncome = Add("service_income", Icons.CarwashMoney, "Wash prices", "Washing earns more", 280, 800, 2000, 5000, 9500),
        RepairIncome = Add("repair_income", Icons.Tyre, "Repair prices", "Repairs earn more", 450, 1300, 3200, 7500);

    public static readonly UpgradeContainer
        WorkerSpeed = Add("worker_speed", Icons.Runner, "Quick feet", "All workers walk faster", 1300, 3000),
        WorkerSkill = Add("worker_skill", Icons.Star, "Training", "All workers work faster", 500, 1800, 4200);

    /// <summary>In the order of their rows.</summary>
    public static readonly UpgradeContainer[]
        ForPlayer = [PlayerSpeed, WashPower, RepairPower, Carry, ServiceIncome, RepairIncome],
        ForWorkers = [WorkerSpeed, WorkerSkill],
        All = [.. ForPlayer, .. ForWorkers];

    /// <summary>What the player can do.</summary>
    public static readonly UpgradeValues
        Speeds = Values("player_speed", PlayerSpeed, 7.5f, 8.5f, 9.6f, 10.8f),
        WashPowers = Values("wash_power", WashPower, 5, 6, 7.2f, 8.6f, 10),
        RepairPowers = Values("repair_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        FixPowers = Values("fix_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f),
        Rolls = Values("carry", Carry, 1, 2, 3);

    /// <summary>What workers can do.</summary>
    public static readonly UpgradeValues
        WorkerSpeeds = Values("worker_speed", WorkerSpeed, 3.5f, 5.2f, 7.2f),
        WorkerWashing = Values("worker_washing", WorkerSkill, 2.5f, 3.1f, 3.9f, 5),
        WorkerRepairing = Values("worker_repairing", WorkerSkill, 0.3f, 0.4f, 0.43f, 0.45f);

    /// <summary>What one service earns. Better tools raise some prices, so that they pay even when the staff does the work.</summary>
    public static readonly UpgradeValues
        BarrierFee = Values("barrier", ServiceIncome, 4, 5, 6, 7, 9, 11),
        WashingFee = Values("washing", ServiceIncome, 18, 20, 22, 25, 29, 34),
        SelfServiceFee = Values("self_service", WashPower, 12, 13, 15, 19, 26),
        ToiletFee = Values("toilet", Carry, 8, 10, 12),
        PaintFee = Values("paint", RepairPower, 24, 25, 29, 35, 42),
        TyreFee = Values("tyres", RepairIncome, 18, 24, 28, 33, 38),
        BodyFee = Values("body", RepairIncome, 26, 31, 36, 42, 48);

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
