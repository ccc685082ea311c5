/*
 * Stores an object's pose relative to its parent and derives the world pose from it on demand.
 * Setters for world values convert to local ones through the parent, and a changed local value
 * makes MarkMoved flag the object and all below it as stale. Reading a world value calls Freshen,
 * which brings the parents up to date first and then computes position, rotation and scale
 * together. Code that reads the cached fields directly must therefore have gone through Freshen
 * before, usually by reading Position or Rotation first.
 */
using System.Numerics;

namespace Quenvar.Engine;

/// <summary>Where an object stands. World values are computed when somebody asks and kept until something above moves.</summary>
public sealed partial class SceneObject
{
    Vector3 _localPosition, _localScale = Vector3.One, _position, _scale = Vector3.One;
    Quaternion _localRotation = Quaternion.Identity, _rotation = Quaternion.Identity;
    /// <summary>
    /// Counts recomputations, not moves: three moves between two reads raise it by one. As the pose
    /// starts out stale, the first read gives 2.
    /// </summary>
    int _poseVersion = 1;
    bool _stale = true;

    /// <summary>Runs before a pose is read; the interface tree lays itself out there.</summary>
    internal Action? BeforePoseRead;

    /// <summary>Changes whenever the pose in the world may have changed.</summary>
    public int PoseVersion
    {
        get
        {
            // Only Freshen raises the version, so without this call a move that nobody has read
            // yet would go unnoticed.
            Freshen();
            return _poseVersion;
        }
    }

    public Vector3 LocalPosition
    {
        get
        {
            BeforePoseRead?.Invoke();
            return _localPosition;
        }
        set
        {
            // Setting an equal value leaves the pose fresh, which spares the walk through the
            // children and keeps PoseVersion as it is.
            if (IsGone(nameof(LocalPosition)) || value == _localPosition) return;
            _localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (IsGone(nameof(LocalRotation)) || value == _localRotation) return;
            _localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (IsGone(nameof(LocalScale)) || value == _localScale) return;
            _localScale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees; applied roll, pitch, yaw and read as 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Angles.ToEuler(_localRotation);
        set => LocalRotation = Angles.ToQuaternion(value);
    }

    public Vector3 Position
    {
        get
        {
            if (IsGone(nameof(Position))) return Vector3.Zero;
            // Must come before Freshen, so that a move made by the callback is already part of the
            // result.
            BeforePoseRead?.Invoke();
            Freshen();
            return _position;
        }
        // With a parent at X 10 and scale 2, unrotated, world X 14 is stored as local X 2; Freshen
        // gets back 10 + 2 * 2 = 14.
        set => LocalPosition = _parent is null ? value : _parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (IsGone(nameof(Rotation))) return Quaternion.Identity;
            Freshen();
            return _rotation;
        }
        // The conjugate undoes the parent's rotation, provided that it has unit length. It stands
        // on the left because Freshen multiplies parent by local.
        set => LocalRotation = _parent is null ? value : Quaternion.Conjugate(_parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.ToQuaternion(value);
    }

    /// <summary>Scale in the world, all parents' included.</summary>
    public Vector3 Scale
    {
        get
        {
            if (IsGone(nameof(Scale))) return Vector3.One;
            Freshen();
            return _scale;
        }
    }

    /// <summary>
    /// The axes follow the rotation only; scale neither stretches nor flips them.
    /// </summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From local to world coordinates, for row vectors.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            // Reading Position first freshens _rotation and _scale, which are used as fields
            // below.
            var position = Position;
            var matrix = Matrix4x4.CreateFromQuaternion(_rotation);
            return new(
                matrix.M11 * _scale.X, matrix.M12 * _scale.X, matrix.M13 * _scale.X, 0,
                matrix.M21 * _scale.Y, matrix.M22 * _scale.Y, matrix.M23 * _scale.Y, 0,
                matrix.M31 * _scale.Z, matrix.M32 * _scale.Z, matrix.M33 * _scale.Z, 0,
                position.X, position.Y, position.Z, 1);
        }
    }

    /// <summary>
    /// Operands are evaluated from left to right, so _rotation is read after Position has freshened
    /// it.
    /// </summary>
    public Vector3 ToWorld(Vector3 local) => Position + Vector3.Transform(local * Scale, _rotation);

    /// <summary>
    /// Undoes ToWorld in reverse order: position, rotation, then scale. On an axis with scale 0 the
    /// way back is lost, and the rotated offset is returned undivided.
    /// </summary>
    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation)) / NonZero(_scale);

    /// <summary>
    /// Writes the fields directly, so the children are marked once instead of up to three times,
    /// and also when nothing differs.
    /// </summary>
    void ClearLocalPose()
    {
        (_localPosition, _localRotation, _localScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        MarkMoved();
    }

    void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        // For a world scale of 6 below a parent of scale 2 this stores 3. Below a parent of scale
        // 0 it stores the wanted scale itself, while the world scale stays 0.
        LocalScale = _parent is null ? scale : scale / NonZero(_parent.Scale);
    }

    void MarkMoved()
    {
        // A stale object has only stale ones below it, so the walk can end here; moving a root
        // repeatedly between reads walks its tree once.
        if (_stale) return;
        _stale = true;
        for (int i = 0; i < _children.Count; i++) _children[i].MarkMoved();
    }

    /// <summary>A pose is only ever fresh below fresh parents, which lets MarkMoved stop early.</summary>
    void Freshen()
    {
        if (!_stale) return;
        if (_parent is null) (_position, _rotation, _scale) = (_localPosition, _localRotation, _localScale);
        else
        {
            // Climbs no further than the nearest fresh ancestor. The parent's fields are read
            // right after, so they have to be current.
            _parent.Freshen();
            _position = _parent._position + Vector3.Transform(_localPosition * _parent._scale, _parent._rotation);
            _rotation = _parent._rotation * _localRotation;
            // Scales multiply axis by axis without regard to rotation, so a turned child below an
            // unevenly scaled parent is not skewed.
            _scale = _parent._scale * _localScale;
        }
        _stale = false;
        _poseVersion++;
    }

    /// <summary>So that a scale of 0 never divides: its inverse counts as 1.</summary>
    static Vector3 NonZero(Vector3 scale) => new(scale.X == 0 ? 1 : scale.X, scale.Y == 0 ? 1 : scale.Y, scale.Z == 0 ? 1 : scale.Z);
}
