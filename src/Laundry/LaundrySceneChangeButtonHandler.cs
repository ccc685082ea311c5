using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace _Game.Scripts;

/// <summary>
/// The laundry's rule: no way to town until the player has learnt the laundry, and none at all if the configuration has no town.
/// Made by the scene's controller.
/// </summary>
public sealed class LaundrySceneChangeButtonHandler
{
    SceneChangeButton _sceneChangeButton = null!;
    LaundrySceneController _laundrySceneController = null!;

    public void Resolve(LaundrySceneController controller)
    {
        _sceneChangeButton = GlobalButtonController.Instance.SceneChangeButton;
        if (PersistManager.Instance.IsOnboardingDone && LaundryRemoteConfig.Current.hasSceneChanger)
        {
            _sceneChangeButton.SceneChangerExclamationAnimator.TryToInit();
            return;
        }
        _laundrySceneController = controller;
        _sceneChangeButton.activityHandler.SetDisabled(controller.InstanceId);
        Tutorial.onLaundryBoardingDone += OnLaundryBoardingDone;
        SceneManager.WhenLeft(OnSceneChangeStarted);
    }

    void OnLaundryBoardingDone()
    {
        if (!LaundryRemoteConfig.Current.hasSceneChanger) return;
        Release();
        _sceneChangeButton.SceneChangerExclamationAnimator.TryToInit();
    }

    void OnSceneChangeStarted(SceneType left)
    {
        Tutorial.onLaundryBoardingDone -= OnLaundryBoardingDone;
        Release();
    }

    void Release() => _sceneChangeButton.activityHandler.SetEnabled(_laundrySceneController.InstanceId);
}
