using static Quenvar.Engine.HullShapes;

namespace Quenvar.Engine;

/// <summary>Models figures, pets and plants out of soft forms. Every form is a hull; detail decides how many triangles it is worth.</summary>
public sealed class SoftShape(float detail = 1) : Modeller<SoftShape>
{
    /// <summary>Builds a model fine and coarse; the finished mesh knows both forms.</summary>
    public static MeshData Model(Action<SoftShape> model, bool stands = true) => Build(new(), new(0.5f), model, stands);

    /// <summary>False for figures far away, which can do without buttons and laces.</summary>
    public bool IsFine => detail > 0.6f;

    /// <summary>Puts the next forms at a place, turned.</summary>
    public SoftShape At(float x, float y, float z, float yawRadians = 0, float pitchRadians = 0, float rollRadians = 0) =>
        At(Matrix4x4.CreateFromYawPitchRoll(yawRadians, pitchRadians, rollRadians) * Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Sticks what follows onto a hull, facing away from it.</summary>
    public SoftShape On(Hull hull, float around, float down, float rollRadians = 0, float lift = 0) =>
        At(Matrix4x4.CreateRotationZ(rollRadians) * PlaceOn(hull, around, down, lift));

    public SoftShape Blob(float width, float height, float depth, float squareness = 2) =>
        Weave(Ball(width, height, depth, squareness), CountSegments(height + depth, 9), CountSegments(width + depth, 13));

    /// <summary>A blob that sits on a hull, such as an eye. From afar nobody sees that its back is missing.</summary>
    public SoftShape Bump(float width, float height, float depth)
    {
        var ball = Ball(width, height, depth);
        return IsFine ? Blob(width, height, depth)
            : Weave((around, down) => ball((around - 0.5f) / 2, down), CountSegments(height + depth, 9), CountSegments(width + depth, 13) / 2);
    }

    public SoftShape Loft(float squareness, params HullRing[] rings)
    {
        float widest = rings.Max(ring => ring.HalfWidth + ring.HalfDepth);
        return Weave(Lofted(squareness, rings), (rings.Length - 1) * (IsFine ? 2 : 1), CountSegments(widest * 2, 13));
    }

    /// <summary>A limb that hangs from its joint; both ends are balls about the joints, so a bent limb shows no gap. Cuffs end flatter.</summary>
    public SoftShape Limb(float topRadius, float length, float bottomRadius, float roundness = 1)
    {
        int cap = IsFine ? 3 : 1, rows = cap * 2 + 1;
        return Weave((around, down) =>
        {
            float row = down * rows, radians = around * MathF.Tau;
            bool isUpper = row <= cap;
            float polar = (isUpper ? row : row - 1) / cap * MathF.PI / 2, radius = isUpper ? topRadius : bottomRadius;
            float wide = MathF.Sin(polar) * radius, high = MathF.Cos(polar) * radius;
            return new Vector3(MathF.Sin(radians) * wide, isUpper ? high : high * roundness - length, MathF.Cos(radians) * wide);
        }, rows, IsFine ? 10 : 6);
    }

    /// <summary>A padded patch on a hull: hems, aprons, belts, stripes.</summary>
    public SoftShape Patch(Hull hull, float thickness, float left, float right, float top, float bottom)
    {
        bool isClosed = right - left >= 1;
        int rows = IsFine ? CountSteps(bottom - top, 9) : 2 + (int)(Vector3.Distance(hull(left, top), hull(left, bottom)) * 9);
        int columns = isClosed ? CountSteps(1, 15) : CountSteps(right - left, 20);
        return Weave((around, down) =>
        {
            (around, down) = (isClosed ? around : Crowd(around), Crowd(down));
            float rim = MathF.Min(isClosed ? 1 : Rim(around), Rim(down));
            float u = left + (right - left) * around, v = top + (bottom - top) * down;
            return hull(u, v) + Outward(hull, u, v) * thickness * (rim * 1.5f - 0.5f);
        }, rows, columns);
    }

    /// <summary>A padded cap over the top of a hull, down to an edge: hair, hats, hoods. Swell thickens it from place to place.</summary>
    public SoftShape Cap(Hull hull, float thickness, Func<float, float> edge, Func<float, float, float>? swell = null, int columns = 24)
    {
        return Weave((around, down) =>
        {
            float at = down * edge(around), thick = thickness * (swell?.Invoke(around, down) ?? 1);
            return hull(around, at) + Outward(hull, around, at) * thick * (Rim(0.5f + down / 2, 0.09f) * 1.4f - 0.4f);
        }, IsFine ? 10 : 4, IsFine ? columns : 12);
    }

    /// <summary>A round bar along a smooth path, with round ends unless it is closed.</summary>
    public SoftShape Tube(float radius, bool isClosed, params Vector3[] path)
    {
        int spans = isClosed ? path.Length : path.Length - 1;
        return Weave((around, down) =>
        {
            float along = down * spans, radians = -around * MathF.Tau, thick = radius * (isClosed ? 1 : Rim(down, 0.12f));
            var ahead = Vector3.Normalize(Curve(path, along + 0.02f, isClosed) - Curve(path, along - 0.02f, isClosed));
            var side = Vector3.Normalize(Vector3.Cross(ahead, MathF.Abs(ahead.Z) < 0.8f ? Vector3.UnitZ : Vector3.UnitX));
            return Curve(path, along, isClosed) + (side * MathF.Cos(radians) + Vector3.Cross(ahead, side) * MathF.Sin(radians)) * thick;
        }, IsFine ? spans * 3 : spans, IsFine ? 8 : 3);
    }

    /// <summary>Covers a whole hull with triangles, less than half as many each way for figures far away, if that leaves enough.</summary>
    public SoftShape Cover(Hull hull, int rows, int columns) => IsFine ? Weave(hull, rows, columns)
        : Weave(hull, Math.Min(rows, Math.Clamp(rows * 2 / 5, 4, 5)), Math.Min(columns, Math.Clamp(columns * 2 / 5, 4, 14)));

    /// <summary>Covers a hull with rows and columns of triangles. All forms end here.</summary>
    SoftShape Weave(Hull hull, int rows, int columns)
    {
        int firstCorner = BeginForm(), firstIndex = Indices.Count;
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
                Add(hull(column / (float)columns, row / (float)rows), Vector3.UnitY);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int a = firstCorner + row * (columns + 1) + column, c = a + columns + 1;
                Indices.AddRange([a, c, a + 1, a + 1, c, c + 1]);
            }
        Smooth(firstCorner, firstIndex);
        return this;
    }

