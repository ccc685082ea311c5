namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Every property of a character that can be improved.</summary>
public sealed class CharacterLevelUpgrades : Dictionary<CharacterLevelUpgradeType, CharacterLevelUpgrade>;
