namespace _Game.Scripts;

/// <summary>What the surroundings look like. The numbers stand in save files.</summary>
public enum EnvironmentTypes { Normal, Barbie, Halloween }
