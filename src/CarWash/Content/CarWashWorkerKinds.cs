using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>The kinds of workers that the car wash can hire, with the price of the first, the second and so on.</summary>
public static class CarWashWorkerKinds
{
    static readonly List<WorkerContainer> Rows = [];

    public static readonly WorkerContainer
        Washer = Add("washer", CarWashOutfits.Washer, "Washer", "Washes cars", CarWashUpgrades.WorkerWashPowerByLevel, 200, 700, 1100),
        Repairer = Add("repairer", CarWashOutfits.Repairer, "Repairer", "Mends cars",
            CarWashUpgrades.WorkerMaintenancePowerByLevel, 420, 1500, 3800, 7000),
        PaperCarrier = Add("paper_carrier", CarWashOutfits.PaperCarrier, "Paper carrier", "Fills the toilets",
            CarWashUpgrades.WorkerMaintenancePowerByLevel, 550),
        Engineer = Add("engineer", CarWashOutfits.Engineer, "Engineer", "Mends machines", CarWashUpgrades.WorkerMaintenancePowerByLevel, 480);

    /// <summary>All kinds of workers, in the order of their rows.</summary>
    public static readonly WorkerContainer[] All = [.. Rows];

    /// <param name="key">Key of the kind in saves, configuration and analytics.</param>
    /// <param name="outfit">Whose face the row shows.</param>
    /// <param name="title">Name that the player reads.</param>
    /// <param name="description">What these workers do.</param>
    /// <param name="skill">How well these workers do it, by level.</param>
    /// <param name="costs">Prices of the first worker, the second and so on.</param>
    static WorkerContainer Add(string key, Outfit outfit, string title, string description, UpgradeValues skill, params int[] costs)
    {
        var kind = new WorkerContainer
        {
            workerKey = key,
            eventKey = key,
            workerSprite = Portraits.MakeBust($"{key}_portrait", outfit),
            hireText = title,
            hireDescription = description,
            hireCost = costs,
            movementSpeed = CarWashUpgrades.WorkerSpeedByLevel,
            workSpeed = skill,
            sleepParticle = Snore.Template,
        };
        Statics.OnReset(() => kind.hireCost = costs);
        Rows.Add(kind);
        return kind;
    }
}
