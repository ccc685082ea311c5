using Quenvar.Art;

namespace _Game.Scripts;

/// <summary>What the player looks like in one skin.</summary>
/// <param name="skinType">Kept in the player's record.</param>
/// <param name="outfit">What the model wears.</param>
/// <param name="hasSpeedBoost">This skin rides for free and for ever.</param>
public sealed record CharacterProps(SkinTypes skinType, Outfit outfit, bool hasSpeedBoost = false);
