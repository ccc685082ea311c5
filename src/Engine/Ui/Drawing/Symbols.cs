/*
 * Describes each sign as a function from a point to its signed distance from the edge, built from
 * segments, rings and polygons. MathF.Min joins shapes into one sign, and subtracting a number
 * grows a shape by that much and rounds its corners. Glyphs.Measure looks a character up in All
 * before it asks the font, so a new sign needs an entry there as well as its constant.
 */
namespace Quenvar.Engine;

/// <summary>Flat signs that sit in the font under private characters, so any text can hold them: $"{Symbols.Play} FREE".</summary>
public static class Symbols
{
    public const char Cross = '\uE000', Check = '\uE001', Play = '\uE002', Next = '\uE003', Plus = '\uE004';
    public const char Lock = '\uE005', Clock = '\uE006', Up = '\uE007', Star = '\uE008', Back = '\uE009';

    /// <summary>Signed distance to each sign's edge (negative inside, y down) in a square of one capital letter's height centred on (0, 0).</summary>
    public static readonly IReadOnlyDictionary<char, Func<Vector2, float>> All = new Dictionary<char, Func<Vector2, float>>
    {
        [Cross] = p => MathF.Min(Line(p, -0.36f, -0.36f, 0.36f, 0.36f), Line(p, -0.36f, 0.36f, 0.36f, -0.36f)) - 0.14f,
        [Check] = p => MathF.Min(Line(p, -0.44f, 0.04f, -0.14f, 0.34f), Line(p, -0.14f, 0.34f, 0.42f, -0.3f)) - 0.14f,
        [Play] = p => Polygon(p, (-0.28f, -0.36f), (0.36f, 0), (-0.28f, 0.36f)) - 0.12f,
        [Next] = p => MathF.Min(Line(p, -0.14f, -0.32f, 0.18f, 0), Line(p, 0.18f, 0, -0.14f, 0.32f)) - 0.12f,
        [Back] = p => MathF.Min(Line(p, 0.14f, -0.36f, -0.22f, 0), Line(p, -0.22f, 0, 0.14f, 0.36f)) - 0.13f,
        [Plus] = p => MathF.Min(Line(p, -0.38f, 0, 0.38f, 0), Line(p, 0, -0.38f, 0, 0.38f)) - 0.13f,
        [Lock] = p => MathF.Min(Polygon(p, (-0.32f, 0), (0.32f, 0), (0.32f, 0.4f), (-0.32f, 0.4f)) - 0.1f, Ring(p, 0, -0.14f, 0.25f, 0.075f)),
        [Clock] = p => MathF.Min(Ring(p, 0, 0, 0.42f, 0.085f), MathF.Min(Line(p, 0, 0, 0, -0.22f), Line(p, 0, 0, 0.15f, 0.08f)) - 0.065f),
        [Up] = p => MathF.Min(Polygon(p, (0, -0.4f), (0.36f, 0), (-0.36f, 0)), Line(p, 0, 0, 0, 0.36f) - 0.06f) - 0.1f,
        [Star] = p => Polygon(-p, Outline.Star(5, 0.46f, 0.23f)) - 0.06f,
    };

    /// <summary>
    /// Unsigned distance to a segment, so callers subtract half the stroke's width. The two ends
    /// must differ, or t becomes NaN.
    /// </summary>
    static float Line(Vector2 p, float x0, float y0, float x1, float y1)
    {
        Vector2 from = new(x0, y0), along = new Vector2(x1, y1) - from;
        // Clamping gives strokes round ends: for Plus at (0.5, 0), t falls from 1.16 to 1, the
        // distance is 0.12, and less 0.13 the point is just inside.
        float t = Math.Clamp(Vector2.Dot(p - from, along) / along.LengthSquared(), 0, 1);
        return Vector2.Distance(p, from + along * t);
    }

    /// <summary>
    /// Thickness counts to both sides of the radius: Clock's rim runs from 0.335 to 0.505.
    /// </summary>
    static float Ring(Vector2 p, float x, float y, float radius, float thickness) => MathF.Abs(Vector2.Distance(p, new(x, y)) - radius) - thickness;

    static float Polygon(Vector2 p, params (float X, float Y)[] corners)
    {
        float nearest = float.MaxValue;
        bool isInside = false;
        for (int i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            nearest = MathF.Min(nearest, Line(p, a.X, a.Y, b.X, b.Y));
            // Each edge crossed to the right of the point flips the result. Level edges fail the
            // first test, so the division never meets zero.
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside ? -nearest : nearest;
    }
}
