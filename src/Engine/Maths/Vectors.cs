namespace Quenvar.Engine;

/// <summary>What vectors lack: a safe unit length, clamped blends and approaching.</summary>
public static class Vectors
{
    const float MinLength = 0.00001f;

    /// <summary>The vector at length 1, or zero if it is too short to have a direction.</summary>
    public static Vector3 Normalised(this Vector3 vector)
    {
        float length = vector.Length();
        return length > MinLength ? vector / length : Vector3.Zero;
    }

    /// <inheritdoc cref="Normalised(Vector3)"/>
    public static Vector2 Normalised(this Vector2 vector)
    {
        float length = vector.Length();
        return length > MinLength ? vector / length : Vector2.Zero;
    }

    /// <summary>The vector without its height.</summary>
    public static Vector3 Flat(this Vector3 vector) => new(vector.X, 0, vector.Z);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => Vector3.Lerp(from, to, Math.Clamp(t, 0, 1));

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        Vector3 offset = to - from;
        float length = offset.Length();
        return length <= step || length == 0 ? to : from + offset * (step / length);
    }

    /// <summary>The angle between two directions in degrees, 0..180; 0 if one has no length.</summary>
    public static float DegreesBetween(Vector3 from, Vector3 to)
    {
        (Vector3 a, Vector3 b) = (from.Normalised(), to.Normalised());
        if (a == Vector3.Zero || b == Vector3.Zero) return 0;
        return MathF.Acos(Math.Clamp(Vector3.Dot(a, b), -1, 1)) * Angles.DegreesPerRadian;
    }

    /// <summary>Whether a point lies strictly on the side to which the plane's normal points.</summary>
    public static bool IsInFront(this Plane plane, Vector3 point) => Plane.DotCoordinate(plane, point) > 0;
}
