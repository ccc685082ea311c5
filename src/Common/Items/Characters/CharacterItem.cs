namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A kind of character, with what it can do before any upgrade.</summary>
public abstract class CharacterItem : IdleItem
{
    public int collectCapacity = 3;

    /// <summary>Seconds that the character takes to pick up or put down one piece.</summary>
    public float stackDuration = 1;

    public float movementSpeed = 2;

    /// <summary>Kinds that share this kind's upgrades, but not the other way round.</summary>
    public List<CharacterItem> mutualItems = [];

    /// <summary>Price of hiring one of this kind.</summary>
    public Cost cost;

    public CharacterLevelUpgrades upgradeDict = [];
}
