using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>
/// The kinds of workers that the car wash can hire, with the price of the first, the second and so on. The configuration can replace prices, so each
/// visit has its own.
/// </summary>
/// <param name="upgrades">What workers get better with.</param>
public sealed class CarWashWorkerKinds(CarWashUpgrades upgrades)
{
    static readonly Picture
        WasherFace = Portraits.MakeBust("washer_portrait", CarWashOutfits.Washer),
        RepairerFace = Portraits.MakeBust("repairer_portrait", CarWashOutfits.Repairer),
        PaperCarrierFace = Portraits.MakeBust("paper_carrier_portrait", CarWashOutfits.PaperCarrier),
        EngineerFace = Portraits.MakeBust("engineer_portrait", CarWashOutfits.Engineer);

    public readonly WorkerContainer
        Washer = Make("washer", WasherFace, "Washer", "Washes cars", upgrades, upgrades.WorkerWashPowerByLevel, 200, 700, 1100),
        Repairer = Make("repairer", RepairerFace, "Repairer", "Mends cars",
            upgrades, upgrades.WorkerMaintenancePowerByLevel, 420, 1500, 3800, 7000),
        PaperCarrier = Make("paper_carrier", PaperCarrierFace, "Paper carrier", "Fills the toilets",
            upgrades, upgrades.WorkerMaintenancePowerByLevel, 550),
        Engineer = Make("engineer", EngineerFace, "Engineer", "Mends machines", upgrades, upgrades.WorkerMaintenancePowerByLevel, 480);

    /// <summary>All kinds of workers, in the order of their rows.</summary>
    public WorkerContainer[] All => [Washer, Repairer, PaperCarrier, Engineer];

    /// <param name="key">Key of the kind in saves, configuration and analytics.</param>
    /// <param name="face">Picture on the row.</param>
    /// <param name="title">Name that the player reads.</param>
    /// <param name="description">What these workers do.</param>
    /// <param name="upgrades">What all workers get better with.</param>
    /// <param name="skill">How well these workers do it, by level.</param>
    /// <param name="costs">Prices of the first worker, the second and so on.</param>
    static WorkerContainer Make(
        string key, Picture face, string title, string description, CarWashUpgrades upgrades, UpgradeValues skill, params int[] costs) => new()
    {
        workerKey = key,
        eventKey = key,
        workerSprite = face,
        hireText = title,
        hireDescription = description,
        hireCost = costs,
        movementSpeed = upgrades.WorkerSpeedByLevel,
        workSpeed = skill,
        sleepParticle = Snore.Template,
    };
}
