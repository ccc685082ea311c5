namespace Quenvar.Engine;

/// <summary>
/// Takes part in contacts and queries while it is on. Switching it off ends its contacts without an exit; switching it on again raises enter anew.
/// </summary>
public abstract class Collider : Component
{
    readonly ColliderEntry _entry;

    protected Collider() => _entry = new(this);

    /// <summary>Offset of the shape in the object's own coordinates.</summary>
    public Vector3 Centre
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Contacts are only reported where one of both sides is a trigger.</summary>
    public bool IsTrigger
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// Whether the collider is one of many that don't care for each other: such colliders never touch, so a crowd costs no more than its members.
    /// </summary>
    public bool IgnoresOthersAlike
    {
        get;
        set
        {
            if (field == value) return;
            bool wasPresent = ColliderTree.Remove(_entry);
            field = value;
            if (wasPresent) ColliderTree.Add(_entry);
        }
    }

    /// <summary>The box along the world's axes that holds the shape where it stands now.</summary>
    public Box Bounds => FreshEntry.Bounds;

    internal ColliderEntry FreshEntry
    {
        get
        {
            if (!IsDestroyed) ColliderTree.Refresh(_entry);
            return _entry;
        }
    }

    internal abstract RoundBox ScaledShape(Vector3 scale);

    protected override void OnEnable() => ColliderTree.Add(_entry);

    protected override void OnDisable() => ColliderTree.Remove(_entry);

    private protected void Change<T>(ref T field, T value)
    {
        field = value;
        _entry.Invalidate();
    }
}

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Box(Vector3.Abs(Size) * scale / 2);
}

/// <summary>A sphere. The largest axis of the object's scale counts.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Sphere(Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}

/// <summary>A capsule along the object's y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Length of the capsule from end to end, caps included.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 2;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Capsule(Radius * MathF.Max(scale.X, scale.Z), Height * scale.Y);
}
