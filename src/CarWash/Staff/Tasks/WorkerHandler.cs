using System.Diagnostics.CodeAnalysis;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>
/// Makes the workers of one kind and sends the nearest free one to each job that comes up. Jobs for which there is nobody wait until somebody is
/// free. Owned and wired by the worker manager.
/// </summary>
public abstract class WorkerHandler : ICarWorkerHandler
{
    public WorkerContainer workerContainer = null!;
    public SceneObject[] idleSpots = [];

    /// <summary>Places where new workers appear in turn.</summary>
    public SceneObject[] spawnPoints = [];

    readonly List<CarWashWorker> _workers = [];

    /// <summary>Workers without a job, in the order in which they became free.</summary>
    readonly List<CarWashWorker> _availableCarWashWorkers = [];

    int _idleSpotIndex, _currentSpawnPointIndex;

    public WorkerContainer WorkerContainer => workerContainer;
    public CarTracker Cars { get; private set; } = null!;
    public TaskQueueHandler TaskQueueHandler { get; private set; } = null!;
    public IReadOnlyList<CarWashWorker> Workers => _workers;

    public void ResolveDependencies(CarWashWorkerManager manager, CarServiceManager services)
    {
        Cars = manager.cars;
        TaskQueueHandler = new(this);
        SubscribeTaskArisedEvents(services);
        SceneManager.WhenLeft(_ => _workers.ForEach(static worker => worker.Despawn()));
        manager.workerUpgradeHandler.onUpgrade += OnUpgrade;
    }

    public virtual CarWashWorker SpawnWorker()
    {
        var worker = Pool.Take(workerContainer.workerPrefab, TakeSpawnPosition(), Quaternion.Identity);
        worker.ResolveDependencies(this);
        _workers.Add(worker);
        return worker;
    }

    /// <summary>The next resting place in turn that nobody uses. Workers share one only if there are more of them than places.</summary>
    public SceneObject RequestIdleSpot()
    {
        for (int tries = 0; tries < idleSpots.Length; tries++)
        {
            _idleSpotIndex = (_idleSpotIndex + 1) % idleSpots.Length;
            if (!IsTaken(idleSpots[_idleSpotIndex])) break;
        }
        return idleSpots[_idleSpotIndex];
    }

    public void AriseTask(ICarMapWorkerTask task)
    {
        if (TaskQueueHandler.AriseTask(task)) TryToAssign(task);
    }

    /// <summary>Notes that a worker is free, and gives out a waiting job, the oldest first. False if there is none that anybody can take.</summary>
    public bool SetTaskToJustAvailable(CarWashWorker worker)
    {
        if (_availableCarWashWorkers.Contains(worker)) return false;
        _availableCarWashWorkers.Add(worker);
        foreach (var task in TaskQueueHandler.WaitingTargets)
            if (TryToAssign(task)) return true;
        return false;
    }

    /// <summary>Listens to all jobs of its kind.</summary>
    protected abstract void SubscribeTaskArisedEvents(CarServiceManager services);

    bool IsTaken(SceneObject idleSpot)
    {
        foreach (var worker in _workers)
            if (worker.IdleSpot == idleSpot) return true;
        return false;
    }

    Vector3 TakeSpawnPosition()
    {
        var place = spawnPoints[_currentSpawnPointIndex].Position;
        _currentSpawnPointIndex = (_currentSpawnPointIndex + 1) % spawnPoints.Length;
        return place;
    }

    bool TryToAssign(ICarMapWorkerTask task)
    {
        if (!TrySendNearestWorker(task, out var worker)) return false;
        _availableCarWashWorkers.Remove(worker);
        TaskQueueHandler.AssignTask(task, worker);
        return true;
    }

    /// <summary>Sends the nearest free worker to a job. Of equals, the one who became free last.</summary>
    bool TrySendNearestWorker(ICarMapWorkerTask task, [NotNullWhen(true)] out CarWashWorker? nearest)
    {
        nearest = null;
        float minDistance = float.PositiveInfinity;
        for (int i = _availableCarWashWorkers.Count - 1; i >= 0; i--)
        {
            var worker = _availableCarWashWorkers[i];
            float distance = Vector3.Distance(worker.Position, task.TargetPlace.Position);
            if (distance >= minDistance || !worker.IsAcceptingTarget(task)) continue;
            minDistance = distance;
            nearest = worker;
        }
        if (!nearest) return false;
        nearest.SetTargetService(task);
        return true;
    }

    void OnUpgrade(UpgradeContainer upgrade)
    {
        foreach (var worker in _workers) worker.OnUpgrade();
    }
}
