namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>Comes when a self-service bay is free, and drives straight in.</summary>
public sealed class AutoWashCar : DirtyCar<AutoWashingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.AutoCarWash;

    protected override bool ComesUninvited => true;
}
