using _Game.Scripts.Utilities;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace _Game.Scripts;

/// <summary>Picks up the money around the player. Owned by those of the player's brains that need it, which lend it their frames.</summary>
public sealed class MoneyCollector
{
    const float SphereRadius = 1.5f, CastDistance = 0.1f, HapticAmplitude = 0.1f, HapticFrequency = 0.1f;
    const int MaxHits = 25;

    /// <summary>Seconds between two rings of the cash register, and its volume: where every car pays twice it would drown all else.</summary>
    const float RingPause = 1, RingVolume = 0.5f;

    /// <summary>Decides whether money is picked up. Whoever keeps the player busy holds it off here.</summary>
    public readonly ActivityHandler activityHandler = new(isActive: true);

    readonly CastHit[] _hits = new CastHit[MaxHits];
    SceneObject _transform = null!;
    double _nextRingTime;

    public void Initialize<T>(T owner) where T : ICanTick, IHasTransform
    {
        _transform = owner.Transform;
        owner.OnTick += Tick;
    }

    void Tick()
    {
        bool isOddFrame = Clock.Frame % 2 == 1; // nobody walks past a pile in two frames
        if (isOddFrame && activityHandler.IsActive) Collect();
    }

    void Collect()
    {
        int count = Physics.SphereCast(_transform.Position, SphereRadius, -Vector3.UnitY, CastDistance, _hits);
        for (int i = 0; i < count; i++)
        {
            var storage = _hits[i].Collider.Find<ICurrencyStorage>();
            if (!storage.IsAlive() || !storage.CollectMoney()) continue;
            Ring();
            FeedbackManager.Instance.GenerateHaptic(HapticAmplitude, HapticFrequency);
        }
    }

    void Ring()
    {
        if (Clock.GameTime < _nextRingTime) return;
        _nextRingTime = Clock.GameTime + RingPause;
        SoundManager.Instance.PlaySound(SoundType.CarpetCash, RingVolume);
    }
}
