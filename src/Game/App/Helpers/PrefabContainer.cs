using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts.ParticlePrefabSystem;

/// <summary>Templates of things that shared classes and businesses put into the world. The managers scene fills it; tests may leave some out.</summary>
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
