using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.ParticlePrefabSystem;

namespace Quenvar.CarWash;

/// <summary>What the car wash has among the templates. Its scene sets them before anybody comes.</summary>
public static class CarWashPrefabs
{
    extension(PrefabContainer prefabs)
    {
        public Template<NitroClubKey> NitroClubKeyPrefab
        {
            get => prefabs.Get<NitroClubKey>();
            set => prefabs.Set(value);
        }

        /// <summary>Burst of particles at the place that a key comes from.</summary>
        public Template<ParticleEmitter> NitroClubSpawnParticlePrefab
        {
            get => prefabs.Get<ParticleEmitter>();
            set => prefabs.Set(value);
        }

        /// <summary>Sign above a guest who finds all toilets taken.</summary>
        public Template<CarCanvas> ToiletNoPlacePrefab
        {
            get => prefabs.Get<CarCanvas>();
            set => prefabs.Set(value);
        }
    }
}
