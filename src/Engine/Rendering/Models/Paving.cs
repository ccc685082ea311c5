using System.Numerics;

namespace Quenvar.Engine;

/// <summary>
/// Lays ground: flat rectangles that face up. The joints between slabs are drawn with the pixels, so a hall full of tiles takes two triangles.
/// </summary>
public sealed class Paving : Modeller<Paving>
{
    /// <summary>Where the middle of a slab is: ground without joints lies there altogether.</summary>
    const float Middle = 0.5f;

    /// <summary>Plain ground between two corners.</summary>
    public Paving Lay(float left, float front, float right, float back, float height = 0) =>
        Lay(new(left, height, front), new(right, height, back), new(Middle), new(Middle));

    /// <summary>Square slabs between two corners.</summary>
    /// <param name="first">Counted from where neighbours begin to take turns in being lighter and darker.</param>
    public Paving Slabs(float left, float front, float side, (int Column, int Row) first, int columns, int rows, float height = 0)
    {
        Vector2 from = new(first.Column, first.Row), size = new(columns, rows);
        return Lay(new(left, height, front), new(left + columns * side, height, front + rows * side), from, from + size);
    }

    public override MeshData Build(bool stands = false) => base.Build(stands).AsPaving();

    Paving Lay(Vector3 near, Vector3 far, Vector2 from, Vector2 to)
    {
        int first = Begin();
        for (int corner = 0; corner < 4; corner++)
        {
            bool isRight = corner is 1 or 2, isBack = corner > 1;
            Add(new(isRight ? far.X : near.X, near.Y, isBack ? far.Z : near.Z), Vector3.UnitY);
            // All of it faces up, so the normal is free to say which slab this is.
            Corners[^1] = Corners[^1] with { Normal = new(isRight ? to.X : from.X, 1, isBack ? to.Y : from.Y) };
        }
        Indices.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        return this;
    }
}
