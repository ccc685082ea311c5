using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

namespace _Game.Scripts;

/// <summary>Marks the upgrade button while the player can afford an upgrade of the car wash.</summary>
public sealed class CarwashUpgradeExclamationAnimator : AffordableUpgradeAnimator
{
    protected override SceneType BusinessScene => SceneType.Carwash;

    protected override void SetListening(bool isListening)
    {
        if (isListening) PlayerUpgradeController.OnPlayerUpgraded += SetUpgradeButtonExcMoney;
        else PlayerUpgradeController.OnPlayerUpgraded -= SetUpgradeButtonExcMoney;
    }

    protected override int GetCheapestUpgradeCost() => SceneController.Instance.CheapestUpgradeCost;
}
