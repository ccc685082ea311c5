using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Spawns cars that are washed by the player or a worker.</summary>
public sealed class BasicCarSpawner : CarSpawner<BasicCar, CarWashingService>
{
    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.basicCar;
}
