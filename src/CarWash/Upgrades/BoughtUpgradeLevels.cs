namespace Quenvar.CarWash;

/// <summary>How far a group of upgrades has been bought. One saved table holds all levels, and the upgrades follow it.</summary>
public abstract class BoughtUpgradeLevels : IUniqueKeyContainer
{
    /// <summary>Key in saves.</summary>
    public string uniqueID = "";

    /// <summary>The upgrades of the group, in the order of their rows.</summary>
    public UpgradeContainer[] upgradeContainers = [];

    Dictionary<string, int> _upgradeLevels = [];

    public string UniqueID => uniqueID;

    SavedValue<Dictionary<string, int>> SavedLevels => new(uniqueID, []);

    /// <summary>Whether the save knows an upgrade. Otherwise it can't be bought.</summary>
    public bool Knows(UpgradeContainer upgrade) => _upgradeLevels.ContainsKey(upgrade.upgradeKey);

    public int GetUpgradeCount(string upgradeKey) => _upgradeLevels[upgradeKey];

    /// <summary>Raises an upgrade by one level. Called after the payment. False if the upgrade isn't known.</summary>
    public bool Upgrade(UpgradeContainer upgrade)
    {
        if (!Knows(upgrade)) return false;
        _upgradeLevels[upgrade.upgradeKey]++;
        upgrade.IncreaseLevel(1);
        SaveUpgrades();
        OnUpgraded(upgrade);
        return true;
    }

    protected abstract void OnUpgraded(UpgradeContainer upgrade);

    /// <summary>Loads all levels. Called once for each visit, after the configuration has set the prices.</summary>
    protected void LoadUpgrades()
    {
        _upgradeLevels = SavedLevels.Load();
        foreach (var upgrade in upgradeContainers)
        {
            // Saves from before there was this upgrade begin it at its first level.
            int level = _upgradeLevels[upgrade.upgradeKey] = SavedCount.Check(_upgradeLevels.GetValueOrDefault(upgrade.upgradeKey));
            upgrade.SetLevel(level);
        }
    }

    void SaveUpgrades() => SavedLevels.SaveWithWallet(_upgradeLevels);
}
