namespace _Game.Scripts;

/// <summary>Its owner resolves it and lets it drop its keys once.</summary>
public interface INitroKeySpawner
{
    void Resolve(IHasNitroKeySpawner owner);

    void SpawnKey();
}
