namespace _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;

/// <summary>Lets cars of one kind come.</summary>
public interface ICarSpawner
{
    /// <summary>Cars that were asked for come from here, one after the other.</summary>
    SpawnQueueHandler SpawnQueueHandler { get; }

    /// <summary>One car, now.</summary>
    void SpawnCar();
}
