using Quenvar.Engine;

namespace _Game.Scripts.CarWashSystems.RoadSystem;

/// <summary>
/// All roads of the car wash, and where each kind of car comes in, waits and leaves. Resolved once by the scene's controller, so that nothing is
/// searched while cars drive.
/// </summary>
public sealed class RoadMap : Component
{
    public Point basicCarEntrancePoint = null!, basicCarQueuePoint = null!, basicCarExitPoint = null!;

    /// <summary>These cars wait nowhere: they come when there is a place for them.</summary>
    public Point autoWashCarEntrancePoint = null!, autoWashCarExitPoint = null!;

    public Point repairCarEntrancePoint = null!, repairCarQueuePoint = null!, repairCarExitPoint = null!;
    public Point toiletCarEntrancePoint = null!, toiletCarQueuePoint = null!, toiletCarExitPoint = null!;

    public readonly List<Point> points = [];
    public readonly List<Road> roads = [];

    public void ResolveDependencies()
    {
        foreach (var road in roads) road.ResolveDependencies();
        foreach (var point in points) point.ResolveDependencies(this);
    }
}
