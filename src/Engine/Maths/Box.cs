namespace Quenvar.Engine;

/// <summary>A box along the world's axes; its faces belong to it.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Box Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    /// <summary>Whether both share at least a point.</summary>
    public bool Meets(in Box other)
    {
        Vector3 low = Vector3.Max(Min, other.Min), high = Vector3.Min(Max, other.Max);
        return Vector3.Max(low, high) == high;
    }

    /// <summary>The smallest box that holds both.</summary>
    public Box Including(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Whether a ray meets the box, and how far along it in lengths of the direction; 0 from inside.</summary>
    public bool RayHits(Vector3 origin, Vector3 direction, out float distance)
    {
        distance = 0;
        float leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (origin[axis] < Min[axis] || origin[axis] > Max[axis]) return false;
                continue;
            }
            float a = (Min[axis] - origin[axis]) / direction[axis];
            float b = (Max[axis] - origin[axis]) / direction[axis];
            distance = MathF.Max(distance, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return distance <= leave;
    }
}
