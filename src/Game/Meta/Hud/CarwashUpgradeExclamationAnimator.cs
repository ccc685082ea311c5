/*
 * Starts and stops the button's animation by comparing the car wash money with a price. Resolve
 * subscribes to changes of money, activity and scene. The price is read when the car wash starts
 * and, while the button is active, after each upgrade; OnMoneyChanged then decides. Leaving a
 * scene discards the price, so nothing animates until it is read again.
 */
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.Carpet;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers.Scene;

namespace _Game.Scripts;

/// <summary>Says on the upgrade button that the player can afford to improve himself in the car wash. The button wires it.</summary>
public sealed class CarwashUpgradeExclamationAnimator : ExclamationAnimator
{
    const int OutOfReach = 9_999_999;

    /// <summary>The price of the cheapest improvement.</summary>
    public int moneyToAnimate1 = OutOfReach;

    bool _isActive;

    public void Resolve(UpgradeButton upgradeButton)
    {
        IdleInventory.onMoneyChange += OnMoneyChanged;
        upgradeButton.activityHandler.OnActivityChanged += SetActivity;
        SetActivity(upgradeButton.activityHandler.IsActive);
        SceneController.onSceneStarted += Subscribe;
        SceneManager.onSceneChangeStarted += OnSceneLeft;
    }

    protected override void OnDestroy()
    {
        IdleInventory.onMoneyChange -= OnMoneyChanged;
        SceneController.onSceneStarted -= Subscribe;
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        SetActivity(false);
    }

    void SetActivity(bool isActive)
    {
        // Without this return a repeated true would subscribe to OnPlayerUpgraded twice, and the
        // single removal would leave one subscription behind.
        if (isActive == _isActive) return;
        _isActive = isActive;
        if (isActive) PlayerUpgradeController.OnPlayerUpgraded += SetUpgradeButtonExcMoney;
        else PlayerUpgradeController.OnPlayerUpgraded -= SetUpgradeButtonExcMoney;
        OnMoneyChanged();
    }

    void Subscribe(SceneType scene)
    {
        if (scene == SceneType.Carwash) SetUpgradeButtonExcMoney();
    }

    /// <summary>The money stays, but there is nothing to buy for it elsewhere.</summary>
    void OnSceneLeft(SceneType left)
    {
        moneyToAnimate1 = OutOfReach;
        StopAnimate();
    }

    void SetUpgradeButtonExcMoney()
    {
        moneyToAnimate1 = CarWashSceneController.Current.PlayerUpgradeController.GetCheapestUpgradeCost();
        OnMoneyChanged();
    }

    void OnMoneyChanged()
    {
        // The strict comparison keeps an unknown price from animating, however much money there
        // is. With a price of 500, 499 stops the animation and 500 starts it.
        if (_isActive && moneyToAnimate1 < OutOfReach && IdleInventory.TotalCarwashMoney >= moneyToAnimate1) StartAnimate();
        else StopAnimate();
    }
}
