using Quenvar.Art.Carpet;

namespace Quenvar.Carpet;

/// <summary>Whom an upgrade makes better: the player himself, or each of his carriers. More carriers are a matter of their own.</summary>
public enum CarpetUpgradeGroup { Player, Workers, Team }

/// <summary>A row of the window in which the carpet shop gets better.</summary>
public sealed record CarpetUpgrade(CarpetUpgradeType Type, CarpetUpgradeGroup Group, Picture Icon, string Title, string Description);

/// <summary>What can be improved in the carpet shop. Prices and what each level is worth stand in configuration.json.</summary>
public static class CarpetUpgrades
{
    /// <summary>All upgrades of the carpet shop, in the order in which they are sold.</summary>
    public static readonly CarpetUpgrade[] All =
    [
        new(CarpetUpgradeType.FoamSize, CarpetUpgradeGroup.Player,
            CarpetMachineModels.IconOf(CarpetCleaningMachineType.FoamerMachine), "More foam", "Foam spreads further"),
        new(CarpetUpgradeType.WaterSize, CarpetUpgradeGroup.Player,
            CarpetMachineModels.IconOf(CarpetCleaningMachineType.WaterCleanerMachine), "Wide water", "Rinse more at once"),
        new(CarpetUpgradeType.MovementSpeed, CarpetUpgradeGroup.Player, Icons.Shoe, "My shoes", "Walk faster"),
        new(CarpetUpgradeType.WorkerCount, CarpetUpgradeGroup.Team, Icons.Washerman, "Carriers", "They carry carpets"),
        new(CarpetUpgradeType.WorkerSpeed, CarpetUpgradeGroup.Workers, Icons.Runner, "Quick feet", "All carriers walk faster"),
        new(CarpetUpgradeType.WorkerCapacity, CarpetUpgradeGroup.Workers, Icons.Hand, "Strong arms", "All carriers take more"),
    ];

    /// <summary>Upgrades that the player buys for himself, and those for his carriers.</summary>
    public static readonly CarpetUpgradeType[] PlayerUpgrades = In(CarpetUpgradeGroup.Player), WorkerUpgrades = In(CarpetUpgradeGroup.Workers);

    /// <summary>What the configuration says about an upgrade; null for one that it doesn't know.</summary>
    public static CarpetRemoteUpgradeData? ConfigurationOf(CarpetUpgradeType type) =>
        LaundryRemoteConfig.Current.carpetUpgrades.TryGetValue(type, out var upgrade) ? upgrade : null;

    /// <summary>
    /// How often an upgrade can be bought: as long as that brings something. Its first value is there from the start, while each carrier is hired.
    /// </summary>
    public static int CountLevels(CarpetUpgradeType type)
    {
        if (ConfigurationOf(type) is not { costsPerLevel.Count: > 0, valuesPerLevel: { Count: > 0 } values }) return 0;
        if (type == CarpetUpgradeType.WorkerCount) return values.Count;
        int last = values.Count - 1;
        while (last > 0 && values[last] == values[last - 1]) last--;
        return last;
    }

    /// <summary>Price of the purchase that follows so many others; null if none does. Where prices are missing, the last one stays.</summary>
    public static int? FindPrice(CarpetUpgradeType type, int boughtCount)
    {
        if (boughtCount >= CountLevels(type)) return null;
        var costs = ConfigurationOf(type)!.Value.costsPerLevel;
        return costs[Math.Min(boughtCount, costs.Count - 1)];
    }

    static CarpetUpgradeType[] In(CarpetUpgradeGroup group) =>
        [.. All.Where(upgrade => upgrade.Group == group).Select(static upgrade => upgrade.Type)];
}
