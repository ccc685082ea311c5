using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Something on offer that wants to know when it is shown.</summary>
public interface ISpawnedRewarded
{
    void OnSpawn();
}

/// <summary>Something that stands in the world for a while and can be had for a rewarded view or tickets.</summary>
public sealed class RewardOffer
{
    /// <summary>Seconds before it comes for the first time, and before each later time.</summary>
    public float spawnDuration, repeatDuration;

    /// <summary>Shown and hidden as a whole.</summary>
    public SceneObject content = null!;

    /// <summary>Where one stands to read it; gone as soon as it is accepted, or it could be paid for twice.</summary>
    public SceneObject sign = null!;

    /// <summary>Where it is accepted.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    public ISpawnedRewarded? _spawnedRewarded;

    public void Show(bool isActive)
    {
        sign.Active = isActive;
        content.Active = isActive;
        if (isActive && _spawnedRewarded.IsAlive()) _spawnedRewarded.OnSpawn();
    }
}
