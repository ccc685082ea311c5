using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Takes cars of one kind from the pool and sends them on their way. Owned by the spawn manager.</summary>
public abstract class CarSpawner<TCar, TService> : ICarSpawner where TCar : ServedCar<TService> where TService : CarService
{
    /// <summary>The models in which the cars come.</summary>
    public Template<TCar>[] carPrefabs = [];

    readonly SpawnedCarModelGenerator _spawnedCarModelGenerator = new();
    readonly HashSet<TCar> _initializedCars = [];
    RoadMap _roadMap = null!;
    bool _isCarAhead;

    /// <summary>All cars that drive about, of whatever kind.</summary>
    CarTracker _cars = null!;

    protected CarSpawner() => SpawnQueueHandler = new(this);

    public SpawnQueueHandler SpawnQueueHandler { get; }

    protected CarServiceHandler<TService> CarServiceHandler { get; private set; } = null!;

    public void ResolveDependencies(RoadMap roadMap, CarServiceHandler<TService> handler, CarTracker cars)
    {
        _roadMap = roadMap;
        CarServiceHandler = handler;
        _cars = cars;
        roadMap.StartRoutine(SpawnQueueHandler.SendRequestedCars());
    }

    /// <summary>Lets a car wait at the barrier before there is a bay for it. It takes the place of the next one that is sent for.</summary>
    public void SpawnAhead()
    {
        Spawn();
        _isCarAhead = true;
    }

    public virtual void SpawnCar()
    {
        if (!_isCarAhead) Spawn();
        _isCarAhead = false;
    }

    /// <summary>The car of this kind that has been about the longest. Only to be asked for while there is one.</summary>
    public TCar GetSpawnedCar() => (TCar)_cars.cars.Find(static car => car is TCar)!;

    protected abstract CarRoute GetRoute(RoadMap roadMap);

    protected TCar Spawn()
    {
        var car = Pool.Take(carPrefabs[_spawnedCarModelGenerator.GetCarModel(carPrefabs.Length)], _roadMap.Object);
        car.Object.Active = false;
        if (_initializedCars.Add(car)) Initialize(car);
        var (entrance, queue, exit) = GetRoute(_roadMap);
        car.Pathwalker.currentPoint = entrance;
        if (queue) car.SetQueuePoint(queue);
        car.despawnPoint = exit;
        car.CarTracker = _cars;
        car.OnSpawn();
        return car;
    }

    /// <summary>Wires a car that is new.</summary>
    protected virtual void Initialize(TCar car) => car.ResolveDependencies(CarServiceHandler);
}
