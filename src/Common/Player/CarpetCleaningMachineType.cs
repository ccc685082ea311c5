namespace _Game.Scripts;

/// <summary>What the player pushes over carpets. Stands here because his record holds it; the numbers stand in save files.</summary>
public enum CarpetCleaningMachineType { None, FoamerMachine, WaterCleanerMachine, BugVacuum, BugSprayer, RepairMachine, PaintMachine }
