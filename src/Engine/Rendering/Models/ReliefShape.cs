namespace Quenvar.Engine;

/// <summary>
/// Stuffs flat outlines into soft reliefs: garments, arrows, icons, leaves.
/// Outlines lie in the x-y plane, counter-clockwise, and swell towards +z. What lies on that plane gets a flat back, what lies on top needs none.
/// </summary>
public sealed class ReliefShape(float detail = 1) : Modeller<ReliefShape>
{
    /// <summary>Builds a relief fine and coarse; the finished mesh knows both forms.</summary>
    public static MeshData Model(Action<ReliefShape> model, bool stands = true) => Build(new(), new(0.5f), model, stands);

    /// <summary>Puts the next outlines at a place; they turn in their own plane.</summary>
    public ReliefShape At(float x, float y, float z = 0, float turnRadians = 0) =>
        At(Matrix4x4.CreateRotationZ(turnRadians) * Matrix4x4.CreateTranslation(x, y, z));

    /// <param name="middleHeight">Height of a point on the y axis from which the whole outline can be seen.</param>
    /// <param name="extraRings">Extra rings inside, for cloth that will be bent.</param>
    /// <param name="hasBack">Whether there is anything to see from behind, or a shadow to throw.</param>
    public ReliefShape AddCushion(
        float thickness, Vector2[] outline, float middleHeight = 0, float bevel = 0.06f, int extraRings = 0, bool hasBack = true)
    {
        var centre = new Vector2(0, middleHeight);
        bool isFine = detail > 0.6f, liesOnTop = Transform.M43 >= 0.02f;
        if (!isFine) outline = Coarsen(outline);
        int first = BeginForm(), columns = outline.Length;
        (float Inset, float Height, float Inward)[] rings = [(0, 0, 0), (0.3f, 0.75f, 0), (1, 1, 0),
            .. Enumerable.Range(1, extraRings).Select(i => (1f, 1 + 0.15f * i / (extraRings + 1), i / (extraRings + 1f)))];
        if (!isFine) rings = liesOnTop ? [(0.5f, 0.9f, 0)] : [(0, 0, 0), (1, 1, 0)];
        foreach (var (inset, height, inward) in rings)
            for (int i = 0; i < columns; i++)
            {
                var along = Vector2.Normalize(outline[(i + 1) % columns] - outline[(i + columns - 1) % columns]);
                var edge = outline[i] + new Vector2(-along.Y, along.X) * inset * bevel;
                Add(new(Vector2.Lerp(edge, centre, inward), height * thickness), Vector3.UnitZ);
            }
        Add(new(centre, 1.15f * thickness), Vector3.UnitZ);
        for (int ring = 0; ring < rings.Length; ring++)
            for (int i = 0; i < columns; i++)
            {
                int a = first + ring * columns + i, b = first + ring * columns + (i + 1) % columns;
                if (ring + 1 == rings.Length) Indices.AddRange([a, b, Corners.Count - 1]);
                else Indices.AddRange([a, b, a + columns, b, b + columns, a + columns]);
            }
        if (!liesOnTop && hasBack) CloseBack(outline, centre);
        return this;
    }

    /// <summary>Adds only the back of a cushion, which is all that its shadow needs.</summary>
    public ReliefShape AddBack(Vector2[] outline, float middleHeight = 0)
    {
        CloseBack(Coarsen(outline), new(0, middleHeight));
        return this;
    }

    /// <summary>Moves every point made so far: crumples cloth, tilts a dial, wraps a label round a box.</summary>
    public ReliefShape Bend(Func<Vector3, Vector3> move)
    {
        for (int i = 0; i < Corners.Count; i++) Corners[i] = Corners[i] with { Position = move(Corners[i].Position) };
        return this;
    }

    public ReliefShape Bend(Matrix4x4 transform) => Bend(point => Vector3.Transform(point, transform));

    public override MeshData Build(bool stands = true)
    {
        var normals = new Vector3[Corners.Count];
        for (int i = 0; i < Indices.Count; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var face = Vector3.Cross(Corners[b].Position - Corners[a].Position, Corners[c].Position - Corners[a].Position);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }
        for (int i = 0; i < normals.Length; i++) Corners[i] = Corners[i] with { Normal = Vector3.Normalize(normals[i]) };
        return base.Build(stands);
    }

    /// <summary>A symmetric outline with softened corners from its right half, listed from bottom to top.</summary>
    public static Vector2[] Mirror(params (float X, float Y)[] half) =>
        Soften([.. half.Select(p => new Vector2(p.X, p.Y)), .. half.Reverse().Where(p => p.X != 0).Select(p => new Vector2(-p.X, p.Y))]);

    public static Vector2[] Block(float width, float height, float radius = 0.1f)
    {
        radius = MathF.Min(radius, MathF.Min(width, height) / 2);
        var corner = new Vector2(width, height) / 2 - new Vector2(radius);
        return [.. Enumerable.Range(0, 16).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i / 4 + i % 4 / 3f) * MathF.PI / 2);
            return new Vector2(i is < 4 or > 11 ? corner.X : -corner.X, i < 8 ? corner.Y : -corner.Y) + new Vector2(cos, sin) * radius;
        })];
    }

    /// <summary>A disc, or with <paramref name="wave"/> a flower, a splash or a cloud.</summary>
    public static Vector2[] Disc(float radius, float wave = 0, int petals = 5, int points = 20) =>
        [.. Enumerable.Range(0, points).Select(i => i * MathF.Tau / points)
            .Select(radians => new Vector2(MathF.Cos(radians), MathF.Sin(radians)) * radius * (1 + wave * MathF.Sin(radians * petals)))];

    public static Vector2[] Star(int points, float outerRadius, float innerRadius) =>
        [.. Outline.Star(points, outerRadius, innerRadius).Reverse().Select(point => new Vector2(point.X, point.Y))];

    static Vector2[] Coarsen(Vector2[] outline) => outline.Length > 12 ? [.. outline.Where((_, i) => i % 2 == 0)] : outline;

    void CloseBack(Vector2[] outline, Vector2 centre)
    {
        int first = Corners.Count;
        foreach (var point in outline) Add(new(point, 0), -Vector3.UnitZ);
        Add(new(centre, 0), -Vector3.UnitZ);
        for (int i = 0; i < outline.Length; i++) Indices.AddRange([first + (i + 1) % outline.Length, first + i, Corners.Count - 1]);
    }

    /// <summary>Cuts every corner once.</summary>
    static Vector2[] Soften(Vector2[] outline) => [.. outline.SelectMany((point, i) =>
    {
        var next = outline[(i + 1) % outline.Length];
        return new[] { Vector2.Lerp(point, next, 0.2f), Vector2.Lerp(point, next, 0.8f) };
    })];
}
