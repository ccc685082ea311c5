namespace _Game.Scripts;

/// <summary>Something on offer that wants to know when it is shown.</summary>
public interface ISpawnedRewarded
{
    void OnSpawn();

    /// <summary>It was taken and isn't done: it stays where it is.</summary>
    bool IsWorking => false;
}
