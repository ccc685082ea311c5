/*
 * Overwrites costs and values with those that LaundryRemoteConfig.Current holds under the same
 * keys. The setters swap whole arrays and raise no event, so listeners to OnUpgrade learn of new
 * numbers only at the next change of level. That is why SetConfigs belongs before the levels are
 * loaded.
 */
namespace _Game.Scripts;

/// <summary>Lets the configuration replace prices and values of the car wash. What it doesn't name, or leaves empty, stays as it is.</summary>
public sealed class ConfigSetter
{
    public UpgradeContainer[] upgradeCosts = [];
    public UpgradeValues[] incomeUpgradeValues = [], playerUpgradeValues = [], carwashUpgradeValues = [];
    public WorkerContainer[] workerContainers = [];

    public void SetConfigs()
    {
        var configs = LaundryRemoteConfig.Current;
        foreach (var upgrade in upgradeCosts)
            if (configs.carwashUpgradeCosts.TryGetValue(upgrade.upgradeKey, out var costs) && costs.Length > 0) upgrade.SetConfigValues(costs);
        foreach (var kind in workerContainers)
            if (configs.hireConfigs.TryGetValue(kind.workerKey, out var costs) && costs.Length > 0) kind.SetConfigValues(costs);
        Apply(incomeUpgradeValues, configs.carwashIncomeValues);
        Apply(playerUpgradeValues, configs.carwashPlayerUpgradeValues);
        Apply(carwashUpgradeValues, configs.carwashWorkerUpgradeValues);
    }

    static void Apply(UpgradeValues[] all, OrderedDictionary<string, float[]> configured)
    {
        // An empty array must not get through: GetCurrentValue would take the smaller of the level
        // and 0 - 1, and read index -1.
        foreach (var one in all)
            if (configured.TryGetValue(one.remoteKey, out var values) && values.Length > 0) one.SetConfigValue(values);
    }
}
