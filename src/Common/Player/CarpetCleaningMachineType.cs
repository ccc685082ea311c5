namespace _Game.Scripts;

/// <summary>What the player pushes over carpets.</summary>
public enum CarpetCleaningMachineType { None, FoamerMachine, WaterCleanerMachine, BugVacuum, BugSprayer, RepairMachine, PaintMachine }
