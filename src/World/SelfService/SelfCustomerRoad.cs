namespace _Game.Scripts;

/// <summary>A place in the line of those who use a machine alone, or before the machine itself.</summary>
public sealed class SelfRoadDot : LineDot
{
    /// <summary>What is used here, if anything.</summary>
    public Building? machine;

    public bool isMachineDot;

    public bool isAvailable => !machine || machine.IsUnlocked;

    /// <summary>The machine that washes shoes here, if this is the place before one.</summary>
    public ShoeSelfMachine? ShoeMachine => isMachineDot ? machine as ShoeSelfMachine : null;
}

/// <summary>The line of those who use a machine alone. Has no hooks.</summary>
public sealed class SelfCustomerRoad : Component
{
    public SelfRoadDot spawnPoint = null!, exitPoint = null!;

    /// <summary>The farthest first, those before machines last.</summary>
    public List<SelfRoadDot> roadDots = [];

    public bool IsFull => GetAvailableDotTrans() == null;

    /// <summary>The free place that is nearest to the machines, none if all are taken.</summary>
    /// <param name="beyond">Only places that are nearer than this one count.</param>
    public SelfRoadDot? GetAvailableDotTrans(SelfRoadDot? beyond = null)
    {
        int last = beyond ? roadDots.IndexOf(beyond) : -1;
        for (int i = roadDots.Count - 1; i > last; i--)
            if (roadDots[i].isAvailable && !roadDots[i].isOccupied) return roadDots[i];
        return null;
    }
}
