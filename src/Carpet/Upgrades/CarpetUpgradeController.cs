namespace _Game.Scripts;

/// <summary>
/// Keeps how far everything is improved in the carpet shop, where it lives. Created before the scene's controller brings the player, who walks
/// as fast as it says.
/// </summary>
public sealed class CarpetUpgradeController : Singleton<CarpetUpgradeController>
{
    /// <summary>File and key of the levels.</summary>
    public const string DataKey = "CarpetUpgrades";

    /// <summary>Purchases of each kind.</summary>
    public OrderedDictionary<CarpetUpgradeType, int> carpetUpgradeData = [];

    /// <summary>After each purchase, with the new value.</summary>
    public static Action<(CarpetUpgradeType Type, float Value)>? OnCarpetPlayerUpgraded;

    public CarpetUpgradeController() => dontDestroy = false;

    static CarpetUpgradeController() => Statics.OnReset(() => OnCarpetPlayerUpgraded = null);

    /// <summary>-1 for what can't be improved.</summary>
    public int GetCurrentLevelOfUpgrade(CarpetUpgradeType type) => carpetUpgradeData.TryGetValue(type, out int level) ? level : -1;

    /// <summary>0 for what can't be improved.</summary>
    public float GetCurrentValueOfUpgrade(CarpetUpgradeType type) =>
        carpetUpgradeData.TryGetValue(type, out int level) && GameManager.configs.carpetUpgrades.TryGetValue(type, out var upgrade)
            ? ValueAt(upgrade, level)
            : 0;

    public void LoadData()
    {
        carpetUpgradeData = SaveStore.LoadSafely(DataKey, DataKey, carpetUpgradeData);
        HandleMigration();
        SaveData();
    }

    public void SaveData() => SaveStore.SaveSafely(DataKey, DataKey, carpetUpgradeData);

    /// <summary>One purchase, with money or for a card.</summary>
    public void OnCarpetUpgraded(CarpetUpgradeType type, CostType costType)
    {
        int level = 0;
        if (carpetUpgradeData.TryGetValue(type, out int before))
        {
            carpetUpgradeData[type] = level = before + 1;
            if (GameManager.configs.carpetUpgrades.TryGetValue(type, out var upgrade)) OnCarpetPlayerUpgraded.Raise((type, ValueAt(upgrade, level)));
        }
        AnalyticsManager.Instance.SendCarpetUpgradeEvent(type, costType, level);
        SoundManager.Instance.PlaySound(SoundType.CarpetUpgrade);
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        SaveData();
    }

    /// <summary>Something can't be improved any further, which may be a goal of the business.</summary>
    public void OnMaxReached(CarpetUpgradeType type)
    {
        (LevelEndTypes Goal, CarpetUpgradeType[] Needs) end = type switch
        {
            CarpetUpgradeType.WorkerCount => (LevelEndTypes.CarpetMaxWorkerBought, [type]),
            CarpetUpgradeType.WorkerSpeed or CarpetUpgradeType.WorkerCapacity =>
                (LevelEndTypes.CarpetWorkerUpgradesCompleted, CarpetUpgrades.OfWorkers),
            _ => (LevelEndTypes.CarpetUpgradesCompleted, CarpetUpgrades.OfPlayer),
        };
        if (Array.TrueForAll(end.Needs, IsMax)) GameEndController.Instance.SetComplete(end.Goal);
    }

    /// <summary>Whether the configuration knows what it costs and what it brings.</summary>
    public static bool IsOnSale(CarpetUpgradeType type) =>
        GameManager.configs.carpetUpgrades.TryGetValue(type, out var upgrade) && upgrade is { costsPerLevel.Count: > 0, valuesPerLevel.Count: > 0 };

    /// <summary>As many purchases as there are values.</summary>
    public bool IsMax(CarpetUpgradeType type) =>
        GameManager.configs.carpetUpgrades.TryGetValue(type, out var upgrade) && GetCurrentLevelOfUpgrade(type) >= upgrade.valuesPerLevel.Count;

    /// <summary>Saves from before some kind of upgrade begin it at its first level, and damaged ones have none before that.</summary>
    public void HandleMigration()
    {
        foreach (var type in Enum.GetValues<CarpetUpgradeType>()) carpetUpgradeData[type] = Math.Max(0, carpetUpgradeData.GetValueOrDefault(type));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    static float ValueAt(CarpetRemoteUpgradeData upgrade, int level) =>
        upgrade.valuesPerLevel is { Count: > 0 } values ? values[Math.Min(level, values.Count - 1)] : 0;
}
