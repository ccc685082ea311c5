namespace _Game.Scripts;

/// <summary>Where a free reward is shown.</summary>
public enum RewardShowingStates
{
    World,
    UI,
    Both,
    None,
}
