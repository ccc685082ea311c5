using Quenvar.Art.Laundry;

namespace Quenvar.Places;

/// <summary>Puts tables into a scene at which people bring work and fetch it.</summary>
static class WorkTables
{
    const float Reach = 0.4f, StandingRoom = 0.75f, Depth = 1.9f;

    /// <summary>
    /// Adds a table through which nobody walks. Its trigger lies on the floor before it, where workers can go, and is hardly wider than the table:
    /// nobody shall stand between two and reach both.
    /// </summary>
    /// <param name="place">The middle of the table.</param>
    /// <param name="kind">Kind of the pieces that lie on the table. The colour of its top tells whether they are dirty.</param>
    /// <param name="side">How many pieces lie in a row, and how many rows there are.</param>
    /// <param name="capacity">How many pieces fit; 0 if the machine says how much there is room for.</param>
    public static T Add<T>(SceneObject place, Currency kind, int side = 3, int capacity = 0) where T : Storage, new()
    {
        var (width, depth) = WorkTable.Size(side, side);
        var ground = new Vector2(width, depth);
        var slots = WorkTable.Build(place, side, side, kind.isDirty ? Palette.Dirty : Palette.Clean);
        var table = StorageProps.Add<T>(place, slots, kind, capacity, ground);
        place.Blocking(width, depth);
        var trigger = (BoxCollider)table.trigger!;
        trigger.Object.LocalPosition = new(0, 0, depth / 2 + StandingRoom);
        trigger.Size = trigger.Size with { X = width + Reach, Z = Depth };
        StorageProps.ReachAllRound(table, ground);
        return table;
    }
}
