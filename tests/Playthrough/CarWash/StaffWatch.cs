namespace Quenvar.Playthrough;

/// <summary>
/// Watches the staff of the car wash: how long jobs wait to be begun, whether anybody stands still with one, and how often cars push somebody along.
/// </summary>
sealed class StaffWatch
{
    const float MinMoveDistance = 0.05f;

    /// <summary>Beyond what he can walk in a frame. Whoever gets off a machine is put down further away.</summary>
    const float MinPushDistance = 0.02f, MaxPushDistance = 1;

    readonly Dictionary<ICarMapWorkerTask, double> _waiting = [];
    readonly Dictionary<CarWashWorker, (Vector3 Place, double Since)> _stands = [];
    readonly Dictionary<CarWashWorker, (Vector3 Place, bool IsPushed)> _walks = [];

    public StaffWatch()
    {
        foreach (var task in Scenes.FindAll<ICarMapWorkerTask>(includesInactive: true))
        {
            task.OnTaskArised += arisen => _waiting.TryAdd(arisen, Clock.GameTime);
            task.OnTaskStarted += (started, _) => _waiting.Remove(started);
        }
    }

    /// <summary>Seconds until somebody began a job, at most.</summary>
    public float LongestWaitSeconds { get; private set; }

    /// <summary>Seconds that somebody stood still on his way to a job, at most.</summary>
    public float LongestStandSeconds { get; private set; }

    public int PushCount { get; private set; }

    public int WorkerCount => _stands.Count;

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        foreach (double since in _waiting.Values) LongestWaitSeconds = MathF.Max(LongestWaitSeconds, (float)(Clock.GameTime - since));
        foreach (var handler in CarWashSceneController.Current.CarWashWorkerManager.WorkerHandlers.Values)
            foreach (var worker in ((WorkerHandler)handler).Workers)
            {
                CountPushes(worker);
                bool isOnHisWay = worker.MapWorkerTask is var job && job.IsAlive() && _waiting.ContainsKey(job);
                if (!_stands.TryGetValue(worker, out var stand) || !isOnHisWay || Vector3.Distance(stand.Place, worker.Position) > MinMoveDistance)
                    _stands[worker] = (worker.Position, Clock.GameTime);
                else LongestStandSeconds = MathF.Max(LongestStandSeconds, (float)(Clock.GameTime - stand.Since));
            }
    }

    void CountPushes(CarWashWorker worker)
    {
        if (!worker.Agent.Enabled)
        {
            _walks.Remove(worker);
            return;
        }
        bool isKnown = _walks.TryGetValue(worker, out var last);
        float beyond = Vector3.Distance(last.Place, worker.Position) - worker.Agent.Speed * Clock.Delta;
        bool isPushed = isKnown && beyond is > MinPushDistance and < MaxPushDistance;
        if (isPushed && !last.IsPushed) PushCount++;
        _walks[worker] = (worker.Position, isPushed);
    }
}
