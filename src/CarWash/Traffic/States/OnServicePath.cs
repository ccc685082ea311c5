namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>The state in which a car drives to its service. Cars that have waited keep their right of way.</summary>
/// <param name="queuesAnew">Whether the car queues up behind those that drive already.</param>
public sealed class OnServicePath(Car car, bool queuesAnew = false) : CarState
{
    public override void SetStateActive()
    {
        car.CarEngine.ActivateEngine(car.CarService!.ServicePoint, queuesAnew);
        car.CarEngine.TargetSpeed = car.CarEngine.engineData.onServicePathSpeed;
        car.Pathwalker.OnDestinationReached += OnServiceReached;
    }

    public override void OnDespawn() => car.Pathwalker.OnDestinationReached -= OnServiceReached;

    void OnServiceReached()
    {
        var point = car.CarService!.ServicePoint;
        car.Rotation = point.Rotation;
        car.Pathwalker.currentPoint = point;
        car.Pathwalker.OnDestinationReached -= OnServiceReached;
        car.CarEngine.DeactivateEngine();
        car.OnServiceEntrance();
    }
}
