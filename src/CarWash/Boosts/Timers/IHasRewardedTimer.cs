namespace _Game.Scripts;

/// <summary>Works for a while, which a timer at the rim shows.</summary>
public interface IHasRewardedTimer
{
    /// <summary>Every frame while it works.</summary>
    event Action? OnTimerTick;

    float LeftTime { get; }

    /// <summary>Seconds from start to end.</summary>
    float RewardTime { get; }

    bool IsEffectActive { get; }
}
