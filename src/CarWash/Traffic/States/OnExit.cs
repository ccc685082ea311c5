namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>The state in which a car drives out. On the way the car frees its service, at the end it goes.</summary>
public sealed class OnExit(Car car) : CarState
{
    /// <summary>Share of the way out after which there is room for the next car.</summary>
    const float ClearShare = 0.21f;

    bool _isServiceFree;

    public override void SetStateActive()
    {
        _isServiceFree = false;
        car.IsLeaving = true;
        car.thanks.Play();
        car.CarEngine.ActivateEngine(car.despawnPoint, queuesAnew: true, stopsAtTarget: false);
        car.CarEngine.TargetSpeed = car.CarEngine.engineData.onExitSpeed;
        car.Pathwalker.OnDestinationTick += OnDestinationTick;
        car.Pathwalker.OnDestinationReached += OnExitReached;
    }

    public override void OnDespawn()
    {
        car.Pathwalker.OnDestinationTick -= OnDestinationTick;
        car.Pathwalker.OnDestinationReached -= OnExitReached;
    }

    void OnDestinationTick(float share)
    {
        if (share > ClearShare) FreeService();
    }

    /// <summary>Called at the end of the way out. A car without one is there at once.</summary>
    void OnExitReached()
    {
        if (!_isServiceFree) FreeService();
        car.OnDespawn();
    }

    void FreeService()
    {
        _isServiceFree = true;
        car.Pathwalker.OnDestinationTick -= OnDestinationTick;
        car.CarService!.SetServiceUnoccupied();
    }
}
