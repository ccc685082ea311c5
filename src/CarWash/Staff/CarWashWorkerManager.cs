using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

namespace _Game.Scripts;

/// <summary>
/// Everything about the staff of the car wash: who does which work, who is hired, and what all have learned. Owned by the scene's controller, which
/// wires it in three steps: before the services, after them, and last of all.
/// </summary>
public sealed class CarWashWorkerManager : IZoneResolver
{
    public readonly CarRepairWorkerHandler carRepairWorkerHandler = new();
    public readonly CarWashWorkerHandler carWashWorkerHandler = new();
    public readonly ToiletPaperWorkerHandler toiletPaperWorkerHandler = new();
    public readonly EngineerWorkerHandler engineerWorkerHandler = new();
    public readonly CarwashWorkerHireHandler carwashWorkerHireHandler = new();
    public readonly CarwashWorkerUpgradeHandler workerUpgradeHandler = new();
    public CarwashHrZone carwashHrZone = null!;

    /// <summary>The cars that drive about, and wait for staff in their way.</summary>
    public CarTracker cars = null!;

    /// <summary>All kinds of workers, in the order of their rows.</summary>
    public WorkerContainer[] workerContainers = [];

    public Dictionary<WorkerContainer, ICarWorkerHandler> WorkerHandlers { get; } = [];
    public Dictionary<string, WorkerContainer> WorkerContainersDictionary { get; } = [];
    public CarwashWorkerHireHandler CarwashWorkerHireHandler => carwashWorkerHireHandler;
    public CarWashHrPopup CarWashHrPopup => carwashWorkerHireHandler.carWashHrPopup;

    WorkerHandler[] Handlers => [carRepairWorkerHandler, carWashWorkerHandler, toiletPaperWorkerHandler, engineerWorkerHandler];

    public void SetDictionary()
    {
        foreach (var handler in Handlers)
        {
            WorkerHandlers.Add(handler.workerContainer, handler);
            WorkerContainersDictionary.Add(handler.workerContainer.workerKey, handler.workerContainer);
        }
        carwashWorkerHireHandler.SetDictionary(this);
        workerUpgradeHandler.SetDictionary();
    }

    public void ResolveDependencies(CarServiceManager services)
    {
        foreach (var handler in Handlers) handler.ResolveDependencies(this, services);
        carwashWorkerHireHandler.ResolveDependencies();
        carwashHrZone.ResolveDependencies(this);
        carwashHrZone.TweenOpen();
    }

    public void SpawnHiredWorkers() => carwashWorkerHireHandler.SpawnHiredWorkers();
}
