using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>What the player has improved about himself and his prices. Owned by the scene's controller, which wires it.</summary>
public sealed class PlayerUpgradeController : BoughtUpgradeLevels, IPopupResolver, IZoneResolver
{
    public PlayerUpgradePopup playerUpgradePopup = null!;
    public PlayerUpgradeZone playerUpgradeZone = null!;

    static PlayerUpgradeController() => Statics.OnReset(() => OnPlayerUpgraded = null);

    /// <summary>Raised after every purchase.</summary>
    public static event Action? OnPlayerUpgraded;

    public void SetDictionary() => LoadUpgrades();

    public void ResolveDependencies()
    {
        playerUpgradeZone.ResolveDependencies(this);
        playerUpgradeZone.TweenOpen();
        playerUpgradePopup.ResolveDependencies(this);
    }

    /// <summary>Price of the cheapest level on sale; the largest number if there is none.</summary>
    public int GetCheapestUpgradeCost()
    {
        int cheapest = int.MaxValue;
        foreach (var row in playerUpgradePopup.upgradeHandlers) cheapest = Math.Min(cheapest, row.Price ?? int.MaxValue);
        return cheapest;
    }

    protected override void OnUpgraded(UpgradeContainer upgrade) => OnPlayerUpgraded.Raise();
}
