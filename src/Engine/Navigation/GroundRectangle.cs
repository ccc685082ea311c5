namespace Quenvar.Engine;

/// <summary>A turned rectangle on the ground, in the coordinates (x, z).</summary>
readonly record struct GroundRectangle(Vector2 Centre, Vector2 Right, Vector2 HalfSize, float Height)
{
    /// <summary>Rectangles thinner than this count as absent, such as a machine that is still growing from nothing.</summary>
    const float MinThickness = 0.01f;

    Vector2 Forward => new(-Right.Y, Right.X);

    public bool HasArea => MathF.Min(HalfSize.X, HalfSize.Y) > MinThickness / 2;

    /// <summary>Half the size of the box along the world's axes that holds the rectangle.</summary>
    public Vector2 Reach => Vector2.Abs(Right) * HalfSize.X + Vector2.Abs(Forward) * HalfSize.Y;

    public bool Contains(Vector2 point)
    {
        Vector2 local = Vector2.Abs(ToLocal(point));
        return local.X <= HalfSize.X && local.Y <= HalfSize.Y;
    }

    /// <summary>Whether both rectangles cover the same ground, by more than the depth in every direction.</summary>
    public bool Overlaps(in GroundRectangle other, float depth)
    {
        var offset = other.Centre - Centre;
        foreach (var side in (ReadOnlySpan<Vector2>)[Right, Forward, other.Right, other.Forward])
        {
            if (ReachAlong(side) + other.ReachAlong(side) - MathF.Abs(Vector2.Dot(offset, side)) <= depth) return false;
        }
        return true;
    }

    public Vector2 FindNearest(Vector2 point) => ToWorld(Vector2.Clamp(ToLocal(point), -HalfSize, HalfSize));

    public bool IsWithin(Vector2 point, float distance)
    {
        Vector2 beyond = Vector2.Max(Vector2.Abs(ToLocal(point)) - HalfSize, Vector2.Zero);
        return beyond.LengthSquared() < distance * distance;
    }

    /// <summary>The nearest point to the given one that keeps a distance from the rectangle.</summary>
    public Vector2 KeepAway(Vector2 point, float distance)
    {
        Vector2 local = ToLocal(point);
        Vector2 edge = Vector2.Clamp(local, -HalfSize, HalfSize);
        Vector2 away = (local - edge).Normalised();
        if (away != Vector2.Zero) return ToWorld(edge + away * distance);

        Vector2 depth = HalfSize - Vector2.Abs(local);
        edge = depth.X < depth.Y
            ? new(MathF.CopySign(HalfSize.X + distance, local.X), local.Y)
            : new(local.X, MathF.CopySign(HalfSize.Y + distance, local.Y));
        return ToWorld(edge);
    }

    float ReachAlong(Vector2 side) => MathF.Abs(Vector2.Dot(Right, side)) * HalfSize.X + MathF.Abs(Vector2.Dot(Forward, side)) * HalfSize.Y;

    Vector2 ToLocal(Vector2 point) => new(Vector2.Dot(point - Centre, Right), Vector2.Dot(point - Centre, Forward));

    Vector2 ToWorld(Vector2 local) => Centre + Right * local.X + Forward * local.Y;
}
