namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>How a character that isn't steered by the player is to look. The names are those of the states of its animator.</summary>
public enum AIState { Idle, Walk, Run, Processing, Lazy, Dancing, HandWave }
