using System.Runtime.CompilerServices;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quenvar.Engine;

/// <summary>A box with rounded edges: no rounding makes a box, no box a sphere, a box without width and depth a capsule along y.</summary>
readonly struct RoundBox(Vector3 half, float rounding) : ISupportMappable
{
    /// <summary>Least thickness of a shape, as the collision search needs some body to get hold of.</summary>
    const float MinThickness = 0.0001f;

    readonly Vector3 _halfSize = rounding > 0 ? half : Vector3.Max(half, new(MinThickness));
    readonly float _rounding = rounding;

    public static RoundBox Box(Vector3 half) => new(half, 0);

    public static RoundBox Sphere(float radius) => new(Vector3.Zero, MathF.Max(radius, MinThickness));

    /// <summary>An upright capsule whose height includes both caps.</summary>
    public static RoundBox Capsule(float radius, float height) =>
        new(new(0, MathF.Max(0, height / 2 - radius), 0), MathF.Max(radius, MinThickness));

    public Box Bounds(Vector3 position, Quaternion rotation)
    {
        Vector3 reach = Vector3.Abs(rotation.Rotate(new(_halfSize.X, 0, 0)))
            + Vector3.Abs(rotation.Rotate(new(0, _halfSize.Y, 0)))
            + Vector3.Abs(rotation.Rotate(new(0, 0, _halfSize.Z)))
            + new Vector3(_rounding);
        return new(position - reach, position + reach);
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = Unsafe.BitCast<JVector, Vector3>(direction);
        Vector3 point = Vector3.CopySign(_halfSize, way);
        if (_rounding > 0) point += way * (_rounding / MathF.Max(way.Length(), 1e-12f));
        result = Unsafe.BitCast<Vector3, JVector>(point);
    }

    public void GetCenter(out JVector point) => point = JVector.Zero;
}
