namespace PlovikStudio.ArcadeIdleSystem.Utils;

/// <summary>Looks for a free spot before somebody, at once. Whoever asks puts something there.</summary>
public sealed class RaycastPositioner : Component
{
    /// <summary>Seconds that each step of the search counts at least, so that it ends while the game's time stands still.</summary>
    const float MinStepSeconds = 1 / 60f;

    /// <summary>How far the search is shifted along the world's z, in multiples of <see cref="spawnRadius"/>.</summary>
    public float rayDistance = 5;

    /// <summary>How widely the search spreads, and how far around a spot it looks for things in the way.</summary>
    public float spawnRadius = 5;

    public float offset;

    /// <summary>Seconds' worth of frames after which the search gives up.</summary>
    public float checkTimer = 1;

    /// <summary>Mask of the layers that mustn't be stood on.</summary>
    public int spawnedObjectLayer;

    readonly Collider[] _found = new Collider[5];

    /// <param name="reference">The object before which to look for a spot.</param>
    /// <param name="callback">Called with whether there is a spot, and where.</param>
    public void TryPositioningAroundNoOverlap(SceneObject reference, Action<bool, Vector3> callback) =>
        StartRoutine(GetSpawnPosition(reference, callback));

    public IEnumerator GetSpawnPosition(SceneObject reference, Action<bool, Vector3> callback)
    {
        var place = reference.Position;
        var ahead = reference.Forward + new Vector3(0, 0, rayDistance);
        for (float elapsed = 0; elapsed < checkTimer; elapsed += MathF.Max(Clock.Delta, MinStepSeconds))
        {
            var aside = GameRandom.InUnitSphere() with { Y = place.Y };
            var spot = place + spawnRadius * (ahead + aside) + new Vector3(offset, 0, offset);
            if (IsTaken(spot)) continue;
            callback(true, spot);
            yield break;
        }
        callback(false, Vector3.Zero);
        yield return null;
    }

    bool IsTaken(Vector3 spot)
    {
        int count = Physics.OverlapSphere(spot, spawnRadius, _found, spawnedObjectLayer);
        for (int i = 0; i < count; i++)
        {
            var (low, high) = _found[i].Bounds;
            if (spot.X >= low.X && spot.X <= high.X && spot.Z >= low.Z && spot.Z <= high.Z) return true;
        }
        return false;
    }
}
