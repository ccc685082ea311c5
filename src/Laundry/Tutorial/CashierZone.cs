namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>Marks the ground at a cash desk for those who look for it. Has no hooks.</summary>
public sealed class CashierZone : Component;
