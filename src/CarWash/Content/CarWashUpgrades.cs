namespace Quenvar.CarWash;

/// <summary>
/// What can be improved at the car wash, and what its services earn and its people can do at each level.
/// The configuration can replace the numbers under the names given here. Each game has its own, which knows how far everything has been bought.
/// </summary>
public sealed class CarWashUpgrades
{
    /// <summary>The upgrades on sale for the player and for workers, in the order of their rows. Each joins its list when it is made.</summary>
    public readonly List<UpgradeContainer> PlayerUpgrades = [], WorkerUpgrades = [];

    /// <summary>The tables of values that the configuration can replace. Each joins its list when it is made.</summary>
    public readonly List<UpgradeValues> PlayerValues = [], WorkerValues = [], ServiceValues = [];

    public readonly UpgradeContainer PlayerSpeed, WashPower, RepairPower, CarryCapacity, ServiceIncome, RepairIncome, WorkerSpeed, WorkerSkill;

    /// <summary>What the player can do at each level.</summary>
    public readonly UpgradeValues PlayerSpeedByLevel, WashPowerByLevel, RepairPowerByLevel, FixPowerByLevel, RollsByLevel;

    /// <summary>What workers can do at each level.</summary>
    public readonly UpgradeValues WorkerSpeedByLevel, WorkerWashPowerByLevel, WorkerMaintenancePowerByLevel;

    /// <summary>What each service earns at each level.</summary>
    public readonly UpgradeValues BarrierFee, WashingFee, SelfServiceFee, ToiletFee, PaintFee, TireFee, BodyFee;

    public CarWashUpgrades()
    {
        PlayerSpeed = Add(PlayerUpgrades, "player_speed", Icons.Shoe, "My shoes", "Walk faster", 150, 600, 1900);
        WashPower = Add(PlayerUpgrades, "wash_power", Icons.Soap, "Strong water", "Wash faster, earn more", 120, 350, 1000, 2400);
        RepairPower = Add(PlayerUpgrades, "repair_power", Icons.Hammer, "Good tools", "Mend faster, earn more", 250, 700, 1900, 4000);
        CarryCapacity = Add(PlayerUpgrades, "carry", Icons.PaperRoll, "Paper rolls", "Carry more, earn more", 750, 1500);
        ServiceIncome = Add(PlayerUpgrades, "service_income", Icons.CarWashMoney, "Wash prices", "Washing earns more", 280, 800, 2000, 4400, 5200);
        RepairIncome = Add(PlayerUpgrades, "repair_income", Icons.Tire, "Repair prices", "Repairs earn more", 450, 1300, 3200, 5200);

        RepairPower.neededPart = Buildings.CarRepairSection;
        RepairIncome.neededPart = Buildings.CarRepairService2; // a single bay only paints
        CarryCapacity.neededPart = Buildings.ToiletSection;

        WorkerSpeed = Add(WorkerUpgrades, "worker_speed", Icons.Runner, "Quick feet", "All workers walk faster", 1300, 3000);
        WorkerSkill = Add(WorkerUpgrades, "worker_skill", Icons.Star, "Training", "They wash & mend faster", 500, 1800, 3700);

        PlayerSpeedByLevel = AddValues(PlayerValues, "player_speed", PlayerSpeed, 7.5f, 8.5f, 9.6f, 10.8f);
        WashPowerByLevel = AddValues(PlayerValues, "wash_power", WashPower, 6.5f, 7.5f, 8.5f, 9.6f, 10.8f);
        RepairPowerByLevel = AddValues(PlayerValues, "repair_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f);
        FixPowerByLevel = AddValues(PlayerValues, "fix_power", RepairPower, 0.5f, 0.65f, 0.85f, 1.1f, 1.4f);
        RollsByLevel = AddValues(PlayerValues, "carry", CarryCapacity, 1, 2, 3);

        WorkerSpeedByLevel = AddValues(WorkerValues, "worker_speed", WorkerSpeed, 3.5f, 5.2f, 7.2f);
        WorkerWashPowerByLevel = AddValues(WorkerValues, "worker_washing", WorkerSkill, 2.5f, 3.1f, 3.9f, 5);
        WorkerMaintenancePowerByLevel = AddValues(WorkerValues, "worker_repairing", WorkerSkill, 0.3f, 0.4f, 0.43f, 0.45f);

        // Better tools raise some prices, so that they pay even when the staff does the work.
        BarrierFee = AddValues(ServiceValues, "barrier", ServiceIncome, 4, 5, 6, 7, 9, 11);
        WashingFee = AddValues(ServiceValues, "washing", ServiceIncome, 18, 20, 22, 25, 29, 34);
        SelfServiceFee = AddValues(ServiceValues, "self_service", WashPower, 12, 13, 15, 19, 26);
        ToiletFee = AddValues(ServiceValues, "toilet", CarryCapacity, 8, 10, 12);
        PaintFee = AddValues(ServiceValues, "paint", RepairPower, 24, 25, 29, 35, 42);
        TireFee = AddValues(ServiceValues, "tyres", RepairIncome, 18, 24, 28, 33, 38);
        BodyFee = AddValues(ServiceValues, "body", RepairIncome, 26, 31, 36, 42, 48);
    }

    public IEnumerable<UpgradeContainer> All => PlayerUpgrades.Concat(WorkerUpgrades);

    /// <summary>Whether anything gets better with an upgrade. Otherwise players would pay for nothing.</summary>
    public bool IsOfUse(UpgradeContainer upgrade) =>
        PlayerValues.Concat(WorkerValues).Concat(ServiceValues).Any(values => values.upgradeContainer == upgrade);

    /// <param name="group">The list that the upgrade joins: the player's or the workers'.</param>
    /// <param name="key">Key of the upgrade in saves, configuration and analytics.</param>
    /// <param name="picture">Picture on the upgrade's row.</param>
    /// <param name="title">Name that the player reads.</param>
    /// <param name="description">What the upgrade is good for.</param>
    /// <param name="costs">Price of each level.</param>
    static UpgradeContainer Add(
        List<UpgradeContainer> group, string key, Picture picture, string title, string description, params int[] costs)
    {
        var upgrade = new UpgradeContainer
        {
            upgradeKey = key, eventKey = key, upgradeSprite = picture, upgradeTitle = title, upgradeDescription = description, costs = costs,
        };
        group.Add(upgrade);
        return upgrade;
    }

    static UpgradeValues AddValues(List<UpgradeValues> group, string key, UpgradeContainer upgrade, params float[] byLevel)
    {
        var values = new UpgradeValues { remoteKey = key, upgradeContainer = upgrade, values = byLevel };
        group.Add(values);
        return values;
    }
}
