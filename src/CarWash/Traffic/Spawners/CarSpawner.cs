using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Takes cars of one kind from the pool and sends them on their way. Owned by the spawn manager.</summary>
public abstract class CarSpawner<TCar, TService> : ICarSpawner where TCar : ServedCar<TService> where TService : CarService
{
    /// <summary>Three models.</summary>
    public Template<TCar>[] carPrefabs = [];

    readonly SpawnedCarModelGenerator _spawnedCarModelGenerator = new();
    readonly HashSet<TCar> _initializedCars = [];
    RoadMap _roadMap = null!;

    protected CarSpawner() => SpawnQueueHandler = new(this);

    public SpawnQueueHandler SpawnQueueHandler { get; }
    protected CarServiceHandler<TService> CarServiceHandler { get; private set; } = null!;

    protected abstract CarRoute GetRoute(RoadMap roadMap);

    public void ResolveDependencies(RoadMap roadMap, CarServiceHandler<TService> handler)
    {
        _roadMap = roadMap;
        CarServiceHandler = handler;
        roadMap.StartRoutine(SpawnQueueHandler.Release());
    }

    public virtual void SpawnCar() => Spawn();

    /// <summary>The one that has been about the longest. Only to be asked for while there is one.</summary>
    public TCar GetSpawnedCar() => (TCar)CarWashSceneController.Current.CarSpawnManager.CarTracker.cars.Find(static car => car is TCar)!;

    protected TCar Spawn()
    {
        var car = Pool.Take(carPrefabs[_spawnedCarModelGenerator.GetCarModel()], _roadMap.Object);
        car.Object.Active = false;
        if (_initializedCars.Add(car)) Initialize(car);
        var (entrance, queue, exit) = GetRoute(_roadMap);
        car.Pathwalker.currentPoint = entrance;
        if (queue) car.SetQueuePoint(queue);
        car.despawnPoint = exit;
        car.OnSpawn();
        return car;
    }

    /// <summary>Wires a car that is new.</summary>
    protected virtual void Initialize(TCar car) => car.ResolveDependencies(CarServiceHandler);
}

/// <summary>For cars that are washed.</summary>
public sealed class BasicCarSpawner : CarSpawner<BasicCar, CarWashingService>
{
    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.basicCar;
}

/// <summary>For cars that wash themselves. Without a free bay none comes: the bay asks again.</summary>
public sealed class AutoCarSpawner : CarSpawner<AutoWashCar, AutoWashingService>
{
    public override void SpawnCar()
    {
        if (!CarServiceHandler.GetAvailableService(out var service)) return;
        var car = Spawn();
        car.SetCarService(service);
        car.OnCarServiceSet();
    }

    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.autoWashCar;
}

/// <summary>For cars that are broken.</summary>
public sealed class RepairCarSpawner : CarSpawner<RepairCar, CarRepairService>
{
    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.repairCar;
}

/// <summary>For cars whose drivers need a toilet.</summary>
public sealed class ToiletCarSpawner : CarSpawner<ToiletCar, ToiletParkingService>
{
    public ToiletHandler toiletHandler = null!;

    protected override void Initialize(ToiletCar car)
    {
        base.Initialize(car);
        car.ResolveDriver(toiletHandler);
    }

    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.toiletCar;
}
