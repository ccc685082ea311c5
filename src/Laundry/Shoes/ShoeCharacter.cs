namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>A character who deals in shoes.</summary>
public sealed class ShoeCharacter : Character;
