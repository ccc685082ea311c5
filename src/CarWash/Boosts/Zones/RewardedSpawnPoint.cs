namespace _Game.Scripts;

/// <summary>A place on the floor for one boost at a time.</summary>
public sealed class RewardedSpawnPoint : Component
{
    /// <summary>The boosts that may appear at this place.</summary>
    public List<CarwashRewardedContainer> availableRewardedTypes = [];

    public bool IsOccupied { get; private set; }

    public void SetOccupied(bool isOccupied) => IsOccupied = isOccupied;

    public bool IsAvailableToTargetType(CarwashRewardedContainer container) => availableRewardedTypes.Contains(container);
}
