namespace Quenvar.Engine;

/// <summary>
/// Things that lie in heaps and stacks. Those with another one on top needn't be drawn in full. The draw list fills it for each picture.
/// </summary>
sealed class Heaps
{
    /// <summary>How far aside and how high above a thing another one may lie and still cover it.</summary>
    const float MaxOffset = 0.1f, MinRise = 0.02f, MaxRise = 0.16f;

    const float CellSize = MaxOffset * 2;

    readonly List<(Vector3 Place, int Next)> _things = [];

    /// <summary>The last thing of each cell of the ground; each names the one before it.</summary>
    readonly Dictionary<(int X, int Z), int> _lastOf = [];

    public void Clear()
    {
        _things.Clear();
        _lastOf.Clear();
    }

    public void Add(Vector3 place)
    {
        var cell = (ToCell(place.X), ToCell(place.Z));
        _things.Add((place, _lastOf.GetValueOrDefault(cell, -1)));
        _lastOf[cell] = _things.Count - 1;
    }

    public bool IsCovered(Vector3 place)
    {
        for (int x = ToCell(place.X - MaxOffset); x <= ToCell(place.X + MaxOffset); x++)
            for (int z = ToCell(place.Z - MaxOffset); z <= ToCell(place.Z + MaxOffset); z++)
                for (int i = _lastOf.GetValueOrDefault((x, z), -1); i >= 0; i = _things[i].Next)
                {
                    var offset = _things[i].Place - place;
                    if (offset.Y is > MinRise and < MaxRise && offset.X * offset.X + offset.Z * offset.Z < MaxOffset * MaxOffset) return true;
                }
        return false;
    }

    static int ToCell(float place) => (int)MathF.Floor(place / CellSize);
}
