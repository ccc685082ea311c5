namespace _Game.Scripts;

/// <summary>The place of the player's body in one scene, with the brain that steers it there. Hidden while its scene isn't loaded.</summary>
public sealed class DummyPlayer : Component
{
    public PlayerBrain PlayerBrain { get; private set; } = null!;

    public void SetPlayerBrain() => PlayerBrain = Find<PlayerBrain>()!;

    public void ResolveDependencies()
    {
        PlayerBrain.ResolveDependencies();
        PlayerBrain.Stacker!.ResolveDependencies();
    }

    public void OnDespawn()
    {
        PlayerBrain.OnDespawn();
        PlayerBrain.Object.Active = false;
    }
}
