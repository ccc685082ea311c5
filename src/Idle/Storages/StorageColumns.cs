namespace Quenvar.Idle;

/// <summary>The columns in which a storage's items stand: finds each new one its place and closes the gaps that takes leave.</summary>
sealed class StorageColumns(Storage storage)
{
    const float HeightTolerance = 0.001f;

    /// <summary>Items that stand here or are on their way.</summary>
    int _placedCount;

    List<SceneObject> Slots => storage.slots;

    public bool Holds(ResourceItem item)
    {
        if (!item || !item.Object.Active) return false;
        var slot = item.Object.Parent;
        return slot && Slots.Contains(slot);
    }

    /// <summary>Hangs the item into its column, where it is, and says where in the column it belongs.</summary>
    public Vector3 Place(ResourceItem item)
    {
        var slot = FindNextSlot();
        var goal = new Vector3(0, storage.offset * slot.ChildCount, 0);
        item.Object.SetParent(slot);
        RecordPlacement();
        return goal;
    }

    public void RecordPlacement()
    {
        _placedCount++;
        CheckRoom();
    }

    /// <summary>Notes whether the storage will be full once all has landed.</summary>
    public void CheckRoom() => storage.isFullPotentially = _placedCount >= storage.capacity;

    public void RecordRemoval() => RestartCount(_placedCount - 1);

    /// <summary>Counts the items of the columns anew, from this number.</summary>
    public void RestartCount(int placed)
    {
        _placedCount = placed;
        storage.isFullPotentially = false;
    }

    /// <summary>Lets items sink into the gaps below them. What is still in the air finds its place when it lands.</summary>
    public void CloseGaps(IncomingItems arrivals)
    {
        foreach (var slot in Slots)
        {
            if (!slot) return;
            for (int i = 0; i < slot.ChildCount; i++)
            {
                var item = slot.Child(i);
                float height = storage.offset * i;
                if (MathF.Abs(item.LocalPosition.Y - height) > HeightTolerance && !arrivals.Has(item))
                    item.LocalMoveYTo(height, storage.reArrangeDuration);
            }
        }
    }

    /// <summary>
    /// The column for the next item. They take turns; one that takes have left lower than the others goes first, so that none grows into the sky.
    /// </summary>
    SceneObject FindNextSlot()
    {
        int first = Math.Max(0, _placedCount) % Slots.Count;
        var lowest = Slots[first];
        for (int i = 1; i < Slots.Count; i++)
        {
            var slot = Slots[(first + i) % Slots.Count];
            if (slot.ChildCount < lowest.ChildCount) lowest = slot;
        }
        return lowest;
    }
}
