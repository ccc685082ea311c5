using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

namespace _Game.Scripts;

/// <summary>The upgrade button's mark for the car wash.</summary>
public sealed class CarwashUpgradeExclamationAnimator : AffordableUpgradeAnimator
{
    protected override SceneType Business => SceneType.Carwash;
    protected override int Money => IdleInventory.TotalCarwashMoney;

    protected override void Listen(bool isHere)
    {
        if (isHere) PlayerUpgradeController.OnPlayerUpgraded += SetUpgradeButtonExcMoney;
        else PlayerUpgradeController.OnPlayerUpgraded -= SetUpgradeButtonExcMoney;
    }

    protected override int GetCheapestUpgradeCost() => SceneController.Instance.CheapestUpgrade;
}
