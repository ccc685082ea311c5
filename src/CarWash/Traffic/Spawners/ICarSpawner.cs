namespace _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;

/// <summary>Lets cars of one kind come.</summary>
public interface ICarSpawner
{
    /// <summary>The cars that were asked for, which come one after the other.</summary>
    SpawnQueueHandler SpawnQueueHandler { get; }

    /// <summary>Lets one car come now.</summary>
    void SpawnCar();
}
