namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A definition that climbs levels.</summary>
public abstract class UpgradeItem<T> : IdleItem where T : LevelUpgrade
{
    public List<T> upgrades = [];
}
