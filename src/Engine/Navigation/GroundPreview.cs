namespace Quenvar.Engine;

/// <summary>
/// The ground as it would be with a choice of floors and blockers, whether they are on or not. For looking a scene over before it runs.
/// </summary>
public sealed class GroundPreview
{
    readonly GroundMap _map;
    readonly GroundBlocker[] _blockers;

    public GroundPreview(LoadedScene scene, IReadOnlyList<GroundArea> areas)
    {
        _blockers = [.. areas.OfType<GroundBlocker>()];
        _map = new(scene);
        foreach (var area in areas) _map.Add(area);
        _map.Refresh(atOnce: true);
    }

    /// <summary>The nearest place to stand within a distance, if there is one.</summary>
    public Vector3? FindGround(Vector3 point, float distance) => _map.FindGround(point, distance);

    /// <summary>Whether one can walk from one point to another; each may lie beside the ground by the tolerance.</summary>
    public bool PathExists(Vector3 from, Vector3 to, float tolerance) => _map.PathExists(from, to, tolerance);

    /// <summary>All pairs of blockers that stand in each other by more than the depth.</summary>
    public IEnumerable<(GroundBlocker One, GroundBlocker Other)> FindOverlaps(float depth)
    {
        for (int i = 0; i < _blockers.Length; i++)
        {
            for (int j = 0; j < i; j++)
            {
                if (_blockers[j].Ground.Overlaps(_blockers[i].Ground, depth)) yield return (_blockers[j], _blockers[i]);
            }
        }
    }
}
