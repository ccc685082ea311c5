/*
 * Keeps the shared upgrade button locked until the shop's upgrade room is open, and lets a click
 * open the upgrade panel. Resolve sets this up for one stay in the scene, and the start of a scene
 * change undoes it.
 */
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.Managers.Scene;

namespace _Game.Scripts;

/// <summary>The carpet shop's rule for the upgrade button: it comes with the room for it. Made by the scene's controller.</summary>
public sealed class CarpetUpgradeButtonActivator
{
    const int LockId = 27;

    UpgradeButton _button = null!;

    static Building Room => CarpetManager.Instance.upgradeRoom;

    public void Resolve()
    {
        _button = GlobalButtonController.Instance.UpgradeButton;
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
        _button.onButtonClicked.Add(OnButtonClicked);
        // Comes before IsUnlocked is read, so that the test sees the room set up.
        Room.Init();
        if (Room.IsUnlocked)
        {
            OpenButton();
            return;
        }
        _button.activityHandler.SetDisabled(LockId);
        Room.onUnlocked.Add(OpenButton);
    }

    void OpenButton() => _button.activityHandler.SetEnabled(LockId);

    static void OnButtonClicked() => CarpetManager.Instance.carpetUpgradePanel.Open();

    void OnSceneChangeStarted(SceneType left)
    {
        // Lifts the lock even if the room never opened, because the car wash uses the same button.
        OpenButton();
        Room.onUnlocked.Remove(OpenButton);
        _button.onButtonClicked.Remove(OnButtonClicked);
        SceneManager.onSceneChangeStarted -= OnSceneChangeStarted;
    }
}
