namespace _Game.Scripts;

/// <summary>What the surroundings look like.</summary>
public enum EnvironmentTypes { Normal, Barbie, Halloween }
