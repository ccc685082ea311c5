namespace _Game.Scripts;

/// <summary>The rule of scenes without player upgrades: no upgrade button until the scene is left. Made by their controllers.</summary>
public sealed class NullUpgradeButton
{
    const int LockId = 12;

    public void Resolve()
    {
        var button = GlobalButtonController.Instance.UpgradeButton.activityHandler;
        button.SetDisabled(LockId);
        SceneManager.WhenLeft(_ => button.SetEnabled(LockId));
    }
}
