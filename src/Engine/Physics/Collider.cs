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
