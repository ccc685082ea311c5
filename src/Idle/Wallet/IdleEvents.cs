namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>
/// What the economy announces to those whom a builder connects with it. The wallet beside it raises each, and then its own event of the same name.
/// </summary>
public sealed class IdleEvents : Component
{
    /// <summary>Raised with the building.</summary>
    public readonly ObjectEvent onBuildingLevelUpgrade = new(), onBuildingUnlock = new();

    /// <summary>Raised with the kind of character.</summary>
    public readonly ObjectEvent onCharacterBuy = new(), onCharacterLevelUpgrade = new();

    public readonly WiredEvent onMoneyChange = new();
}
