namespace _Game.Scripts;

/// <summary>One of the skins that the player can have.</summary>
/// <param name="skinType">Kept in the player's record.</param>
/// <param name="hasSpeedBoost">This skin rides for free and for ever.</param>
public sealed record CharacterProps(SkinTypes skinType, bool hasSpeedBoost = false);
