namespace _Game.Scripts;

/// <summary>Leads to the carpet shop's upgrades. Made by the scene's controller.</summary>
public sealed class CarpetUpgradeButtonActivator() : UpgradeButtonRule(lockId: 27)
{
    public void Resolve()
    {
        CarpetManager.Instance.upgradeRoom.Init();
        Follow(CarpetManager.Instance.upgradeRoom);
    }

    protected override void OpenWindow() => CarpetManager.Instance.carpetUpgradePanel.Open();
}
