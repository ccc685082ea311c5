/*
 * Builds the fallback table of carpet shop improvements, with a row of costs and values for each
 * CarpetUpgradeType.
 */
namespace Quenvar.Common;

/// <summary>Improvements of the carpet shop without configuration.json, which has those of the game.</summary>
static class DefaultCarpetUpgrades
{
    public static OrderedDictionary<CarpetUpgradeType, CarpetRemoteUpgradeData> List() => new()
    {
        [CarpetUpgradeType.MovementSpeed] = Levels([4, 5, 6], [8, 5, 6]),
        [CarpetUpgradeType.FoamSize] = Levels([1, 2, 3], [1, 1.05f, 1.1f, 1.15f, 1.2f, 1.25f, 1.3f, 1.35f, 1.4f, 1.45f]),
        [CarpetUpgradeType.WaterSize] = Levels([15, 25, 55], [9, 11, 13, 25]),
        [CarpetUpgradeType.WorkerCount] = Levels([15, 25, 55], [1, 2, 3]),
        [CarpetUpgradeType.WorkerCapacity] = Levels([15, 25, 55], [1, 2, 3]),
        [CarpetUpgradeType.WorkerSpeed] = Levels([15, 25, 55], [3.5f, 4, 5]),
    };

    /// <summary>
    /// Costs come first, values second: WorkerSpeed costs 15, 25 and 55 and is worth 3.5, 4 and 5.
    /// Values here keep to the 1 to 30 that fetched ones must.
    /// </summary>
    static CarpetRemoteUpgradeData Levels(List<int> costs, List<float> values) => new() { costsPerLevel = costs, valuesPerLevel = values };
}
