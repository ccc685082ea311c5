using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Turns the wish for cars into cars at a calm pace: one every 2, 4 or 6 seconds. Its spawner runs the routine.</summary>
public sealed class SpawnQueueHandler(ICarSpawner carSpawner)
{
    const int MaxPauses = 3;

    static readonly Wait Pause = Wait.Seconds(2);

    /// <summary>How many cars were asked for and haven't come yet.</summary>
    public int RequestedCarCount { get; private set; }

    public void AddToSpawnQueue() => RequestedCarCount++;

    public IEnumerator SendRequestedCars()
    {
        int pauses = 0;
        while (true)
        {
            yield return Pause;
            pauses++;
            if (pauses < GameRandom.Int(1, MaxPauses + 1)) continue;
            pauses = 0;
            if (RequestedCarCount == 0 || SceneManager.Instance.isSceneChanging) continue; // nobody comes to a yard that is being left
            carSpawner.SpawnCar();
            RequestedCarCount--;
        }
    }
}
