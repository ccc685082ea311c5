namespace _Game.Scripts;

/// <summary>The rule of scenes without player upgrades: no upgrade button until the scene is left. Made by their controllers.</summary>
public sealed class NullUpgradeButton
{
    const int LockId = 12;

    public void Resolve()
    {
        GlobalButtonController.Instance.UpgradeButton.activityHandler.SetDisabled(LockId);
        SceneManager.onSceneChangeStarted += Release;
    }

    void Release(SceneType left)
    {
        SceneManager.onSceneChangeStarted -= Release;
        GlobalButtonController.Instance.UpgradeButton.activityHandler.SetEnabled(LockId);
    }
}
