using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>A car that parks while its driver uses a toilet.</summary>
public sealed class ToiletCar : ServedCar<ToiletParkingService>
{
    /// <summary>Distance of the driver's seat from the car's middle, far enough to find ground there.</summary>
    const float SeatDistance = 1.5f;

    /// <summary>Where the driver gets out and in again.</summary>
    public SceneObject driverSeat = null!;

    public ToiletCustomer toiletCustomer = null!;

    ToiletHandler _toiletHandler = null!;

    public SceneObject DriverSeat => driverSeat;
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.Toilet;
    public override CarEngine CarEngine { get; } = new();

    public void ResolveDriver(ToiletHandler handler)
    {
        _toiletHandler = handler;
        toiletCustomer.ResolveDependencies(handler, this);
    }

    /// <summary>Lets the driver get out on the side of the toilets, so that nobody has to cross a lane.</summary>
    public override void OnServiceEntrance()
    {
        driverSeat.LocalPosition = new(_toiletHandler.Position.X > Position.X ? SeatDistance : -SeatDistance, 0, 0);
        base.OnServiceEntrance();
        toiletCustomer.OnSpawn();
    }

    protected override void OnCarDespawned()
    {
        base.OnCarDespawned();
        toiletCustomer.OnDespawn();
    }
}
