namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>The state in which a car stands at its service until that is done. People walk around the car meanwhile.</summary>
public sealed class OnService(Car car) : CarState
{
    public override void SetStateActive()
    {
        car.NavMeshObstacle.Enabled = true;
        car.CarService!.OnServiceComplete += OnServiceCompleted;
        car.CarService.OnCarReachedService();
    }

    public override void OnDespawn() => Leave();

    void OnServiceCompleted()
    {
        Leave();
        car.ServiceCompleted();
    }

    void Leave()
    {
        if (car.CarService) car.CarService.OnServiceComplete -= OnServiceCompleted;
        car.NavMeshObstacle.Enabled = false;
    }
}
