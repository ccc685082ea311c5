using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The reward of gloves that let the player carry more. Its popup calls it.</summary>
public sealed class CapacityGloves : Component
{
    /// <summary>With the seconds that they last.</summary>
    public static event Action<float>? onCapacityGlovesClaimed;

    static CapacityGloves() => Statics.OnReset(() => onCapacityGlovesClaimed = null);

    public void OnRewardClaimed() => onCapacityGlovesClaimed.Raise(GameManager.configs.glovesUsingDuration);
}
