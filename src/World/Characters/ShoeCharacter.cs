using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Deals in shoes.</summary>
public sealed class ShoeCharacter : Character;
