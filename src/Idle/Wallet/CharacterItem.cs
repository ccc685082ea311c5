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

/// <summary>The player's own character.</summary>
public sealed class PlayerItem : CharacterItem
{
    /// <summary>Radius of the money magnet.</summary>
    public float collectRadius;
}

/// <summary>Everybody who finds the way alone: workers and customers.</summary>
public sealed class WorkerItem : CharacterItem
{
    /// <summary>What it is hired for.</summary>
    public AIBrainType role = AIBrainType.Worker;

    /// <summary>What it fetches and brings.</summary>
    public Currency[] carries = [];

    public float acceleration = 5;

    /// <summary>Degrees a second.</summary>
    public float angularSpeed = 720;

    public float stoppingDistance = 0.1f;

    /// <summary>Seconds of a job, for those who work by the clock.</summary>
    public float workTime;
}
