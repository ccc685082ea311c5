using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts.ParticlePrefabSystem;

/// <summary>Templates that several features take instances of. None until the feature that owns it sets it.</summary>
public sealed class PrefabContainer
{
    public Template<ParticleBurst>? WorkerBoostParticlePrefab { get; init; }
    public Template<ParticleBurst>? HeartParticlePrefab { get; init; }
    public Template<ParticleBurst>? BatmanParticlePrefab { get; init; }
    public Template<NitroClubKey>? NitroClubKeyPrefab { get; init; }
    public Template<ParticleBurst>? NitroClubSpawnParticlePrefab { get; init; }
    public Template<LockGroup>? LockGroupPrefab { get; init; }
    public Template<CarCanvas>? ToiletNoPlacePrefab { get; init; }

    public ParticleBurst SpawnParticle(Template<ParticleBurst> template) => Pool.Take(template);
}
