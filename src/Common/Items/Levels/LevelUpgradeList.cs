/*
 * Keeps steps in order with a counter that points just past the last applied one.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Upgrades and how many of them are applied.</summary>
public class LevelUpgradeList<T> where T : LevelUpgrade
{
    public List<T> upgrades = [];
    [Limits(0, 1000)] public int currentLevel;

    public bool IsMaxLevel => currentLevel == upgrades.Count;
    /// <summary>
    /// Null at level 0, as index -1 doesn't exist.
    /// </summary>
    public T? CurrentUpgrade => upgrades.ElementAtOrDefault(currentLevel - 1);
    public T? NextUpgrade => upgrades.ElementAtOrDefault(currentLevel);
}
