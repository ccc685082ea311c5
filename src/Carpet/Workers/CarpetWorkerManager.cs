using _Game.Scripts.Carpet.CarpetWorker;

/// <summary>Brings the hired carriers into the carpet shop, where it lives, and keeps them from heading for the same place.</summary>
public sealed class CarpetWorkerManager : Singleton<CarpetWorkerManager>
{
    /// <summary>Storages where carriers may put things down, and those where they may take some.</summary>
    public List<InputStorage> inputStorages = [];
    public List<OutputStorage> outputStorages = [];

    /// <summary>Places where carriers begin and rest, one for each. If a configuration allows more carriers, they share.</summary>
    public SceneObject[] spawnPoints = [];

    public Template<CarpetWorkerBrain> workerTemplate = null!;

    /// <summary>Storages to which carriers are heading, once for each carrier: one that two share stays taken until both have left it.</summary>
    public readonly List<Storage> selectedStorages = [];

    readonly List<CarpetWorkerBrain> _activeWorkers = [];

    public CarpetWorkerManager() => dontDestroy = false;

    public void SpawnWorker()
    {
        var spawnPoint = spawnPoints[_activeWorkers.Count % spawnPoints.Length];
        var worker = Pool.Take(workerTemplate, spawnPoint.Position, spawnPoint.Rotation, Object);
        worker.manager = this;
        worker.waitingPoint = spawnPoint;
        _activeWorkers.Add(worker);
        worker.StartWorking();
    }

    /// <summary>
    /// Whether a carrier who fetches a carpet of this kind can put it down somewhere. Places for which others carry or fetch one already don't count:
    /// whoever came too late would stand there with full hands, and couldn't even take away the clean carpets that block the stations.
    /// </summary>
    public bool HasPlaceFor(Currency carpet, CarpetWorkerBrain carrier)
    {
        int places = 0;
        foreach (var storage in inputStorages)
            if (storage.Object.IsActiveInScene && storage.HasCurrency(carpet))
                places += storage.capacity - storage.items.Count - storage.ArrivingCount;
        foreach (var worker in _activeWorkers)
        {
            places -= worker.IdleStack.resourceItems[carpet].Count;
            if (worker != carrier && worker.IsFetching(carpet)) places--;
        }
        return places > 0;
    }

    /// <summary>Whether a carpet of this kind can be put down somewhere at the moment.</summary>
    public bool IsWanted(Currency carpet)
    {
        foreach (var storage in inputStorages)
            if (storage.Object.IsActiveInScene && !storage.IsFull && storage.HasCurrency(carpet)) return true;
        return false;
    }

    protected override void OnEnable() => CarpetUpgradeController.OnCarpetPlayerUpgraded += OnCarpetPlayerUpgraded;

    protected override void OnDisable() => CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetPlayerUpgraded;

    protected override void OnStart()
    {
        int hired = CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount);
        for (int i = 0; i < hired; i++) SpawnWorker();
    }

    void OnCarpetPlayerUpgraded((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type == CarpetUpgradeType.WorkerCount) SpawnWorker();
    }
}
