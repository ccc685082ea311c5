using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>What a worker needs to know of the handler that sends him.</summary>
public interface ICarWorkerHandler
{
    WorkerContainer WorkerContainer { get; }

    /// <summary>The cars that drive about where the workers work.</summary>
    CarTracker Cars { get; }

    /// <summary>Gives a job to a worker who has just become free. False if there is none.</summary>
    bool SetTaskToJustAvailable(CarWashWorker worker);

    /// <summary>Makes a new worker, who still has to be told to begin.</summary>
    CarWashWorker SpawnWorker();

    /// <summary>Finds a place where a worker may rest.</summary>
    SceneObject RequestIdleSpot();
}
