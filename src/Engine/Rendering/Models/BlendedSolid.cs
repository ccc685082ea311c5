namespace Quenvar.Engine;

/// <summary>A solid that knows how far any point is from its surface, so that solids can melt together and bite into one another.
/// Press it into a <see cref="BlendedShape"/> to see it.</summary>
public sealed record BlendedSolid(Func<Vector3, float> Distance)
{
    public static BlendedSolid Box(float width, float height, float depth, float radius)
    {
        var core = new Vector3(width, height, depth) / 2 - new Vector3(radius);
        return new(p =>
        {
            var over = Vector3.Abs(p) - core;
            return Vector3.Max(over, Vector3.Zero).Length() + MathF.Min(MathF.Max(over.X, MathF.Max(over.Y, over.Z)), 0) - radius;
        });
    }

    /// <summary>An upright disc with its axle along x.</summary>
    public static BlendedSolid Wheel(float radius, float width, float bevel) => new(p =>
    {
        var over = new Vector2(new Vector2(p.Y, p.Z).Length() - radius, MathF.Abs(p.X) - width / 2) + new Vector2(bevel);
        return Vector2.Max(over, Vector2.Zero).Length() + MathF.Min(MathF.Max(over.X, over.Y), 0) - bevel;
    });

    public BlendedSolid At(float x, float y, float z)
    {
        var place = new Vector3(x, y, z);
        return new(p => Distance(p - place));
    }

    /// <summary>Narrows the solid by a share of its width and of its depth for every unit upwards.</summary>
    public BlendedSolid Tapered(float sides, float ends) => new(p => Distance(new(p.X * (1 + sides * p.Y), p.Y, p.Z * (1 + ends * p.Y))));

    /// <summary>Repeats the half at positive x on the other side.</summary>
    public BlendedSolid Mirrored() => new(p => Distance(new(MathF.Abs(p.X), p.Y, p.Z)));

    public BlendedSolid With(BlendedSolid other, float melt = 0.1f) => new(p => SoftMin(Distance(p), other.Distance(p), melt));

    public BlendedSolid Without(BlendedSolid other, float melt = 0.05f) => new(p => -SoftMin(-Distance(p), other.Distance(p), melt));

    /// <summary>The slope of the distance: its direction points away from the solid, its length says how far the distance can be trusted.</summary>
    public Vector3 FindSlope(Vector3 p)
    {
        const float step = 0.004f;
        Vector3 x = new(step, 0, 0), y = new(0, step, 0), z = new(0, 0, step);
        return new Vector3(Distance(p + x) - Distance(p - x), Distance(p + y) - Distance(p - y), Distance(p + z) - Distance(p - z)) / (2 * step);
    }

    public Vector3 FindNearest(Vector3 p)
    {
        for (int i = 0; i < 3; i++)
        {
            var slope = FindSlope(p);
            p -= slope * Distance(p) / MathF.Max(slope.LengthSquared(), 0.05f);
        }
        return p;
    }

    /// <summary>Where a thing thrown from a point sticks.</summary>
    public Vector3 FindHit(Vector3 from, Vector3 direction)
    {
        for (int i = 0; i < 40; i++) from += direction * MathF.Min(Distance(from) * 0.8f, 0.3f);
        return FindNearest(from);
    }

    /// <summary>How much of the sky a point on the surface sees, from 0 to 1, with the ground at height 0.</summary>
    public float MeasureOpenness(Vector3 p, Vector3 normal)
    {
        float hidden = 0;
        for (int i = 1; i <= 4; i++)
        {
            float reach = 0.09f * i;
            var probe = p + normal * reach;
            hidden += (reach - MathF.Min(Distance(probe), MathF.Max(probe.Y, 0))) / (i + 1);
        }
        return Math.Clamp(1 - 1.5f * hidden, 0, 1);
    }

    static float SoftMin(float a, float b, float melt)
    {
        float overlap = MathF.Max(melt - MathF.Abs(a - b), 0) / melt;
        return MathF.Min(a, b) - overlap * overlap * melt / 4;
    }
}
