namespace _Game.Scripts;

/// <summary>Where the rules of the scenes find the global buttons. Lives in the managers scene.</summary>
public sealed class GlobalButtonController : Singleton<GlobalButtonController>
{
    public UpgradeButton upgradeButton = null!;
    public SceneChangeButton sceneChangeButton = null!;

    public UpgradeButton UpgradeButton => upgradeButton;
    public SceneChangeButton SceneChangeButton => sceneChangeButton;
}
