using System.Numerics;

namespace Quenvar.Engine;

/// <summary>The one random generator that everything shares. Only tests seed it.</summary>
public static class Rng
{
    const int Steps = 1 << 24; // every step is an exact float

    static Random s_random = new();

    public static void Seed(int seed) => s_random = new(seed);

    /// <summary>A whole number from the first bound up to, but without, the second; the first if that leaves none.</summary>
    public static int Int(int from, int until) => until <= from ? from : s_random.Next(from, until);

    /// <summary>A number between both bounds, both included.</summary>
    public static float Float(float from, float to) => from + (to - from) * (s_random.Next(Steps + 1) / (float)Steps);

    public static Vector2 InUnitCircle()
    {
        while (true)
        {
            var point = new Vector2(Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }

    public static Vector3 InUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Float(-1, 1), Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
