namespace _Game.Scripts;

/// <summary>A place in the queue of those who use a machine alone, or before the machine itself.</summary>
public sealed class SelfRoadDot : LineDot
{
    /// <summary>The machine that customers use from this place, if any.</summary>
    public Building? machine;

    public bool isMachineDot;

    public bool isAvailable => !machine || machine.IsUnlocked;

    /// <summary>The machine that washes shoes here, if this is the place before one.</summary>
    public ShoeSelfMachine? ShoeMachine => isMachineDot ? machine as ShoeSelfMachine : null;
}
