using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>Knows where boosts can appear. Resolved by the handler of the boosts.</summary>
public sealed class RewardedSpawner : Component
{
    public readonly RewardedLocationHandler rewardedLocationHandler = new();
    public CarwashPlayerBrain player = null!;

    public RewardedLocationHandler RewardedLocationHandler => rewardedLocationHandler;

    public void Resolve() => rewardedLocationHandler.Resolve(player);
}

/// <summary>Finds the place for a boost that is nearest to the player.</summary>
public sealed class RewardedLocationHandler
{
    public List<RewardedSpawnPoint> rewardedPoints = [];

    CarwashPlayerBrain _player = null!;

    public void Resolve(CarwashPlayerBrain player) => _player = player;

    /// <summary>Of two that are equally far the earlier one.</summary>
    public bool GetClosestAvailableRewardedPoint(CarwashRewardedContainer container, [NotNullWhen(true)] out RewardedSpawnPoint? point)
    {
        point = null;
        float nearest = float.PositiveInfinity;
        var here = _player.Character.Position;
        foreach (var each in rewardedPoints)
        {
            if (each.IsOccupied || !each.IsAvailableToTargetType(container)) continue;
            float distance = Vector3.DistanceSquared(each.Position, here);
            if (distance >= nearest) continue;
            nearest = distance;
            point = each;
        }
        return point;
    }
}

/// <summary>A place on the floor for one boost at a time.</summary>
public sealed class RewardedSpawnPoint : Component
{
    /// <summary>What may appear here.</summary>
    public List<CarwashRewardedContainer> availableRewardedTypes = [];

    public bool IsOccupied { get; private set; }

    public void SetOccupied(bool isOccupied) => IsOccupied = isOccupied;

    public bool IsAvailableToTargetType(CarwashRewardedContainer container) => availableRewardedTypes.Contains(container);
}
