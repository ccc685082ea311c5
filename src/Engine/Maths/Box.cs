namespace Quenvar.Engine;

/// <summary>A box along the world's axes; its faces belong to it.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    /// <summary>An empty box; with a point added it holds just that.</summary>
    public static readonly Box Nothing = new(new(float.MaxValue), new(float.MinValue));

    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Box Around(Vector3 centre, Vector3 size) => new(centre - size / 2, centre + size / 2);

    /// <summary>Whether both boxes share at least a point.</summary>
    public bool Meets(in Box other)
    {
        Vector3 low = Vector3.Max(Min, other.Min), high = Vector3.Min(Max, other.Max);
        return Vector3.Max(low, high) == high;
    }

    /// <summary>The smallest box that holds both boxes.</summary>
    public Box Including(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Box With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>The smallest upright box around this one after it has been placed in the world.</summary>
    public Box Placed(in Matrix4x4 transform)
    {
        var half = Size / 2;
        var reach = Vector3.Abs(new(transform.M11, transform.M12, transform.M13)) * half.X
            + Vector3.Abs(new(transform.M21, transform.M22, transform.M23)) * half.Y
            + Vector3.Abs(new(transform.M31, transform.M32, transform.M33)) * half.Z;
        var centre = Vector3.Transform(Centre, transform);
        return new(centre - reach, centre + reach);
    }

    /// <summary>Whether a ray meets the box, and how far along it in lengths of the direction; 0 from inside.</summary>
    public bool RayHits(Vector3 origin, Vector3 direction, out float distance)
    {
        distance = 0;
        float leaveDistance = float.PositiveInfinity;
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
            leaveDistance = MathF.Min(leaveDistance, MathF.Max(a, b));
        }
        return distance <= leaveDistance;
    }
}
