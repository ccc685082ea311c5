namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>A car for the self-service: it comes when a bay is free, and drives straight in.</summary>
public sealed class AutoWashCar : DirtyCar<AutoWashingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.AutoCarWash;

    protected override bool DrivesStraightIn => true;
}
