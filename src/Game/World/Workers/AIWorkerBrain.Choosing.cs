/*
 * Picks the next storage a worker walks to, either to collect items or to drop them.
 * FindStorageLists sorts storages into sources and destinations. On each choice SelectTarget
 * narrows one of those lists to what is usable now, lets a selection method pick from it, and Head
 * sets the worker moving. With nothing to do the worker goes to sleep. The narrowed lists are
 * shared buffers that selection shortens, so their content holds only for the choice at hand.
 */
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace _Game.Scripts;

// Where to fetch and where to bring. The lists are filled anew for each choice, so that choosing allocates nothing.
public abstract partial class AIWorkerBrain
{
    protected readonly List<InputStorage> inputStorages = [], availableInputStorages = [];
    readonly List<OutputStorage> _outputStorages = [], _availableOutputStorages = [];
    readonly List<InputStorage> _emptiest = [];

    /// <summary>Sorts the room's storages into those to fetch from and those to bring to.</summary>
    protected void FindStorageLists(RoomType room, bool clear)
    {
        // Without clearing, the room's storages are added to those already known, so several rooms
        // can be served; the Contains checks keep out duplicates.
        if (clear)
        {
            inputStorages.Clear();
            _outputStorages.Clear();
            storages.Clear();
        }
        if (!useCustomStorageList)
            foreach (var storage in Rooms.roomsPerRoomType[room].storages)
                if (!storage.isCashDesk && !storage.isSelfMachine && !storages.Contains(storage)) storages.Add(storage);
        foreach (var storage in storages)
        {
            if (!storage.HasCurrency(IdleStack.collectibleCurrencies)) continue;
            if (storage is OutputStorage output and not CurrencyStorage && !_outputStorages.Contains(output)) _outputStorages.Add(output);
            if (storage is InputStorage input and not TrashStorage && !inputStorages.Contains(input)) inputStorages.Add(input);
        }
    }

    /// <summary>
    /// Keeps active destinations with space that accept something the worker carries now. The
    /// returned list is refilled by the next call, so callers must not hold on to it.
    /// </summary>
    protected virtual List<InputStorage> GetAvailableInputStorages()
    {
        availableInputStorages.Clear();
        foreach (var storage in inputStorages)
            if (!storage.IsFull && storage.Object.ActiveInScene && storage.HasCurrency(IdleStack.ownedCurrencies)) availableInputStorages.Add(storage);
        return availableInputStorages;
    }

    List<OutputStorage> GetAvailableOutputStorages()
    {
        _availableOutputStorages.Clear();
        foreach (var storage in _outputStorages)
            if (storage.currentState != Storage.State.Empty && storage.Object.ActiveInScene) _availableOutputStorages.Add(storage);
        return _availableOutputStorages;
    }

    void SelectTarget()
    {
        var role = Character.aiBrainType;
        var stack = IdleStack.CurrentStackState;
        // Shoe and super workers fetch only with empty hands, so one item already sends them to
        // drop. Others go on collecting until full, or until no source has anything left.
        bool fetches = stack != StackStates.Full && !collectLock
            && (stack == StackStates.Empty || role is not (AIBrainType.ShoeWorker or AIBrainType.SuperWorker));
        if (fetches && GetAvailableOutputStorages() is { Count: > 0 } outputs)
            Head(SelectOutputStorage(outputs, prefersSameKind: role != AIBrainType.Worker), AIStates.GoingToCollect);
        else if (stack != StackStates.Empty && GetAvailableInputStorages() is { Count: > 0 } inputs)
            Head(SelectInputStorage(inputs), AIStates.GoingToDrop);
        else if (CurrentState != AIStates.Sleeping || Agent.HasPath) CurrentState = AIStates.Sleeping;
    }

    void Head(Storage storage, AIStates state)
    {
        CurrentStorage = storage;
        _currentTarget = storage.trigger!.Object;
        Move();
        CurrentState = state;
    }

    /// <summary>The one that holds most, unless somebody else heads for it and there is another.</summary>
    OutputStorage SelectOutputStorage(List<OutputStorage> candidates, bool prefersSameKind)
    {
        // Each round drops a reserved choice, and the last candidate is taken even if reserved.
        // With 3, 7 and 7 items the first 7 is tried, then the other, then the 3.
        while (true)
        {
            OutputStorage fullest = candidates[0];
            OutputStorage? fullestOfKind = null;
            foreach (var storage in candidates)
            {
                if (storage.items.Count > fullest.items.Count) fullest = storage;
                if (prefersSameKind && storage.HasCurrency(IdleStack.ownedCurrencies)
                    && (fullestOfKind == null || storage.items.Count > fullestOfKind.items.Count)) fullestOfKind = storage;
            }
            // A source of a kind already carried wins over a fuller one of another kind: 2
            // matching items beat 9 others.
            var choice = fullestOfKind ? fullestOfKind : fullest;
            if (candidates.Count < 2 || !IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }

    /// <summary>One of those that hold least, unless somebody else heads for it and there is another.</summary>
    InputStorage SelectInputStorage(List<InputStorage> candidates)
    {
        while (true)
        {
            int least = int.MaxValue;
            foreach (var storage in candidates) least = Math.Min(least, storage.items.Count);
            _emptiest.Clear();
            foreach (var storage in candidates)
                if (storage.items.Count == least) _emptiest.Add(storage);
            // Chance decides between equals: with 4, 1 and 1 items, either of the two holding 1
            // may be chosen. At least one candidate is required, or there is nothing to index.
            var choice = _emptiest[Rng.Int(0, _emptiest.Count)];
            if (candidates.Count < 2 || !IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }
}
