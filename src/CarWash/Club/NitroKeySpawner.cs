using _Game.Scripts.ParticlePrefabSystem;

namespace _Game.Scripts;

/// <summary>Throws keys onto the floor, as many as the configuration has for its owner.</summary>
public sealed class NitroKeySpawner : INitroKeySpawner
{
    const float JumpHeight = 2.5f, JumpSeconds = 0.8f;

    public SceneObject? spawnPoint;

    /// <summary>Bar that counts the keys that are taken.</summary>
    public NitroClubProgressBar progressBar = null!;

    /// <summary>Places where keys land, at most one on each.</summary>
    public SceneObject[] dropPoint = [];

    int _spawnCount, _dropPointIndex;

    public void Resolve(IHasNitroKeySpawner owner) =>
        _spawnCount = LaundryRemoteConfig.Current.nitroClubSpawnConfigs.GetValueOrDefault(owner.UniqueID);

    public void SpawnKey()
    {
        if (!spawnPoint)
        {
            Log.Error("Spawn point is not set.");
            return;
        }
        var prefabs = PrefabContainer.Current;
        for (int i = Math.Min(_spawnCount, dropPoint.Length); i > 0; i--)
        {
            var key = Pool.Take(prefabs.NitroClubKeyPrefab, spawnPoint.Position, Quaternion.Identity);
            key.onCollected = progressBar.AddKey;
            key.OnSpawned();
            key.JumpTo(dropPoint[_dropPointIndex++ % dropPoint.Length], JumpHeight, JumpSeconds).OnComplete(key.SetCollectable);
            var burst = prefabs.SpawnParticle(prefabs.NitroClubSpawnParticlePrefab);
            burst.Position = spawnPoint.Position;
            burst.Play();
        }
    }
}

/// <summary>Stands in for a spawner where no keys are dropped.</summary>
public sealed class EmptyNitroKeySpawner : INitroKeySpawner
{
    public void Resolve(IHasNitroKeySpawner owner) { }

    public void SpawnKey() { }
}
