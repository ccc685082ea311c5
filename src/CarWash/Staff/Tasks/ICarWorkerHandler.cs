using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>What a worker needs to know of whoever sends him.</summary>
public interface ICarWorkerHandler
{
    WorkerContainer WorkerContainer { get; }

    /// <summary>Those that drive about where he works.</summary>
    CarTracker Cars { get; }

    /// <summary>True if there was a job for him.</summary>
    bool SetTaskToJustAvailable(CarWashWorker worker);

    /// <summary>Makes one, who still has to be told to begin.</summary>
    CarWashWorker SpawnWorker();

    /// <summary>Where he may rest.</summary>
    SceneObject RequestIdleSpot();
}
