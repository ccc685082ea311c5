/*
 * Joins each kind of car to its spawner, its service handler and its route. ResolveDependencies
 * gives the four spawners one shared tracker, so cars of all kinds land in the same list, and
 * starts their queue routines on the road map. Then it hands each service the spawner that matches
 * its type.
 */
using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Owns the spawners of all kinds of cars, and the list of those that are about. Wired by the scene's controller.</summary>
public sealed class CarSpawnManager : Component
{
    public readonly BasicCarSpawner basicCarSpawner = new();
    public readonly ToiletCarSpawner toiletCarSpawner = new();
    public readonly AutoCarSpawner autoCarSpawner = new();
    public readonly RepairCarSpawner repairCarSpawner = new();

    public CarTracker CarTracker { get; } = new();

    /// <summary>
    /// Call it once: a second call would start another queue routine per spawner, and requested
    /// cars would come faster.
    /// </summary>
    public void ResolveDependencies(RoadMap roadMap, CarServiceManager services)
    {
        basicCarSpawner.ResolveDependencies(roadMap, services.carWashingServiceHandler, CarTracker);
        autoCarSpawner.ResolveDependencies(roadMap, services.carAutoWashingServiceHandler, CarTracker);
        repairCarSpawner.ResolveDependencies(roadMap, services.carRepairServiceHandler, CarTracker);
        toiletCarSpawner.ResolveDependencies(roadMap, services.carToiletServiceHandler, CarTracker);
        foreach (var service in services.All) service.CarSpawner = GetSpawner(service.CarServiceType);
    }

    /// <summary>
    /// A type without a case of its own falls through to the toilet spawner, without an error.
    /// </summary>
    public ICarSpawner GetSpawner(CarService.ServiceType type) => type switch
    {
        CarService.ServiceType.CarWash => basicCarSpawner,
        CarService.ServiceType.AutoCarWash => autoCarSpawner,
        CarService.ServiceType.CarRepair => repairCarSpawner,
        _ => toiletCarSpawner,
    };
}