    /// <summary>How many steps a patch takes: enough for both its padded borders and for the bend between them.</summary>
    int CountSteps(float span, float bend) => IsFine ? 5 + (int)(span * bend) : 2 + (int)(span * 6);

    int CountSegments(float size, int max) =>
        Math.Max(IsFine ? max * 3 / 5 : 4, (int)MathF.Round(max * detail * MathF.Sqrt(MathF.Min(size * 1.4f, 3))));

    /// <summary>Gives all corners at one place the same normal, so that seams and poles vanish.</summary>
    void Smooth(int firstCorner, int firstIndex)
    {
        var sums = new Dictionary<Vector3, Vector3>();
        for (int i = firstIndex; i < Indices.Count; i += 3)
        {
            Vector3 a = Corners[Indices[i]].Position, b = Corners[Indices[i + 1]].Position, c = Corners[Indices[i + 2]].Position;
            var face = Vector3.Cross(b - a, c - a);
            foreach (var point in (ReadOnlySpan<Vector3>)[a, b, c])
                sums[Rounded(point)] = sums.GetValueOrDefault(Rounded(point)) + face;
        }
        for (int i = firstCorner; i < Corners.Count; i++)
            Corners[i] = Corners[i] with { Normal = Vector3.Normalize(sums[Rounded(Corners[i].Position)] + new Vector3(0, 1e-9f, 0)) };
    }

    static Vector3 Rounded(Vector3 point) => new(MathF.Round(point.X, 4), MathF.Round(point.Y, 4), MathF.Round(point.Z, 4));
}
