namespace _Game.Scripts;

/// <summary>Where something is worn. A character fills both colours.</summary>
public enum SubTabType { Character, Premium, TopCloth, BottomCloth, Shoe, Hat, Glasses, Necklace, Pets, MainColor, SecondColor }

/// <summary>Something that the player can own and wear. The id is its key in saves, prices and bonuses.</summary>
public sealed record WardrobeItem(string id, SubTabType subTabType);
