using System.Runtime.CompilerServices;

namespace Quenvar.Engine;

/// <summary>Where a tween's value lives. One object serves all tweens of a kind.</summary>
abstract class TweenSlot
{
    public abstract Vector4 Read(ValueTween tween);

    public abstract void Write(ValueTween tween, Vector4 value);

    /// <summary>A given start value in the form this slot works with.</summary>
    public virtual Vector4 Convert(Vector4 given) => given;

    /// <summary>The value at a share of the way, which isn't clamped: back and elastic eases go beyond both ends.</summary>
    public virtual Vector4 Blend(Vector4 from, Vector4 to, float t) => from + (to - from) * t;

    /// <summary>Both ends of the next loop that goes on by the same step.</summary>
    public virtual (Vector4 From, Vector4 To) Next(Vector4 from, Vector4 to) => (to, to + (to - from));

    public virtual Vector4 Offset(Vector4 start, Vector3 offset) => start + new Vector4(offset, 0);
}

/// <summary>A value behind two closures.</summary>
sealed class ClosureSlot<T> : TweenSlot where T : unmanaged
{
    public static readonly ClosureSlot<T> Shared = new();

    public override Vector4 Read(ValueTween tween) => TweenLanes.Pack(((Func<T>)tween.Reader!)());

    public override void Write(ValueTween tween, Vector4 value) => ((Action<T>)tween.Writer!)(TweenLanes.Unpack<T>(value));
}

/// <summary>A value behind two static functions that get the owner.</summary>
sealed class OwnerSlot<TOwner, T> : TweenSlot where TOwner : class where T : unmanaged
{
    public static readonly OwnerSlot<TOwner, T> Shared = new();

    public override Vector4 Read(ValueTween tween) => TweenLanes.Pack(((Func<TOwner, T>)tween.Reader!)((TOwner)tween.Owner));

    public override void Write(ValueTween tween, Vector4 value) =>
        ((Action<TOwner, T>)tween.Writer!)((TOwner)tween.Owner, TweenLanes.Unpack<T>(value));
}

/// <summary>A vector of a scene object: position, local position, scale or angles.</summary>
sealed class VectorSlot(Func<SceneObject, Vector3> read, Action<SceneObject, Vector3> write) : TweenSlot
{
    public static readonly VectorSlot
        Position = new(static o => o.Position, static (o, v) => o.Position = v),
        LocalPosition = new(static o => o.LocalPosition, static (o, v) => o.LocalPosition = v),
        LocalScale = new(static o => o.LocalScale, static (o, v) => o.LocalScale = v),
        // Angles instead of a rotation: the way to 1800 degrees is five full turns.
        Turns = new(static o => o.EulerAngles, static (o, v) => o.EulerAngles = v),
        LocalTurns = new(static o => o.LocalEulerAngles, static (o, v) => o.LocalEulerAngles = v);

    public override Vector4 Read(ValueTween tween) => new(ReadVector(tween), 0);

    public override void Write(ValueTween tween, Vector4 value) => write((SceneObject)tween.Owner, value.AsVector3());

    public Vector3 ReadVector(ValueTween tween) => read((SceneObject)tween.Owner);
}

/// <summary>One axis of a scene object's vector. The others stay free for other tweens.</summary>
sealed class AxisSlot(VectorSlot vector, int axis) : TweenSlot
{
    public static readonly AxisSlot[]
        Position = All(VectorSlot.Position), LocalPosition = All(VectorSlot.LocalPosition), LocalScale = All(VectorSlot.LocalScale);

    static AxisSlot[] All(VectorSlot vector) => [new(vector, 0), new(vector, 1), new(vector, 2)];

    public override Vector4 Read(ValueTween tween) => new(vector.ReadVector(tween)[axis]);

    public override void Write(ValueTween tween, Vector4 value)
    {
        var all = vector.Read(tween);
        all[axis] = value.X;
        vector.Write(tween, all);
    }
}

/// <summary>A rotation, blended the short way. Offsets and given start values are angles in degrees.</summary>
sealed class RotationSlot(Func<SceneObject, Quaternion> read, Action<SceneObject, Quaternion> write) : TweenSlot
{
    public static readonly RotationSlot
        World = new(static o => o.Rotation, static (o, r) => o.Rotation = r),
        Local = new(static o => o.LocalRotation, static (o, r) => o.LocalRotation = r);

    public override Vector4 Read(ValueTween tween) => Pack(read((SceneObject)tween.Owner));

    public override void Write(ValueTween tween, Vector4 value) => write((SceneObject)tween.Owner, Unpack(value));

    public override Vector4 Convert(Vector4 given) => Pack(Angles.ToQuaternion(given.AsVector3()));

    public override Vector4 Blend(Vector4 from, Vector4 to, float t) => Pack(Quaternion.Slerp(Unpack(from), Unpack(to), t));

    public override (Vector4 From, Vector4 To) Next(Vector4 from, Vector4 to)
    {
        var step = Unpack(to) * Quaternion.Conjugate(Unpack(from));
        return (to, Pack(Quaternion.Normalize(step * Unpack(to))));
    }

    public override Vector4 Offset(Vector4 start, Vector3 offset) => Pack(Unpack(start) * Angles.ToQuaternion(offset));

    public static Vector4 Pack(Quaternion rotation) => Unsafe.BitCast<Quaternion, Vector4>(rotation);

    static Quaternion Unpack(Vector4 lanes) => Unsafe.BitCast<Vector4, Quaternion>(lanes);
}
