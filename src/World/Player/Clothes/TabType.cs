namespace _Game.Scripts;

/// <summary>The shelves of the wardrobe.</summary>
public enum TabType { Character, Clothes, Accessories, Premium, Pet }
