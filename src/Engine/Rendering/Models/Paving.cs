namespace Quenvar.Engine;

/// <summary>
/// Lays ground: flat pieces that face up. The joints between slabs are drawn with the pixels, so a hall full of tiles takes two triangles.
/// </summary>
public sealed class Paving : Modeller<Paving>
{
    /// <summary>Where the middle of a slab is: ground without joints lies there altogether.</summary>
    static readonly Vector2 SlabMiddle = new(0.5f);

    /// <summary>Plain ground between two corners.</summary>
    public Paving Lay(float left, float front, float right, float back, float height = 0) =>
        Lay([new(left, height, front), new(right, height, front), new(right, height, back), new(left, height, back)]);

    /// <summary>Plain ground inside an outline without dents; seen from above, it runs against the clock.</summary>
    public Paving Lay(params ReadOnlySpan<Vector3> outline)
    {
        int first = BeginForm();
        foreach (var corner in outline) Add(corner, SlabMiddle);
        for (int i = 2; i < outline.Length; i++) Indices.AddRange([first, first + i, first + i - 1]);
        return this;
    }

    /// <summary>The same in square plates. Their joints run with the axes, so that those of neighbouring pieces meet.</summary>
    public Paving LayPlates(float side, params ReadOnlySpan<Vector3> outline)
    {
        int first = Corners.Count;
        Lay(outline);
        for (int i = 0; i < outline.Length; i++) RecordSlab(first + i, new Vector2(outline[i].X, outline[i].Z) / side);
        return this;
    }

    /// <summary>Plain ground between two corners, spared where something else covers it.</summary>
    public Paving LayAround((float Left, float Front, float Right, float Back) cover,
        float left, float front, float right, float back, float height = 0)
    {
        float coverLeft = Math.Clamp(cover.Left, left, right), coverRight = Math.Clamp(cover.Right, left, right);
        float coverFront = Math.Clamp(cover.Front, front, back), coverBack = Math.Clamp(cover.Back, front, back);
        return Lay(left, front, coverLeft, back, height).Lay(coverRight, front, right, back, height)
            .Lay(coverLeft, front, coverRight, coverFront, height).Lay(coverLeft, coverBack, coverRight, back, height);
    }

    /// <summary>Square slabs from a corner on.</summary>
    /// <param name="firstSlab">Counted from where neighbours begin to take turns in being lighter and darker.</param>
    public Paving Slabs(float left, float front, float side, (int Column, int Row) firstSlab, int columns, int rows, float height = 0) =>
        Divide(left, front, left + columns * side, front + rows * side, height, firstSlab, columns, rows);

    /// <summary>Boards that run along z between two corners; each begins beside the middle of its neighbour.</summary>
    public Paving Boards(float left, float front, float right, float back, float width, float length) =>
        Divide(left, front, right, back, 0, default, (right - left) / width, (back - front) / length, shift: 0.5f);

    public override MeshData Build(bool stands = false) => base.Build(stands).AsPaving();

    Paving Divide(float left, float front, float right, float back, float height,
        (int Column, int Row) firstSlab, float columns, float rows, float shift = 0)
    {
        int corner = Corners.Count;
        Lay(left, front, right, back, height);
        for (int i = 0; i < 4; i++)
            RecordSlab(corner + i, new(firstSlab.Column + (i is 1 or 2 ? columns : 0), firstSlab.Row + (i > 1 ? rows : 0)), shift);
        return this;
    }

    void Add(Vector3 place, Vector2 slab)
    {
        Add(place, Vector3.UnitY);
        RecordSlab(Corners.Count - 1, slab);
    }

    /// <summary>
    /// Notes in a corner's normal which slab it belongs to, and how far each column is shifted against the last:
    /// all ground faces up, so the normal is free for it.
    /// </summary>
    void RecordSlab(int corner, Vector2 slab, float shift = 0) => Corners[corner] = Corners[corner] with { Normal = new(slab.X, shift, slab.Y) };
}
