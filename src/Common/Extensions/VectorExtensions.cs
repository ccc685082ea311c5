namespace PlovikStudio.Utilities.Extensions;

/// <summary>Vectors with one component changed, arcs, projections and throws.</summary>
public static class VectorExtensions
{
    const float MinDivisor = 0.01f, ShortestOffset = 1e-15f, Gravity = 9.81f;

    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);

    public static Vector3 WithX(this Vector3 v, float x) => v with { X = x };
    public static Vector3 WithY(this Vector3 v, float y) => v with { Y = y };
    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };
    public static Vector2 WithX(this Vector2 v, float x) => v with { X = x };
    public static Vector2 WithY(this Vector2 v, float y) => v with { Y = y };
    public static Vector3 WithZ(this Vector2 v, float z) => new(v, z);

    public static Vector3 WithAddX(this Vector3 v, float x) => v with { X = v.X + x };
    public static Vector3 WithAddY(this Vector3 v, float y) => v with { Y = v.Y + y };
    public static Vector3 WithAddZ(this Vector3 v, float z) => v with { Z = v.Z + z };
    public static Vector2 WithAddX(this Vector2 v, float x) => v with { X = v.X + x };
    public static Vector2 WithAddY(this Vector2 v, float y) => v with { Y = v.Y + y };

    /// <summary>A point on the arc from start to end that rises by the height half-way.</summary>
    public static Vector3 Parabola(Vector3 start, Vector3 end, float height, float t) => Arcs.Jump(start, end, height, t);

    public static Vector3 CalculateQuadraticBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        float u = 1 - t;
        return u * u * p0 + 2 * u * t * p1 + t * t * p2;
    }

    /// <summary>The point's projection on an axis through the origin.</summary>
    public static Vector3 NearestPointOnAxis(this Vector3 axisDirection, Vector3 point, bool isNormalized = false)
    {
        if (!isNormalized) axisDirection = axisDirection.Normalised();
        return axisDirection * Vector3.Dot(point, axisDirection);
    }

    public static Vector3 NearestPointOnLine(this Vector3 lineDirection, Vector3 point, Vector3 pointOnLine, bool isNormalized = false) =>
        pointOnLine + lineDirection.NearestPointOnAxis(point - pointOnLine, isNormalized);

    /// <summary>A random point on a level ring around the object, between these two distances.</summary>
    public static Vector3 GetRandomPointAroundSphere(this SceneObject node, float minDistance, float maxDistance)
    {
        var direction = GameRandom.Cosmetic.InUnitCircle().Normalised();
        float distance = GameRandom.Cosmetic.Float(minDistance, maxDistance);
        return node.Position + new Vector3(direction.X * distance, 0, direction.Y * distance);
    }

    /// <summary>The vector with nearly 0 in place of 0, so that one can divide by it.</summary>
    public static Vector3 ReturnNonInfinity(this Vector3 v) =>
        new(v.X == 0 ? MinDivisor : v.X, v.Y == 0 ? MinDivisor : v.Y, v.Z == 0 ? MinDivisor : v.Z);

    public static Vector3 MakePositive(this Vector3 v) => Vector3.Abs(v);

    public static bool IsNaNOrInfinity(this Vector3 v) => !float.IsFinite(v.X) || !float.IsFinite(v.Y) || !float.IsFinite(v.Z);

    /// <summary>The velocity that throws from one point to another at an angle in degrees. Where no throw gets there, it is no number.</summary>
    public static Vector3 CalculateShootPhysics(Vector3 objectPosition, Vector3 targetPosition, float degrees)
    {
        if (degrees == 0) return Vector3.Zero;
        float radians = float.DegreesToRadians(degrees);
        var offset = (targetPosition - objectPosition).Flat();
        float distance = offset.Length(), fall = objectPosition.Y - targetPosition.Y;
        float speed = 1 / MathF.Cos(radians) * MathF.Sqrt(0.5f * Gravity * distance * distance / (distance * MathF.Tan(radians) + fall));
        var velocity = new Vector3(0, speed * MathF.Sin(radians), speed * MathF.Cos(radians));
        float yawDegrees = distance < ShortestOffset ? 0 : Vectors.DegreesBetween(Vector3.UnitZ, offset);
        if (targetPosition.X <= objectPosition.X) yawDegrees = -yawDegrees;
        return Vector3.Transform(velocity, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(yawDegrees)));
    }
}
