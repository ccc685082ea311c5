namespace Quenvar.Engine;

/// <summary>All pictures by name. Content: filled when the game starts, the same for every world.</summary>
public static class Pictures
{
    /// <summary>Side of a cell in pixels, and cells in a row.</summary>
    public const int CellSize = 256, ColumnCount = 12;

    /// <summary>The share of a cell that a picture fills; the margin is room for rims.</summary>
    public const float FillShare = 0.8f;

    /// <summary>How far outlines and shadows may reach, as a share of the cell.</summary>
    public const float ReachShare = 0.09f;

    /// <summary>How many times smaller than its picture a silhouette is kept.</summary>
    public const int SilhouetteDivisor = 4;

    static readonly Dictionary<string, Picture> ByName = [];
    static readonly List<Picture> WithCells = [];

    /// <summary>The pictures that were ever shown, in the order of their cells.</summary>
    public static IReadOnlyList<Picture> Shown => WithCells;

    /// <summary>Grows with every new source and with every picture that is shown for the first time.</summary>
    public static int Version { get; private set; }

    /// <summary>The picture of that name, also before its source is known.</summary>
    public static Picture Named(string name)
    {
        if (!ByName.TryGetValue(name, out var picture)) ByName[name] = picture = new(name);
        return picture;
    }

    public static Picture Add(string name, PictureSource source)
    {
        var picture = Named(name);
        picture.Source = source;
        Version++;
        return picture;
    }

    /// <summary>The small pictures that texts show by the tag "sprite index=n".</summary>
    public static IReadOnlyList<Picture> Inline { get; set; } = [];

    internal static Vector4 GiveSpot(Picture picture)
    {
        int cell = picture.Cell ?? GiveCell(picture);
        float x = cell % ColumnCount * CellSize, y = cell / ColumnCount * CellSize;
        return new(x, y, x + CellSize, y + CellSize);
    }

    static int GiveCell(Picture picture)
    {
        picture.Cell = WithCells.Count;
        WithCells.Add(picture);
        Version++;
        return WithCells.Count - 1;
    }
}
