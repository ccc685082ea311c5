namespace _Game.Scripts;

/// <summary>Kinds of goods that are carried and cleaned.</summary>
public enum ItemTypes
{
    Cloth,
    Shoe,
    Bag,
    Carpet,
}
