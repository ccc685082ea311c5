namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A kind of character, with what it can do before any upgrade.</summary>
public abstract class CharacterItem : IdleItem
{
    public int collectCapacity = 3;

    /// <summary>Seconds for one piece.</summary>
    public float stackDuration = 1;

    public float movementSpeed = 2;

    /// <summary>Kinds that share this kind's upgrades. It goes one way.</summary>
    public List<CharacterItem> mutualItems = [];

    /// <summary>Price of a hire.</summary>
    public Cost cost;

    public CharacterLevelUpgrades upgradeDict = [];
}
