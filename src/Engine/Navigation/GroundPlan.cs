namespace Quenvar.Engine;

/// <summary>The ground as it would be with a choice of floors and blockers, whether they are on or not.
/// For looking a scene over before it runs.</summary>
public sealed class GroundPlan
{
    readonly NavMap _map;

    public GroundPlan(SceneRoot scene, IEnumerable<NavArea> areas)
    {
        _map = new(scene);
        foreach (var area in areas) _map.Add(area);
        _map.Refresh(atOnce: true);
    }

    /// <summary>The nearest place to stand within a distance, if there is one.</summary>
    public Vector3? Sample(Vector3 point, float distance) => _map.Sample(point, distance);

    /// <summary>Whether one can walk from one point to another; each may lie that far beside the ground.</summary>
    public bool PathExists(Vector3 from, Vector3 to, float tolerance) => _map.PathExists(from, to, tolerance);
}
