namespace _Game.Scripts;

/// <summary>A job at the car wash that the player or a worker can do.</summary>
public interface ICarMapWorkerTask
{
    /// <summary>The job has come up and waits for somebody.</summary>
    event Action<ICarMapWorkerTask>? OnTaskArised;

    /// <summary>With whoever has started it.</summary>
    event Action<ICarMapWorkerTask, ICanCompleteTasks>? OnTaskStarted;

    event Action<ICarMapWorkerTask>? OnTaskComplete;

    /// <summary>Whoever had started it has walked away: it is open again.</summary>
    event Action<ICarMapWorkerTask>? OnTaskLeftIncomplete;

    /// <summary>Where to go for it.</summary>
    SceneObject TargetPlace { get; }
}
