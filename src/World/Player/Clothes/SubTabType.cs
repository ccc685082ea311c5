namespace _Game.Scripts;

/// <summary>
/// Where something is worn, and the part of a wardrobe's shelf that shows it. A character fills both colours. Saves hold the names.
/// </summary>
public enum SubTabType { Character, Premium, TopCloth, BottomCloth, Shoe, Hat, Glasses, Necklace, Pets, MainColor, SecondColor }
