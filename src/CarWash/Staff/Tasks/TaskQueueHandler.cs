namespace _Game.Scripts;

/// <summary>
/// Knows of each job of one kind whether it waits, who is on his way to it, or who does it. Jobs tell it when they are begun, done or left; what is
/// left comes up again. Owned by the handler that sends the workers.
/// </summary>
public sealed class TaskQueueHandler(WorkerHandler workerHandler)
{
    readonly List<ICarMapWorkerTask> _waitingTasks = [];
    readonly Dictionary<ICarMapWorkerTask, ICanCompleteTasks> _startedTasks = [], _assignedTasks = [];
    readonly HashSet<ICarMapWorkerTask> _knownTasks = [];

    /// <summary>Jobs that nobody has taken yet, the oldest one first.</summary>
    public IReadOnlyList<ICarMapWorkerTask> WaitingTargets => _waitingTasks;

    public int WaitingTargetCount => _waitingTasks.Count;

    /// <summary>Adds a job that has come up. False if it is known already and isn't done yet.</summary>
    public bool AriseTask(ICarMapWorkerTask task)
    {
        if (_waitingTasks.Contains(task) || _assignedTasks.ContainsKey(task) || _startedTasks.ContainsKey(task)) return false;
        _waitingTasks.Add(task);
        if (!_knownTasks.Add(task)) return true;
        task.OnTaskStarted += OnTaskStarted;
        task.OnTaskComplete += OnTaskComplete;
        task.OnTaskLeftIncomplete += OnTaskLeftIncomplete;
        return true;
    }

    /// <summary>Notes that a worker is on his way to a job.</summary>
    public void AssignTask(ICarMapWorkerTask task, ICanCompleteTasks worker)
    {
        if (_assignedTasks.TryAdd(task, worker)) _waitingTasks.Remove(task);
    }

    void OnTaskStarted(ICarMapWorkerTask task, ICanCompleteTasks starter)
    {
        bool wasAssigned = _assignedTasks.Remove(task, out var worker);
        if (!_waitingTasks.Remove(task) && !wasAssigned) return;
        _startedTasks[task] = starter;
        if (wasAssigned && worker != starter) worker!.OnSomeoneStartedTask(task);
    }

    void OnTaskComplete(ICarMapWorkerTask task)
    {
        if (_startedTasks.Remove(task, out var starter)) starter.OnTaskComplete(task);
    }

    /// <summary>Lets a job come up again that was left. Only the player walks away from his work.</summary>
    void OnTaskLeftIncomplete(ICarMapWorkerTask task)
    {
        if (!_startedTasks.TryGetValue(task, out var starter) || starter is CarWashWorker) return;
        _startedTasks.Remove(task);
        workerHandler.AriseTask(task);
    }
}
