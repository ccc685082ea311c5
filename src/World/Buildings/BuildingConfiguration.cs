/*
 * Lays configured prices and level values over a building's record, looked up by the id of its
 * definition. Apply sends Buy and Hire to the building's own price and other properties to the
 * upgrade list, then to the record's working values for its current level. Whatever an entry
 * leaves out keeps its earlier value. GetPrice runs the same merge on a fresh record, so it needs
 * no building.
 */
using PlovikStudio.ArcadeIdleSystem.Data;

namespace Quenvar.World;

/// <summary>Brings a building's price and levels from the configuration into its record.</summary>
public static class BuildingConfiguration
{
    /// <summary>What a building costs by the configuration.</summary>
    public static Cost GetPrice(BuildingItem definition)
    {
        var record = new BuildingPersistData(available: false, unlocked: false, definition);
        Apply(record, definition);
        return record.cost;
    }

    /// <summary>Takes over price and levels in the order of the table. An error in it costs only what comes after.</summary>
    public static void Apply(BuildingPersistData record, BuildingItem definition)
    {
        if (!LaundryRemoteConfig.Current.buildings.TryGetValue(definition.id, out var properties)) return;
        try
        {
            foreach (var (property, levels) in properties)
            {
                if (property is IdleRemotePropertyType.Buy or IdleRemotePropertyType.Hire)
                {
                    // Only the entry for level 1 counts as the price; other levels are ignored
                    // here.
                    if (levels.TryGetValue(1, out var price)) ApplyPrice(ref record.cost, price);
                }
                else ApplyLevels(record, definition, property, levels);
            }
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Warning($"The configuration of {definition.id} names a level below 1.");
        }
    }

    /// <summary>Takes over the price of the building itself. Its zone takes ads or money, and no money for what is free.</summary>
    static void ApplyPrice(ref Cost cost, IdleRemoteItem price)
    {
        ApplyValues(ref cost, price);
        // Must come before the next line, which turns Free into Currency. A free building ends as
        // Currency with amount 0, which the payment treats as already paid.
        if (cost.costType == CostType.Free) cost.amount = 0;
        if (cost.costType != CostType.Rewarded) cost.costType = CostType.Currency;
    }

    static void ApplyLevels(
        BuildingPersistData record, BuildingItem definition, IdleRemotePropertyType property, OrderedDictionary<int, IdleRemoteItem> levels)
    {
        var upgrades = record.upgrades;
        foreach (var (level, item) in levels)
        {
            int index = level - 1;
            // The list grows only at its end. With two upgrades, level 3 (index 2) is appended,
            // but level 4 (index 3) is skipped, even if level 3 follows later. Level 0 gives index
            // -1, passes both checks and throws at the indexer.
            if (index > upgrades.Count) continue;
            if (index == upgrades.Count)
            {
                upgrades.Add(new(property, item, definition.cost.currency));
                continue;
            }
            var upgrade = upgrades[index];
            ApplyValues(ref upgrade.cost, item);
            upgrade.cost.currency = definition.cost.currency;
            ApplyValues(property, item, ref upgrade.produceDuration, ref upgrade.inputCapacity, ref upgrade.outputCapacity);
        }
        // Upgrades only describe levels, so the level already reached is also written to the
        // record itself.
        if (levels.TryGetValue(record.currentLevel, out var current))
            ApplyValues(property, current, ref record.produceDuration, ref record.inputCapacity, ref record.outputCapacity);
    }

    static void ApplyValues(ref Cost cost, IdleRemoteItem item)
    {
        cost.amount = item.Cost ?? cost.amount;
        cost.costType = item.CostType ?? cost.costType;
        // For ads the same number is also the count of ads to watch.
        if (item.CostType == CostType.Rewarded) cost.rewardAmount = item.Cost ?? cost.rewardAmount;
    }

    static void ApplyValues(
        IdleRemotePropertyType property, IdleRemoteItem item, ref float produceDuration, ref int inputCapacity, ref int outputCapacity)
    {
        if (item.Value is not { } value) return;
        if (property == IdleRemotePropertyType.ProduceDuration) produceDuration = value;
        // The cast drops the fraction: 7.9 becomes 7.
        if (property == IdleRemotePropertyType.InputCapacity) inputCapacity = (int)value;
        if (property == IdleRemotePropertyType.OutputCapacity) outputCapacity = (int)value;
    }
}
