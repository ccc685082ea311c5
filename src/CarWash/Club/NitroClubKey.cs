namespace _Game.Scripts;

/// <summary>A key of the club on the floor. Its spawner throws it; it can be taken as soon as it lies, and is gone when the scene is left.</summary>
public sealed class NitroClubKey : Component
{
    public Currency currency = null!;

    /// <summary>Raised when the key is taken, with the place where it lay. Forgets its listeners when the key goes back to the pool.</summary>
    public event Action<Vector3>? onCollected;

    /// <summary>Whether the key was taken, or is still in the air, where nobody can take it.</summary>
    public bool IsCollected { get; private set; }

    public void OnSpawned()
    {
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        IsCollected = true;
    }

    public void SetCollectable() => IsCollected = false;

    public void Collected()
    {
        IsCollected = true;
        onCollected.Raise(Position);
        OnDespawned();
        IdleInventory.EarnMoney(1, currency);
    }

    public void OnDespawned()
    {
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        onCollected = null;
        Pool.Return(this);
    }

    void OnSceneLeft(SceneType left) => OnDespawned();
}
