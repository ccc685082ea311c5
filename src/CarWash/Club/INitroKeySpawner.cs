namespace _Game.Scripts;

/// <summary>Drops keys of the club once. Resolved by the object that is bought.</summary>
public interface INitroKeySpawner
{
    void Resolve(IHasNitroKeySpawner owner);

    void SpawnKey();
}
