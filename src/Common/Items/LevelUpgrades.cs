/*
 * Turns configuration rows into priced upgrade steps for buildings and characters, and counts how
 * many are applied. The base constructor reads the price from a row, then the subclass reads the
 * value. A list keeps its steps in order, and its one counter selects both the step in force and
 * the next. Characters have one such list per property, held in a dictionary.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>One step up.</summary>
public abstract class LevelUpgrade
{
    public Cost cost;

    protected LevelUpgrade() { }

    private protected LevelUpgrade(IdleRemoteItem remoteItem, Currency? costCurrency) => cost = new()
    {
        costType = remoteItem.CostType ?? CostType.Both,
        currency = costCurrency,
        amount = remoteItem.Cost ?? 0,
        rewardAmount = remoteItem.CostType == CostType.Rewarded ? remoteItem.Cost ?? 0 : 0,
    };
}

/// <summary>What a building becomes.</summary>
public sealed class BuildingLevelUpgrade : LevelUpgrade
{
    public float produceDuration = 1;
    public int inputCapacity;
    public int outputCapacity;

    public BuildingLevelUpgrade() { }

    public BuildingLevelUpgrade(IdleRemotePropertyType propertyType, IdleRemoteItem remoteItem, Currency? costCurrency)
        : base(remoteItem, costCurrency)
    {
        // A row sets one property at most; the others keep their defaults, duration 1 and
        // capacities 0.
        if (remoteItem.Value is not { } value) return;
        if (propertyType == IdleRemotePropertyType.ProduceDuration) produceDuration = value;
        // The cast drops the fraction, so 7.9 gives room for 7.
        if (propertyType == IdleRemotePropertyType.OutputCapacity) outputCapacity = (int)value;
        if (propertyType == IdleRemotePropertyType.InputCapacity) inputCapacity = (int)value;
    }

    /// <summary>
    /// The price is a struct, so the copy counts its payments separately; only the currency object
    /// is shared.
    /// </summary>
    public BuildingLevelUpgrade Copy() => (BuildingLevelUpgrade)MemberwiseClone();
}

/// <summary>The new value of one property of a character.</summary>
public sealed class CharacterItemUpgrade : LevelUpgrade
{
    public float value;

    public CharacterItemUpgrade() { }

    public CharacterItemUpgrade(IdleRemoteItem remoteItem, Currency? costCurrency) : base(remoteItem, costCurrency) => value = remoteItem.Value ?? 0;

    /// <summary>Takes over what the configuration names.</summary>
    public void Take(IdleRemoteItem remoteItem, Currency? costCurrency)
    {
        // The currency is replaced even by null, while the fields below keep their value when the
        // row leaves them out. What is already paid stays.
        cost.currency = costCurrency;
        cost.amount = remoteItem.Cost ?? cost.amount;
        cost.costType = remoteItem.CostType ?? cost.costType;
        value = remoteItem.Value ?? value;
    }
}

/// <summary>Upgrades and how many of them are applied.</summary>
public class LevelUpgradeList<T> where T : LevelUpgrade
{
    public List<T> upgrades = [];
    public int currentLevel;

    public bool IsMaxLevel => currentLevel == upgrades.Count;
    /// <summary>
    /// Level 0 asks for index -1 and gives null. With three upgrades, level 1 has index 0 in force
    /// and index 1 next; at level 3 the next is null.
    /// </summary>
    public T? CurrentUpgrade => upgrades.ElementAtOrDefault(currentLevel - 1);
    public T? NextUpgrade => upgrades.ElementAtOrDefault(currentLevel);
}

/// <summary>The levels of one property of a character.</summary>
public sealed class CharacterLevelUpgrade : LevelUpgradeList<CharacterItemUpgrade>
{
    public CharacterLevelUpgrade() { }

    /// <summary>
    /// The keys are dropped and only their order counts: keys 5 and 9 become levels 1 and 2.
    /// </summary>
    public CharacterLevelUpgrade(OrderedDictionary<int, IdleRemoteItem> levels, Currency? costCurrency) =>
        upgrades = [.. levels.Values.Select(level => new CharacterItemUpgrade(level, costCurrency))];

    /// <summary>A list of its own with the same upgrades. The title stays behind.</summary>
    public CharacterLevelUpgrade(CharacterLevelUpgrade other)
    {
        currentLevel = other.currentLevel;
        // The list is new but the steps are the same objects, so `Take` on one shows in both
        // lists.
        upgrades = [.. other.upgrades];
    }

    public string? Title { get; set; }
}

/// <summary>Every property of a character that can be improved.</summary>
public sealed class CharacterLevelUpgrades : Dictionary<CharacterLevelUpgradeType, CharacterLevelUpgrade>;
