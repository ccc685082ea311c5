using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quenvar.Engine;

/// <summary>A collider as the search tree knows it: its shape where the object stood when somebody last looked.</summary>
sealed class ColliderEntry(Collider collider) : IDynamicTreeProxy
{
    int _poseVersion;

    public readonly Collider Collider = collider;
    public readonly int Id = collider.InstanceId;
    public RoundBox RoundBox;
    public Vector3 Position;
    public Quaternion Rotation;
    public Box Bounds;

    /// <summary>The nearest body at or above the collider.</summary>
    public PhysicsBody? Body;

    /// <summary>Counts how often the collider was switched on. Contacts belong to one such time.</summary>
    public int Session;

    /// <summary>Whether the collider has moved since the last physics step.</summary>
    public bool HasMoved;

    /// <summary>Place of the entry in the list of colliders that are on.</summary>
    public int Slot = -1;

    public int NodePtr { get; set; }
    public int SetIndex { get; set; } = -1;
    public JVector Velocity => JVector.Zero;
    public JBoundingBox WorldBoundingBox => new(Bounds.Min, Bounds.Max);

    /// <summary>Has the shape worked out anew: the collider's size, centre or body has changed without a move.</summary>
    public void Invalidate() => _poseVersion = 0;

    /// <summary>Catches up with the object; false if nothing has changed.</summary>
    public bool Refresh()
    {
        SceneObject sceneObject = Collider.Object;
        int version = sceneObject.PoseVersion;
        if (version == _poseVersion) return false;
        _poseVersion = version;
        RoundBox = Collider.ScaledShape(Vector3.Abs(sceneObject.Scale));
        Position = sceneObject.ToWorld(Collider.Centre);
        Rotation = sceneObject.Rotation;
        Bounds = RoundBox.Bounds(Position, Rotation);
        Body = sceneObject.FindInParents<PhysicsBody>();
        HasMoved = true;
        return true;
    }

    public bool Overlaps(ColliderEntry other) => Overlaps(other.RoundBox, other.Position, other.Rotation, other.Bounds);

    public bool Overlaps(in RoundBox shape, Vector3 position, Quaternion rotation, in Box bounds) =>
        Bounds.Meets(bounds) && NarrowPhase.Overlap(RoundBox, shape, Rotation, rotation, Position, position);
}
