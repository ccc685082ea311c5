namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>What a row shows that sells levels of one property.</summary>
public sealed class UpgradeViewItem : IdleViewItem
{
    public CharacterLevelUpgradeType upgradeType;

    /// <summary>Of the next level.</summary>
    public CostType CostType;
}
