namespace _Game.Scripts;

/// <summary>
/// Keeps how far everything is improved in the carpet shop, where it lives.
/// Created before the scene's controller brings the player, who walks as fast as it says.
/// </summary>
public sealed class CarpetUpgradeController : Singleton<CarpetUpgradeController>
{
    /// <summary>Name of the file with the upgrades' levels, and their key in it.</summary>
    public const string DataKey = "CarpetUpgrades";

    /// <summary>The goals of the business that are reached by upgrades, and which of them must be bought as often as they can be.</summary>
    static readonly (LevelEndTypes Goal, CarpetUpgradeType[] Needs)[] Goals =
    [
        (LevelEndTypes.CarpetMaxWorkerBought, [CarpetUpgradeType.WorkerCount]),
        (LevelEndTypes.CarpetWorkerUpgradesCompleted, CarpetUpgrades.WorkerUpgrades),
        (LevelEndTypes.CarpetUpgradesCompleted, CarpetUpgrades.PlayerUpgrades),
    ];

    /// <summary>Number of purchases of each upgrade.</summary>
    public OrderedDictionary<CarpetUpgradeType, int> carpetUpgradeData = [];

    /// <summary>Called after each purchase, with the upgrade's new value.</summary>
    public static event Action<(CarpetUpgradeType Type, float Value)>? OnCarpetPlayerUpgraded;

    public CarpetUpgradeController() => dontDestroy = false;

    static CarpetUpgradeController() => Statics.OnReset(() => OnCarpetPlayerUpgraded = null);

    /// <summary>How often an upgrade was bought; -1 for what can't be improved.</summary>
    public int GetCurrentLevelOfUpgrade(CarpetUpgradeType type) => carpetUpgradeData.TryGetValue(type, out int level) ? level : -1;

    /// <summary>What an upgrade is worth at its present level; 0 for what can't be improved.</summary>
    public float GetCurrentValueOfUpgrade(CarpetUpgradeType type) => carpetUpgradeData.TryGetValue(type, out int level) ? ValueAt(type, level) : 0;

    public void LoadData()
    {
        carpetUpgradeData = LoadLevels();
        SaveData();
    }

    public void SaveData() => SaveStore.SaveSafely(DataKey, DataKey, carpetUpgradeData);

    /// <summary>Notes one purchase of an upgrade, with money or for an ad.</summary>
    public void OnCarpetUpgraded(CarpetUpgradeType type, CostType costType)
    {
        int level = 0;
        if (carpetUpgradeData.TryGetValue(type, out int before))
        {
            level = before + 1;
            carpetUpgradeData[type] = level;
            if (CarpetUpgrades.ConfigurationOf(type) is not null) OnCarpetPlayerUpgraded.Raise((type, ValueAt(type, level)));
        }
        AnalyticsManager.Instance.SendCarpetUpgradeEvent(type, costType, level);
        SoundManager.Instance.PlaySound(SoundType.CarpetUpgrade);
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        SaveData();
    }

    /// <summary>Looks whether a goal of the business is reached when an upgrade can't be improved any further.</summary>
    public void OnMaxReached(CarpetUpgradeType type)
    {
        foreach (var (goal, needs) in Goals)
            if (needs.Contains(type) && Array.TrueForAll(needs, IsMax)) GameEndController.Instance.SetComplete(goal);
    }

    /// <summary>Whether the configuration knows what an upgrade costs and what it brings.</summary>
    public static bool IsOnSale(CarpetUpgradeType type) => CarpetUpgrades.CountLevels(type) > 0;

    /// <summary>The first upgrade that isn't bought as often as it can be, as saved: one may ask from any business.</summary>
    public static CarpetUpgrade? FindUnfinished()
    {
        var levels = LoadLevels();
        return Array.Find(CarpetUpgrades.All, upgrade => !IsMax(upgrade.Type, levels));
    }

    /// <summary>
    /// Notes the goals that saved levels reach, for whoever asks from another business. There may have been more levels when the player was here.
    /// </summary>
    public static void NoteGoals()
    {
        var levels = LoadLevels();
        foreach (var (goal, needs) in Goals)
            if (Array.TrueForAll(needs, type => IsMax(type, levels))) GameEndController.Instance.SetComplete(goal);
    }

    /// <summary>Whether an upgrade was bought as often as it can be, or more often, as there may have been more levels once.</summary>
    public bool IsMax(CarpetUpgradeType type) => IsMax(type, carpetUpgradeData);

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    static OrderedDictionary<CarpetUpgradeType, int> LoadLevels()
    {
        var levels = SaveStore.LoadSafely(DataKey, DataKey, new OrderedDictionary<CarpetUpgradeType, int>());
        HandleMigration(levels);
        return levels;
    }

    /// <summary>Fills in levels that a save lacks: older ones don't know each upgrade.</summary>
    static void HandleMigration(OrderedDictionary<CarpetUpgradeType, int> levels)
    {
        foreach (var type in Enum.GetValues<CarpetUpgradeType>()) levels[type] = SavedCount.Check(levels.GetValueOrDefault(type));
    }

    static bool IsMax(CarpetUpgradeType type, OrderedDictionary<CarpetUpgradeType, int> levels) =>
        levels.GetValueOrDefault(type) >= CarpetUpgrades.CountLevels(type);

    static float ValueAt(CarpetUpgradeType type, int level) =>
        CarpetUpgrades.ConfigurationOf(type)?.valuesPerLevel is { Count: > 0 } values ? values[Math.Min(level, values.Count - 1)] : 0;
}
