namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>What can be improved about a character. Saves hold the names.</summary>
public enum CharacterLevelUpgradeType
{
    CollectCapacity,
    MovementSpeed,
    StackDuration,
    Income,
}
