namespace _Game.Scripts;

/// <summary>What a shop offer gives.</summary>
public enum OfferValueType
{
    Money,
    Diamond,
    Bundle,
    Ticket,
}
