using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;

namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Turns the wish for cars into cars at a calm pace: one every 2, 4 or 6 seconds. Its spawner runs the routine.</summary>
public sealed class SpawnQueueHandler(ICarSpawner carSpawner)
{
    const int MostTurns = 3;

    readonly Wait _waitForSeconds = Wait.Seconds(2);

    /// <summary>How many cars were asked for and haven't come yet.</summary>
    public int SpawnQueue { get; private set; }

    public void AddToSpawnQueue() => SpawnQueue++;

    public IEnumerator Release()
    {
        for (int turns = 1; ; turns++)
        {
            yield return _waitForSeconds;
            if (turns < GameRandom.Int(1, MostTurns + 1)) continue;
            turns = 0;
            if (SpawnQueue == 0 || SceneManager.Instance.isSceneChanging) continue; // nobody comes to a yard that is being left
            carSpawner.SpawnCar();
            SpawnQueue--;
        }
    }
}
