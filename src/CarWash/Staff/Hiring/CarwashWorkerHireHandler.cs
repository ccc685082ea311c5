using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Knows how many workers of each kind have been hired since the game began, and hires more. Owned by the worker manager.</summary>
public sealed class CarwashWorkerHireHandler : IPopupResolver, IUniqueKeyContainer
{
    public CarWashHrPopup carWashHrPopup = null!;

    /// <summary>Key in saves.</summary>
    public string uniqueID = "carwash_hired";

    Dictionary<string, int> _hiredWorkers = [];

    public string UniqueID => uniqueID;
    public CarWashHrPopup CarWashHrPopup => carWashHrPopup;
    public CarWashWorkerManager CarWashWorkerManager { get; private set; } = null!;

    public bool IsAllWorkersHired => Array.TrueForAll(CarWashWorkerManager.workerContainers, kind => IsMaxHired(kind.workerKey));

    SavedValue<Dictionary<string, int>> SavedHires => new(uniqueID, []);

    public void SetDictionary(CarWashWorkerManager manager)
    {
        CarWashWorkerManager = manager;
        _hiredWorkers = SavedHires.Load();
    }

    public void ResolveDependencies() => carWashHrPopup.ResolveDependencies(this);

    public int GetHiredWorkerCount(string workerKey) => SavedCount.Check(_hiredWorkers.GetValueOrDefault(workerKey));

    public bool IsMaxHired(string workerKey) =>
        GetHiredWorkerCount(workerKey) >= CarWashWorkerManager.WorkerContainersDictionary[workerKey].hireCost.Length;

    /// <summary>Brings a new worker of a kind into the yard; null if there is no work for that kind.</summary>
    public CarWashWorker? HireWorker(WorkerContainer kind) =>
        CarWashWorkerManager.WorkerHandlers.TryGetValue(kind, out var handler) ? HireWorker(handler) : null;

    public CarWashWorker HireWorker(ICarWorkerHandler handler)
    {
        string key = handler.WorkerContainer.workerKey;
        _hiredWorkers[key] = GetHiredWorkerCount(key) + 1;
        SavedHires.SaveWithWallet(_hiredWorkers);
        return Spawn(handler);
    }

    /// <summary>Brings back all workers who were hired on earlier visits. They have long been there, each at a resting place of his own.</summary>
    public void SpawnHiredWorkers()
    {
        foreach (var kind in CarWashWorkerManager.workerContainers)
            for (int i = GetHiredWorkerCount(kind.workerKey); i > 0; i--)
            {
                var worker = Spawn(CarWashWorkerManager.WorkerHandlers[kind]);
                if (worker.IdleSpot) worker.Agent.PlaceAt(worker.IdleSpot.Position);
            }
    }

    static CarWashWorker Spawn(ICarWorkerHandler handler)
    {
        var worker = handler.SpawnWorker();
        worker.Spawn();
        return worker;
    }
}
