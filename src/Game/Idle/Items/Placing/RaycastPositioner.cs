using System.Collections;
using System.Numerics;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Utils;

/// <summary>Looks for a free spot before somebody, clear of the objects of given layers. Works only when asked, within one frame.</summary>
public sealed class RaycastPositioner : Component
{
    const int MostAttempts = 60, MostObstacles = 5;

    public float rayDistance = 5;
    public float spawnRadius = 5;
    public float offset;

    /// <summary>Seconds of frame time to spend, one frame's for each attempt.</summary>
    public float checkTimer = 1;

    public int spawnedObjectLayer;

    readonly Collider[] _obstacles = new Collider[MostObstacles];

    /// <summary>Calls back with whether there is a spot, and where.</summary>
    public void TryPositioningAroundNoOverlap(SceneObject reference, Action<bool, Vector3> callback) =>
        StartRoutine(GetSpawnPosition(reference, callback));

    public IEnumerator GetSpawnPosition(SceneObject reference, Action<bool, Vector3> callback)
    {
        float elapsed = 0;
        for (int attempt = 0; attempt < MostAttempts && elapsed < checkTimer; attempt++, elapsed += Clock.Delta)
        {
            var place = reference.Position;
            var reach = reference.Forward + new Vector3(0, 0, rayDistance);
            var position = place + spawnRadius * (reach + Rng.InUnitSphere() with { Y = place.Y }) + new Vector3(offset, 0, offset);
            if (!IsFree(position)) continue;
            callback(true, position);
            yield break;
        }
        callback(false, Vector3.Zero);
        yield return null;
    }

    bool IsFree(Vector3 position)
    {
        int count = Physics.OverlapSphere(position, spawnRadius, _obstacles, spawnedObjectLayer);
        foreach (var obstacle in _obstacles.AsSpan(0, count))
        {
            var (min, max) = (obstacle.Bounds.Min, obstacle.Bounds.Max);
            if (position.X >= min.X && position.X <= max.X && position.Z >= min.Z && position.Z <= max.Z) return false;
        }
        return true;
    }
}
