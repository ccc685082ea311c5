namespace _Game.Scripts;

/// <summary>Marks whom one plays in a level.</summary>
public sealed class Player : Component
{
    /// <summary>
    /// The tag by which the pieces of a level know their player. The businesses' player has another, so levels bring a walker of their own.
    /// </summary>
    public const string ObjectTag = "Player";
}
