namespace Quenvar.Engine;

/// <summary>Where a part of a model stands on the floor, seen from above: a rectangle with its corners rounded by a share of its size.</summary>
public readonly record struct Footprint(Vector3 Min, Vector3 Max, float Roundness)
{
    float Area => (Max.X - Min.X) * (Max.Z - Min.Z);

    /// <summary>Whether the part begins at the floor, or a little below it, and isn't as flat as a mat.</summary>
    bool Stands => Min.Y is > -0.5f and < 0.15f && Max.Y > 0.12f;

    /// <summary>Keeps the parts that stand on the floor; neighbours that together fill a rectangle become one.</summary>
    internal static Footprint[] Merge(IEnumerable<Footprint> parts)
    {
        var merged = new List<Footprint>();
        foreach (var part in parts.Where(part => part.Stands))
        {
            var footprint = part;
            int neighbour = merged.FindIndex(footprint.FillsRectangleWith);
            while (neighbour >= 0)
            {
                footprint = footprint.With(merged[neighbour]);
                merged.RemoveAt(neighbour);
                neighbour = merged.FindIndex(footprint.FillsRectangleWith);
            }
            merged.Add(footprint);
        }
        return [.. merged];
    }

    internal static Footprint Of(ReadOnlySpan<MeshCorner> part)
    {
        var bounds = Box.Nothing;
        foreach (var corner in part) bounds = bounds.With(corner.Position);
        Vector3 middle = bounds.Centre, half = Vector3.Max(bounds.Size / 2, new(0.001f));
        // In a square the farthest corner is 1 across and 1 along from the middle, in a circle only the root of 2 both together.
        float farthest = 0;
        foreach (var corner in part)
        {
            var offset = Vector3.Abs(corner.Position - middle) / half;
            farthest = MathF.Max(farthest, offset.X + offset.Z);
        }
        return new(bounds.Min, bounds.Max, Math.Clamp((2 - farthest) / (2 - MathF.Sqrt(2)), 0.1f, 1));
    }

    Footprint With(Footprint other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max), (Roundness + other.Roundness) / 2);

    bool FillsRectangleWith(Footprint other) => With(other).Area < (Area + other.Area) * 1.3f;
}
