namespace _Game.Scripts;

/// <summary>
/// Starts to collect every money pile that the player comes near, standing or walking. Hears its own contacts in every physics step.
/// </summary>
public sealed class CurrencyMagnet : Component
{
    /// <summary>How much further the sphere reaches than the player's kind says.</summary>
    const float ReachScale = 3;

    /// <summary>The sphere that touches money piles. Made unless set.</summary>
    public SphereCollider? collider;

    public PlayerItem playerItem2 = null!;

    protected override void OnStart()
    {
        if (collider == null) collider = Object.Add<SphereCollider>();
        collider.IsTrigger = true;
        collider.Radius = playerItem2.collectRadius * ReachScale;
        if (Find<PhysicsBody>() == null) Object.Add<PhysicsBody>();
    }

    protected override void OnTriggerStay(Collider other)
    {
        var pile = other.FindInParents<CurrencyStorage>();
        if (pile) pile.TakeLastItem();
    }
}
