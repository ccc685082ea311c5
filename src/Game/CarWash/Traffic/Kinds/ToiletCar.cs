/*
 * Binds this kind of car to the toilet bay twice, by type argument and by requested service type.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

public sealed class ToiletCar : ServedCar<ToiletParkingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.Toilet;
    public override CarEngine CarEngine { get; } = new();
}
