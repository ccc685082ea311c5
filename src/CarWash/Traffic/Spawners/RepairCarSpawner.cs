/*
 * Ties the shared spawning of pooled cars to the repair services and sends them along the
 * repairCar route.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Spawns cars that are broken.</summary>
public sealed class RepairCarSpawner : CarSpawner<RepairCar, CarRepairService>
{
    protected override CarRoute GetRoute(RoadMap roadMap) => roadMap.repairCar;
}
