namespace _Game.Scripts;

/// <summary>Where in the laundry business the player is. All numbers in this file stand in save files.</summary>
public enum RoomType { Laundry, Shoe, Self, UI }

/// <summary>What the player pushes over carpets.</summary>
public enum CarpetCleaningMachineType { None, FoamerMachine, WaterCleanerMachine, BugVacuum, BugSprayer, RepairMachine, PaintMachine }

/// <summary>What the player looks like.</summary>
public enum SkinTypes
{
    Default, MainCharacter, Ottoman, Fairy, Barbie, Ken, BlackMainCharacter, WomanMainCharacter, BlackWomanMainCharacter,
    BlueStickMan, OrangeStickMan, King,
}

/// <summary>What the surroundings look like.</summary>
public enum EnvironmentTypes { Normal, Barbie, Halloween }
