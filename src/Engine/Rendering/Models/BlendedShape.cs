namespace Quenvar.Engine;

/// <summary>The edge of a sticker: from an ellipse (roundness 1) towards a rectangle (0), narrowing or leaning with its height.</summary>
public readonly record struct StickerEdge(float Width, float Height, float Roundness = 0.4f, float Taper = 0, float LeanShare = 0)
{
    public Vector2 At(float radians)
    {
        var (sin, cos) = MathF.SinCos(radians);
        float x = MathF.CopySign(MathF.Pow(MathF.Abs(cos), Roundness), cos), y = MathF.CopySign(MathF.Pow(MathF.Abs(sin), Roundness), sin);
        return new Vector2((x * (1 - Taper * y) + LeanShare * y) * Width, y * Height) / 2;
    }
}

/// <summary>Covers a solid with triangles, as large as told, and sticks flat things onto it. Nothing faces down: this is for eyes above.</summary>
public sealed class BlendedShape(float detail = 1) : Modeller<BlendedShape>
{
    /// <summary>Whether small things are worth modelling: false for models seen from afar.</summary>
    public bool IsFine => detail > 0.6f;

    /// <summary>Adds a finished model as it is painted.</summary>
    public BlendedShape Put(MeshData model)
    {
        Append(model);
        return this;
    }

    /// <summary>Lays a net of square cells over the solid between two corners, darker in its hollows.</summary>
    public BlendedShape Cover(BlendedSolid solid, Vector3 low, Vector3 high, float cellSize)
    {
        cellSize /= detail;
        // The first cells must lie outside, or the solid has no hull there.
        low -= new Vector3(cellSize);
        var size = (high - low) / cellSize;
        int columns = (int)size.X + 2, rows = (int)size.Y + 2, layers = (int)size.Z + 2;
        int Index(int x, int y, int z) => (z * rows + y) * columns + x;
        Vector3 Corner(int x, int y, int z) => low + new Vector3(x, y, z) * cellSize;

        var isInside = new bool[columns * rows * layers];
        for (int z = 0; z < layers; z++)
            for (int y = 0; y < rows; y++)
                for (int x = 0; x < columns; x++) isInside[Index(x, y, z)] = solid.Distance(Corner(x, y, z)) < 0;

        BeginForm();
        var knots = new Dictionary<int, int>();
        for (int z = 1; z + 1 < layers; z++)
            for (int y = 1; y + 1 < rows; y++)
                for (int x = 1; x + 1 < columns; x++)
                {
                    bool isInsideHere = isInside[Index(x, y, z)];
                    if (isInsideHere != isInside[Index(x + 1, y, z)]) Patch(x, y, z, (0, 1, 0), (0, 0, 1), isInsideHere);
                    if (isInsideHere && !isInside[Index(x, y + 1, z)]) Patch(x, y, z, (0, 0, 1), (1, 0, 0), isInsideHere);
                    if (isInsideHere != isInside[Index(x, y, z + 1)]) Patch(x, y, z, (1, 0, 0), (0, 1, 0), isInsideHere);
                }
        return this;

        void Patch(int x, int y, int z, (int X, int Y, int Z) u, (int X, int Y, int Z) v, bool facesOutwards)
        {
            int a = Knot(x, y, z), b = Knot(x - u.X, y - u.Y, z - u.Z);
            int c = Knot(x - u.X - v.X, y - u.Y - v.Y, z - u.Z - v.Z), d = Knot(x - v.X, y - v.Y, z - v.Z);
            Indices.AddRange(facesOutwards ? [a, b, c, a, c, d] : [a, c, b, a, d, c]);
        }

        int Knot(int x, int y, int z)
        {
            if (knots.TryGetValue(Index(x, y, z), out int knot)) return knot;
            var corner = Corner(x, y, z);
            var place = Vector3.Clamp(solid.FindNearest(corner + new Vector3(cellSize / 2)), corner, corner + new Vector3(cellSize));
            var normal = Vector3.Normalize(solid.FindSlope(place));
            Add(place, normal);
            byte light = (byte)(255 * (0.45f + 0.55f * solid.MeasureOpenness(place, normal)));
            Corners[^1] = Corners[^1] with { Colour = Corners[^1].Colour.Times(new(light, light, light)) };
            return knots[Index(x, y, z)] = Corners.Count - 1;
        }
    }

    /// <summary>Throws a flat thing at a solid: it follows the surface and stands out of it by its thickness.</summary>
    public BlendedShape Stick(BlendedSolid solid, Vector3 from, Vector3 direction, StickerEdge sticker, float thickness = 0.035f)
    {
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(direction.Y) > 0.9f ? -Vector3.UnitZ : Vector3.UnitY, -direction));
        var up = Vector3.Cross(-direction, right);
        float size = MathF.Max(sticker.Width, sticker.Height);
        int columns = size > 0.5f ? 14 : 10, first = BeginForm();
        if (!IsFine) columns = 6;
        (float Reach, float Rise)[] rings = [(0.95f, 1), (1.03f, -0.5f)];
        if (!IsFine) rings = [(1, 1.4f)];
        else if (size > 0.9f) rings = [(0.55f, 1), (0.96f, 1), (1.03f, -0.5f)];
        Knot(default, 1);
        foreach (var (reach, rise) in rings)
            for (int column = 0; column < columns; column++) Knot(sticker.At((column + 0.5f) * MathF.Tau / columns) * reach, rise);
        for (int ring = 0; ring < rings.Length; ring++)
            for (int column = 0; column < columns; column++)
            {
                int a = first + 1 + ring * columns + column, b = first + 1 + ring * columns + (column + 1) % columns;
                if (ring == 0) Indices.AddRange([first, a, b]);
                else Indices.AddRange([a - columns, a, b, a - columns, b, b - columns]);
            }
        return this;

        void Knot(Vector2 spot, float rise)
        {
            var place = solid.FindHit(from + right * spot.X + up * spot.Y, direction);
            var normal = Vector3.Normalize(solid.FindSlope(place));
            Add(place + normal * thickness * rise, rise > 0 ? normal : Vector3.Normalize(normal + Vector3.Normalize(right * spot.X + up * spot.Y)));
        }
    }
}
