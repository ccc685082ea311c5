namespace Quenvar.Engine;

/// <summary>What figures walk around: a wall, a machine, a parked car. Switch it off to open the way.</summary>
public sealed class GroundBlocker : GroundArea;
