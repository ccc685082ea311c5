namespace PlovikStudio.ArcadeIdleSystem.Data;

/// <summary>A saved record that climbs levels. Its prices and values are copies, so a save keeps them when definitions change.</summary>
public abstract class PersistData<T, I> : LevelUpgradeList<T> where T : LevelUpgrade where I : IdleItem
{
    public string id = "";

    /// <summary>The definition; set again after loading.</summary>
    [JsonIgnore] public I IdleItem = null!;
}
