namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A definition of something that can be improved level by level.</summary>
public abstract class UpgradeItem<T> : IdleItem where T : LevelUpgrade
{
    public List<T> upgrades = [];
}
