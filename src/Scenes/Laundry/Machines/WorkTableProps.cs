using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Puts tables into a scene at which people bring work and fetch it.</summary>
static class WorkTableProps
{
    const float ExtraTriggerWidth = 0.4f, StandingDistance = 0.75f, TriggerDepth = 0.4f;

    /// <summary>
    /// Adds a table through which nobody walks. Its trigger lies on the floor before it, where workers can go, and is hardly larger than the table:
    /// nobody shall stand between two and reach both, or take something whenever he stops in passing.
    /// </summary>
    /// <param name="host">The middle of the table.</param>
    /// <param name="kind">Kind of the pieces that lie on the table. The colour of its top tells whether they are dirty.</param>
    /// <param name="piecesPerSide">How many pieces lie in a row, and how many rows there are.</param>
    /// <param name="capacity">How many pieces fit; 0 if the machine says how much there is room for.</param>
    public static T Add<T>(SceneObject host, Currency kind, int piecesPerSide = 3, int capacity = 0) where T : Storage, new()
    {
        var (width, depth) = WorkTableBuilder.GetSize(piecesPerSide, piecesPerSide);
        var tableSize = new Vector2(width, depth);
        var slots = WorkTableBuilder.Build(host, piecesPerSide, piecesPerSide, kind.isDirty ? Palette.Dirty : Palette.Clean);
        var storage = StorageProps.Add<T>(host, slots, kind, capacity, tableSize);
        host.BlockGround(width, depth);
        var trigger = (BoxCollider)storage.trigger!;
        trigger.Object.LocalPosition = new(0, 0, depth / 2 + StandingDistance);
        trigger.Size = trigger.Size with { X = width + ExtraTriggerWidth, Z = TriggerDepth };
        StorageProps.ExtendTriggerOver(storage, tableSize);
        return storage;
    }
}
