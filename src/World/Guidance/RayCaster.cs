namespace PlovikStudio.Utilities;

public enum Direction { Forward, Backward, Up, Down }

/// <summary>Feels along a ray or a line whenever its owner asks, and tells what comes in its way, stays there and leaves.</summary>
public sealed class RayCaster : Component
{
    public Direction direction;
    public SceneObject startTransform = null!, endTransform = null!;
    public Vector3 offset;
    public float rayLength;
    public int layerMask = PhysicsLayers.AllMask;
    public readonly WiredEvent<Collider> onRayEnter = new(), onRayStay = new(), onRayExit = new();

    /// <summary>What the last cast hit.</summary>
    public Collider? Seen { get; private set; }

    public Vector3 GetNormalizedDirection() => direction switch
    {
        Direction.Forward => startTransform.Forward,
        Direction.Backward => -startTransform.Forward,
        Direction.Up => startTransform.Up,
        _ => -startTransform.Up,
    };

    /// <summary>Looks along the ray or line, and tells whether anything was hit.</summary>
    public bool CastRay() => Cast(startTransform.Position + offset, GetNormalizedDirection(), rayLength);

    /// <inheritdoc cref="CastRay"/>
    public bool CastLine()
    {
        var way = endTransform.Position - startTransform.Position;
        return Cast(startTransform.Position, way, way.Length());
    }

    /// <summary>A layer mask with one more layer, added by name.</summary>
    public static int GetLayerMask(string layerName, int existingMask) => existingMask | 1 << PhysicsLayers.NumberOf(layerName);

    bool Cast(Vector3 origin, Vector3 way, float length)
    {
        bool isHit = Physics.RayCast(origin, way, length, out var hit, layerMask);
        RaiseRayEvents(hit.Collider);
        return isHit;
    }

    void RaiseRayEvents(Collider? current)
    {
        var previous = Seen;
        Seen = current;
        if (current && current == previous)
        {
            onRayStay.Raise(current);
            return;
        }
        if (previous) onRayExit.Raise(previous);
        if (current) onRayEnter.Raise(current);
    }
}
