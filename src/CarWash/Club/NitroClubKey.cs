namespace _Game.Scripts;

/// <summary>
/// A key of the club on the floor. Its spawner throws it, and it can be taken as soon as it lies. The player gets it also if he leaves without it:
/// there are hardly more keys than the club costs.
/// </summary>
public sealed class NitroClubKey : Component
{
    public Currency currency = null!;

    Payout? _payout;

    /// <summary>Raised when the key is taken, with the place where it lay. Forgets its listeners when the key goes back to the pool.</summary>
    public event Action<Vector3>? onCollected;

    /// <summary>Whether the key was taken, or is still in the air, where nobody can take it.</summary>
    public bool IsCollected { get; private set; }

    public void OnSpawned()
    {
        _payout = new(1, currency, hasBonus: false);
        IsCollected = true;
    }

    public void SetCollectable() => IsCollected = false;

    public void Collected()
    {
        IsCollected = true;
        onCollected.Raise(Position);
        OnDespawned();
    }

    public void OnDespawned()
    {
        onCollected = null;
        Pool.Return(this);
    }

    protected override void OnDisable() => _payout?.PayRest();
}
