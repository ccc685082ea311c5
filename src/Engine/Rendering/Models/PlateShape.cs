/*
 * Turns outlines and turned profiles into closed solids, written as loose triangles into the
 * corner and index lists that Build reads. Plate first makes the outline run counter-clockwise and
 * rounds it, because both the outward directions and the cutting of the faces rely on that order.
 * Both solids pass through Triangle, which chooses the winding by the normals, so these must point
 * outwards while the order of corners is free. Place and paint are read as each corner is added,
 * so set them before the solid.
 */
namespace Quenvar.Engine;

/// <summary>Builds what <see cref="Shape"/> cannot: plates cut out along an outline with round edges, and faceted gems.</summary>
public sealed class PlateShape : Modeller<PlateShape>
{
    /// <summary>
    /// A quarter round of the edge takes this many strips, 22.5 degrees each.
    /// </summary>
    const int BevelStepCount = 4;

    /// <summary>Puts the next solids at a place, turned and scaled.</summary>
    public PlateShape At(float x, float y, float z, float yawRadians = 0, float pitchRadians = 0, float rollRadians = 0, float scale = 1) =>
        At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromYawPitchRoll(yawRadians, pitchRadians, rollRadians)
            * Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>A standing plate with this outline (y up, either direction), its corners rounded by <paramref name="cornerRadius"/>.</summary>
    public PlateShape Plate(float depth, float bevel, float cornerRadius, params (float X, float Y)[] outline)
    {
        BeginForm();
        var rim = Rounded(outline, cornerRadius);
        var outward = Outward(rim);
        // Nine strips join ten rings: four round the front edge, one straight wall, four round the
        // back edge.
        for (int step = 0; step < BevelStepCount * 2 + 1; step++)
        {
            var (near, far) = (Ring(step), Ring(step + 1));
            for (int i = 0; i < rim.Count; i++)
            {
                int j = (i + 1) % rim.Count;
                Triangle(near[i], far[i], near[j]);
                Triangle(near[j], far[i], far[j]);
            }
        }
        foreach (var (a, b, c) in Triangulate(rim))
        {
            Triangle(Flat(a, 1), Flat(b, 1), Flat(c, 1));
            Triangle(Flat(a, -1), Flat(c, -1), Flat(b, -1));
        }
        return this;

        (Vector3, Vector3) Flat(int i, int side) => (new(rim[i] - outward[i] * bevel, side * depth / 2), new(0, 0, side));

        // From the front face round the edge to the back face.
        (Vector3, Vector3)[] Ring(int step)
        {
            bool isFront = step <= BevelStepCount;
            // Steps 4 and 5 share the angle of 90 degrees, which leaves the wall between them
            // flat. With depth 1 and bevel 0.1, z runs from 0.5 at step 0 to 0.4 at step 4, then
            // from -0.4 at step 5 to -0.5 at step 9. A bevel above half the depth would make the
            // two rounds overlap.
            var (sideways, forward) = MathF.SinCos((isFront ? step : step - 1) * MathF.PI / 2 / BevelStepCount);
            float z = (isFront ? 1 : -1) * (depth / 2 - bevel) + forward * bevel;
            return [.. rim.Select((corner, i) =>
                (new Vector3(corner + outward[i] * (sideways - 1) * bevel, z), new Vector3(outward[i] * sideways, forward)))];
        }
    }

    /// <summary>A gem turned from a profile (top to bottom) with flat facets, light and dark by turns.</summary>
    public PlateShape Gem(int sides, uint light, uint dark, params (float Radius, float Height)[] profile)
    {
        BeginForm();
        for (int ring = 0; ring + 1 < profile.Length; ring++)
            for (int side = 0; side < sides; side++)
            {
                // Replaces the caller's paint, and the last facet's colour stays for whatever is
                // added next.
                Paint((ring + side) % 2 == 0 ? light : dark);
                var (a, b, c, d) = (Corner(ring, side), Corner(ring, side + 1), Corner(ring + 1, side), Corner(ring + 1, side + 1));
                // The diagonals still give a normal where a radius of zero draws one edge together
                // into a tip.
                var normal = Vector3.Normalize(Vector3.Cross(d - a, b - c));
                // Outwards means away from the origin, so the profile's heights must lie around
                // zero.
                if (Vector3.Dot(normal, a + b + c + d) < 0) normal = -normal;
                Triangle((a, normal), (b, normal), (c, normal));
                Triangle((b, normal), (d, normal), (c, normal));
            }
        return this;

        Vector3 Corner(int ring, int side)
        {
            // The half step turns a facet, not an edge, to the front.
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            return new(sin * profile[ring].Radius, profile[ring].Height, cos * profile[ring].Radius);
        }
    }

