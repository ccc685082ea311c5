using _Game.Scripts.ParticlePrefabSystem;

namespace _Game.Scripts;

/// <summary>Throws keys onto the floor, as many as the configuration has for its owner.</summary>
public sealed class NitroKeySpawner : INitroKeySpawner
{
    const float JumpHeight = 2.5f, JumpSeconds = 0.8f;

    public PrefabContainer prefabs = null!;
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
        int count = Math.Min(_spawnCount, dropPoint.Length);
        for (int i = 0; i < count; i++)
        {
            ThrowKey(spawnPoint.Position, dropPoint[_dropPointIndex]);
            _dropPointIndex = (_dropPointIndex + 1) % dropPoint.Length;
        }
    }

    void ThrowKey(Vector3 start, SceneObject goal)
    {
        var key = Pool.Take(prefabs.NitroClubKeyPrefab, start, Quaternion.Identity);
        key.onCollected += progressBar.AddKey;
        key.OnSpawned();
        key.JumpTo(goal, JumpHeight, JumpSeconds).OnComplete(key.SetCollectable);
        var burst = prefabs.SpawnParticle(prefabs.NitroClubSpawnParticlePrefab);
        burst.Position = start;
        burst.Play();
    }
}

/// <summary>Stands in for a spawner where no keys are dropped.</summary>
public sealed class EmptyNitroKeySpawner : INitroKeySpawner
{
    public void Resolve(IHasNitroKeySpawner owner) { }

    public void SpawnKey() { }
}
