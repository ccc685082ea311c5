namespace Quenvar.Engine;

/// <summary>Builds furniture and machines out of soft solids. Detail below 1 is for models seen from afar.</summary>
public sealed class Shape(float detail = 1) : Modeller<Shape>
{
    /// <summary>How far a rounded edge may stray from the true curve, in units: half a pixel on a phone.</summary>
    const float MaxStrayDistance = 0.007f;

    /// <summary>Bends of this radius and less are plain edges in models seen from afar.</summary>
    const float PlainEdgeRadius = 0.06f;

    /// <summary>Rounded edges as narrow as this aren't bent at all in models seen from afar.</summary>
    const float SharpEdgeRadius = 0.03f;

    float _scale = 1;

    /// <summary>Builds a model fine and coarse; the finished mesh knows both forms.</summary>
    public static MeshData Model(Action<Shape> model, bool stands = true) => Build(new(), new(0.6f), model, stands);

    /// <summary>Puts the next solids at a place, turned and scaled.</summary>
    public Shape At(float x, float y, float z, float yawRadians = 0, float pitchRadians = 0, float rollRadians = 0, float scale = 1)
    {
        _scale = scale;
        return At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromYawPitchRoll(yawRadians, pitchRadians, rollRadians)
            * Matrix4x4.CreateTranslation(x, y, z));
    }

    /// <summary>Adds a finished model, painted as it is: a relief on a machine, a shirt on a shelf. Seen from afar, its coarse form.</summary>
    public Shape Put(MeshData model)
    {
        Append(detail < 1 && model.Coarse is { } coarse ? coarse : model);
        return this;
    }

    /// <summary>
    /// A box whose edges and corners are rounded by <paramref name="radius"/>.
    /// Without <paramref name="segments"/> it takes as many as the eye can tell.
    /// </summary>
    public Shape Box(float width, float height, float depth, float radius = 0.08f, int segments = 0)
    {
        radius = MathF.Min(radius, MathF.Min(width, MathF.Min(height, depth)) / 2);
        if (detail < 1 && radius * _scale <= PlainEdgeRadius && Transform.M22 > 0.7f * _scale)
            return Block(new Vector3(width, height, depth) / 2, radius);
        if (segments == 0 || detail < 1) segments = Math.Max(1, (CountSegments(radius) + 1) / 4);
        var half = new Vector3(width, height, depth) / 2 - new Vector3(radius);
        int first = BeginForm(), rings = segments * 2 + 2, columns = segments * 4 + 4;
        for (int ring = 0; ring < rings; ring++)
        {
            bool isUpper = ring <= segments;
            float polar = MathF.PI * (isUpper ? ring : ring - 1) / (segments * 2);
            for (int column = 0; column <= columns; column++)
            {
                int quadrant = column % columns / (segments + 1), step = column % columns % (segments + 1);
                var normal = Direction(polar, (quadrant + step / (float)segments) * MathF.PI / 2);
                var corner = new Vector3(quadrant is 0 or 3 ? half.X : -half.X, isUpper ? half.Y : -half.Y, quadrant is 0 or 1 ? half.Z : -half.Z);
                Add(corner + normal * radius, normal);
            }
        }
        CloseRing(first, segments + 1);
        CloseRing(first + rings * (columns + 1) - 1, -segments - 1);
        return Grid(first, rings, columns);
    }

    /// <summary>A floor tile for eyes above it: a flat top at the height given to At, with a bevel and nothing below.</summary>
    public Shape Tile(float width, float depth, float bevel = 0.03f)
    {
        if (detail < 1 && bevel * _scale <= PlainEdgeRadius) bevel = 0;
        int first = BeginForm();
        for (int ring = 0; ring < 2; ring++)
            for (int corner = 0; corner <= 4; corner++)
            {
                var outward = new Vector3(corner % 4 is 0 or 3 ? 1 : -1, 0, corner % 4 < 2 ? 1 : -1);
                var edge = new Vector3(width / 2, 0, depth / 2) - new Vector3(ring == 0 ? bevel : 0);
                Add(outward * edge - Vector3.UnitY * ring * bevel, Vector3.UnitY + outward * ring);
            }
        CloseRing(first, 1);
        return Grid(first, 2, 4);
    }

    /// <param name="madeShare">How much of it is made, from its top down: the rest is hidden in what it grows out of.</param>
    public Shape Ball(float radius, float stretchY = 1, int rings = 0, int columns = 0, float madeShare = 1)
    {
        columns = columns == 0 ? CountSegments(radius) : ReduceSegments(columns, 7);
        rings = (int)MathF.Round((rings == 0 ? columns / 2 + 1 : ReduceSegments(rings, 4)) * madeShare);
        int first = BeginForm();
        for (int ring = 0; ring <= rings; ring++)
            for (int column = 0; column <= columns; column++)
            {
                var normal = Direction(ring * MathF.PI * madeShare / rings, column * MathF.Tau / columns);
                Add(normal * new Vector3(1, stretchY, 1) * radius, normal / new Vector3(1, stretchY, 1));
            }
        return Grid(first, rings + 1, columns);
    }

    /// <summary>An upright bar with round ends; <paramref name="length"/> is measured between the centres of the ends.</summary>
    public Shape Capsule(float radius, float length, int rings = 0, int columns = 0)
    {
        columns = columns == 0 ? CountSegments(radius) : ReduceSegments(columns, 7);
        rings = rings == 0 ? columns / 4 * 2 + 2 : ReduceSegments(rings, 2) / 2 * 2;
        int first = BeginForm();
        for (int ring = 0; ring <= rings + 1; ring++)
        {
            bool isUpper = ring <= rings / 2;
            for (int column = 0; column <= columns; column++)
            {
                var normal = Direction((isUpper ? ring : ring - 1) * MathF.PI / rings, column * MathF.Tau / columns);
                Add(normal * radius + Vector3.UnitY * (isUpper ? length / 2 : -length / 2), normal);
            }
        }
        return Grid(first, rings + 2, columns);
    }

    /// <summary>
    /// Turns a profile of (radius, height) points, top to bottom, about the vertical axis. Bends under 70 degrees are shaded round.
    /// </summary>
    public Shape Lathe(params (float Radius, float Height)[] profile)
    {
        int columns = CountSegments(profile.Max(point => point.Radius));
        BeginForm();
        for (int side = 0; side + 1 < profile.Length; side++)
        {
            int first = Corners.Count;
            for (int end = side; end <= side + 1; end++)
            {
                var slope = Slope(profile, side, end);
                for (int column = 0; column <= columns; column++)
                {
                    var outward = Direction(MathF.PI / 2, column * MathF.Tau / columns);
                    Add(outward * profile[end].Radius + Vector3.UnitY * profile[end].Height, outward * slope.X + Vector3.UnitY * slope.Y);
                }
            }
            Grid(first, 2, columns);
        }
        return this;
    }

    public Shape Cylinder(float radius, float height, float bevel = 0.03f) => detail < 1 && bevel * _scale <= PlainEdgeRadius
        ? Lathe((0, height / 2), (radius, height / 2), (radius, -height / 2), (0, -height / 2))
        : Lathe((0, height / 2), (radius - bevel, height / 2), (radius, height / 2 - bevel),
            (radius, -height / 2 + bevel), (radius - bevel, -height / 2), (0, -height / 2));

    /// <summary>A box seen from above and afar: only its upper edges are bevelled.</summary>
    Shape Block(Vector3 half, float radius)
    {
        int first = BeginForm();
        if (radius * _scale < SharpEdgeRadius) radius = 0;
        void Ring(float inset, float y, Func<Vector3, Vector3> normal)
        {
            for (int corner = 0; corner < 4; corner++)
            {
                // Each corner twice, once for either side that meets there.
                var outward = new Vector3(corner is 0 or 3 ? 1 : -1, 0, corner < 2 ? 1 : -1);
                for (int end = 0; end < 2; end++)
                    Add(outward * (half - new Vector3(inset)) with { Y = 0 } + Vector3.UnitY * y,
                        normal(outward * ((corner + end) % 2 == 0 ? Vector3.UnitX : Vector3.UnitZ)));
            }
        }
        Ring(radius, half.Y, _ => Vector3.UnitY);
        Ring(0, half.Y - radius, side => side);
        Ring(0, -half.Y, side => side);
        Ring(0, -half.Y, _ => -Vector3.UnitY);
        const int ringCorners = 8;
        CloseRing(first, 2);
        CloseRing(first + 3 * ringCorners + 6, -2);
        for (int ring = 0; ring < 2; ring++)
            for (int side = 0; side < 4; side++)
            {
                int a = first + ring * ringCorners + side * 2 + 1, b = first + ring * ringCorners + (side * 2 + 2) % ringCorners;
                Indices.AddRange([a, b, a + ringCorners, b, b + ringCorners, a + ringCorners]);
            }
        return this;
    }

    /// <summary>The number of segments that was asked for, or less for models seen from afar.</summary>
    int ReduceSegments(int asked, int min) => detail < 1 ? Math.Max(Math.Min(asked, min), (int)MathF.Ceiling(asked * 0.7f)) : asked;

    /// <summary>How many segments round off a full turn of that radius, an even number.</summary>
    int CountSegments(float radius)
    {
        const int min = 6, max = 28;
        float stray = MaxStrayDistance / (detail * detail), shownRadius = radius * _scale;
        if (shownRadius <= stray * 2) return min;
        int needed = (int)(MathF.PI / MathF.Acos(1 - stray / shownRadius) + 1);
        return Math.Clamp(needed / 2 * 2, min, max);
    }

    static Vector3 Direction(float polar, float azimuth) =>
        new(MathF.Sin(polar) * MathF.Cos(azimuth), MathF.Cos(polar), MathF.Sin(polar) * MathF.Sin(azimuth));

    /// <summary>
    /// The outward direction at one end of a side of a profile: shared with the next side unless the bend is sharp, longer sides staying flatter.
    /// </summary>
    static Vector2 Slope((float Radius, float Height)[] profile, int side, int end)
    {
        Vector2 Outward(int i) => new(profile[i].Height - profile[i + 1].Height, profile[i + 1].Radius - profile[i].Radius);
        var own = Outward(side);
        int other = end == side ? side - 1 : side + 1;
        if (other < 0 || other + 1 >= profile.Length) return Vector2.Normalize(own);
        var next = Outward(other);
        bool isSharp = Vector2.Dot(Vector2.Normalize(own), Vector2.Normalize(next)) < 0.34f;
        return Vector2.Normalize(isSharp ? own : own * own.Length() + next * next.Length());
    }

    Shape Grid(int first, int rows, int columns)
    {
        for (int row = 0; row + 1 < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int a = first + row * (columns + 1) + column, b = a + 1, c = a + columns + 1, d = c + 1;
                Indices.AddRange([a, b, c, b, d, c]);
            }
        return this;
    }

    /// <summary>Closes a ring whose four corners are <paramref name="stride"/> apart.</summary>
    void CloseRing(int first, int stride) =>
        Indices.AddRange([first, first + stride * 2, first + stride, first, first + stride * 3, first + stride * 2]);
}
