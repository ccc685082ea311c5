namespace Quenvar.Engine;

/// <summary>Draws numbers, one after the other.</summary>
public sealed class RandomNumbers(Random random)
{
    const int StepCount = 1 << 24; // every step is an exact float

    /// <summary>A whole number from the first bound up to, but without, the second; the first if that leaves none.</summary>
    public int Int(int from, int until) => until <= from ? from : random.Next(from, until);

    /// <summary>A number between both bounds, both included.</summary>
    public float Float(float from, float to) => from + (to - from) * (random.Next(StepCount + 1) / (float)StepCount);

    public Vector2 InUnitCircle()
    {
        while (true)
        {
            var point = new Vector2(Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }

    public Vector3 InUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Float(-1, 1), Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
