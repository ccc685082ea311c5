namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>What the economy announces to the components of a scene. Raised by the wallet beside it; has no hooks.</summary>
public sealed class IdleEvents : Component
{
    /// <summary>Raised with the building.</summary>
    public readonly ObjectEvent onBuildingLevelUpgrade = new(), onBuildingUnlock = new();

    /// <summary>Raised with the kind of character.</summary>
    public readonly ObjectEvent onCharacterBuy = new(), onCharacterLevelUpgrade = new();

    public readonly WiredEvent onMoneyChange = new();
}
