namespace Quenvar.Engine;

/// <summary>A closed surface: around 0 is the front, 0.25 the left, 0.5 the back; down 0 is the top, 1 the bottom.</summary>
public delegate Vector3 Hull(float around, float down);

/// <summary>One cross-section of a loft: its height, half width, half depth and shift to the front.</summary>
public readonly record struct HullRing(float Y, float HalfWidth, float HalfDepth, float Z = 0);

/// <summary>Surfaces as functions, and the curves that shape them.</summary>
public static class HullShapes
{
    /// <summary>An ellipsoid; squarer ones come close to a box with soft edges.</summary>
    public static Hull Ball(float width, float height, float depth, float squareness = 2) => (around, down) =>
    {
        float aroundRadians = around * MathF.Tau, downRadians = down * MathF.PI, across = MathF.Sin(downRadians);
        var direction = new Vector3(MathF.Sin(aroundRadians) * across, MathF.Cos(downRadians), MathF.Cos(aroundRadians) * across);
        return direction * new Vector3(width, height, depth) / 2 / Norm(direction, squareness);
    };

    /// <summary>A smooth hull over cross-sections; where the width is zero at an end, it closes as a dome.</summary>
    public static Hull Lofted(float squareness, params HullRing[] rings)
    {
        var shape = Array.ConvertAll(rings, ring => new Vector4(ring.Y, ring.HalfWidth, ring.HalfDepth, ring.Z));
        var above = Beyond(shape[1], shape[0]);
        var below = Beyond(shape[^2], shape[^1]);
        return (around, down) =>
        {
            float at = Math.Clamp(down, 0, 1) * (shape.Length - 1);
            int i = Math.Min((int)at, shape.Length - 2);
            var ring = Curve(i == 0 ? above : shape[i - 1], shape[i], shape[i + 1], i + 2 == shape.Length ? below : shape[i + 2], at - i);
            var direction = new Vector3(MathF.Sin(around * MathF.Tau), 0, MathF.Cos(around * MathF.Tau));
            direction /= Norm(direction, squareness);
            return new Vector3(direction.X * MathF.Max(ring.Y, 0), ring.X, direction.Z * MathF.Max(ring.Z, 0) + ring.W);
        };
    }

    /// <summary>The direction away from a hull.</summary>
    public static Vector3 Outward(Hull hull, float around, float down)
    {
        const float step = 0.004f;
        down = Math.Clamp(down, step * 2, 1 - step * 2);
        var below = hull(around, down + step) - hull(around, down - step);
        var beside = hull(around + step, down) - hull(around - step, down);
        return Vector3.Normalize(Vector3.Cross(below, beside));
    }

    /// <summary>A place on a hull whose z axis points away from it and whose x axis is level.</summary>
    public static Matrix4x4 PlaceOn(Hull hull, float around, float down, float lift = 0)
    {
        var outward = Outward(hull, around, down);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outward));
        var up = Vector3.Cross(outward, right);
        var at = hull(around, down) + outward * lift;
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, outward.X, outward.Y, outward.Z, 0, at.X, at.Y, at.Z, 1);
    }

    /// <summary>A quarter circle up from either border to a flat middle.</summary>
    public static float Rim(float at, float width = 0.2f)
    {
        float edge = Math.Clamp(MathF.Min(at, 1 - at) / width, 0, 1);
        return MathF.Sqrt(1 - (1 - edge) * (1 - edge));
    }

    /// <summary>Draws even steps towards both borders, where a patch bends most.</summary>
    public static float Crowd(float at) => float.Lerp(at, 0.5f - 0.5f * MathF.Cos(at * MathF.PI), 0.85f);

    /// <summary>A point of a smooth line through the points of a path.</summary>
    public static Vector3 Curve(Vector3[] path, float at, bool isClosed)
    {
        int i = (int)MathF.Floor(at);
        if (!isClosed) i = Math.Clamp(i, 0, path.Length - 2);
        Vector4 Point(int k) => new(path[isClosed ? (k + path.Length * 2) % path.Length : Math.Clamp(k, 0, path.Length - 1)], 0);
        return Curve(Point(i - 1), Point(i), Point(i + 1), Point(i + 2), at - i).AsVector3();
    }

    static Vector4 Beyond(Vector4 inner, Vector4 end) => end.Y == 0 ? new Vector4(inner.X, -inner.Y, -inner.Z, inner.W) : end * 2 - inner;

    static Vector4 Curve(Vector4 a, Vector4 b, Vector4 c, Vector4 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    static float Norm(Vector3 direction, float power)
    {
        direction = Vector3.Abs(direction);
        return MathF.Pow(MathF.Pow(direction.X, power) + MathF.Pow(direction.Y, power) + MathF.Pow(direction.Z, power), 1 / power);
    }
}
