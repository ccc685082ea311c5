/*
 * Overwrites parts of the loaded record with what the configuration holds under the building's
 * item id. Init calls LoadRemoteConfig after LoadData, so the current level is already known.
 * Purchase prices go into the building's own cost; other properties pass through TakeLevels into
 * the upgrades and the values in use now. Whatever an item leaves out stays as it was.
 */
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using PlovikStudio.RemoteConfigs;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

// Prices and levels from the configuration.
public partial class Building
{
    /// <summary>Takes over what the configuration says. A broken table costs what comes after it.</summary>
    public virtual void LoadRemoteConfig()
    {
        // Comes before the lookup, so it also applies to a building without a table.
        spendDuration = GameManager.configs.dropZoneSpendDuration;
        if (!GameManager.configs.buildings.TryGetValue(buildingItem.id, out var properties)) return;
        try
        {
            foreach (var (property, levels) in properties)
            {
                if (property is IdleRemotePropertyType.Buy or IdleRemotePropertyType.Hire)
                {
                    // A purchase has one price, read from level 1; other levels are ignored here.
                    if (levels.TryGetValue(1, out var price)) Take(ref persistData.cost, price);
                }
                else TakeLevels(property, levels);
            }
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Warning($"The configuration of {buildingItem.id} names a level below 1.");
        }
    }

    void TakeLevels(IdleRemotePropertyType property, OrderedDictionary<int, IdleRemoteItem> levels)
    {
        var upgrades = persistData.upgrades;
        foreach (var (level, item) in levels)
        {
            // Level 1 sits at index 0. With two upgrades, level 3 (index 2) is appended and level
            // 5 (index 4) is skipped, as it would leave a gap. Level 0 gives index -1, whose
            // lookup throws and ends the table; values taken before that stay.
            int index = level - 1;
            if (index > upgrades.Count) continue;
            if (index == upgrades.Count)
            {
                upgrades.Add(new(property, item, buildingItem.cost.currency));
                continue;
            }
            var upgrade = upgrades[index];
            Take(ref upgrade.cost, item);
            upgrade.cost.currency = buildingItem.cost.currency;
            Take(property, item, ref upgrade.produceDuration, ref upgrade.inputCapacity, ref upgrade.outputCapacity);
        }
        // Keyed by level, not index: a building at level 2 takes entry 2. At level 0 it keeps its
        // values.
        if (levels.TryGetValue(persistData.currentLevel, out var current))
            Take(property, current, ref persistData.produceDuration, ref persistData.inputCapacity, ref persistData.outputCapacity);
    }

    static void Take(ref Cost cost, IdleRemoteItem item)
    {
        cost.amount = item.Cost ?? cost.amount;
        cost.costType = item.CostType ?? cost.costType;
        // For a rewarded item the same number also counts advertisements: a Cost of 3 sets both
        // amount and rewardAmount to 3.
        if (item.CostType == CostType.Rewarded) cost.rewardAmount = item.Cost ?? cost.rewardAmount;
    }

    static void Take(IdleRemotePropertyType property, IdleRemoteItem item, ref float produceDuration, ref int inputCapacity, ref int outputCapacity)
    {
        // Without a value nothing changes. Capacities lose their fraction: 4.9 becomes 4.
        if (item.Value is not { } value) return;
        if (property == IdleRemotePropertyType.ProduceDuration) produceDuration = value;
        if (property == IdleRemotePropertyType.InputCapacity) inputCapacity = (int)value;
        if (property == IdleRemotePropertyType.OutputCapacity) outputCapacity = (int)value;
    }
}
