/*
 * Keeps the shared upgrade button under a lock of its own until the corner's building is unlocked,
 * and lets a click open that corner's popup. Resolve subscribes, and the start of the next scene
 * change takes the subscriptions back.
 */
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using PlovikStudio.Managers.Scene;

namespace _Game.Scripts;

/// <summary>The car wash's rule for the upgrade button: it comes with the corner where one improves. Made by that corner.</summary>
public sealed class CarwashUpgradeButton
{
    const int LockId = 29;

    CarwashUpgradeBuilding _carwashUpgradeBuilding = null!;

    static UpgradeButton Button => GlobalButtonController.Instance.UpgradeButton;

    public void Resolve(CarwashUpgradeBuilding upgradeBuilding)
    {
        _carwashUpgradeBuilding = upgradeBuilding;
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
        Button.onButtonClicked.Add(OnButtonClicked);
        if (upgradeBuilding.Building.IsUnlocked) Button.activityHandler.SetEnabled(LockId);
        else
        {
            Button.activityHandler.SetDisabled(LockId);
            upgradeBuilding.Building.OnUnlocked.Add(OnUnlocked);
        }
    }

    void OnButtonClicked()
    {
        // Set before Open, so that the popup already knows it was called by the button.
        _carwashUpgradeBuilding.PlayerUpgradePopup.SetOpeningMethodToButton();
        _carwashUpgradeBuilding.PlayerUpgradePopup.Open();
    }

    void OnUnlocked()
    {
        _carwashUpgradeBuilding.Building.OnUnlocked.Remove(OnUnlocked);
        Button.activityHandler.SetEnabled(LockId);
    }

    void OnSceneChangeStarted(SceneType left)
    {
        SceneManager.onSceneChangeStarted -= OnSceneChangeStarted;
        Button.onButtonClicked.Remove(OnButtonClicked);
        // Runs even if the building is still locked: LockId must not stay set on a button that
        // other scenes use too.
        OnUnlocked();
    }
}
