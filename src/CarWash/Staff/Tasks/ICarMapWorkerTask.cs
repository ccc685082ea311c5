namespace _Game.Scripts;

/// <summary>A job at the car wash that the player or a worker can do.</summary>
public interface ICarMapWorkerTask
{
    /// <summary>Raised when the job has come up and waits for somebody.</summary>
    event Action<ICarMapWorkerTask>? OnTaskArised;

    /// <summary>Raised when the job is started, with whoever has started it.</summary>
    event Action<ICarMapWorkerTask, ICanCompleteTasks>? OnTaskStarted;

    event Action<ICarMapWorkerTask>? OnTaskComplete;

    /// <summary>Raised when whoever had started the job has walked away: it is open again.</summary>
    event Action<ICarMapWorkerTask>? OnTaskLeftIncomplete;

    /// <summary>Where to go for the job.</summary>
    SceneObject TargetPlace { get; }
}
