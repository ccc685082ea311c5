namespace Quenvar.Laundry;

/// <summary>Picks the storage that a worker heads for. One that somebody else heads for is taken only if there is no other.</summary>
public sealed class StorageChoice(IdleStack stack, StorageClaims claims)
{
    readonly List<InputStorage> _emptiest = [];

    /// <summary>Picks the storage to fetch from that holds most.</summary>
    /// <param name="candidates">The storages to choose from. The list gets shorter with each one that is passed over.</param>
    /// <param name="prefersSameKind">Whether pieces of the kind that the worker carries already come first.</param>
    public OutputStorage SelectOutputStorage(List<OutputStorage> candidates, bool prefersSameKind)
    {
        while (true)
        {
            var choice = prefersSameKind ? FindFullest(candidates, onlySameKind: true) : null;
            if (choice == null) choice = FindFullest(candidates, onlySameKind: false)!;
            if (candidates.Count < 2 || !claims.IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }

    /// <summary>Picks one of the storages to bring to that hold least.</summary>
    /// <param name="candidates">The storages to choose from. The list gets shorter with each one that is passed over.</param>
    public InputStorage SelectInputStorage(List<InputStorage> candidates)
    {
        while (true)
        {
            int min = int.MaxValue;
            foreach (var storage in candidates) min = Math.Min(min, storage.items.Count);
            _emptiest.Clear();
            foreach (var storage in candidates)
                if (storage.items.Count == min) _emptiest.Add(storage);
            var choice = _emptiest[GameRandom.Int(0, _emptiest.Count)];
            if (candidates.Count < 2 || !claims.IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }

    /// <summary>The storage that holds most, of all or of those with a kind that the worker carries already.</summary>
    OutputStorage? FindFullest(List<OutputStorage> candidates, bool onlySameKind)
    {
        OutputStorage? fullest = null;
        foreach (var storage in candidates)
        {
            if (onlySameKind && !storage.HasCurrency(stack.ownedCurrencies)) continue;
            if (fullest == null || storage.items.Count > fullest.items.Count) fullest = storage;
        }
        return fullest;
    }
}
