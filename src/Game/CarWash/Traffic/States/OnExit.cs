namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>Drives out. On the way the car frees its service, at the end it goes.</summary>
public sealed class OnExit(Car car) : CarState
{
    /// <summary>Of the way out, after which there is room for the next car.</summary>
    const float ClearShare = 0.21f;

    public override void SetStateActive()
    {
        car.CarEngine.ActivateEngine(car.despawnPoint, setPathIndex: true, brakes: false);
        car.CarEngine.TargetSpeed = car.CarEngine.engineData.onExitSpeed;
        car.Pathwalker.OnDestinationTick += OnDestinationTick;
        car.Pathwalker.OnDestinationReached += car.OnDespawn;
    }

    public override void OnDespawn()
    {
        car.Pathwalker.OnDestinationTick -= OnDestinationTick;
        car.Pathwalker.OnDestinationReached -= car.OnDespawn;
    }

    void OnDestinationTick(float share)
    {
        if (share <= ClearShare) return;
        car.Pathwalker.OnDestinationTick -= OnDestinationTick;
        car.CarService!.SetServiceUnoccupied();
    }
}
