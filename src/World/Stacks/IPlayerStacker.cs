namespace _Game.Scripts;

/// <summary>What the player carries in one business. The brain of that business tells it when the player comes and goes.</summary>
public interface IPlayerStacker : IStacker
{
    void OnSpawn();

    void OnDespawn();
}
