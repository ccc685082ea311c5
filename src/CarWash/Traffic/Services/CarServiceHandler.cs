using System.Diagnostics.CodeAnalysis;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>All bays of one kind, and the barrier before them. Cars ask it for a free bay. Owned by the service manager.</summary>
public class CarServiceHandler<T> where T : CarService
{
    /// <summary>All bays of the kind. Cars take the first one that is free.</summary>
    public T[] carServices = [];

    /// <summary>The barrier before the bays; null where cars drive straight in.</summary>
    public CarBarrier? serviceBarrier;

    public event Action? OnServiceBecomeAvailable;

    public virtual void ResolveDependencies()
    {
        foreach (var service in carServices) service.onServiceBecomeAvailable += () => OnServiceBecomeAvailable.Raise();
    }

    public bool GetAvailableService([NotNullWhen(true)] out T? carService)
    {
        foreach (var service in carServices)
        {
            if (!service.IsServiceUnlocked || !service.IsAvailable || service.IsServiceOccupied) continue;
            carService = service;
            return true;
        }
        carService = null;
        return false;
    }
}

public sealed class CarWashingServiceHandler : CarServiceHandler<CarWashingService>;

public sealed class CarRepairServiceHandler : CarServiceHandler<CarRepairService>;

public sealed class CarToiletServiceHandler : CarServiceHandler<ToiletParkingService>;
