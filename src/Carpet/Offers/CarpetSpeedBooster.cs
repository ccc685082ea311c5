namespace _Game.Scripts.Carpet;

/// <summary>Boots that make the player fast for a while.</summary>
public sealed class CarpetSpeedBooster : Component
{
    public CarpetPlayerBrain player = null!;

    public void OnRewardClaimed()
    {
        var configs = LaundryRemoteConfig.Current;
        player.BoostSpeed(configs.carpetSpeedBoostValue, configs.carpetSpeedBoostDuration);
    }
}
