using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Something that stands in the world for a while and can be had for a rewarded view or tickets.</summary>
public sealed class RewardOffer
{
    /// <summary>Seconds before it comes for the first time, and before each later time.</summary>
    public float spawnDuration, repeatDuration;

    /// <summary>Shown and hidden as a whole.</summary>
    public SceneObject content = null!;

    /// <summary>Where it is accepted.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    public void Show(bool isActive) => content.Active = isActive;
}
