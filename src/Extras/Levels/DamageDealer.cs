namespace PlovikStudio.UIElements;

/// <summary>Says how much a contact costs. Has no hooks; <see cref="UnitHealth"/> reads it.</summary>
public sealed class DamageDealer : Component
{
    public float damageAmount;
}
