using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>A place where a car stands while its driver is out. The driver ends the stay.</summary>
public sealed class ToiletParkingService : CarService
{
    public override INitroKeySpawner NitroKeySpawner { get; } = new EmptyNitroKeySpawner();
    public override ServiceType CarServiceType => ServiceType.Toilet;

    public override void SetCar(Car car) { }

    public override void OnCarReachedService() { }

    public override void CompleteCarService() => InvokeServiceCompletion();

    protected override void ResolveDependencies() { }

    protected override void SetServiceInactive() { }

    protected override void ActivateService() { }

    protected override void TweenActivation() { }
}
