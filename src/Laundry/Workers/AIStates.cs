namespace _Game.Scripts;

/// <summary>What a worker is up to.</summary>
public enum AIStates { Sleeping, GoingToCollect, GoingToDrop }
