namespace _Game.Scripts;

/// <summary>What the player has in hand, and whether he took or returned it himself.</summary>
public readonly record struct CarpetCleaningTuple(CarpetCleaningMachineType machineType, bool isInUse);
