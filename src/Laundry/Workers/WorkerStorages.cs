namespace Quenvar.Laundry;

/// <summary>
/// Where a worker may fetch pieces, and where he may bring them. His brain has the lists made when there may be new storages, and asks what is
/// available whenever he looks for something to do.
/// </summary>
public sealed class WorkerStorages(AIWorkerBrain worker)
{
    readonly List<InputStorage> _inputStorages = [], _availableInputStorages = [];
    readonly List<OutputStorage> _outputStorages = [], _availableOutputStorages = [];

    /// <summary>Sorts the room's storages into those to fetch from and those to bring to.</summary>
    public void UpdateStorageLists(RoomType room, bool startsAnew)
    {
        if (startsAnew)
        {
            _inputStorages.Clear();
            _outputStorages.Clear();
            worker.storages.Clear();
        }
        if (!worker.useCustomStorageList)
            foreach (var storage in worker.roomController.roomsPerRoomType[room].storages)
                if (!storage.isCashDesk && !storage.isSelfMachine && !worker.storages.Contains(storage)) worker.storages.Add(storage);
        foreach (var storage in worker.storages)
        {
            if (!storage.HasCurrency(worker.IdleStack.collectibleCurrencies)) continue;
            if (storage is OutputStorage output and not CurrencyStorage && !_outputStorages.Contains(output)) _outputStorages.Add(output);
            if (storage is InputStorage input and not TrashStorage && !_inputStorages.Contains(input)) _inputStorages.Add(input);
        }
    }

    /// <param name="evenFull">Whether full storages count, too, because the worker heaps them up beyond their capacity.</param>
    public List<InputStorage> GetAvailableInputStorages(bool evenFull)
    {
        _availableInputStorages.Clear();
        foreach (var storage in _inputStorages)
            if ((evenFull || !storage.IsFull) && storage.Object.IsActiveInScene && storage.HasCurrency(worker.IdleStack.ownedCurrencies))
                _availableInputStorages.Add(storage);
        return _availableInputStorages;
    }

    public List<OutputStorage> GetAvailableOutputStorages()
    {
        _availableOutputStorages.Clear();
        foreach (var storage in _outputStorages)
            if (storage.currentState != Storage.State.Empty && storage.Object.IsActiveInScene) _availableOutputStorages.Add(storage);
        return _availableOutputStorages;
    }
}
