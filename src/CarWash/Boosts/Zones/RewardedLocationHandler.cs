using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>Finds the place for a boost that is nearest to the player.</summary>
public sealed class RewardedLocationHandler
{
    public List<RewardedSpawnPoint> rewardedPoints = [];

    CarwashPlayerBrain _player = null!;

    public void Resolve(CarwashPlayerBrain player) => _player = player;

    /// <summary>
    /// Finds the nearest free place where this boost may appear; of two that are equally far the earlier one. False if there is none.
    /// </summary>
    public bool GetClosestAvailableRewardedPoint(CarwashRewardedContainer container, [NotNullWhen(true)] out RewardedSpawnPoint? point)
    {
        point = null;
        float minDistance = float.PositiveInfinity;
        var playerPosition = _player.Character.Position;
        foreach (var candidate in rewardedPoints)
        {
            if (candidate.IsOccupied || !candidate.IsAvailableToTargetType(container)) continue;
            float distance = Vector3.DistanceSquared(candidate.Position, playerPosition);
            if (distance >= minDistance) continue;
            minDistance = distance;
            point = candidate;
        }
        return point;
    }
}
