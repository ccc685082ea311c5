namespace _Game.Scripts;

/// <summary>What the player pushes over carpets. The numbers stand in save files.</summary>
public enum CarpetCleaningMachineType { None, FoamerMachine, WaterCleanerMachine, BugVacuum, BugSprayer, RepairMachine, PaintMachine }
