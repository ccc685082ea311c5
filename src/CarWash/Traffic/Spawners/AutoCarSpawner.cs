using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Spawns cars that wash themselves. Without a free bay none comes: the bay asks again.</summary>
public sealed class AutoCarSpawner : CarSpawner<AutoWashCar, AutoWashingService>
{
    public override void SpawnCar()
    {
        if (!CarServiceHandler.GetAvailableService(out var service)) return;
        var car = Spawn();
        car.SetCarService(service);
        car.OnCarServiceSet();
    }

    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.autoWashCar;
}
