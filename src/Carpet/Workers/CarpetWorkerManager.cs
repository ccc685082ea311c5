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
