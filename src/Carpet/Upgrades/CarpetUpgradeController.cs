namespace _Game.Scripts;

/// <summary>
/// Keeps how far everything is improved in the carpet shop, where it lives.
/// Created before the scene's controller brings the player, who walks as fast as it says.
/// </summary>
public sealed class CarpetUpgradeController : Singleton<CarpetUpgradeController>
{
    /// <summary>Name of the file with the upgrades' levels, and their key in it.</summary>
    public const string DataKey = "CarpetUpgrades";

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
        carpetUpgradeData = SaveStore.LoadSafely(DataKey, DataKey, carpetUpgradeData);
        HandleMigration();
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
        (LevelEndTypes Goal, CarpetUpgradeType[] Needs) end = type switch
        {
            CarpetUpgradeType.WorkerCount => (LevelEndTypes.CarpetMaxWorkerBought, [type]),
            CarpetUpgradeType.WorkerSpeed or CarpetUpgradeType.WorkerCapacity =>
                (LevelEndTypes.CarpetWorkerUpgradesCompleted, CarpetUpgrades.WorkerUpgrades),
            _ => (LevelEndTypes.CarpetUpgradesCompleted, CarpetUpgrades.PlayerUpgrades),
        };
        if (Array.TrueForAll(end.Needs, IsMax)) GameEndController.Instance.SetComplete(end.Goal);
    }

    /// <summary>Whether the configuration knows what an upgrade costs and what it brings.</summary>
    public static bool IsOnSale(CarpetUpgradeType type) =>
        CarpetUpgrades.ConfigurationOf(type) is { costsPerLevel.Count: > 0, valuesPerLevel.Count: > 0 };

    /// <summary>The first upgrade that isn't bought as often as it can be, as saved: one may ask from any business.</summary>
    public static CarpetUpgrade? FindUnfinished()
    {
        var levels = SaveStore.LoadSafely(DataKey, DataKey, new OrderedDictionary<CarpetUpgradeType, int>());
        return Array.Find(CarpetUpgrades.All, upgrade =>
            CarpetUpgrades.ConfigurationOf(upgrade.Type) is { } known && levels.GetValueOrDefault(upgrade.Type) < known.valuesPerLevel.Count);
    }

    /// <summary>Whether an upgrade was bought as often as it has values.</summary>
    public bool IsMax(CarpetUpgradeType type) =>
        CarpetUpgrades.ConfigurationOf(type) is { } upgrade && GetCurrentLevelOfUpgrade(type) >= upgrade.valuesPerLevel.Count;

    /// <summary>Fills in levels that a save lacks: older ones don't know each upgrade, and damaged ones may hold numbers below 0.</summary>
    public void HandleMigration()
    {
        foreach (var type in Enum.GetValues<CarpetUpgradeType>()) carpetUpgradeData[type] = Math.Max(0, carpetUpgradeData.GetValueOrDefault(type));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    static float ValueAt(CarpetUpgradeType type, int level) =>
        CarpetUpgrades.ConfigurationOf(type)?.valuesPerLevel is { Count: > 0 } values ? values[Math.Min(level, values.Count - 1)] : 0;
}
