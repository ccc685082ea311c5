namespace _Game.Scripts;

/// <summary>A key of the club on the floor. Its spawner throws it; it can be taken as soon as it lies, and is gone when the scene is left.</summary>
public sealed class NitroClubKey : Component
{
    public Currency currency = null!;

    /// <summary>Called when the key is taken, with the place where it lay. Set by the spawner that throws the key.</summary>
    public Action<Vector3>? onCollected;

    /// <summary>Whether the key can't be taken, because it is in the air or was taken.</summary>
    bool _isOutOfReach;

    /// <summary>Whether the key was taken, or is still in the air, where nobody can take it.</summary>
    public bool IsCollected => _isOutOfReach;

    public void OnSpawned()
    {
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        _isOutOfReach = true;
    }

    public void SetCollectable() => _isOutOfReach = false;

    public void Collected()
    {
        _isOutOfReach = true;
        OnDespawned();
        onCollected.Raise(Position);
        IdleInventory.EarnMoney(1, currency);
    }

    public void OnDespawned()
    {
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        Pool.Return(this);
    }

    void OnSceneLeft(SceneType left) => OnDespawned();
}
