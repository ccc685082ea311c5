namespace _Game.Scripts;

/// <summary>The queue of those who use a machine alone. Has no hooks.</summary>
public sealed class SelfCustomerRoad : Component
{
    public SelfRoadDot spawnPoint = null!, exitPoint = null!;

    /// <summary>The places of the queue, the farthest first and those before machines last.</summary>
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
