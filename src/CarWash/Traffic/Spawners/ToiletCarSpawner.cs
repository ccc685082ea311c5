/*
 * Extends the shared spawning with the toilet route and with drivers wired to the toilet handler.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Spawns cars whose drivers need a toilet.</summary>
public sealed class ToiletCarSpawner : CarSpawner<ToiletCar, ToiletParkingService>
{
    /// <summary>
    /// Set it before the first spawn: Initialize reads it once per car, not again on reuse.
    /// </summary>
    public ToiletHandler toiletHandler = null!;

    protected override void Initialize(ToiletCar car)
    {
        base.Initialize(car);
        car.ResolveDriver(toiletHandler);
    }

    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.toiletCar;
}
