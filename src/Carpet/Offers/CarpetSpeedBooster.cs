namespace _Game.Scripts.Carpet;

/// <summary>Boots that make the player fast for a while.</summary>
public sealed class CarpetSpeedBooster : Component
{
    public void OnRewardClaimed()
    {
        var configs = GameManager.configs;
        var player = GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);
        player.BoostSpeed(configs.carpetSpeedBoostValue, configs.carpetSpeedBoostDuration);
    }
}
