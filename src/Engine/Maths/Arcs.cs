namespace Quenvar.Engine;

/// <summary>Points on jumps and Bezier curves.</summary>
public static class Arcs
{
    /// <summary>A straight line, clamped to its ends, plus a hop of the given height half-way.</summary>
    public static Vector3 Jump(Vector3 from, Vector3 to, float height, float t) =>
        Vectors.Lerp(from, to, t) + new Vector3(0, 4 * height * t * (1 - t), 0);

    public static Vector3 Quadratic(Vector3 a, Vector3 b, Vector3 c, float t)
    {
        float u = 1 - t;
        return u * u * a + 2 * u * t * b + t * t * c;
    }

    public static Vector3 Cubic(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
    {
        float u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
