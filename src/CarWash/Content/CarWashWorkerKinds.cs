using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>The kinds of workers that the car wash can hire, with the price of the first, the second and so on. Each visit has its own.</summary>
public sealed class CarWashWorkerKinds
{
    static readonly Picture
        WasherFace = Portraits.MakeBust("washer_portrait", CarWashOutfits.Washer),
        RepairerFace = Portraits.MakeBust("repairer_portrait", CarWashOutfits.Repairer),
        PaperCarrierFace = Portraits.MakeBust("paper_carrier_portrait", CarWashOutfits.PaperCarrier),
        EngineerFace = Portraits.MakeBust("engineer_portrait", CarWashOutfits.Engineer);

    /// <summary>All kinds of workers, in the order of their rows. Each joins when it is made.</summary>
    public readonly List<WorkerContainer> All = [];

    public readonly WorkerContainer Washer, Repairer, PaperCarrier, Engineer;

    readonly CarWashUpgrades _upgrades;

    /// <param name="upgrades">What workers get better with.</param>
    public CarWashWorkerKinds(CarWashUpgrades upgrades)
    {
        _upgrades = upgrades;
        Washer = Add("washer", WasherFace, "Washer", "Washes cars", upgrades.WorkerWashPowerByLevel, 60, 700, 1100);
        Repairer = Add("repairer", RepairerFace, "Repairer", "Mends cars", upgrades.WorkerMaintenancePowerByLevel, 420, 1500, 3800, 4800);
        PaperCarrier = Add("paper_carrier", PaperCarrierFace, "Paper carrier", "Fills the toilets", upgrades.WorkerMaintenancePowerByLevel, 550);
        Engineer = Add("engineer", EngineerFace, "Engineer", "Mends machines", upgrades.WorkerMaintenancePowerByLevel, 480);

        Repairer.neededPart = Buildings.CarRepairSection;
        PaperCarrier.neededPart = Buildings.ToiletSection;
        Engineer.neededPart = Buildings.AutoWashingSection;
    }

    /// <param name="key">Key of the kind in saves, configuration and analytics.</param>
    /// <param name="face">Picture on the row.</param>
    /// <param name="title">Name that the player reads.</param>
    /// <param name="description">What these workers do.</param>
    /// <param name="skill">How well these workers do it, by level.</param>
    /// <param name="costs">Prices of the first worker, the second and so on.</param>
    WorkerContainer Add(string key, Picture face, string title, string description, UpgradeValues skill, params int[] costs)
    {
        var kind = new WorkerContainer
        {
            workerKey = key,
            eventKey = key,
            workerSprite = face,
            hireText = title,
            hireDescription = description,
            hireCost = costs,
            movementSpeed = _upgrades.WorkerSpeedByLevel,
            workSpeed = skill,
            sleepParticle = Snore.Template,
        };
        All.Add(kind);
        return kind;
    }
}
