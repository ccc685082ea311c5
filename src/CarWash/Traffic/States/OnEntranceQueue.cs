using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>The state in which a car drives to where its kind waits, and stays until there is a free service and an open barrier.</summary>
public sealed class OnEntranceQueue<T>(Car car, CarServiceHandler<T> carServiceHandler) : CarState where T : CarService
{
    const float MinSpeedScale = 0.8f, MaxSpeedScale = 1.2f;

    Point _queuePoint = null!;
    T? _carService;

    public bool IsOnQueue { get; private set; }

    /// <summary>The barrier before the services. Only cars that wait nowhere come without one.</summary>
    CarBarrier Barrier => carServiceHandler.serviceBarrier!;

    public void SetQueuePoint(Point point) => _queuePoint = point;

    public override void SetStateActive()
    {
        car.CarEngine.ActivateEngine(_queuePoint, queuesAnew: true);
        car.CarEngine.CorrectRotation();
        car.CarEngine.TargetSpeed = car.CarEngine.engineData.onServicePathSpeed * GameRandom.Float(MinSpeedScale, MaxSpeedScale);
        car.Pathwalker.OnDestinationReached += OnQueueReached;
        IsOnQueue = true;
    }

    public override void OnDespawn()
    {
        if (carServiceHandler.serviceBarrier) carServiceHandler.serviceBarrier.OnBarrierOpen -= OnBarrierOpened;
        carServiceHandler.OnServiceBecomeAvailable -= OnServiceAvailable;
        car.Pathwalker.OnDestinationReached -= OnQueueReached;
        IsOnQueue = false;
    }

    void OnQueueReached()
    {
        car.Rotation = _queuePoint.Rotation;
        car.Pathwalker.currentPoint = _queuePoint;
        car.Pathwalker.OnDestinationReached -= OnQueueReached;
        if (carServiceHandler.GetAvailableService(out _carService))
        {
            PassOrAwaitBarrier();
            return;
        }
        car.SpawnCarCanvas();
        car.CarCanvas!.SetCanvasActive();
        car.CarEngine.TargetSpeed = 0;
        carServiceHandler.OnServiceBecomeAvailable += OnServiceAvailable;
    }

    /// <summary>Tries to bind the car to a service that is free now; another car may have been faster.</summary>
    void OnServiceAvailable()
    {
        if (!carServiceHandler.GetAvailableService(out _carService)) return;
        car.CarCanvas!.SetCanvasInactive();
        carServiceHandler.OnServiceBecomeAvailable -= OnServiceAvailable;
        PassOrAwaitBarrier();
    }

    void PassOrAwaitBarrier()
    {
        if (Barrier.IsOpen)
        {
            EnterServicePath();
            return;
        }
        car.CarEngine.TargetSpeed = 0;
        Barrier.OnBarrierOpen += OnBarrierOpened;
        Barrier.RequestBarrierOpen();
    }

    void OnBarrierOpened()
    {
        Barrier.OnBarrierOpen -= OnBarrierOpened;
        EnterServicePath();
    }

    void EnterServicePath()
    {
        Barrier.EnlistToPassingCars(car);
        IsOnQueue = false;
        car.SetCarService(_carService!);
        car.OnCarServiceSet();
    }
}
