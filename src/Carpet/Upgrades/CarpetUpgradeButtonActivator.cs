namespace _Game.Scripts;

/// <summary>The rule of the carpet shop for the upgrade button, which leads to the shop's upgrades. Made by the scene's controller.</summary>
public sealed class CarpetUpgradeButtonActivator() : UpgradeButtonRule(lockId: 27)
{
    public void Resolve()
    {
        CarpetManager.Instance.upgradeRoom.Init();
        KeepClosedUntilBought(CarpetManager.Instance.upgradeRoom);
    }

    protected override void OpenWindow() => CarpetManager.Instance.carpetUpgradePanel.Open();
}
