namespace _Game.Scripts;

/// <summary>One of the skins that the player can have.</summary>
/// <param name="skinType">The kind of skin, as the player's record names it.</param>
/// <param name="hasSpeedBoost">Whether this skin rides for free and for ever.</param>
public sealed record CharacterProps(SkinTypes skinType, bool hasSpeedBoost = false);
