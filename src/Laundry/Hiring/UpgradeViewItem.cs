namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>What a row shows that sells levels of one property.</summary>
public sealed class UpgradeViewItem : IdleViewItem
{
    public CharacterLevelUpgradeType upgradeType;

    /// <summary>What the next level is paid with.</summary>
    public CostType CostType;
}
