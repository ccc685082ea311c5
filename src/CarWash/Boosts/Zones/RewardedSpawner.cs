namespace _Game.Scripts;

/// <summary>Knows where boosts can appear. Resolved by the handler of the boosts.</summary>
public sealed class RewardedSpawner : Component
{
    public readonly RewardedLocationHandler rewardedLocationHandler = new();
    public CarwashPlayerBrain player = null!;

    public RewardedLocationHandler RewardedLocationHandler => rewardedLocationHandler;

    public void Resolve() => rewardedLocationHandler.Resolve(player);
}
