using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarStates;
using _Game.Scripts.CarWashSystems.RoadSystem;
using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>Base of all kinds of cars, with what their visits have in common: queue up, drive to the service, be served, leave.</summary>
public abstract class ServedCar<T> : Car where T : CarService
{
    public CarView look = null!;

    OnEntranceQueue<T> _onEntranceQueue = null!;
    OnServicePath _onServicePathState = null!;
    OnService _onService = null!;
    OnExit _onExit = null!;

    public CarTextureHandler CarTextureHandler { get; private set; } = null!;
    public override bool IsOnQueue => _onEntranceQueue.IsOnQueue;

    /// <summary>Whether the car goes straight to its service and queues up behind those that drive already.</summary>
    protected virtual bool DrivesStraightIn => false;

    /// <summary>Gives the car the bays of its kind. Called once by the spawner.</summary>
    public virtual void ResolveDependencies(CarServiceHandler<T> handler)
    {
        ResolveParts();
        CarTextureHandler = new(look);
        CarEngine.ResolveDependencies(this);
        _onEntranceQueue = new(this, handler);
        _onServicePathState = new(this, DrivesStraightIn);
        _onService = new(this);
        _onExit = new(this);
    }

    public override void SetQueuePoint(Point point) => _onEntranceQueue.SetQueuePoint(point);

    public override void OnCarServiceSet()
    {
        CarService!.SetCar(this);
        _onServicePathState.SetStateActive();
    }

    public override void OnServiceEntrance() => _onService.SetStateActive();

    public override void ServiceCompleted() => _onExit.SetStateActive();

    protected override void OnCarSpawned()
    {
        CarEngine.onEngineTicked += BodyAnimationTick;
        if (!DrivesStraightIn) _onEntranceQueue.SetStateActive();
    }

    protected override void OnCarDespawned()
    {
        CarEngine.onEngineTicked -= BodyAnimationTick;
        _onServicePathState.OnDespawn();
        _onService.OnDespawn();
        _onExit.OnDespawn();
        _onEntranceQueue.OnDespawn();
    }
}
