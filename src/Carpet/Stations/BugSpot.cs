namespace _Game.Scripts;

/// <summary>A place on a carpet for one bug. Has no hooks.</summary>
public sealed class BugSpot : Component;
