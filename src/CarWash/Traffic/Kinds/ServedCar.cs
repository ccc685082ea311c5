using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarStates;
using _Game.Scripts.CarWashSystems.RoadSystem;
using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>Base of all kinds of cars, with what their visits have in common: queue up, drive to the service, be served, leave.</summary>
public abstract class ServedCar<T> : Car where T : CarService
{
    public CarView carView = null!;

    OnEntranceQueue<T> _onEntranceQueueState = null!;
    OnServicePath _onServicePathState = null!;
    OnService _onServiceState = null!;
    OnExit _onExitState = null!;

    public CarTextureHandler CarTextureHandler { get; private set; } = null!;
    public override bool IsOnQueue => _onEntranceQueueState.IsOnQueue;

    /// <summary>Whether the car goes straight to its service and queues up behind those that drive already.</summary>
    protected virtual bool DrivesStraightIn => false;

    /// <summary>Gives the car the bays of its kind. Called once by the spawner.</summary>
    public virtual void ResolveDependencies(CarServiceHandler<T> handler)
    {
        ResolveParts();
        CarTextureHandler = new(carView);
        CarEngine.ResolveDependencies(this);
        _onEntranceQueueState = new(this, handler);
        _onServicePathState = new(this, DrivesStraightIn);
        _onServiceState = new(this);
        _onExitState = new(this);
    }

    public override void SetQueuePoint(Point point) => _onEntranceQueueState.SetQueuePoint(point);

    public override void OnCarServiceSet()
    {
        CarService!.SetCar(this);
        _onServicePathState.SetStateActive();
    }

    public override void OnServiceEntrance() => _onServiceState.SetStateActive();

    public override void ServiceCompleted() => _onExitState.SetStateActive();

    protected override void OnCarSpawned()
    {
        CarEngine.onEngineTicked += BodyAnimationTick;
        if (!DrivesStraightIn) _onEntranceQueueState.SetStateActive();
    }

    protected override void OnCarDespawned()
    {
        CarEngine.onEngineTicked -= BodyAnimationTick;
        _onServicePathState.OnDespawn();
        _onServiceState.OnDespawn();
        _onExitState.OnDespawn();
        _onEntranceQueueState.OnDespawn();
    }
}
