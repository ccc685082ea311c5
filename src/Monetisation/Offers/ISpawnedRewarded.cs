namespace _Game.Scripts;

/// <summary>Something on offer that wants to know when it is shown.</summary>
public interface ISpawnedRewarded
{
    void OnSpawn();

    /// <summary>Whether the offer was taken and is still at work, so that it stays where it is.</summary>
    bool IsWorking => false;
}
