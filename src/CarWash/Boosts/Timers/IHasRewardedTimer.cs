namespace _Game.Scripts;

/// <summary>A boost that works for a while, which a timer at the rim shows.</summary>
public interface IHasRewardedTimer
{
    /// <summary>Raised in every frame while the boost works.</summary>
    event Action? OnTimerTick;

    float LeftTime { get; }

    /// <summary>Seconds for which the boost works, from start to end.</summary>
    float RewardTime { get; }

    bool IsEffectActive { get; }
}
