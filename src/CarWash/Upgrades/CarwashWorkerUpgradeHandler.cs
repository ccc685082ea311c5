namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>What all workers of the car wash have learned. Owned by their manager, which wires it.</summary>
public sealed class CarwashWorkerUpgradeHandler : BoughtUpgradeLevels
{
    /// <summary>Raised after every purchase, with the upgrade. The handlers of the workers listen.</summary>
    public event Action<UpgradeContainer>? onUpgrade;

    public void SetDictionary() => LoadUpgrades();

    protected override void OnUpgraded(UpgradeContainer upgrade) => onUpgrade.Raise(upgrade);
}
