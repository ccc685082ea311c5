using Quenvar.Art.Carpet;

namespace Quenvar.Carpet;

/// <summary>A row of the window in which the carpet shop gets better.</summary>
public sealed record CarpetUpgrade(CarpetUpgradeType Type, Picture Icon, string Title, string Description);

/// <summary>What can be improved in the carpet shop. Prices and what each level is worth stand in configuration.json.</summary>
public static class CarpetUpgrades
{
    /// <summary>Upgrades that the player buys for himself, and those for his carriers.</summary>
    public static readonly CarpetUpgradeType[]
        PlayerUpgrades = [CarpetUpgradeType.MovementSpeed, CarpetUpgradeType.FoamSize, CarpetUpgradeType.WaterSize],
        WorkerUpgrades = [CarpetUpgradeType.WorkerSpeed, CarpetUpgradeType.WorkerCapacity];

    /// <summary>All upgrades of the carpet shop, in the order in which they are sold.</summary>
    public static readonly CarpetUpgrade[] All =
    [
        new(CarpetUpgradeType.FoamSize, CarpetMachineModels.IconOf(CarpetCleaningMachineType.FoamerMachine), "More foam", "Foam spreads further"),
        new(CarpetUpgradeType.WaterSize, CarpetMachineModels.IconOf(CarpetCleaningMachineType.WaterCleanerMachine), "Wide water",
            "Rinse more at once"),
        new(CarpetUpgradeType.MovementSpeed, Icons.Shoe, "My shoes", "Walk faster"),
        new(CarpetUpgradeType.WorkerCount, Icons.Washerman, "Carriers", "They carry carpets"),
        new(CarpetUpgradeType.WorkerSpeed, Icons.Runner, "Quick feet", "All carriers walk faster"),
        new(CarpetUpgradeType.WorkerCapacity, Icons.Hand, "Strong arms", "All carriers take more"),
    ];
}
