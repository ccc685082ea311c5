using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Engine;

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

    /// <summary>Saves from before some kind of upgrade begin it at its first level.</summary>
    public void HandleMigration()
    {
        foreach (var type in Enum.GetValues<CarpetUpgradeType>()) carpetUpgradeData.TryAdd(type, 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    static float ValueAt(CarpetRemoteUpgradeData upgrade, int level) =>
        upgrade.valuesPerLevel is { Count: > 0 } values ? values[Math.Min(level, values.Count - 1)] : 0;
}