    void Triangle((Vector3 Position, Vector3 Normal) a, (Vector3 Position, Vector3 Normal) b, (Vector3 Position, Vector3 Normal) c)
    {
        // Whatever the outline's direction, the front is where the normals point.
        if (Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0) (b, c) = (c, b);
        foreach (var (position, normal) in (ReadOnlySpan<(Vector3, Vector3)>)[a, b, c])
        {
            Indices.Add(Corners.Count);
            Add(position, normal);
        }
    }

    static List<Vector2> Rounded((float X, float Y)[] outline, float cornerRadius)
    {
        var corners = outline.Select(corner => new Vector2(corner.X, corner.Y)).ToList();
        // Outward and Triangulate both take the inside to be on the left of the rim.
        if (SignedArea(corners) < 0) corners.Reverse();
        if (cornerRadius <= 0) return corners;
        var result = new List<Vector2>();
        for (int i = 0; i < corners.Count; i++)
        {
            var corner = corners[i];
            Vector2 from = Toward(corners[(i + corners.Count - 1) % corners.Count]), to = Toward(corners[(i + 1) % corners.Count]);
            for (int step = 0; step <= 4; step++)
            {
                float t = step / 4f;
                // A quadratic curve in five points that starts and ends on the edges and is only
                // drawn towards the corner.
                result.Add(Vector2.Lerp(Vector2.Lerp(from, corner, t), Vector2.Lerp(corner, to, t), t));
            }

            // Stopping short of half the edge keeps the curves of neighbouring corners apart:
            // radius 0.3 on an edge of 0.4 reaches 0.196, not 0.3.
            Vector2 Toward(Vector2 next) => Vector2.Lerp(corner, next, MathF.Min(0.49f, cornerRadius / Vector2.Distance(corner, next)));
        }
        return result;
    }

    static Vector2[] Outward(List<Vector2> rim) => [.. rim.Select((_, i) =>
    {
        var along = Vector2.Normalize(rim[(i + 1) % rim.Count] - rim[(i + rim.Count - 1) % rim.Count]);
        return new Vector2(along.Y, -along.X);
    })];

    /// <summary>
    /// Twice the area, positive when counter-clockwise; only the sign is used.
    /// </summary>
    static float SignedArea(List<Vector2> rim) => rim.Select((a, i) => Cross(a, rim[(i + 1) % rim.Count])).Sum();

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Cuts off one corner after another that holds no other corner inside.</summary>
    static IEnumerable<(int, int, int)> Triangulate(List<Vector2> rim)
    {
        var remaining = Enumerable.Range(0, rim.Count).ToList();
        // A whole round without a cut ends the loop, so an outline that crosses itself can't hang
        // it. A square gives (0, 1, 2) and (0, 2, 3).
        for (int i = 0, misses = 0; remaining.Count > 2 && misses <= remaining.Count;)
        {
            int a = remaining[i % remaining.Count], b = remaining[(i + 1) % remaining.Count], c = remaining[(i + 2) % remaining.Count];
            bool isDent = Cross(rim[b] - rim[a], rim[c] - rim[a]) < -1e-7f;
            if (isDent || remaining.Any(p => p != a && p != b && p != c && IsInTriangle(rim[p], rim[a], rim[b], rim[c])))
            {
                i = (i + 1) % remaining.Count;
                misses++;
                continue;
            }
            yield return (a, b, c);
            remaining.Remove(b);
            i %= remaining.Count;
            misses = 0;
        }
    }

    /// <summary>
    /// Needs a counter-clockwise triangle; a point on its border counts as inside.
    /// </summary>
    static bool IsInTriangle(Vector2 p, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;
}
