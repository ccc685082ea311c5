namespace PlovikStudio.UIElements;

/// <summary>Hit points that fall at every contact with something that deals damage. Hears its own contacts.</summary>
public sealed class UnitHealth : Component
{
    public readonly WiredEvent damageEvent = new(), deathEvent = new();

    /// <summary>Whether the unit starts with all hit points instead of those set.</summary>
    public bool resetHP;

    public float HP, startingHP = 100;

    protected override void OnStart()
    {
        if (resetHP) HP = startingHP;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        var dealer = other.FindInParents<DamageDealer>();
        if (!dealer) return;
        HP -= dealer.damageAmount;
        damageEvent.Raise();
        if (HP <= 0) deathEvent.Raise();
    }
}
