using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

namespace _Game.Scripts;

/// <summary>The rule of the button that leads to the car wash's upgrades. Made by the corner where they are sold.</summary>
public sealed class CarwashUpgradeButton() : UpgradeButtonRule(lockId: 29)
{
    PlayerUpgradePopup _window = null!;

    public void Resolve(CarwashUpgradeBuilding upgradeBuilding)
    {
        _window = upgradeBuilding.PlayerUpgradePopup;
        KeepClosedUntilBought(upgradeBuilding.Building);
    }

    protected override void OpenWindow()
    {
        _window.SetOpeningMethodToButton();
        _window.Open();
    }
}
