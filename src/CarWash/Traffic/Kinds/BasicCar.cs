namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>A car that is washed by the player or a worker.</summary>
public sealed class BasicCar : DirtyCar<CarWashingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.CarWash;
}
